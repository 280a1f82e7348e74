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

    /// <summary>The latest mission that counts diamonds.</summary>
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

    /// <summary>The latest mission that counts enemies of all types.</summary>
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

    /// <summary>The latest mission that counts only enemies of certain types.</summary>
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

    /// <summary>The present mission that counts voyages; empty if there is none. Voyages between two such missions count for the second one.</summary>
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
