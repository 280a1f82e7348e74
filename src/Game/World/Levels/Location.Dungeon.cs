namespace Tidemark.Game;

// How a visit to a dungeon went, for the statistics.
public sealed partial class Location
{
    private int _enemiesKilled;
    private bool _isBossKilled;
    private bool _restoredItemsTracked;
    private double _caveStartTime;
    private bool _isInDungeon;
    private bool _hasFallen;                                // the hero has fallen, so the visit is reported as lost already; foes are still counted

    /// <summary>Raised when the hero has got up again in a <see cref="BattleZone"/>, but never in the prologue.</summary>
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

    /// <summary>Called when the hero leaves a level that is no island. Reports how his visit to a dungeon went, unless that was done when he fell.</summary>
    private void EndDungeon()
    {
        // The HUD outlives the level, and has to know that the hero is above the ground again, also after he has fallen or won.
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
