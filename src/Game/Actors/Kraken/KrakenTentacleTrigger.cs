namespace Tidemark.Game;

/// <summary>Knows who stands where the arm will fall.</summary>
public sealed class KrakenTentacleTrigger : BehaviourTrigger<CharacterHealth>
{
    [Authored(Names = typeof(FighterNames))] private string _enemyMask = "Player";

    protected override bool IsValid(CharacterHealth target) => target.Id == _enemyMask;
}
