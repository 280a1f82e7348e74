namespace Tidemark.Game;

// How a visit to a dungeon went, for the statistics.
public sealed partial class Location
{
    private int _enemiesKilled;
    private bool _isBossKilled;
    private bool _restoredItemsTracked;
    private double _caveStartTime;
    private bool _isInDungeon;

    public int TotalEnemies => 0;
    public int SecondsInTheCave => (int)(World.Clock.Time - _caveStartTime);

    private void BeginDungeon()
    {
        (_isInDungeon, _caveStartTime) = (true, World.Clock.Time);
        AnalyticsHelper.DungeonStarted(LevelName, TotalEnemies);
        AnalyticsHelper.LostItemsRestored += OnItemsRestored;
        GameSaveData.Current.EnemyKilled += OnEnemyKilled;
        GameSaveData.Current.BossKilled += OnBossKilled;
    }

    /// <summary>The hero leaves, or the visit has ended before.</summary>
    private void EndDungeon()
    {
        if (!_isInDungeon)
            return;
        _isInDungeon = false;
        AnalyticsHelper.LostItemsRestored -= OnItemsRestored;
        GameSaveData.Current.EnemyKilled -= OnEnemyKilled;
        GameSaveData.Current.BossKilled -= OnBossKilled;
        if (!_isBossKilled)
        {
            AnalyticsHelper.DungeonLeaved(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
            return;
        }
        AnalyticsHelper.DungeonCompleted(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
        GameSaveData.Current.IncreaseDungeonCompletionRate(LevelName);
    }

    private void OnEnemyKilled() => _enemiesKilled++;
    private void OnBossKilled() => _isBossKilled = true;

    private void OnItemsRestored()
    {
        if (_restoredItemsTracked)
            return;
        _restoredItemsTracked = true;
        AnalyticsHelper.DungeonItemsRestored(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
    }
}
