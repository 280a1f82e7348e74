namespace Tidemark.Game;

/// <summary>What can be gathered in a zone that enemies hold. Its id must be that of the <see cref="IslandEnemySet"/> of the zone.</summary>
public sealed class ZoneObjectsSet : Component
{
    [Authored] private EntityId? _entityId;             // if null, found on this object
    [Authored] private List<ResourceEmitter> _resourceEmitters = [];

    public string Id => (_entityId ??= GetComponent<EntityId>())?.Id ?? SceneObject.Name;
    public HashSet<ResourceEmitter> ResourceEmittersSet => field ??= [.. _resourceEmitters];
}
