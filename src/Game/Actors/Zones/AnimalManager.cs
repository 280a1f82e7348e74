namespace Tidemark.Game;

/// <summary>Lets animals live in the zones of an island.</summary>
public sealed class AnimalManager : IslandDropManager<AnimalSpawnPoint>
{
    protected override IslandZoneUpdateContainer GetZoneUpdateContainer() => GameSaveData.Current.AnimalUpdate;
    protected override float GetRespawnTime() => GameSettings.Instance.AnimalRespawnTime;

    // A routine ends when its object is switched off. So the wait for the next animals is started again here.
    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (HasStarted)
            UpdateElements(false);
    }
}
