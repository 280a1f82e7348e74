namespace Tidemark.Game;

/// <summary>An area that knows which members of some sides of a fight are in it.</summary>
public class SimpleCharacterHealthTrigger : BehaviourTrigger<CharacterHealth>
{
    /// <summary>The ids that count, in one text.</summary>
    [field: Authored(IsMain = true, Names = typeof(FighterNames))] public string TargetMask { get; set; } = "";

    protected override bool IsValid(CharacterHealth target) => TargetMask.Contains(target.Id, StringComparison.Ordinal);
}
