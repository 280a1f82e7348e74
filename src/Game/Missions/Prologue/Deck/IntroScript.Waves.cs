namespace Tidemark.Game;

// The foes who climb over the rail.
public sealed partial class IntroScript
{
    private const float SpawnPause = 2;                     // seconds between two foes

    [Authored] private List<Transform> _enemySpawnPoints = [];

    private int _enemySpawnPointIndex;                      // where the last foe appeared; the next wave goes on from there
    private int _alive;

    private IEnumerator<Wait> SpawnWave(List<AIEnemyType> wave)
    {
        _alive = 0;
        foreach (var type in wave)
        {
            _enemySpawnPointIndex = (_enemySpawnPointIndex + 1) % _enemySpawnPoints.Count;
            var enemy = AIEnemy.Create(type, _enemySpawnPoints[_enemySpawnPointIndex].Position, Transform.Rotation, disableDrop: true);
            enemy.Killed += OnEnemyKilled;
            _alive++;
            yield return Wait.Until(() => enemy.IsOnNavMesh);
            if (Location.Instance?.PlayerCharacter is { } hero)
                enemy.AddThreatPoint(hero.Transform.Position);
            yield return Wait.Seconds(SpawnPause);
        }
        yield return Wait.Until(() => _alive == 0);
    }

    private void OnEnemyKilled(AIEnemy enemy)
    {
        enemy.Killed -= OnEnemyKilled;
        _alive--;
    }

    private static AIEnemy CreateEnemy(AIEnemyType type, Transform place)
    {
        var enemy = AIEnemy.Create(type, place.Position, place.Rotation, disableDrop: true);
        enemy.HasIdleState = false;
        return enemy;
    }
}
