namespace Tidemark.Game;

/// <summary>Asks for a camp to be cleared, and leads to one after the other who still holds it.</summary>
public sealed class DestroyZoneEnemiesMissionCondition : MissionCondition
{
    private const float LookTime = 0.5f;                    // seconds

    [Authored(IsMain = true, Names = typeof(EntityNames))] private string _zoneEntityId = "";

    private IslandEnemySetContainer? _setContainer;
    private Component? _foe;
    private Routine? _watch;

    public string ZoneEntityId => _zoneEntityId;

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        _foe = FindFoe();
        return _foe?.Transform ?? (_setContainer is { AllEnemiesAreKilled: true } ? null : defaultTarget);
    }

    protected override void OnInitialize()
    {
        _setContainer = Save.GetIslandEnemySet(_zoneEntityId);
        _setContainer.OnAllEnemiesAreKilled += OnAllEnemiesAreKilled;
        _watch = StartRoutine(Watch());
        // A camp that the player has not seen yet counts no enemies.
        if (_setContainer is { EnemiesCount: > 0, AllEnemiesAreKilled: true })
            OnAllEnemiesAreKilled();
    }

    protected override void OnDeInitialize()
    {
        StopRoutine(_watch);
        _foe = null;
        _setContainer?.OnAllEnemiesAreKilled -= OnAllEnemiesAreKilled;
        _setContainer = null;
    }

    private void OnAllEnemiesAreKilled() => CurrentValue = 1;

    private IEnumerator<Wait> Watch()
    {
        while (true)
        {
            yield return Wait.Seconds(LookTime);
            if (!WasPerformed && FindFoe() != _foe)
                UpdateHintArrow();
        }
    }

    private Component? FindFoe() => IslandMissionsSet.Instance?.GetEnemySets(_zoneEntityId).FirstOrDefault()?.FindNext(_foe);
}
