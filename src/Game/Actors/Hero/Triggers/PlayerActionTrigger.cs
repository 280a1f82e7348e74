namespace Tidemark.Game;

/// <summary>Tells once that the hero was here.</summary>
public sealed class PlayerActionTrigger : BehaviourTrigger<PlayerCharacter>
{
    private bool _triggered;

    public event Action<PlayerCharacter>? Triggered;

    /// <summary>Does as if the hero had come. Only the first time counts.</summary>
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
