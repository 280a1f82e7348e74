namespace Tidemark.Game;

/// <summary>Tells listeners when its object is switched on or off.</summary>
public sealed class StatusEventSender : Component
{
    public event Action<SceneObject, bool>? StatusChanged;

    protected override void OnEnabled() => StatusChanged?.Invoke(SceneObject, true);
    protected override void OnDisabled() => StatusChanged?.Invoke(SceneObject, false);
}
