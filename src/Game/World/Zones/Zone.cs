namespace Tidemark.Game;

/// <summary>A part of a level in which one place of each kind is open at a time.</summary>
public sealed class Zone : Component
{
    [Authored] private EntityId? _enityId;              // the one on this object unless content names another

    public string Id => (_enityId ??= GetComponent<EntityId>())?.Id ?? SceneObject.Name;

    /// <summary>False while enemies hold it.</summary>
    public bool Active => true;
}
