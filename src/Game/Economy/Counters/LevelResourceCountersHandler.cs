using System.Numerics;

namespace Tidemark.Game;

/// <summary>The column on the HUD that counts the player's goods. If it is too long, it scrolls.</summary>
public sealed partial class LevelResourceCountersHandler : Component
{
    [Authored] private ResourceIndicator _resourceCounterTemplate = null!;
    [Authored] private ResourceIndicator _rest = null!;                         // the sum of all other goods that take room in the backpack
    [Authored] private Box _contentRoot = null!;                                // the counters' parent
    [Authored] private ScrollView _scroll = null!;
    [Authored] private ClipArea _mask = null!;
    [Authored] private Box _more = null!;                                       // points to the rows that are out of sight
    [Authored] private List<ResourceIndicator> _predefinedCounters = [];        // stand above all others
    [Authored] private List<ResourceType> _excludedResourceTypes = [];
    [Authored] private float _rowHeight = 56;                                   // units from one counter to the next

    private readonly List<ResourceIndicator> _counters = [];
    private readonly List<OutlineScrollHider> _outlineMasks = [];
    private GameSaveData? _save;
    private ResourceStorageContainer? _backpack;

    /// <summary>Goods that have a counter on every island.</summary>
    public static IReadOnlyList<ResourceType> SpecialResourceList { get; } = [ResourceType.Map];

    /// <summary>All goods that can have a counter, in their order.</summary>
    public static IEnumerable<ResourceType> ResourcesOrderList => GameSettings.Instance.Goods.Where(static goods => goods.IsCounted).Select(static goods => goods.Type);

    /// <summary>The goods that have a counter on this island.</summary>
    public List<ResourceType> CurrentIslandResources => _counters.ConvertAll(counter => counter.ResourceType);

    private Box Frame => GetComponent<Box>()!;

    protected override void OnCreated()
    {
        _counters.AddRange(_predefinedCounters);
        var island = FindIslandTypes();
        foreach (var type in ResourcesOrderList)
        {
            if (!island.Contains(type) || _excludedResourceTypes.Contains(type))
                continue;
            var counter = World.Instantiate(_resourceCounterTemplate, _contentRoot.Transform);
            counter.SceneObject.SetActive(false);
            counter.ResourceType = type;
            _counters.Add(counter);
            if (counter.GetComponentInChildren<OutlineScrollHider>(includeInactive: true) is not { } hider)
                continue;
            hider.Target = _scroll.Transform;
            _outlineMasks.Add(hider);
        }
        _rest.Transform.SiblingIndex = _contentRoot.Transform.ChildCount - 1;
    }

    protected override void OnEnabled()
    {
        _save = GameSaveData.Current;
        _backpack = _save.Backpack;
        _backpack.ResourceUpdated += OnResourceUpdated;
        _save.CurrencyChanged += OnCurrencyChanged;
        foreach (var counter in _counters)
            Refresh(counter, _backpack.GetResource(counter.ResourceType));
        RefreshRest();
        UpdateSize();
    }

    protected override void OnDisabled()
    {
        _backpack?.ResourceUpdated -= OnResourceUpdated;
        _save?.CurrencyChanged -= OnCurrencyChanged;
        (_save, _backpack) = (null, null);
    }

    private static HashSet<ResourceType> FindIslandTypes()
    {
        var types = SpecialResourceList.ToHashSet();
        types.UnionWith(World.Current.FindAll<ChangeScreenTrigger>(includeInactive: true).SelectMany(static exchange => exchange.ResourceTypes));
        types.UnionWith(World.Current.FindAll<ResourceOfferTraderTrigger>(includeInactive: true).SelectMany(static trader => trader.Goods));
        if (IslandMissionsSet.Instance is not { } island)
            return types;
        types.UnionWith(island.Receivers.SelectMany(receiver => receiver.ResourceSets).Select(part => part.Type));
        types.UnionWith(island.Mines.Select(mine => mine.ResourceType));
        types.UnionWith(island.Factories.SelectMany(factory => factory.SourceResourceTypes));
        types.UnionWith(island.Factories.Select(factory => factory.TargetResourceType));
        types.UnionWith(island.ResourceEmitters.OfType<ResourceEmitter>().Select(emitter => emitter.ResourceType));
        return types;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        var (isGain, hasChanged) = (amount > previousAmount, false);
        foreach (var counter in _counters)
        {
            if (counter.ResourceType != type)
                continue;
            hasChanged |= Refresh(counter, amount);
            if (isGain && IsNews(counter))
                _news = counter;
        }
        if (RefreshRest() || hasChanged)
            UpdateSize();
    }

    private void OnCurrencyChanged(int currency, int total, int difference, string placement)
    {
        if (ResourceHelper.ToResource((Currency)currency) is { } type)
            OnResourceUpdated(type, total, total - difference, placement);
    }

    /// <returns>Whether the counter has come or gone.</returns>
    private static bool Refresh(ResourceIndicator counter, int amount)
    {
        var isSeen = amount != 0 || counter.ResourceType == ResourceType.Money;
        var hasChanged = counter.SceneObject.IsActive != isSeen;
        counter.SceneObject.SetActive(isSeen);
        if (!isSeen)
            return hasChanged;
        counter.Count = amount;
        if (hasChanged && HudManager.HasInstance)
            GameHudManager.Instance?.AddZhudongData(counter.ResourceType);
        return hasChanged;
    }

    /// <returns>Whether the row for all other goods has appeared or disappeared.</returns>
    private bool RefreshRest()
    {
        var rest = _backpack!.ResourcesTotal;
        foreach (var counter in _counters)
            rest -= _backpack.TakesPlace(counter.ResourceType) ? _backpack.GetResource(counter.ResourceType) : 0;
        var hasChanged = _rest.SceneObject.IsActive != rest > 0;
        _rest.SceneObject.SetActive(rest > 0);
        _rest.Count = rest;
        return hasChanged;
    }

    /// <summary>Scrolls when there are more rows than the settings or the window allow.</summary>
    private void UpdateSize()
    {
        var count = _counters.Count(counter => counter.SceneObject.IsActive) + (_rest.SceneObject.IsActive ? 1 : 0);
        var settings = GameSettings.Instance;
        var most = settings.UseScrollForResources ? settings.PreferredResourceScrollSize : settings.MaxResourceScrollSize;
        var rows = Math.Min(count, Math.Clamp((int)(Frame.Rect.Height / _rowHeight), 1, most));
        var isScrolling = rows < count;
        _scroll.IsVertical = isScrolling;
        _mask.Enabled = isScrolling;
        // A column that need not scroll lets touches through, so that the player can also steer the hero from there.
        _scroll.GetComponent<Image>()!.IsTarget = isScrolling;
        _more.SceneObject.SetActive(isScrolling);
        if (!isScrolling)
            _contentRoot.Position = Vector2.Zero;
        var height = rows * _rowHeight;
        _more.Position = _more.Position with { Y = -height - _more.Size.Y / 2 };
        _scroll.Viewport.Size = _scroll.Viewport.Size with { Y = height };
        foreach (var hider in _outlineMasks)
            hider.VerticalZone = new Vector2(0, -height);
    }
}
