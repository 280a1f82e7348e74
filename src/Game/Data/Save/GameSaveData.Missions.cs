using Newtonsoft.Json;

namespace Tidemark.Game;

// The missions, which the save calls tutorials.
public sealed partial class GameSaveData
{
    private const string LevelLockMask = "Unlock_Level_Progress";

    /// <summary>Each time the player has finished this many missions, the game is saved at once.</summary>
    private const int MissionsBetweenSaves = 15;

    [JsonProperty] private HashSet<string> _completedTutorials = [];
    [JsonProperty] private HashSet<string> _trackedTutorials = [];
    [JsonProperty] private Dictionary<string, int> _tutorialStates = [];
    [JsonProperty] private Dictionary<string, int> _tutorialAdditionalStates = [];
    [JsonProperty] private string? _currentTutorial = "";
    [JsonProperty] private string _currentTutorialTrackId = "";

    public event Action<string>? TutorialCompleted;
    public event Action<string>? CurrentTutorialChanged;

    /// <summary>The latest mission on the task card.</summary>
    public string CurrentTutorial
    {
        get => _currentTutorial ?? "";
        set
        {
            if (!WasTutorialStarted(value))
                Around.LogEvent(GameEventType.MissionStart, value);
            if (!string.IsNullOrWhiteSpace(value) && value != _currentTutorial)
            {
                _currentTutorial = value;
                CurrentTutorialChanged?.Invoke(value);
            }
            // Only a mission that asks for a level stone may hold back the player's experience.
            if (!CurrentTutorial.Contains(LevelLockMask, StringComparison.Ordinal))
                LockXPProduct = null;
        }
    }

    /// <summary>The name of the present mission in the statistics.</summary>
    public string CurrentTutorialTrackId
    {
        get => _currentTutorialTrackId;
        set => _currentTutorialTrackId = string.IsNullOrWhiteSpace(value) ? _currentTutorialTrackId : value;
    }

    public bool WasTutorialCompleted(string id) => _completedTutorials.Contains(id);

    public void TutorialWasCompleted(string id)
    {
        if (string.IsNullOrWhiteSpace(id) || WasTutorialCompleted(id))
            return;
        Around.LogEvent(GameEventType.MissionComplete, id);
        _completedTutorials.Add(id);
        RecalculateStoreScreenRewardStep();
        if (!Around.HasAnySubscription && Settings.IsMissionForShowVipOffer(id))
            NeedToShowVipScreen = true;
        if (id == LockXPProduct)
            LockXPProduct = null;
        if (_completedTutorials.Count % MissionsBetweenSaves == 0)
            SaveSafely();
        Around.TrackIslandEvent("mission_complete");
        TutorialCompleted?.Invoke(id);
        Around.TrackTutorialStep("tutorial_quests", id);
    }

    /// <summary>Marks a mission as done without raising an event.</summary>
    public void TutorialWasCompletedInternal(string id) => _completedTutorials.Add(id);

    public bool WasTutorialStarted(string? id) => !string.IsNullOrEmpty(id) && (_tutorialStates.ContainsKey(id) || id == _currentTutorial);

    public bool WasTutorialTracked(string trackId) => _trackedTutorials.Contains(trackId);

    /// <summary>Notes that the start of a mission was reported to the statistics.</summary>
    public void TutorialWasTracked(string trackId)
    {
        if (!string.IsNullOrWhiteSpace(trackId))
            _trackedTutorials.Add(trackId);
    }

    /// <summary>How far the player has got with a mission. What is counted depends on the mission, for example goods or enemies.</summary>
    public int GetTutorialStateValue(string id) => _tutorialStates.GetValueOrDefault(id);
    public void SetTutorialStateValue(string id, int value) => _tutorialStates[id] = value;

    /// <summary>A second value for missions that need one.</summary>
    public int GetTutorialAdditionalStateValue(string id) => _tutorialAdditionalStates.GetValueOrDefault(id);
    public void SetTutorialAdditionalStateValue(string id, int value) => _tutorialAdditionalStates[id] = value;
}
