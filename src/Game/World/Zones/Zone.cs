namespace Tidemark.Game;

/// <summary>A part of a level. For example, the hero finds only one hole to dig there at a time.</summary>
public sealed class Zone : Component
{
    [Authored] private EntityId? _enityId;              // if null, found on this object
    [Authored] private IslandEnemySet? _islandEnemySet; // the enemies who hold the zone

    public string Id => (_enityId ??= GetComponent<EntityId>())?.Id ?? SceneObject.Name;

    /// <summary>False until the way to its enemies is open.</summary>
    public bool Active => _islandEnemySet is not { EnemySetContainer.Unlocked: false };
}
