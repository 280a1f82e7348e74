using Newtonsoft.Json;

namespace Tidemark.Game;

// When caves, the ship, dig holes and so on can be used again. Also which chests, trees and rocks the hero has emptied.
public sealed partial class GameSaveData
{
    [JsonProperty] private DateTime _islandCaveLastUpdateTime;
    [JsonProperty] private DateTime _distantIslandLastUpdateTime;
    [JsonProperty] private Dictionary<string, IslandCaveStateContainer> _islandCaveUpdateContainers = [];
    [JsonProperty] private Dictionary<string, List<string>> _colectedEnemyResourceEmitters = [];
    [JsonProperty] private Dictionary<string, List<string>> _zoneToDontReviveResourcesDictionary = [];
    [JsonProperty] private Dictionary<string, IslandEnemySetContainer> _islandEnemySets = [];

    [JsonProperty("_holeUpdate")] public IslandZoneUpdateContainer HoleUpdate { get; private set; } = new();
    [JsonProperty("_bigTreeUpdate")] public IslandZoneUpdateContainer BigTreeUpdate { get; private set; } = new();
    [JsonProperty("_resourceSpawnPointUpdate")] public IslandZoneUpdateContainer ResourceSpawnPointUpdate { get; private set; } = new();
    [JsonProperty("_surfaceEnemyUpdate")] public IslandZoneUpdateContainer SurfaceEnemyUpdate { get; private set; } = new();
    [JsonProperty("_animalUpdate")] public IslandZoneUpdateContainer AnimalUpdate { get; private set; } = new();

    public float CavePeriod => Settings.CaveCooldown;
    public float DistantIslandPeriod => Settings.DistantIslandCooldown;

    /// <summary>Seconds until the gates of the caves open again.</summary>
    public float IslandCaveTimeToUpdate() => Cooldown.GetTimeLeft(_islandCaveLastUpdateTime, CavePeriod);
    public void IslandCaveUpdateTime() => _islandCaveLastUpdateTime = Now;
    public void ClearIslandCaveUpdateTime() => _islandCaveLastUpdateTime = default;

    /// <summary>Seconds that the ship still has to rest. This counts only after the story; until then she needs no rest.</summary>
    public float DistantIslandTimeToUpdate() => Cooldown.GetTimeLeft(_distantIslandLastUpdateTime, DistantIslandPeriod);
    public void DistantIslandUpdateTime() => _distantIslandLastUpdateTime = Now;
    public void ClearDistantIslandUpdateTime() => _distantIslandLastUpdateTime = default;

    public IslandCaveStateContainer GetIslandCaveStateContainer(string location) => GetOrCreate(_islandCaveUpdateContainers, location);
    public IslandEnemySetContainer GetIslandEnemySet(string id) => GetOrCreate(_islandEnemySets, id);

    /// <summary>Counts what the hero gathers away from the main island. After the 15th and the 115th time in each place, he is soon offered a golden tool.</summary>
    public void DistantIslandUpdateCollectedResource()
    {
        if (CurrentLocation == LevelName || Around.IsIntroScene)
            return;
        if (++GetIslandCaveStateContainer(CurrentLocation).CollectedResourceCounter is 15 or 115)
            Around.ForceToolOffer();
    }

    // Chests and other things that the hero has emptied in a cave.
    public void CollectCaveObject(string location, string id) => GetOrCreate(_colectedEnemyResourceEmitters, location).Add(id);
    public bool WasCaveObjectCollected(string location, string id) => _colectedEnemyResourceEmitters.TryGetValue(location, out var ids) && ids.Contains(id);
    public void ClearCollectCaveObjects(string location) => _colectedEnemyResourceEmitters.Remove(location);

    // Emptied trees, rocks and barrels that do not grow back with time.
    public void SetZoneDontReviveResourceStatus(string zone, string emitterId) => GetOrCreate(_zoneToDontReviveResourcesDictionary, zone).Add(emitterId);
    public bool TryGetDontReviveStatus(string zone, string emitterId) => _zoneToDontReviveResourcesDictionary.TryGetValue(zone, out var ids) && ids.Contains(emitterId);
    public void ClearDontReviveZoneResources(string zone) => _zoneToDontReviveResourcesDictionary.Remove(zone);
}
