namespace Tidemark.Game;

/// <summary>Lets the hero say what hurts him where no foe is in sight, once on each visit.</summary>
public sealed class HazardCry : BehaviourTrigger<PlayerCharacter>
{
    [Authored] private MessageHandler _message = null!;

    private bool _isSaid;

    protected override void OnBeginInteraction(PlayerCharacter target)
    {
        if (_isSaid)
            return;
        _isSaid = true;
        _message.ShowMassage();
    }
}
