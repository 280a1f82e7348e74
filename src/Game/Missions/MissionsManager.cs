namespace Tidemark.Game;

/// <summary>Leads the player along the missions of an island, one at a time, even while he is in a cave or at home.</summary>
public sealed partial class MissionsManager : Singleton<MissionsManager>
{
    /// <summary>The first word of ids such as "Dynamic-CollectResource-Wood-20". The templates of these missions lie in a folder with the same name.</summary>
    public const string Dynamic = "Dynamic";

    private readonly List<Mission> _missions = [];
    private readonly List<Mission> _incompleteMissions = [];

    private string _island = "";

    /// <summary>Raised when a mission is done; its reward waits.</summary>
    public event Action<Mission>? MissionPerformed;

    /// <summary>Raised when a reward was taken, and the next mission has not begun yet.</summary>
    public event Action<Mission>? MissionCompleted;

    public IReadOnlyList<Mission> Missions => _missions;
    public IReadOnlyList<Mission> IncompleteMissions => _incompleteMissions;
    public int IncompleteMissionsCount => _incompleteMissions.Count;
    public bool HasIncompleteMissions => IncompleteMissionsCount > 0;

    /// <summary>The missions whose places the camera has shown. The missions themselves forget that, as they are made anew after a cave.</summary>
    public HashSet<(string? Level, string Mission)> SeenPlaces { get; } = [];

    /// <summary>The first mission that is not completed, and the only one that runs.</summary>
    public Mission? CurrentMission => HasIncompleteMissions ? _incompleteMissions[0] : null;

    public static Mission? GetMissionAsset(string level, string name) => Resources.Find<Mission>($"Missions/{level}/{name}");

    public Mission? GetMission(string? id) => string.IsNullOrEmpty(id) ? null : _missions.Find(mission => mission.Id == id);

    /// <summary>Called when the player has come to an island.</summary>
    public void LoadMissionsForCurrentLevel()
    {
        Clear();
        _island = GameSaveData.Current.CurrentLocation;
        var level = IslandMissionsSet.Instance?.LevelName ?? _island;
        if (GameSettings.Instance.GetMissionsListFor(level) is not { } list)
            return;
        for (var i = 0; i < list.Missions.Count; i++)
        {
            if (Create(list.Missions[i], level) is not { } mission)
                continue;
            mission.Initialize(i, level);
            mission.UpdateLink();
            _missions.Add(mission);
        }
        CollectIncompleteMissions();
        StartMissionShow();
    }

    /// <summary>Called when the player has come to a cave or another place where the island's missions go on.</summary>
    public void LinkExistedMissionsToTheCurrentLevel()
    {
        if (_missions.Count == 0)
            return;
        UnlinkMissions();
        if (IslandMissionsSet.Instance is not null)
            _missions.ForEach(mission => mission.UpdateLink());
        StartMissionShow();
    }

    /// <summary>Gives a player who leaves the island the rewards that wait on the card, as he may never return. Call this when his new place is set, but before the game is saved.</summary>
    public void SendLeftRewards()
    {
        if (GameSaveData.Current.LastIslandLocation == _island || CurrentMission is not { Condition.IsFulfilled: true })
            return;
        while (CurrentMission is { Condition.IsFulfilled: true } done)
        {
            // The next mission must not begin on the island that the player leaves.
            StopListening(done);
            _incompleteMissions.Remove(done);
            done.SendReward();
        }
        CalculateIslandProgress();
    }

    /// <summary>Called when the player leaves a level. Until he is in the next one, no mission counts what he does.</summary>
    public void UnlinkMissions() => _missions.ForEach(mission => mission.Unlink());

    public void StartMissionShow()
    {
        if (CurrentMission is { } mission)
            ShowMission(mission);
        CalculateIslandProgress();
    }

    public void ShowMission(Mission mission) => mission.StartMission();

    protected override void OnEnabled() => CollectIncompleteMissions();
    protected override void OnUpdate() => Guide.Current.Update();

    protected override void OnDisabled()
    {
        foreach (var mission in _incompleteMissions)
            StopListening(mission);
        _incompleteMissions.Clear();
    }

    private void Clear()
    {
        foreach (var mission in _missions)
        {
            StopListening(mission);
            World.Destroy(mission.SceneObject);
        }
        _missions.Clear();
        _incompleteMissions.Clear();
    }

    private Mission? Create(string id, string level)
    {
        if (string.IsNullOrWhiteSpace(id) || GameSettings.Instance.DisabledTutorials.Contains(id) || Mission.Create(level, id, Transform) is not { } mission)
            return null;
        if (mission.Condition is not null)
            return mission;
        Log.Error($"The mission '{id}' says nowhere when it is done, so it is left out.");
        World.Destroy(mission.SceneObject);
        return null;
    }

    private void CollectIncompleteMissions()
    {
        foreach (var mission in _missions)
        {
            if (mission.WasCompleted)
                continue;
            _incompleteMissions.Add(mission);
            mission.Performed += OnMissionPerformed;
            mission.Completed += OnMissionCompleted;
        }
    }

    private void StopListening(Mission mission)
    {
        mission.Performed -= OnMissionPerformed;
        mission.Completed -= OnMissionCompleted;
    }

    private void OnMissionPerformed(Mission mission)
    {
        if (_incompleteMissions.Contains(mission))
            MissionPerformed?.Invoke(mission);
    }

    private void OnMissionCompleted(Mission mission)
    {
        if (_incompleteMissions.Remove(mission))
        {
            StopListening(mission);
            MissionCompleted?.Invoke(mission);
        }
        StartMissionShow();
    }

    // The player may be in a cave by now, but the progress is that of the island.
    private void CalculateIslandProgress()
    {
        var (left, total) = (_incompleteMissions.Count, _missions.Count);
        if (total > 0 && total >= left)
            GameSaveData.Current.SetIslandProgressValue(_island, (total - left) * 100 / total);
        if (left == 0)
            GameSaveData.Current.IslandWasCompleted(_island);
    }
}
