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
        while (Location.Instance is not { PlayerCharacter: not null })
            yield return Wait.Frame;
        Spawn();
    }

    private static bool IsWanted => MissionsManager.Instance?.CurrentMission?.Condition is (KillEnemyTypesMissionCondition or KillEnemiesMissionCondition) and { WasPerformed: false };

    private void Spawn() => Create(_random, _counter++).Killed += OnKilled;

    private void OnKilled(AIEnemy enemy)
    {
        enemy.Killed -= OnKilled;
        Enemy = null;                           // the pool may send him elsewhere
        if (!IsActiveAndEnabled)        // an arena that was closed meanwhile sends nobody
            return;
        if (_pause > 0)
            StartRoutine(SendNext());
        else
            Spawn();
    }

    // A mission may begin while it rests.
    private IEnumerator<Wait> SendNext()
    {
        yield return Wait.Seconds(Math.Min(ShortPause, _pause));
        for (var rested = ShortPause; rested < _pause && !IsWanted; rested += ShortPause)
            yield return Wait.Seconds(ShortPause);
        Spawn();
    }
}
