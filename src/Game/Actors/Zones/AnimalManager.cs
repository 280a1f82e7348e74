namespace Tidemark.Game;

/// <summary>Lets animals live in the zones of an island.</summary>
public sealed class AnimalManager : IslandDropManager<AnimalSpawnPoint>
{
    protected override IslandZoneUpdateContainer GetZoneUpdateContainer() => GameSaveData.Current.AnimalUpdate;
    protected override float GetRespawnTime() => GameSettings.Instance.AnimalRespawnTime;

    // For a manager that is switched on again.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (HasStarted)
            UpdateElements(false);
    }
}
