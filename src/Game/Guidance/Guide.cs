namespace Tidemark.Game;

/// <summary>Decides what the player does next for his task, and where. The task card and the arrow only show it.</summary>
public sealed partial class Guide
{
    private const float LookTime = 0.5f;                    // seconds between two checks
    private const float ReadingTime = 4;                    // seconds until the player knows what his task is about
    private const int MostKinds = 4;                        // kinds of goods that the card can count
    private const float FairShare = 0.5f;                   // pieces carried, divided by pieces still missing; from this value on, a hero with a full backpack goes to pay
    private const float LeastShare = 0.25f;                 // the same on an island without a market, where he cannot make room by selling
    private const int LeastRoom = 5;                        // places in the backpack; a hero who is gathering goes on until fewer are free

    private MissionCondition? _task;
    private FocusCameraMissionAction? _way;
    private LimitedResourceReceiverBase? _site;             // where the hero pays next
    private Advice _advice;
    private bool _isStale;
    private bool _isShown;                                  // the camera shows the place of the mission, or is about to
    private bool _isRead;                                   // the player has had the time to read the card
    private bool _isAtSite;                                 // whether the hero stood at the site at the last check
    private bool _wasAtSite;                                // the hero has been at the site, and gave what he had
    private bool _hadRoom;                                  // at the last check some of the missing goods still fitted into the backpack
    private double _readAt;
    private double _nextLook;
    private int _needs;                                     // the version of the needs at the last check

    /// <summary>Raised when the card may have something new to say or to count.</summary>
    public event Action? Decided;

    public static Guide Current => World.Current.State<Guide>();

    /// <summary>The condition of the present mission, until the player has met it.</summary>
    public MissionCondition? Task => _task is { Initialized: true, WasPerformed: false } ? _task : null;

    /// <summary>What the player must build before he gets to the place of his task.</summary>
    public LimitedResourceReceiverBase? Bridge
    {
        get;
        private set
        {
            if (field == value)
                return;
            // If the card shows the price of a bridge and the hero is then led to another one, it shows the new price at once.
            _wasAtSite &= field is { IsFull: false } && value is not null;
            (field, _isStale) = (value, true);
        }
    }

    /// <summary>The bridge, while the card counts its price.</summary>
    public LimitedResourceReceiverBase? PricedBridge => _isRead && Bridge is { IsFull: false } bridge && (Task?.CurrentValue == 0 || _wasAtSite) ? bridge : null;

    /// <summary>The site that the card names instead of the task, because the player pays there first.</summary>
    public LimitedResourceReceiverBase? FirstSite { get; private set; }

    /// <summary>What the player has to pay: first for the bridge, then at the task's site.</summary>
    public IReadOnlyList<GameSettings.ResourceSet> Price => PricedBridge?.ResourceSets ?? Task?.WantedGoods ?? [];

    /// <summary>Whether the card counts the price. It has room for only a few kinds of goods.</summary>
    public bool CountsGoods => Price.Count is > 0 and <= MostKinds;

    public Advice Advice
    {
        get
        {
            CatchUp();
            return _advice;
        }
    }

    public bool AsksForRoom => Advice == Advice.MakeRoom;

    /// <summary>Whether the card sends the hero to the site.</summary>
    public bool SendsThere => Advice is Advice.BringIt or Advice.BringFirst or Advice.JoinPieces;

    /// <summary>Whether a hero with a full backpack gets rid of goods where the arrow leads.</summary>
    public bool LeadsToRoom => SendsThere || Advice == Advice.None && BagRoom.CountLacking() > 0;

    /// <summary>Whether the hero stands at the site where he pays next.</summary>
    public bool IsAtSite => _site is { Targets.Count: > 0 };

    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>The site for which the hero gathers goods.</summary>
    private LimitedResourceReceiverBase? Payee => PricedBridge ?? (Task!.WantedGoods.Count == 0 ? _site : Task.WantedSite);

    private IReadOnlyList<GameSettings.ResourceSet> Goods => Payee?.ResourceSets ?? Task!.WantedGoods;

    /// <summary>Whether this is the site of the task, or the bridge on the way there.</summary>
    public static bool IsGoal(LimitedResourceReceiverBase site) => Current is { Task: { } task } guide && (task.NextSite == site || guide.Bridge == site);

    /// <summary>Whether payments at this site help with the task.</summary>
    public static bool Counts(LimitedResourceReceiverBase site) => IsGoal(site) || Current.Task?.Counts(site) == true;

    /// <summary>Guides the player through a mission that begins, or goes on in another level.</summary>
    /// <param name="way">The action that shows the mission's place.</param>
    public void Begin(MissionCondition task, FocusCameraMissionAction? way)
    {
        End();
        (_task, _way, _readAt, _nextLook, _isStale) = (task, way, World.Current.Clock.Time + ReadingTime, 0, true);
        // The hero may have to leave his house first. The camera then shows the door instead of the mission's place.
        way?.LeadFirstTo(WayOn, isNowhere: false);
    }

    public void Update()
    {
        if (Task is null)
        {
            End();
            return;
        }
        Lead();
        _isStale |= IsAtSite != _isAtSite;
        _isAtSite = IsAtSite;
        if (!_wasAtSite && IsAtSite && !Brings(_site!))
            _wasAtSite = _isStale = true;
        CatchUp();
    }

    /// <summary>How many of these goods the player still has to get for the site.</summary>
    public int CountLacking(ResourceType type) => Math.Max(CountLeft(type) - Bag.GetResource(type), 0);

    private void End()
    {
        if (_task is null)
            return;
        (_task, _way, Bridge, FirstSite, _site, _sought, _pickup, _next, _errand) = (null, null, null, null, null, ResourceType.None, null, null, new GoodsErrand());
        (_advice, _isRead, _isAtSite, _wasAtSite, _hadRoom, _isStale) = (Advice.None, false, false, false, false, false);
        Decided?.Invoke();
    }

    private void CatchUp()
    {
        if (Task is not { } task || !_isStale && _needs == Needs.Version)
            return;
        (_isStale, _needs) = (false, Needs.Version);
        FindSite();
        // When the site is paid, the card keeps its check marks.
        if (task is { WantedGoods.Count: > 0 and <= MostKinds, WantedSite.IsFull: true })
            return;
        _advice = Decide(task);
        Decided?.Invoke();
    }

    private Advice Decide(MissionCondition task)
    {
        if (CountsGoods)
            return Weigh(task);
        if (NextHeap is not null)
            return Advice.Sweep;
        if (task.WantedCoins is { } coins)
            return GameSaveData.Current.GetMoney() >= coins ? Advice.Buy : Advice.None;
        // The card may count something other than goods, but a full backpack stops the player all the same.
        return task.LacksRoom && !BagRoom.IsOverfull || _wasAtSite && _site is { IsFull: false } site && !HasRoomForSome() && !Brings(site) ? Advice.MakeRoom : Advice.None;
    }

    /// <summary>Decides whether the hero goes on gathering or brings what he has.</summary>
    private Advice Weigh(MissionCondition task)
    {
        var (lacking, given, load) = (0, 0, 0);
        foreach (var part in Goods)
        {
            var useful = Math.Min(CountLeft(part.Type), Bag.GetResource(part.Type));
            (lacking, given, load) = (lacking + CountLacking(part.Type), given + useful, load + (Bag.TakesPlace(part.Type) ? useful : 0));
        }
        var isFull = lacking > 0 && !HasRoomForSome();
        _hadRoom = !isFull;
        var maker = isFull ? FindRoomMaker()?.Mill : null;
        // If a mill takes more of the load than the site, the hero goes to the mill first.
        var isWorthIt = given > 0 && (lacking == 0 || isFull && !(maker is not null && MillWork.CountCarried(maker) > load)
            && Bag.IsWorthTheWay(load, (int)(lacking * (NotEnough.Market is null ? LeastShare : FairShare))));
        // A monument takes nothing before its plan is whole: the player would stand there and wait in vain.
        if (PricedBridge is null && task.WantedSite is { LockedByBlueprint: true } monument && (IsAtSite && Nearest.LeftFossil(monument.ProductId) is null || isWorthIt && lacking == 0))
            return Advice.JoinPieces;
        return isWorthIt ? lacking > 0 ? Advice.BringFirst : Advice.BringIt : isFull && maker is null ? Advice.MakeRoom : Advice.None;
    }

    /// <summary>Whether the hero has room for more of what is lacking.</summary>
    private bool HasRoomForSome()
    {
        foreach (var part in Goods)
        {
            if (CountLacking(part.Type) is var lacking and > 0 && (BagRoom.IsWorthAWalk(part.Type, lacking) || _hadRoom && Bag.GetAvailablePlace(part.Type) >= LeastRoom))
                return true;
        }
        return false;
    }

    /// <summary>Whether the hero carries something that the site takes.</summary>
    private static bool Brings(LimitedResourceReceiverBase site)
    {
        foreach (var part in site.ResourceSets)
        {
            if (Math.Min(site.GetLeftAmount(part.Type), Bag.GetResource(part.Type)) > 0)
                return true;
        }
        return false;
    }

    private int CountLeft(ResourceType type) => Payee?.GetLeftAmount(type) ?? Task!.GetPrice(type);

    private void FindSite() => _site = Bridge ?? Task?.NextSite;
}
