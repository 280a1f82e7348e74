namespace Tidemark.Game;

/// <summary>Lets the sea bring shells.</summary>
public sealed class ResourceSpawnPointManager : IslandDropManager<ResourceSpawnPoint>
{
    protected override IslandZoneUpdateContainer GetZoneUpdateContainer() => GameSaveData.Current.ResourceSpawnPointUpdate;
    protected override float GetRespawnTime() => GameSettings.Instance.ResourceSpawnPointRespawnTime;
}
