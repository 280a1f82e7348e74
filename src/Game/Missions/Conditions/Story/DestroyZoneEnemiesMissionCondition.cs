namespace Tidemark.Game;

/// <summary>Asks for a camp to be cleared.</summary>
public sealed class DestroyZoneEnemiesMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private string _zoneEntityId = "";

    private IslandEnemySetContainer? _setContainer;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => _setContainer is { AllEnemiesAreKilled: true } ? null : defaultTarget;

    protected override void OnInitialize()
    {
        _setContainer = Save.GetIslandEnemySet(_zoneEntityId);
        _setContainer.OnAllEnemiesAreKilled += OnAllEnemiesAreKilled;
        if (_setContainer is { EnemiesCount: > 0, AllEnemiesAreKilled: true })
            OnAllEnemiesAreKilled();
    }

    protected override void OnDeInitialize()
    {
        _setContainer?.OnAllEnemiesAreKilled -= OnAllEnemiesAreKilled;
        _setContainer = null;
    }

    private void OnAllEnemiesAreKilled() => CurrentValue = 1;
}
