namespace Tidemark.Game;

/// <summary>
/// Tells on the task card what its goal still lacks: for each kind of goods how much the player has of it, like the site's own sign,
/// or the coins. When nothing is lacking it sends him there, and when nothing more fits into his backpack it says what makes room.
/// </summary>
public sealed partial class MissingGoods : Component
{
    private const int ManyKinds = 3;                        // from here on they take the place of the prize
    private const int MostKinds = 4;
    private const int FairPart = 2;                         // of what is lacking: one part of so many is worth the way, like the next
    private const int LeastPart = 4;                        // where he could only throw the rest away
    private const int OneMore = 5;                          // places in the backpack for which who is gathering already need not turn back
    private const string MakeRoom = "make_room_key";
    private const string BringIt = "bring_it_there_key";
    private const string BringFirst = "bring_these_first_key";
    private const string JoinPieces = "join_pieces_key";     // a monument takes nothing before its plan is whole

    [Authored] private SceneObject _rows = null!;
    [Authored] private List<MissingCounter> _counters = [];
    [Authored] private Box _go = null!;                     // the bar when it is time to go, or a line above it while he still lacks something
    [Authored] private LocalizedTextModule _goText = null!;

    private MissionCondition? _condition;
    private GameSaveData? _save;
    private ResourceStorageContainer? _backpack;
    private UIProgressBar _fill = null!;
    private bool _isStale;
    private bool _isOnPad;
    private bool _hadRoom;                                  // since this mission began
    private bool _leadsToRoom;

    /// <summary>What he must build before he gets to the place of the mission.</summary>
    public LimitedResourceReceiverBase? Bridge
    {
        get;
        set
        {
            if (field == value)
                return;
            // He knows by then what he lacks for another one that is nearer now.
            _wasAtSite &= field is { IsFull: false } && value is not null;
            (field, _isStale) = (value, true);
        }
    }

    /// <summary>He knows by now what the mission itself asks for. Until then the card counts no bridge, as it does not name that either.</summary>
    public bool IsTaskRead
    {
        get;
        set => (_isStale, field) = (_isStale || field != value, value);
    }

    /// <summary>The bridge, while the card counts its price and no other.</summary>
    public LimitedResourceReceiverBase? PricedBridge =>
        IsTaskRead && _condition is not null && Bridge is { IsFull: false } bridge && (_condition.CurrentValue == 0 || _wasAtSite) ? bridge : null;

    /// <summary>What he pays for first, while the card counts that and not the mission itself.</summary>
    public LimitedResourceReceiverBase? FirstSite => PricedBridge ?? _condition?.FirstSite;

    /// <summary>What the card counts: first the price of the bridge, then that of the mission's site. In one sum he would not know what it is for.</summary>
    private IReadOnlyList<GameSettings.ResourceSet> Price => PricedBridge?.ResourceSets ?? _condition?.WantedGoods ?? [];

    /// <summary>The card says that he must make room.</summary>
    public bool AsksForRoom => _go.SceneObject.IsActive && _goText.Key == MakeRoom;

    /// <summary>The card sends him to the site with what he has. Who asks in the moment in which the backpack fills hears of that, too.</summary>
    public bool SendsThere
    {
        get
        {
            CatchUp();
            return _go.SceneObject.IsActive && _goText.Key is BringIt or BringFirst or JoinPieces;
        }
    }

    /// <summary>The arrow leads to where he makes room with what he brings, and the card says nothing of it.</summary>
    public bool LeadsToRoom
    {
        get
        {
            CatchUp();
            return _leadsToRoom;
        }
    }

    /// <summary>The card counts what is lacking, and sends him nowhere with what he has.</summary>
    private bool OnlyCounts => _rows.IsActive && !_go.SceneObject.IsActive;

    // The card has turned, and what comes next may be no mission.
    protected override void OnEnabled() => _isStale = true;

    protected override void OnDisabled()
    {
        Leave();
        _isMade = false;
        FitCard(0);
    }

    protected override void OnUpdate()
    {
        var condition = MissionsManager.Instance?.CurrentMission?.Condition is { WasPerformed: false, Initialized: true } present ? present : null;
        if (condition != _condition)
        {
            // The check marks of a site that was paid just now stay under the fill until the card turns, and so does the size of the card.
            var stays = condition is null && _condition is { WasPerformed: true }
                && (OnlyCounts && _condition.WantedGoods.Count > 0 || _isMade && !_go.SceneObject.IsActive);
            Leave();
            if (stays)
                _isStale = false;
            else
                Follow(condition);
        }
        var isOnPad = Airspace.Current.Business == Business.Pay;
        _isStale |= isOnPad != _isOnPad && _condition is not null;
        _isOnPad = isOnPad;
        var isAtSite = _site is { Targets.Count: > 0 };
        if (isAtSite != _isAtSite)
            (_isStale, _changedAt) = (_isStale || _condition is not null, World.Clock.Time);
        _isAtSite = isAtSite;
        if (!_wasAtSite && _isAtSite && !HasGoodsFor(_site!.ResourceSets))
            _wasAtSite = _isStale = true;
        CatchUp();
    }

    private void Follow(MissionCondition? condition)
    {
        (_condition, Bridge, IsTaskRead, _site, _sought, _isStale, _wasAtSite, _hadRoom) = (condition, null, false, null, ResourceType.None, true, false, false);
        if (condition is null)
            return;
        condition.ShouldUpdateHintArrow += MarkStale;
        _save = GameSaveData.Current;
        _backpack = _save.Backpack;
        _backpack.ResourceUpdated += OnResourceUpdated;
        _backpack.StorageLimitUpdated += OnLimitUpdated;
        _save.CurrencyChanged += OnCurrencyChanged;
    }

    private void Leave()
    {
        _condition?.ShouldUpdateHintArrow -= MarkStale;
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _backpack?.StorageLimitUpdated -= OnLimitUpdated;
        _save?.CurrencyChanged -= OnCurrencyChanged;
        (_condition, _save, _backpack, _fill.Share) = (null, null, null, null);
    }

    private void MarkStale() => _isStale = true;
    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement) => (_isStale, _changedAt) = (true, World.Clock.Time);
    private void OnCurrencyChanged(int currency, int total, int difference, string placement) => _isStale = true;
    private void OnLimitUpdated(int limit) => _isStale = true;

    private void CatchUp()
    {
        if (!_isStale)
            return;
        _isStale = false;
        FindSite();
        Refresh();
    }

    private void Refresh()
    {
        _leadsToRoom = false;
        // What is paid keeps its check marks.
        if (_condition is { WantedGoods.Count: > 0 and <= MostKinds, WantedSite.IsFull: true })
            return;
        CountSource();
        if (Price is { Count: > 0 and <= MostKinds } price)
            ShowGoods(price);
        else if (_condition is not null && MissionsManager.Instance?.CurrentMission is { NextHeap: not null })
            Show(0, true, "sweep_first_key");
        else if (_condition?.WantedCoins is { } coins)
            ShowCoins(coins);
        else if (_condition is { LacksRoom: true } && !MissionsManager.IsOverfull || LacksRoomForBridge)
            Show(0, true, MakeRoom);
        else
            Clear();
        // Who is full and need not make room carries something for the mill.
        _leadsToRoom |= _condition is CollectResourceMissionCondition { LacksRoom: false, ResourceType: var type } && MissionsManager.CountRoom(type) == 0;
    }

    /// <param name="price">What is paid in all.</param>
    private void ShowGoods(IReadOnlyList<GameSettings.ResourceSet> price)
    {
        var (lacking, brings, load) = (0, false, 0);
        for (var i = 0; i < _counters.Count; i++)
        {
            var part = i < price.Count ? price[i] : null;
            _counters[i].SceneObject.SetActive(part is not null);
            if (part is null)
                continue;
            var (left, owned, missing) = (CountLeft(part.Type), CountOwned(part.Type), CountMissing(part.Type));
            _counters[i].Show(part.Type, part.Count - missing, part.Count);
            lacking += missing;
            brings |= left > 0 && owned > 0;
            load += ResourceStorageContainer.IsCurrency(part.Type) ? 0 : Math.Min(left, owned);
        }
        var isFull = lacking > 0 && !HasRoomForSome(price);
        _hadRoom = !isFull;
        var maker = isFull ? FindRoomMaker(price)?.Factory : null;
        // First he goes where he gets rid of more.
        var isWorthIt = brings && (lacking == 0 || isFull && !(maker?.CountCarriedSources() > load)
            && _backpack!.IsWorthTheWay(load, lacking / (NotEnough.Market is null ? LeastPart : FairPart)));
        var asksForRoom = isFull && maker is null;
        _leadsToRoom = maker is not null && !isWorthIt;
        // Who stands there would wait in vain for it to take anything.
        if (PricedBridge is null && _condition!.WantedSite is { LockedByBlueprint: true } monument && (_isAtSite && Nearest.LeftFossil(monument.ProductId) is null || isWorthIt && lacking == 0))
            Show(price.Count, true, JoinPieces);
        else
            Show(price.Count, !_isOnPad && (isWorthIt || asksForRoom), !isWorthIt ? MakeRoom : lacking > 0 ? BringFirst : BringIt);
    }

    /// <summary>The card counts something else, but has to send him on here too.</summary>
    private bool LacksRoomForBridge => _wasAtSite && _site is { IsFull: false } site && !HasRoomForSome(site.ResourceSets) && !HasGoodsFor(site.ResourceSets);

    /// <summary>He can gather more of what is lacking before he has to get rid of something.</summary>
    private bool HasRoomForSome(IReadOnlyList<GameSettings.ResourceSet> price)
    {
        for (var i = 0; i < price.Count; i++)
        {
            if (CountMissing(price[i].Type) is var missing and > 0 && (MissionsManager.HasRoomFor(price[i].Type, missing) || _hadRoom && _backpack!.GetAvailablePlace(price[i].Type) >= OneMore))
                return true;
        }
        return false;
    }

    // The card may count something else than goods.
    private int CountLeft(ResourceType type) => PricedBridge is { } bridge ? bridge.GetLeftAmount(type)
        : _condition!.WantedGoods.Count == 0 ? _site?.GetLeftAmount(type) ?? 0
        : _condition.WantedSite?.GetLeftAmount(type) ?? _condition.GetPrice(type);

    private int CountOwned(ResourceType type) => _save!.GetResource(ResourceStorage.PlayerStorageName, type);
    private int CountMissing(ResourceType type) => Math.Max(CountLeft(type) - CountOwned(type), 0);

    private void ShowCoins(int price)
    {
        for (var i = 0; i < _counters.Count; i++)
            _counters[i].SceneObject.SetActive(i == 0);
        var coins = _save!.GetMoney();
        _counters[0].Show(ResourceType.Money, coins, price);
        Show(1, coins >= price, "now_buy_it_key");
    }
}
