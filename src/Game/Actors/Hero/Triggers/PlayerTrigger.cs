namespace Tidemark.Game;

/// <summary>Tells when the hero comes and goes.</summary>
public sealed class PlayerTrigger : BehaviourTrigger<PlayerCharacter>
{
    /// <summary>True when he enters.</summary>
    public event Action<bool>? Triggered;

    protected override void OnBeginInteraction(PlayerCharacter target) => Triggered?.Invoke(true);
    protected override void OnEndInteraction(PlayerCharacter target) => Triggered?.Invoke(false);
}
