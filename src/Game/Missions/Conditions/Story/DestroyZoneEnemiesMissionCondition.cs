namespace Tidemark.Game;

/// <summary>Asks for a camp to be cleared.</summary>
public sealed class DestroyZoneEnemiesMissionCondition : MissionCondition
{
    [Authored(IsMain = true, Names = typeof(EntityNames))] private string _zoneEntityId = "";

    private IslandEnemySetContainer? _setContainer;
    private EnemyBuilding? _building;

    public string ZoneEntityId => _zoneEntityId;

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        Forget();
        var set = IslandMissionsSet.Instance?.GetEnemySets(_zoneEntityId).FirstOrDefault();
        _building = set?.EnemyBuildings.FirstOrDefault(static building => building.Health is { Value: > 0 });
        if (_building is null)
            return _setContainer is { AllEnemiesAreKilled: true } ? null : defaultTarget;
        _building.Killed += OnBuildingKilled;
        return _building.Transform;
    }

    protected override void OnInitialize()
    {
        _setContainer = Save.GetIslandEnemySet(_zoneEntityId);
        _setContainer.OnAllEnemiesAreKilled += OnAllEnemiesAreKilled;
        // A camp that the player has not seen yet counts no enemies.
        if (_setContainer is { EnemiesCount: > 0, AllEnemiesAreKilled: true })
            OnAllEnemiesAreKilled();
    }

    protected override void OnDeInitialize()
    {
        Forget();
        _setContainer?.OnAllEnemiesAreKilled -= OnAllEnemiesAreKilled;
        _setContainer = null;
    }

    private void OnAllEnemiesAreKilled() => CurrentValue = 1;

    private void OnBuildingKilled(EnemyBuilding building)
    {
        Forget();
        UpdateHintArrow();
    }

    private void Forget()
    {
        _building?.Killed -= OnBuildingKilled;
        _building = null;
    }
}
