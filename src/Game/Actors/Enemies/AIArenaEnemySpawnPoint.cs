using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place to which enemies come one at a time, such as an arena.</summary>
public sealed class AIArenaEnemySpawnPoint : AIEnemySpawnPoint
{
    private const float ShortPause = 1;         // seconds until the next enemy, when a mission waits for him
    private const float LookTime = 0.25f;       // seconds between two checks whether a mission waits
    private const float Room = 2.5f;            // metres that the next enemy needs around him

    [Authored] private float _pause;            // seconds until the next enemy, when no mission waits for him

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

    // Whether the mission asks for a kill, and no enemy of this kind is left to fight.
    private static bool IsMissed(AIEnemyType type) =>
        MissionsManager.Instance?.CurrentMission?.Condition is (KillEnemyTypesMissionCondition or KillEnemiesMissionCondition) and { WasPerformed: false }
        && !AIEnemyFactory.Instance.ActiveProducts.Any(enemy => enemy.Type == type && enemy.IsAlive);

    private void Spawn() => Create(_random, _counter++).Killed += OnKilled;

    private void OnKilled(AIEnemy enemy)
    {
        enemy.Killed -= OnKilled;
        Enemy = null;                           // forgotten, because the pool may send the fallen enemy elsewhere
        GameSaveData.Current.NoteDeed(GameSaveData.GetFoeDeed(enemy.Type));
        if (!IsActiveAndEnabled)        // a place that was switched off meanwhile sends nobody
            return;
        if (_pause > 0)
            StartRoutine(SendNext(enemy.Type));
        else
            Spawn();
    }

    // The next enemy comes sooner while a mission waits for him.
    private IEnumerator<Wait> SendNext(AIEnemyType type)
    {
        for (var (rested, missed) = (0f, 0f); rested < _pause && missed < ShortPause || !MakeRoom(); rested += LookTime)
        {
            yield return Wait.Seconds(LookTime);
            missed = IsMissed(type) ? missed + LookTime : 0;
        }
        Spawn();
    }

    /// <summary>Lets the bodies of beaten enemies sink, or their legs would stick out of the next enemy.</summary>
    /// <returns>Whether nobody lies there any more.</returns>
    private bool MakeRoom()
    {
        var isClear = true;
        foreach (var body in AIEnemyDeathFactory.Instance.ActiveProducts)
        {
            if (Vector3.Distance(body.Transform.Position, Transform.Position) > Room)
                continue;
            body.Leave();
            isClear = false;
        }
        return isClear;
    }
}
