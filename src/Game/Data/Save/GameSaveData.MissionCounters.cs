using Newtonsoft.Json;

namespace Tidemark.Game;

// What missions count. A mission that starts again keeps its count.
public sealed partial class GameSaveData
{
    [JsonProperty] private string _collectDiamondTutorial = "";
    [JsonProperty] private string _lastCollectDiamondTutorial = "";
    [JsonProperty] private int _tutorialCompleteTripCounter;
    [JsonProperty] private string _tutorialMakeTripID = "";
    [JsonProperty] private string _lastTutorialMakeTripID = "";
    [JsonProperty] private Dictionary<AIEnemyType, int> _tutorialKilledEnemies = [];
    [JsonProperty] private string _killEnemyTypesTutorial = "";
    [JsonProperty] private string _lastKillEnemyTypesTutorial = "";
    [JsonProperty] private string _killEnemiesTutorial = "";
    [JsonProperty] private string _lastKillEnemiesTutorial = "";

    public event Action? TripWasMade;

    [JsonProperty] public bool IsResourceTipTutorialWasShown { get; set; }
    [JsonProperty] public bool IsUpgradeTipTutorialWasShown { get; set; }
    [JsonProperty] public int TutorialCollectDiamondCounter { get; set; }
    [JsonProperty] public int TutorialStartTripCount { get; set; }
    [JsonProperty] public int TutorialKillEnemiesCounter { get; set; }

    /// <summary>The upgrade that the present mission asks for.</summary>
    [JsonProperty("_tutorialUpgradeType")] public UpgradeType TutorialUpgradeType { get; set; } = UpgradeType.None;

    // The latest mission that counts diamonds, enemies or certain kinds of enemies.
    public string CollectDiamondTutorial
    {
        get => _collectDiamondTutorial;
        set
        {
            if (IsNextOfKind(value, ref _lastCollectDiamondTutorial))
                TutorialCollectDiamondCounter = 0;
            _collectDiamondTutorial = value;
        }
    }

    public string KillEnemiesTutorial
    {
        get => _killEnemiesTutorial;
        set
        {
            if (IsNextOfKind(value, ref _lastKillEnemiesTutorial))
                TutorialKillEnemiesCounter = 0;
            _killEnemiesTutorial = value;
        }
    }

    public string KillEnemyTypesTutorial
    {
        get => _killEnemyTypesTutorial;
        set
        {
            if (IsNextOfKind(value, ref _lastKillEnemyTypesTutorial))
                _tutorialKilledEnemies.Clear();
            _killEnemyTypesTutorial = value;
        }
    }

    /// <summary>The present mission that counts voyages. Its count begins at the end of the last such mission.</summary>
    public string TutorialMakeTripID
    {
        get => _tutorialMakeTripID;
        set
        {
            if (string.IsNullOrWhiteSpace(value))
            {
                if (_lastTutorialMakeTripID != _tutorialMakeTripID)
                    _tutorialCompleteTripCounter = 0;
                _lastTutorialMakeTripID = value;
            }
            _tutorialMakeTripID = value;
        }
    }

    public int TutorialCompleteTripCounter
    {
        get => _tutorialCompleteTripCounter;
        set
        {
            if (_tutorialCompleteTripCounter == value)
                return;
            _tutorialCompleteTripCounter = value;
            TripWasMade?.Invoke();
        }
    }

    public int GetTutorialEnemyKilledCount(params IEnumerable<AIEnemyType> types) => types.Sum(type => _tutorialKilledEnemies.GetValueOrDefault(type));

    private static bool IsNextOfKind(string mission, ref string last)
    {
        if (string.IsNullOrWhiteSpace(mission) || mission == last)
            return false;
        last = mission;
        return true;
    }
}
