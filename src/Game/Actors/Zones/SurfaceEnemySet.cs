namespace Tidemark.Game;

/// <summary>A group of enemies that comes into a zone.</summary>
public sealed class SurfaceEnemySet : SpawningZoneElement<SurfaceEnemySet>
{
    private const float Pause = 0.25f;          // seconds between two enemies of the group

    [Authored] private List<AIEnemyType> _enemyTypes = [];
    [Authored] private int _enemyCount = 1;

    protected override void Spawn()
    {
        if (_enemyTypes.Count > 0)
            StartRoutine(CreateEnemies());
    }

    private IEnumerator<Wait> CreateEnemies()
    {
        for (var i = 0; i < _enemyCount; i++)
        {
            AIEnemy.Create(_enemyTypes.GetRandom(), Transform.Position, Transform.Rotation, disableDrop: false);
            yield return Wait.Seconds(Pause);
        }
        // Makes way for the next group, even if this one is not beaten.
        UseUp(GameSaveData.Current.SurfaceEnemyUpdate);
    }
}
