namespace Tidemark.Game;

/// <summary>Reports when the hero comes and goes.</summary>
public sealed class PlayerTrigger : BehaviourTrigger<PlayerCharacter>
{
    public event Action<bool>? Triggered;

    protected override void OnBeginInteraction(PlayerCharacter target) => Triggered?.Invoke(true);
    protected override void OnEndInteraction(PlayerCharacter target) => Triggered?.Invoke(false);
}
