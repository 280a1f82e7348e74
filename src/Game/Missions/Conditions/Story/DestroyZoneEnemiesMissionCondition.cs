namespace Tidemark.Game;

/// <summary>Asks the player to clear a camp, and leads him from foe to foe.</summary>
public sealed class DestroyZoneEnemiesMissionCondition : MissionCondition
{
    [Authored(IsMain = true, Names = typeof(EntityNames))] private string _zoneEntityId = "";

    private IslandEnemySetContainer? _setContainer;

    public string ZoneEntityId => _zoneEntityId;

    public override (int Done, int All)? BegunParts => _setContainer is { EnemiesCount: > 0 } camp ? (camp.KilledEnemyCount, camp.EnemiesCount) : null;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        Follow(FindFoe) ?? (_setContainer is { AllEnemiesAreKilled: true } ? null : defaultTarget);

    protected override void OnInitialize()
    {
        _setContainer = Save.GetIslandEnemySet(_zoneEntityId);
        _setContainer.OnAllEnemiesAreKilled += OnAllEnemiesAreKilled;
        // For a camp that the player has not seen yet the save knows no enemies. That does not mean that all have fallen.
        if (_setContainer is { EnemiesCount: > 0, AllEnemiesAreKilled: true })
            OnAllEnemiesAreKilled();
    }

    protected override void OnDeInitialize()
    {
        _setContainer?.OnAllEnemiesAreKilled -= OnAllEnemiesAreKilled;
        _setContainer = null;
    }

    private void OnAllEnemiesAreKilled() => CurrentValue = 1;

    private Transform? FindFoe(Transform? present) => IslandMissionsSet.Instance?.GetEnemySets(_zoneEntityId).FirstOrDefault()?.FindNext(present);
}
