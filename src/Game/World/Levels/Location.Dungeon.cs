namespace Tidemark.Game;

// How a visit to a dungeon went, for the statistics.
public sealed partial class Location
{
    private int _enemiesKilled;
    private bool _isBossKilled;
    private bool _restoredItemsTracked;
    private double _caveStartTime;
    private bool _isInDungeon;
    private bool _hasFallen;                                // the visit was already reported as lost when the hero fell

    /// <summary>Raised when the hero gets up again in a dungeon.</summary>
    public event Action? PlayerCharacterRevived;

    public int TotalEnemies => field > 0 ? field : field = CaveEnemySet.Instance?.Enemies.Count ?? 0;
    public int SecondsInTheCave => (int)(World.Clock.Time - _caveStartTime);

    private void BeginDungeon()
    {
        (_isInDungeon, _caveStartTime) = (true, World.Clock.Time);
        AnalyticsHelper.DungeonStarted(LevelName, TotalEnemies);
        AnalyticsHelper.LostItemsRestored += OnItemsRestored;
        GameSaveData.Current.EnemyKilled += OnEnemyKilled;
        GameSaveData.Current.BossKilled += OnBossKilled;
        PlayerCharacter?.Killed += OnPlayerKilled;
        PlayerCharacter?.Revived += OnPlayerRevived;
    }

    /// <summary>Reports how the visit went, unless the hero has fallen: that was reported at once.</summary>
    private void EndDungeon()
    {
        // The HUD outlives the level, and has to know that the hero is above the ground again.
        World.Find<GameHudManager>()?.ChangeMain(true);
        if (!_isInDungeon)
            return;
        _isInDungeon = false;
        AnalyticsHelper.LostItemsRestored -= OnItemsRestored;
        GameSaveData.Current.EnemyKilled -= OnEnemyKilled;
        GameSaveData.Current.BossKilled -= OnBossKilled;
        if (_hasFallen)
            return;
        if (!_isBossKilled)
        {
            AnalyticsHelper.DungeonLeaved(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
            return;
        }
        AnalyticsHelper.DungeonCompleted(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
        GameSaveData.Current.IncreaseDungeonCompletionRate(LevelName);
    }

    private void OnPlayerKilled()
    {
        if (_hasFallen)
            return;
        _hasFallen = true;
        AnalyticsHelper.DungeonFailed(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
    }

    private void OnPlayerRevived()
    {
        PlayerCharacterRevived?.Invoke();
        AnalyticsHelper.DungeonRevive(LevelName, TotalEnemies, _enemiesKilled, SecondsInTheCave);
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
