namespace Tidemark.Game;

/// <summary>Knows what gives goods on the island. What a <see cref="ZoneObjectsSet"/> lists counts only once the gate to its enemies is open.</summary>
public sealed class IslandObjectsSet : Singleton<IslandObjectsSet>
{
    [Authored(IsMain = true)] private List<ZoneObjectsSet> _zoneObjectsSets = [];

    private readonly HashSet<BaseResourceEmitter> _lockedZonesResourceEmitters = [];
    private readonly Dictionary<IslandEnemySetContainer, ZoneObjectsSet> _zoneObjectsSetsByEnemyContainer = [];

    public int GetAvailableResourceEmittersCount(ResourceType type)
    {
        var count = 0;
        foreach (var emitter in IslandMissionsSet.Instance?.ResourceEmitters ?? [])
        {
            if (IsAvailable(emitter, type))
                count++;
        }
        return count;
    }

    /// <param name="emitters">Receives what gives goods of this type, from index 0 on.</param>
    /// <returns>How many emitters were received.</returns>
    public int GetAvailableResourceEmitters(ResourceType type, ResourceEmitter[] emitters)
    {
        var count = 0;
        foreach (var emitter in IslandMissionsSet.Instance?.ResourceEmitters ?? [])
        {
            if (IsAvailable(emitter, type))
                emitters[count++] = (ResourceEmitter)emitter;
        }
        return count;
    }

    protected override void OnEnabled()
    {
        foreach (var set in _zoneObjectsSets)
        {
            var enemies = GameSaveData.Current.GetIslandEnemySet(set.Id);
            if (enemies.Unlocked)
                continue;
            _zoneObjectsSetsByEnemyContainer[enemies] = set;
            _lockedZonesResourceEmitters.UnionWith(set.ResourceEmittersSet);
            enemies.ZoneUnlocked += OnZoneUnlocked;
        }
    }

    protected override void OnDisabled()
    {
        foreach (var enemies in _zoneObjectsSetsByEnemyContainer.Keys)
            enemies.ZoneUnlocked -= OnZoneUnlocked;
        _zoneObjectsSetsByEnemyContainer.Clear();
        _lockedZonesResourceEmitters.Clear();
    }

    private void OnZoneUnlocked(IslandEnemySetContainer enemies) => _lockedZonesResourceEmitters.ExceptWith(_zoneObjectsSetsByEnemyContainer[enemies].ResourceEmittersSet);

    private bool IsAvailable(BaseResourceEmitter emitter, ResourceType type) =>
        emitter is ResourceEmitter source && source.ResourceType == type && emitter.SceneObject.IsActiveInHierarchy && !_lockedZonesResourceEmitters.Contains(emitter);
}
