namespace Tidemark.Game;

/// <summary>
/// Leads the player along the missions of an island, one at a time. It outlives levels: the missions go on while the player is
/// in a cave or at home.
/// </summary>
public sealed class MissionsManager : Singleton<MissionsManager>
{
    /// <summary>The folder of templates whose missions say in their ids what they ask for.</summary>
    public const string Dynamic = "Dynamic";

    private readonly List<Mission> _missions = [];
    private readonly List<Mission> _incompleteMissions = [];

    private string _island = "";

    /// <summary>A mission is done; its reward waits.</summary>
    public event Action<Mission>? MissionPerformed;

    /// <summary>A reward was taken, and the next mission has not begun yet.</summary>
    public event Action<Mission>? MissionCompleted;

    public IReadOnlyList<Mission> Missions => _missions;
    public IReadOnlyList<Mission> IncompleteMissions => _incompleteMissions;
    public int IncompleteMissionsCount => _incompleteMissions.Count;
    public bool HasIncompleteMissions => IncompleteMissionsCount > 0;

    /// <summary>Where the player was shown the way of which mission. Whoever comes out of a cave finds his missions made anew.</summary>
    public HashSet<(string? Level, string Mission)> SeenPlaces { get; } = [];

    /// <summary>The only one that runs.</summary>
    public Mission? CurrentMission => HasIncompleteMissions ? _incompleteMissions[0] : null;

    /// <summary>What must be built before he gets to the place of his task.</summary>
    private static LimitedResourceReceiverBase? Bridge => World.Current.Find<MissingGoods>()?.Bridge;

    private static MissionCondition? CurrentTask => Instance?.CurrentMission?.Condition is { WasPerformed: false } task ? task : null;

    /// <summary>Whether the road asks for the goods just now. Then they do not keep the player waiting for long.</summary>
    public static bool AsksFor(ResourceType type) => CurrentTask?.AsksFor(type) == true;

    /// <summary>How much of the goods the present mission wants, and the next one of what takes its time to be made. Nobody sells that by mistake.</summary>
    public static int GetReserve(ResourceType type)
    {
        if (CurrentTask is not { } task)
            return 0;
        var next = Instance!._incompleteMissions is [_, var mission, ..] && Nearest.Factory(type) is not null ? mission.GetReserve(type) : 0;
        return Math.Max(task.GetReserve(type), next);
    }

    /// <summary>How much of the goods the player still has to get for the present mission.</summary>
    public static int CountMissing(ResourceType type) => CurrentTask?.CountMissing(type) ?? 0;

    /// <summary>Whether he lacks it, or what is made of it here and not enough for that.</summary>
    public static bool HasUseFor(ResourceType type) => CountToFetch(type) > 0 || CountSources(type) > GameSaveData.Current.Backpack.GetResource(type);

    /// <summary>How much of it goes into what the present mission lacks and is made here. Without end where nobody can say.</summary>
    public static int CountSources(ResourceType type)
    {
        var (factories, most) = (IslandMissionsSet.Instance?.Factories, 0);
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i].SceneObject.IsActiveInHierarchy && factories[i].SourceResourceTypes.Contains(type) && CountMissing(factories[i].TargetResourceType) > 0)
                most = Math.Max(most, (factories[i] as ResourceProcessingFactory)?.CountWanted() ?? int.MaxValue);
        }
        return most;
    }

    /// <summary>How much more of it he fetches: what he lacks, and for the mill on top of that if all of it fits. Else the mill would take what he has just fetched.</summary>
    public static int CountToFetch(ResourceType type)
    {
        var (factories, bag, missing) = (IslandMissionsSet.Instance?.Factories, GameSaveData.Current.Backpack, CountMissing(type));
        if (!IsPaidWith(type))
            return missing;
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i] is not ResourceProcessingFactory { SceneObject.IsActiveInHierarchy: true } mill || !mill.SourceResourceTypes.Contains(type)
                || CountMissing(mill.TargetResourceType) is not (var products and > 0) || mill.CountWanted() is not (var sources and > 0))
                continue;
            var both = CurrentTask!.GetPrice(type) + sources - bag.GetResource(type);
            // The products come only when their sources are gone.
            if (both > missing && both + CountMissingPlaces() - missing - products <= bag.GetAvailablePlace(type))
                return both;
        }
        return missing;
    }

    /// <summary>Whether he pays with it where the road leads now. What he only gathers he may give away.</summary>
    public static bool IsPaidWith(ResourceType type) => CurrentTask?.GetPrice(type) > 0;

    /// <summary>The room in his backpack that all of them will take.</summary>
    public static int CountMissingPlaces()
    {
        var places = 0;
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
            places += GameSaveData.Current.Backpack.TakesPlace(type) ? CountMissing(type) : 0;
        return places;
    }

    /// <summary>The same; while his task asks for no goods, that for a bridge on his way or for the next mission, as he will hear of these in a moment.</summary>
    /// <param name="except">What comes into it now.</param>
    public static int CountPlacesAhead(ResourceType except)
    {
        if (CountMissingPlaces() is var missing && missing > 0 || CurrentTask is { WantedGoods.Count: > 0 })
            return missing;
        var (bag, places) = (GameSaveData.Current.Backpack, 0);
        var price = Bridge is { IsFull: false } bridge ? bridge.ResourceSets.Select(part => (part.Type, bridge.GetLeftAmount(part.Type)))
            : Instance?._incompleteMissions is [_, var next, ..] ? next.GetPrice() : [];
        foreach (var (type, count) in price)
            places += type != except && bag.TakesPlace(type) ? Math.Max(count - bag.GetResource(type), 0) : 0;
        return places;
    }

    /// <summary>Whether what he pays at this site brings his task on.</summary>
    public static bool Counts(LimitedResourceReceiverBase site) => IsGoal(site) || CurrentTask?.Counts(site) == true;

    /// <summary>Whether the road leads to this site now, or over it.</summary>
    public static bool IsGoal(LimitedResourceReceiverBase site) => CurrentTask is { } task && (task.NextSite == site || Bridge == site);

    public static Mission? GetMissionAsset(string level, string name) => Resources.Find<Mission>($"Missions/{level}/{name}");

    public Mission? GetMission(string? id) => string.IsNullOrEmpty(id) ? null : _missions.Find(mission => mission.Id == id);

    /// <summary>The player has come to an island: its missions take the place of the last one's.</summary>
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

    /// <summary>The player has come to a place that belongs to an island: its missions go on there.</summary>
    public void LinkExistedMissionsToTheCurrentLevel()
    {
        if (_missions.Count == 0)
            return;
        UnlinkMissions();
        if (IslandMissionsSet.Instance is not null)
            _missions.ForEach(mission => mission.UpdateLink());
        StartMissionShow();
    }

    /// <summary>
    /// The player sets out. What he has left on the card of an island goes with him to the next one, as the ship may not sail back for
    /// long, or never. No save says that he has gone without it.
    /// </summary>
    public void SendLeftRewards()
    {
        if (GameSaveData.Current.LastIslandLocation == _island || CurrentMission is not { Condition.IsFulfilled: true })
            return;
        while (CurrentMission is { Condition.IsFulfilled: true } done)
        {
            // The next one does not begin here.
            StopListening(done);
            _incompleteMissions.Remove(done);
            done.SendReward();
        }
        CalculateIslandProgress();
    }

    /// <summary>The player leaves the level, which is still there.</summary>
    public void UnlinkMissions() => _missions.ForEach(mission => mission.Unlink());

    /// <summary>Starts the present mission, if there is one.</summary>
    public void StartMissionShow()
    {
        if (CurrentMission is { } mission)
            ShowMission(mission);
        CalculateIslandProgress();
    }

    public void ShowMission(Mission mission) => mission.StartMission();

    protected override void OnEnabled() => CollectIncompleteMissions();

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
