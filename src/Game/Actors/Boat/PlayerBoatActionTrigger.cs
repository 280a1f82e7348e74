namespace Tidemark.Game;

/// <summary>Tells once that the boat was here.</summary>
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
