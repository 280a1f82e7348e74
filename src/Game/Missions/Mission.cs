namespace Tidemark.Game;

/// <summary>One of the missions of an island. Its <see cref="MissionCondition"/> says when it is done.</summary>
public sealed partial class Mission : Component
{
    // The ids of missions on which other features depend.
    public const string PurchaseFishingRod = "PurchaseFishingRod";
    public const string PurchaseSwimmingTool = "PurchaseSwimmingTool";
    public const string CollectTridentTool = "DI_46_CollectTridentTool";
    public const string KillCthulhu = "DI_46_Kill_Cthulhu";
    public const string Collect_Corn12 = "DI_48_Collect_Corn12";

    [Authored] private Sprite? _targetIcon;                             // a mission to collect goods needs none, and shows their icon
    [Authored(Names = typeof(TextNames))] private string _descriptionKey = "";
    [Authored] private string _fallbackLinkName = "";                   // name of the link to use when none bears the mission's id
    [Authored] private bool _useCachedState = true;
    [Authored] private bool _ignorePreviousReachedTarget = true;        // only what happens after the start counts; many conditions ignore this
    [Authored] private bool _forcedChestMoneyXFactor;
    [Authored] private bool _isAutoGetReward;
    [Authored] private bool _missionInHome;
    [Authored] private bool _upgradeMission;
    [Authored] private FocusCameraMissionAction? _showAction;           // by default, the action on the mission's own object
    [Authored] private List<IslandAdditionalMissionAction> _additionalShowActions = [];
    [Authored] private IslandMissionAction? _hideAction;
    [Authored] private List<IslandAdditionalMissionAction> _additionalHideActions = [];

    private IslandMissionLink? _link;
    private int _index;

    /// <summary>Raised when the mission is done, and again whenever the player comes to a level before he has taken the reward.</summary>
    public event Action<Mission>? Performed;

    /// <summary>Raised when the player is given the reward, but before he has its experience.</summary>
    public event Action<Mission>? Completed;

    public string Id { get => SceneObject.Name; set => SceneObject.Name = value; }

    /// <summary>The level in whose list the mission stands.</summary>
    public string LevelName { get; private set; } = "";

    /// <summary>The mission's place in the list of its level, from 1 on.</summary>
    public int LevelNumber => _index + 1;

    /// <summary>The name of the mission in the statistics. Under this name the save notes that the mission has begun.</summary>
    public string TrackingId => $"{LevelName}_{LevelNumber:D3}_{Id}";

    public string DescriptionKey { get => _descriptionKey; set => _descriptionKey = value; }
    public IReadOnlyList<IslandAdditionalMissionAction> AdditionalHideActions => _additionalHideActions;
    public bool FromMainProgression => LevelName == GameSaveData.LevelName;
    public bool IsInHome => _missionInHome;
    public bool WasCompleted => Save.WasTutorialCompleted(Id);
    public bool IsLinked => _link.IsAlive();
    public MissionCondition? Condition => field ??= GetComponent<MissionCondition>();

    public Sprite? Icon => _targetIcon ??= Condition switch
    {
        CollectResourceMissionCondition goods => GameSettings.Instance.GetResourceIcon(goods.ResourceType),
        FindPortalStoneMissionCondition find => GameSettings.Instance.GetResourceIcon(find.PortalStoneType),
        SetPortalStoneMissionCondition set => GameSettings.Instance.GetResourceIcon(set.ResourceType),
        _ => null,
    };

    private static GameSaveData Save => GameSaveData.Current;

    public void Initialize(int index, string levelName) => (_index, LevelName) = (index, levelName);

    /// <summary>Looks for the mission's things in the level that is loaded now.</summary>
    public void UpdateLink()
    {
        if (IslandMissionsSet.Instance is not { } island)
        {
            Unlink();
            return;
        }
        _link = island.GetLink(Id) ?? island.GetLink(_fallbackLinkName);
        _link?.SetUp(WasCompleted);
        // If the mission has begun before, its things are there at once when the player comes back.
        if (!WasCompleted && Save.WasTutorialTracked(TrackingId))
            _link?.Show();
    }

    /// <summary>Ends what the mission does in the level.</summary>
    public void Unlink()
    {
        _link = null;
        _showAction?.Cancel();
        (_hideAction as FocusCameraMissionAction)?.Cancel();
        DeInitialize();
    }

    /// <summary>Stops counting and pointing.</summary>
    public void DeInitialize()
    {
        StopAllRoutines();
        StopPointing();
        Condition?.DeInitialize();
    }

    /// <summary>Gives the reward to a player who sails away without taking it.</summary>
    public void SendReward()
    {
        LeaveSession();
        PromiseReward(out _);
        Unlock();
        Complete();
    }

    /// <summary>How much of the goods the mission will ask for, as far as that can be said before it begins.</summary>
    public int GetReserve(ResourceType type) => Math.Max(Condition?.GetReserve(type) ?? 0, PurchaseMissionCondition.FindSite(_link)?.GetLeftAmount(type) ?? 0);

    /// <summary>What the mission will still cost at its site, as far as that can be said before it begins.</summary>
    public IEnumerable<(ResourceType Type, int Count)> GetPrice() => (PurchaseMissionCondition.FindSite(_link) ?? Condition?.FutureSite) is { } site
        ? site.ResourceSets.Select(part => (part.Type, site.IsFull ? 0 : site.GetLeftAmount(part.Type)))
        : Condition?.WantedGoods.Select(part => (part.Type, Condition.GetPrice(part.Type))) ?? [];

    /// <summary>The goods that the player can gather before the mission begins; null if the mission does not count them.</summary>
    public (ResourceType Type, int Count)? Gathering => !_ignorePreviousReachedTarget && Condition is CollectResourceMissionCondition goods
        ? (goods.ResourceType, GameSettings.Instance.GetNewMissionTarget(Id) is var target and > 0 ? target : goods.TargetValue) : null;

    /// <summary>For developers' tools.</summary>
    public void ForceComplete() => Condition?.ForceComplete();

    /// <summary>The mission's own place. The <see cref="Guide"/> may lead the player elsewhere first.</summary>
    public Transform? GetCameraFocus(Transform? defaultTarget) => Condition?.GetCameraFocus(defaultTarget);

    protected override void OnCreated() => _showAction ??= GetComponent<FocusCameraMissionAction>();
    protected override void OnDisabled() => DeInitialize();
}
