using System.Numerics;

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
    private const float HintHeight = 32;                    // between the name and what he still lacks, like the next two
    private const float HintPlace = 41;                     // above the middle of the bar
    private const float NameHeight = 40;
    private const float NameLetters = 26;                   // their least size, in one line
    private const float NameMargin = 2;
    private const float NameRise = 6;                       // then it begins that much higher
    private const float KindWidth = 80;                     // by which the card grows for each further number such as "48/50"
    private const float BounceTime = 0.08f;                 // seconds
    private const string MakeRoom = "make_room_key";
    private const string BringIt = "bring_it_there_key";
    private const string BringFirst = "bring_these_first_key";
    private const string JoinPieces = "join_pieces_key";     // a monument takes nothing before its plan is whole

    [Authored] private Box _card = null!;
    [Authored] private Box _bar = null!;
    [Authored] private float _wideBar;                      // as wide as the name
    [Authored] private Text _name = null!;
    [Authored] private List<SceneObject> _prize = [];
    [Authored] private Text _progress = null!;              // the bar's own text
    [Authored] private SceneObject _rows = null!;
    [Authored] private List<MissingCounter> _counters = [];
    [Authored] private Box _go = null!;                     // the bar when it is time to go, or a line above it while he still lacks something
    [Authored] private LocalizedTextModule _goText = null!;

    private MissionCondition? _condition;
    private GameSaveData? _save;
    private ResourceStorageContainer? _backpack;
    private float _usualCard;
    private float _usualBar;
    private Box _nameBox = null!;
    private UIProgressBar _fill = null!;
    private GoBar _goBar = null!;
    private (Vector2 Size, Vector2 Place) _usualName;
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

    protected override void OnCreated()
    {
        (_nameBox, _fill, _goBar) = (_name.GetComponent<Box>()!, _bar.GetComponent<UIProgressBar>()!, _go.GetComponent<GoBar>()!);
        (_usualCard, _usualBar, _usualName) = (_card.Size.X, _bar.Size.X, (_nameBox.Size, _nameBox.Position));
        Clear();
    }

    // The card has turned, and what comes next may be no mission.
    protected override void OnEnabled() => _isStale = true;

    protected override void OnDisabled()
    {
        Leave();
        FitCard(0);
    }

    protected override void OnUpdate()
    {
        var condition = MissionsManager.Instance?.CurrentMission?.Condition is { WasPerformed: false, Initialized: true } present ? present : null;
        if (condition != _condition)
        {
            // The check marks of a site that was paid just now stay under the fill, until the card turns.
            var isPaid = condition is null && OnlyCounts && _condition is { WasPerformed: true, WantedGoods.Count: > 0 };
            Leave();
            if (!isPaid)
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
        if (Price is { Count: > 0 and <= MostKinds } price)
            ShowGoods(price);
        else if (_condition is not null && MissionsManager.Instance?.CurrentMission is { NextHeap: not null })
            Show(0, true, "sweep_first_key");
        else if (_condition?.WantedCoins is { } coins)
            ShowCoins(coins);
        else if (_condition is { LacksRoom: true } || LacksRoomForBridge)
            Show(0, true, MakeRoom);
        else
            Clear();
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

    /// <summary>Gives the numbers of so many kinds their room, and the name that of a single line where a hint takes its second one.</summary>
    private void FitCard(int kinds, bool isNameLow = false)
    {
        var numbers = 0;
        for (var i = 0; i < kinds; i++)
            numbers += _counters[i].IsSingle ? 0 : 1;
        var line = isNameLow ? _name.Measure(_name.Value).X * NameLetters / _name.Size + NameMargin : 0;
        _card.Size = _card.Size with { X = MathF.Max(_usualCard + KindWidth * Math.Max(numbers - 1, 0), line - _usualName.Size.X) };
    }

    private void Show(int kinds, bool isTime, string key)
    {
        // Who still lacks something wants to read that just now: it decides what he keeps.
        var isAbove = isTime && key is MakeRoom or BringFirst;
        FitCard(kinds, isAbove);
        var isWide = kinds >= ManyKinds;
        _bar.Size = _bar.Size with { X = isWide ? _wideBar : _usualBar };
        foreach (var part in _prize)
            part.SetActive(!isWide);
        var wider = _wideBar - _bar.Size.X;
        _progress.SceneObject.SetActive(isAbove && kinds == 0);
        _rows.SetActive(kinds > 0 && (isAbove || !isTime));
        // The fill can agree with one number only, and at the mission's own site it leaves the bar to the payment, where the mission tells of that.
        var showsPayment = _isAtSite && PricedBridge is null && _condition is { BegunShare: > 0 };
        _fill.Share = kinds == 0 ? null : kinds == 1 && !showsPayment ? _counters[0].Share : 0;
        (_nameBox.Size, _nameBox.Position) = isAbove ? (_usualName.Size with { Y = NameHeight }, _usualName.Place + NameRise * Vector2.UnitY) : _usualName;
        _goBar.IsLine = isAbove;
        (_go.Size, _go.Position) = isAbove ? (new Vector2(wider, HintHeight - _bar.Size.Y), new Vector2(wider / 2, HintPlace)) : default;
        if (isTime)
            _goText.Key = key;
        if (_go.SceneObject.IsActive == isTime)
            return;
        _go.SceneObject.SetActive(isTime);
        if (!isTime)
            return;
        World.Tweens.Kill(_bar.Transform);
        _bar.Transform.LocalScale = Vector3.One;
        // The wide one has no room to grow within the card.
        _bar.Transform.LightBounce(2, isAbove ? 1.03f : 1.1f, 0.95f, 0, BounceTime);
    }

    /// <summary>The bar counts for itself.</summary>
    private void Clear()
    {
        FitCard(0);
        _fill.Share = null;
        _bar.Size = _bar.Size with { X = _usualBar };
        if (!_progress.SceneObject.IsActive)
        {
            foreach (var part in _prize)
                part.SetActive(_bar.SceneObject.IsActive);
        }
        _progress.SceneObject.SetActive(true);
        _rows.SetActive(false);
        (_nameBox.Size, _nameBox.Position) = _usualName;
        _go.SceneObject.SetActive(false);
    }
}
