namespace Tidemark.Game;

/// <summary>Lets big trees grow.</summary>
public sealed class BigTreeManager : IslandDropManager<BigTree>
{
    protected override IslandZoneUpdateContainer GetZoneUpdateContainer() => GameSaveData.Current.BigTreeUpdate;
    protected override float GetRespawnTime() => GameSettings.Instance.BigTreeRespawnTime;
}
