namespace Tidemark.Game;

/// <summary>
/// Decides again and again what the player does next for his task, and where. The task card only says it, and arrow, compass and camera only
/// point there. A mission itself knows no more than its own place.
/// </summary>
public sealed partial class Guide
{
    private const float LookTime = 0.5f;                    // seconds, like the next
    private const float ReadingTime = 4;                    // until he knows what his task is all for
    private const int MostKinds = 4;                        // of goods that the card can count
    private const int FairPart = 2;                         // of what is lacking: one part of so many is worth the way, like the next
    private const int LeastPart = 4;                        // where he could only throw the rest away
    private const int OneMore = 5;                          // places in the backpack for which who is gathering already need not turn back

    private MissionCondition? _task;
    private FocusCameraMissionAction? _way;
    private LimitedResourceReceiverBase? _site;             // the first one at which he pays
    private Advice _advice;
    private bool _isStale;
    private bool _isShown;                                  // the place of the mission, by the camera
    private bool _isRead;                                   // the card
    private bool _isAtSite;                                 // when last looked
    private bool _wasAtSite;                                // since the mission began, and gave what he had
    private bool _hadRoom;                                  // in the same time
    private double _readAt;
    private double _nextLook;
    private int _needs;                                     // as last seen

    /// <summary>There is something new to say or to count.</summary>
    public event Action? Decided;

    public static Guide Current => World.Current.State<Guide>();

    /// <summary>The present one, as long as the player has not done it.</summary>
    public MissionCondition? Task => _task is { Initialized: true, WasPerformed: false } ? _task : null;

    /// <summary>What he must build before he gets to the place of his task.</summary>
    public LimitedResourceReceiverBase? Bridge
    {
        get;
        private set
        {
            if (field == value)
                return;
            // He knows by then what he lacks for another one that is nearer now.
            _wasAtSite &= field is { IsFull: false } && value is not null;
            (field, _isStale) = (value, true);
        }
    }

    /// <summary>The same, while its price is counted and no other. Until he has read what his task is, nobody speaks of a bridge.</summary>
    public LimitedResourceReceiverBase? PricedBridge => _isRead && Bridge is { IsFull: false } bridge && (Task?.CurrentValue == 0 || _wasAtSite) ? bridge : null;

    /// <summary>What he pays for first, while that is named and not the task itself.</summary>
    public LimitedResourceReceiverBase? FirstSite { get; private set; }

    /// <summary>What is counted for him: first the price of the bridge, then that of his task's site. In one sum he would not know what it is for.</summary>
    public IReadOnlyList<GameSettings.ResourceSet> Price => PricedBridge?.ResourceSets ?? Task?.WantedGoods ?? [];

    /// <summary>The card has room for that.</summary>
    public bool CountsGoods => Price.Count is > 0 and <= MostKinds;

    /// <summary>Who asks in the moment in which the backpack fills hears of that, too.</summary>
    public Advice Advice
    {
        get
        {
            CatchUp();
            return _advice;
        }
    }

    public bool AsksForRoom => Advice == Advice.MakeRoom;

    /// <summary>He shall go to the site with what he has.</summary>
    public bool SendsThere => Advice is Advice.BringIt or Advice.BringFirst or Advice.JoinPieces;

    /// <summary>Who is full but need not make room is led to where he gets rid of something for his task.</summary>
    public bool LeadsToRoom => SendsThere || Advice == Advice.None && BagRoom.CountLacking() > 0;

    /// <summary>He stands where he pays. Other sites on his way don't count.</summary>
    public bool IsAtSite => _site is { Targets.Count: > 0 };

    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>Where he pays what is counted, or what he has learned there.</summary>
    private LimitedResourceReceiverBase? Payee => PricedBridge ?? (Task!.WantedGoods.Count == 0 ? _site : Task.WantedSite);

    private IReadOnlyList<GameSettings.ResourceSet> Goods => Payee?.ResourceSets ?? Task!.WantedGoods;

    /// <summary>Whether the road leads to this site now, or over it.</summary>
    public static bool IsGoal(LimitedResourceReceiverBase site) => Current is { Task: { } task } guide && (task.NextSite == site || guide.Bridge == site);

    /// <summary>Whether what he pays at this site brings his task on.</summary>
    public static bool Counts(LimitedResourceReceiverBase site) => IsGoal(site) || Current.Task?.Counts(site) == true;

    /// <summary>A mission begins, also anew in another level.</summary>
    /// <param name="way">What shows its place.</param>
    public void Begin(MissionCondition task, FocusCameraMissionAction? way)
    {
        End();
        (_task, _way, _readAt, _nextLook, _isStale) = (task, way, World.Current.Clock.Time + ReadingTime, 0, true);
    }

    /// <summary>Once a tick.</summary>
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

    /// <summary>What he still lacks of it for what is counted.</summary>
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
        // What is paid keeps its check marks.
        if (task is { WantedGoods.Count: > 0 and <= MostKinds, WantedSite.IsFull: true })
            return;
        _advice = Decide(task);
        Decided?.Invoke();
    }

    private Advice Decide(MissionCondition task)
    {
        if (CountsGoods)
            return Weigh(task);
        if (MissionsManager.Instance?.CurrentMission is { NextHeap: not null })
            return Advice.Sweep;
        if (task.WantedCoins is { } coins)
            return GameSaveData.Current.GetMoney() >= coins ? Advice.Buy : Advice.None;
        // What is counted may be something else, but he has to be sent on here too.
        return task.LacksRoom && !BagRoom.IsOverfull || _wasAtSite && _site is { IsFull: false } site && !HasRoomForSome() && !Brings(site) ? Advice.MakeRoom : Advice.None;
    }

    /// <summary>Whether he goes on gathering, or what he has is worth the way.</summary>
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
        var maker = isFull ? FindRoomMaker()?.Factory : null;
        // First he goes where he gets rid of more.
        var isWorthIt = given > 0 && (lacking == 0 || isFull && !(maker?.CountCarriedSources() > load)
            && Bag.IsWorthTheWay(load, lacking / (NotEnough.Market is null ? LeastPart : FairPart)));
        // Who stands there would wait in vain for it to take anything.
        if (PricedBridge is null && task.WantedSite is { LockedByBlueprint: true } monument && (IsAtSite && Nearest.LeftFossil(monument.ProductId) is null || isWorthIt && lacking == 0))
            return Advice.JoinPieces;
        return isWorthIt ? lacking > 0 ? Advice.BringFirst : Advice.BringIt : isFull && maker is null ? Advice.MakeRoom : Advice.None;
    }

    /// <summary>He can gather more of what is lacking before he has to get rid of something.</summary>
    private bool HasRoomForSome()
    {
        foreach (var part in Goods)
        {
            if (CountLacking(part.Type) is var lacking and > 0 && (BagRoom.IsWorthAWalk(part.Type, lacking) || _hadRoom && Bag.GetAvailablePlace(part.Type) >= OneMore))
                return true;
        }
        return false;
    }

    /// <summary>He has something that it takes. Who ran on over it before it could is still sent there.</summary>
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
