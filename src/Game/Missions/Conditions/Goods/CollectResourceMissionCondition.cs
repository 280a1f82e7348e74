namespace Tidemark.Game;

/// <summary>Asks the player to get goods, and leads him to them.</summary>
public class CollectResourceMissionCondition : MissionCondition
{
    private const float FairShare = 0.5f;                   // a trip to a mill is worth it if it makes room for this share of the missing goods

    [Authored(IsMain = true)] private ResourceType _resourceType;
    [Authored] private bool _includeNonReadyEmitters;       // changes nothing: if no plant is ripe, the arrow leads to a growing one anyway

    private readonly GoodsErrand _errand = new();
    private ResourceStorageContainer? _bag;
    private int _total;
    private int _thrownAway;                                // goods that the player has thrown away during this task; if he takes them back, they do not count again
    private EnemyResourceEmitter? _selectedEnemyEmitter;

    public ResourceType ResourceType { get => _resourceType; set => _resourceType = value; }

    /// <summary>The key of the text for a mission that asks for these goods.</summary>
    public static string? GetLocalizationKey(ResourceType type) => GameSettings.Instance.GetGoods(type)?.MissionKey;

    /// <summary>The place that sells sea charts, if the mission asks for a chart.</summary>
    public override LimitedResourceReceiverBase? WantedSite => _resourceType == ResourceType.Map ? Nearest.ChartSale : null;

    public override bool AsksFor(ResourceType type) => type == _resourceType || GetPrice(type) > 0;

    /// <summary>This mission only counts the goods. The player still keeps them for the next mission, unless they would fill the backpack.</summary>
    public override int GetReserve(ResourceType type) =>
        type == _resourceType && Save.Backpack.ResourcesLimit > TargetValue ? Math.Max(TargetValue, GetPrice(type)) : base.GetReserve(type);

    /// <summary>For goods that the mission counts, only the progress matters, and not what the player carries.</summary>
    public override int CountMissing(ResourceType type) => type == _resourceType ? Math.Max(TargetValue - CurrentValue, 0) : base.CountMissing(type);

    /// <summary>Whether the backpack is too full to go on with the mission, and a trip to a mill would not make enough room.</summary>
    public override bool LacksRoom
    {
        get
        {
            var (room, carried) = (BagRoom.CountForWork(_resourceType), Mills.CountCarried());
            return carried < Mills.CountLeastRoom(_resourceType) - room || room == 0 && !Save.Backpack.IsWorthTheWay(carried, (int)((TargetValue - CurrentValue) * FairShare));
        }
    }

    /// <summary>A target in the content stays the target, unless it is a tree, a rock or the like: then the arrow goes on to the next one.</summary>
    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        defaultTarget is not null && defaultTarget.GetComponent<BaseResourceEmitter>() is null ? defaultTarget
        : (_resourceType == ResourceType.Scroll ? HideScroll() : Follow(present => FindSource(present ?? defaultTarget))) ?? defaultTarget;

    protected override void OnInitialize()
    {
        _bag = Save.Backpack;
        _total = _bag.GetResource(_resourceType);
        Count(isGain: true);
        if (!WasPerformed)
            _bag.ResourceUpdated += OnResourceUpdated;
    }

    protected override void OnDeInitialize()
    {
        ForgetScroll();
        HideHintArrow();
        _bag?.ResourceUpdated -= OnResourceUpdated;
        _bag = null;
    }

    private void OnResourceUpdated(ResourceType type, int amount, int previousAmount, string placement)
    {
        if (type != _resourceType)
            return;
        if (placement != InventoryScreen.ReturnPlacement)
        {
            if (placement == InventoryScreen.DropPlacement)
                _thrownAway += previousAmount - amount;
            Count(isGain: !AnalyticsHelper.IgnorePlacements.Contains(placement));
            return;
        }
        // Goods that the player threw away before this task count like any others when he takes them back.
        var known = Math.Min(_thrownAway, amount - previousAmount);
        (_thrownAway, _total) = (_thrownAway - known, _total + known);
        Count(isGain: amount > _total);
    }

    /// <param name="isGain">False for goods that the player already had and only moved.</param>
    private void Count(bool isGain)
    {
        var (amount, before) = (_bag!.GetResource(_resourceType), _total);
        _total = amount;
        if (!isGain)
            return;
        if (!IgnorePreviousReachedTarget && CurrentValue == 0)
            CurrentValue = Math.Max(amount, before);
        else if (amount > before)
            CurrentValue += amount - before;
    }

    /// <summary>Hides a scroll in the nearest barrel or vase of a cave, and returns its place.</summary>
    private Transform? HideScroll()
    {
        if (!_selectedEnemyEmitter.IsAlive())
        {
            _selectedEnemyEmitter = Nearest.Of(World.FindAll<EnemyResourceEmitter>());
            _selectedEnemyEmitter?.Killed += OnScrollFound;
            _selectedEnemyEmitter?.DropScroll = true;
        }
        return _selectedEnemyEmitter is { SceneObject.IsActiveInHierarchy: true } ? _selectedEnemyEmitter.Transform : null;
    }

    private void OnScrollFound(EnemyResourceEmitter emitter)
    {
        ForgetScroll();
        HideHintArrow();
    }

    private void ForgetScroll()
    {
        _selectedEnemyEmitter?.Killed -= OnScrollFound;
        _selectedEnemyEmitter = null;
    }

    /// <summary>The next place where the player gets the goods, or finds the tool for them.</summary>
    private Transform? FindSource(Transform? present)
    {
        var (place, factory) = (Nearest.Source(_resourceType, present) ?? Nearest.ResourceEmitter(_resourceType, _includeNonReadyEmitters)?.CameraTarget, Nearest.Factory(_resourceType));
        if (place?.GetComponentInParent<BaseResourceEmitter>() is { UpgradeType: not UpgradeType.None and var tool } && Save.GetLevel(tool) == 0)
            return Nearest.Of(World.FindAll<ToolResource>(), found => found.Type == tool)?.Transform ?? place;
        return place ?? (factory is null ? Nearest.Fish([_resourceType], present) : _errand.FindNextPlace(factory, TargetValue - CurrentValue, present));
    }
}
