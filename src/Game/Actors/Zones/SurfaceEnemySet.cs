namespace Tidemark.Game;

/// <summary>A group of enemies that comes into a zone.</summary>
public sealed class SurfaceEnemySet : ZoneElement<SurfaceEnemySet>
{
    private const float Pause = 0.25f;          // seconds between two of them

    [Authored] private List<AIEnemyType> _enemyTypes = [];
    [Authored] private int _enemyCount = 1;

    private bool _active;

    public override bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            if (value && _enemyTypes.Count > 0)
                StartRoutine(CreateEnemies());
        }
    }

    private IEnumerator<Wait> CreateEnemies()
    {
        for (var i = 0; i < _enemyCount; i++)
        {
            AIEnemy.Create(_enemyTypes.GetRandom(), Transform.Position, Transform.Rotation, disableDrop: false);
            yield return Wait.Seconds(Pause);
        }
        // The next group comes after its time, whether or not this one is beaten.
        if (Zone is { } zone)
            GameSaveData.Current.SurfaceEnemyUpdate.ClearActiveElement(zone.Id, Id);
    }
}
