using Newtonsoft.Json;

namespace Tidemark.Game;

// Counts the enemies that the player has beaten, the caves that he has finished and the holes that he has dug.
public sealed partial class GameSaveData
{
    [JsonProperty] private int _collectedHoleCount;
    [JsonProperty] private int _completedCaveCount;
    [JsonProperty] private int _previousCompletedCaveCount;
    [JsonProperty] private Dictionary<AIEnemyType, int> _killedEnemies = [];
    [JsonProperty] private int _killedBossCount;
    [JsonProperty] private int _enemyLevelIndex;
    [JsonProperty] private Dictionary<string, int> _completedDungeons = [];

    public event Action? HoleCollected;
    public event Action? CaveCompleted;
    public event Action? EnemyKilled;
    public event Action? BossKilled;

    /// <summary>If this is true, the player gets the experience for a finished cave at once. Otherwise it is kept until the present mission ends.</summary>
    public bool CaveMissionActive { get; set; }

    /// <summary>Whether the store sells gold and scrolls on their own.</summary>
    [JsonProperty("_isDungeonStoreResourceAvailable")] public bool IsDungeonStoreResourceAvailable { get; set; }

    public int CollectedHoleCount
    {
        get => _collectedHoleCount;
        set
        {
            if (_collectedHoleCount == value)
                return;
            _collectedHoleCount = value;
            HoleCollected?.Invoke();
        }
    }

    public int CompletedCaveCount
    {
        get => _completedCaveCount;
        set
        {
            if (_completedCaveCount == value)
                return;
            for (; _completedCaveCount < value; _completedCaveCount++)
                NoteDeed(GetCaveDeed(LastIslandLocation));
            _completedCaveCount = value;
            CaveCompleted?.Invoke();
        }
    }

    public int KilledBossCount
    {
        get => _killedBossCount;
        set
        {
            if (_killedBossCount == value)
                return;
            _killedBossCount = value;
            BossKilled?.Invoke();
        }
    }

    /// <summary>How many kinds of enemies the player has beaten.</summary>
    public int KilledEnemyCount => _killedEnemies.Count;

    /// <summary>The level of the enemies, counted from 0. A new value is kept within a few levels of the hero's own level.</summary>
    public int EnemyLevelIndex
    {
        get => _enemyLevelIndex;
        set
        {
            var (reach, level) = (Settings.EnemyPlayerLevelDelta, PlayerXPLevel);
            _enemyLevelIndex = reach < 0 ? value : Numbers.Clamp(value, level - reach - 1, level + reach - 1);
        }
    }

    public void AddEnemyKilled(AIEnemyType type)
    {
        Around.TrackEnemyKill(type);
        _killedEnemies[type] = _killedEnemies.GetValueOrDefault(type) + 1;
        if (!string.IsNullOrWhiteSpace(_killEnemyTypesTutorial))
            _tutorialKilledEnemies[type] = _tutorialKilledEnemies.GetValueOrDefault(type) + 1;
        if (!string.IsNullOrWhiteSpace(_killEnemiesTutorial))
            TutorialKillEnemiesCounter++;
        EnemyKilled?.Invoke();
    }

    public int GetEnemyKilledCount(params IEnumerable<AIEnemyType> types) => types.Sum(type => _killedEnemies.GetValueOrDefault(type));

    /// <summary>The experience for a finished cave that still has to be added to <see cref="TutorialXP"/>.</summary>
    public int DueCaveXP => IsCaveXPDue && !CaveMissionActive ? Settings.DungeonXP : 0;

    private bool IsCaveXPDue => _previousCompletedCaveCount != _completedCaveCount;

    /// <summary>Adds the experience for a cave that the player has just finished.</summary>
    public void TryAddCaveCompleteXP()
    {
        if (!IsCaveXPDue)
            return;
        if (CaveMissionActive)
            XP += Settings.DungeonXP;
        else
            TutorialXP += Settings.DungeonXP;
        _previousCompletedCaveCount = _completedCaveCount;
    }

    /// <summary>Counts a successful visit to a cave: the hero has beaten the boss, and did not die.</summary>
    public void IncreaseDungeonCompletionRate(string level) => _completedDungeons[level] = GetDungeonCompletedStat(level);

    /// <summary>How many visits to a cave <see cref="IncreaseDungeonCompletionRate"/> has counted, plus one.</summary>
    public int GetDungeonCompletedStat(string level) => _completedDungeons.GetValueOrDefault(level) + 1;
}
