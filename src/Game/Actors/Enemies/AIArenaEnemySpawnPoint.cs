namespace Tidemark.Game;

/// <summary>Never has more than one enemy: when he falls, the next one comes.</summary>
public sealed class AIArenaEnemySpawnPoint : AIEnemySpawnPoint
{
    private const float ShortPause = 1;         // seconds

    [Authored] private float _pause;            // seconds until then, when no mission waits for it

    private Random _random = null!;
    private int _counter;

    protected override void OnStarted() => StartRoutine(Open());

    private IEnumerator<Wait> Open()
    {
        _random = new Random((int)World.Clock.UtcNow.Ticks);
        while (Location.Instance is not { PlayerCharacter: not null } || CellUnlockVfx.IsUnderway(Transform.Position))
            yield return Wait.Frame;
        Spawn();
    }

    // The mission waits for somebody, and none of his kind is left to fight.
    private static bool IsMissed(AIEnemyType type) =>
        MissionsManager.Instance?.CurrentMission?.Condition is (KillEnemyTypesMissionCondition or KillEnemiesMissionCondition) and { WasPerformed: false }
        && !AIEnemyFactory.Instance.ActiveProducts.Any(enemy => enemy.Type == type && enemy.IsAlive);

    private void Spawn() => Create(_random, _counter++).Killed += OnKilled;

    private void OnKilled(AIEnemy enemy)
    {
        enemy.Killed -= OnKilled;
        Enemy = null;                           // the pool may send him elsewhere
        if (!IsActiveAndEnabled)        // an arena that was closed meanwhile sends nobody
            return;
        if (_pause > 0)
            StartRoutine(SendNext(enemy.Type));
        else
            Spawn();
    }

    // A mission may begin while it rests.
    private IEnumerator<Wait> SendNext(AIEnemyType type)
    {
        yield return Wait.Seconds(Math.Min(ShortPause, _pause));
        for (var rested = ShortPause; rested < _pause && !IsMissed(type); rested += ShortPause)
            yield return Wait.Seconds(ShortPause);
        Spawn();
    }
}
