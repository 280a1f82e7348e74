namespace Tidemark.Game;

/// <summary>Raises an event when the boat comes here for the first time.</summary>
public sealed class PlayerBoatActionTrigger : BehaviourTrigger<PlayerBoat>
{
    private bool _triggered;

    public event Action<PlayerBoat>? Triggered;

    protected override void OnBeginInteraction(PlayerBoat target)
    {
        if (_triggered)
            return;
        _triggered = true;
        Triggered?.Invoke(target);
    }
}
