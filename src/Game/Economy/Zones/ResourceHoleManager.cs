namespace Tidemark.Game;

/// <summary>Lets places to dig appear.</summary>
public sealed class ResourceHoleManager : IslandDropManager<ResourceHole>
{
    protected override IslandZoneUpdateContainer GetZoneUpdateContainer() => GameSaveData.Current.HoleUpdate;
    protected override float GetRespawnTime() => GameSettings.Instance.HoleRespawnTime;
}
