namespace Tidemark.Game;

/// <summary>Reports when the hero comes here for the first time since the level was loaded.</summary>
public sealed class PlayerActionTrigger : BehaviourTrigger<PlayerCharacter>
{
    private bool _triggered;

    public event Action<PlayerCharacter>? Triggered;

    /// <summary>Acts as if the hero had come here.</summary>
    public void Trigger(PlayerCharacter player)
    {
        if (_triggered)
            return;
        _triggered = true;
        Triggered?.Invoke(player);
    }

    /// <summary>Counts the hero's next visit as the first again.</summary>
    public void Reset() => _triggered = false;

    protected override void OnBeginInteraction(PlayerCharacter target) => Trigger(target);
}
