using Newtonsoft.Json;

namespace Tidemark.Game;

// Foes, caves and holes that the player has behind him.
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

    /// <summary>A mission asks for a cave, so that its experience comes at once and not with the next mission.</summary>
    public bool CaveMissionActive { get; set; }

    /// <summary>After the first cave the store gives gold for videos.</summary>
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

    /// <summary>The kinds of foes that the player has met and beaten; for kills ask <see cref="GetEnemyKilledCount"/>.</summary>
    public int KilledEnemyCount => _killedEnemies.Count;

    /// <summary>How strong the foes of caves are. It stays near the hero's own level.</summary>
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

    /// <summary>What the present mission will pay for a cave that was done just now, once the player goes on.</summary>
    public int DueCaveXP => IsCaveXPDue && !CaveMissionActive ? Settings.DungeonXP : 0;

    private bool IsCaveXPDue => _previousCompletedCaveCount != _completedCaveCount;

    /// <summary>Pays the experience for caves that were done since the last level began.</summary>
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

    /// <summary>A cave was left after its boss had fallen.</summary>
    public void IncreaseDungeonCompletionRate(string level) => _completedDungeons[level] = GetDungeonCompletedStat(level);

    /// <summary>The number of the present visit.</summary>
    public int GetDungeonCompletedStat(string level) => _completedDungeons.GetValueOrDefault(level) + 1;
}
