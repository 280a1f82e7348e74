namespace Tidemark.Game;

/// <summary>Tells others when its object goes on and off.</summary>
public sealed class StatusEventSender : Component
{
    public event Action<SceneObject, bool>? StatusChanged;

    protected override void OnEnabled() => StatusChanged?.Invoke(SceneObject, true);
    protected override void OnDisabled() => StatusChanged?.Invoke(SceneObject, false);
}
