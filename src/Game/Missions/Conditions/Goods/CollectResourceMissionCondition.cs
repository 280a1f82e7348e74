namespace Tidemark.Game;

/// <summary>Asks for goods in the bag, and leads from one place where they grow to the next.</summary>
public class CollectResourceMissionCondition : MissionCondition
{
    private const int FairPart = 2;                         // of what is lacking: one part of so many is worth the way

    [Authored(IsMain = true)] private ResourceType _resourceType;
    [Authored] private bool _includeNonReadyEmitters;       // the first way may lead to one that grows yet

    private readonly GoodsErrand _errand = new();
    private ResourceStorageContainer? _bag;
    private int _total;
    private int _thrownAway;                                // for this task, and still lying there: it has counted already
    private BaseResourceEmitter? _selectedEmitter;
    private EnemyResourceEmitter? _selectedEnemyEmitter;
    private GameSaveData? _save;
    private GoalWatch? _watch;

    public ResourceType ResourceType { get => _resourceType; set => _resourceType = value; }

    /// <summary>The text of a mission that asks for them.</summary>
    public static string? GetLocalizationKey(ResourceType type) => GameSettings.Instance.GetGoods(type)?.MissionKey;

    /// <summary>Only a sea chart is paid with goods.</summary>
    public override LimitedResourceReceiverBase? WantedSite => _resourceType == ResourceType.Map ? Nearest.ChartSale : null;

    public override bool AsksFor(ResourceType type) => type == _resourceType || GetPrice(type) > 0;

    /// <summary>The next mission asks for what he gathers. Only who can't carry so much at once has to sell some.</summary>
    public override int GetReserve(ResourceType type) =>
        type == _resourceType && Save.Backpack.ResourcesLimit > TargetValue ? Math.Max(TargetValue, GetPrice(type)) : base.GetReserve(type);

    /// <summary>What he carried before does not count.</summary>
    public override int CountMissing(ResourceType type) => type == _resourceType ? Math.Max(TargetValue - CurrentValue, 0) : base.CountMissing(type);

    /// <summary>
    /// Not even what one of them is made of fits in. What he carries of that makes room where he brings it, but with little he would soon stand there again.
    /// </summary>
    public override bool LacksRoom
    {
        get
        {
            var (room, carried) = (MissionsManager.CountRoom(_resourceType), MissionsManager.CountCarriedSources());
            return carried < MissionsManager.CountLeastRoom(_resourceType) - room || room == 0 && !Save.Backpack.IsWorthTheWay(carried, (TargetValue - CurrentValue) / FairPart);
        }
    }

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        var given = defaultTarget?.GetComponent<BaseResourceEmitter>();
        if (defaultTarget is not null && given is null)
            return defaultTarget;
        if (_resourceType == ResourceType.Scroll)
            return HideScroll() ?? defaultTarget;

        var isChosen = IsWorthAWalk(given) || _includeNonReadyEmitters;
        var emitter = IsWorthAWalk(given) ? given : Nearest.ResourceEmitter(_resourceType, _includeNonReadyEmitters);
        _includeNonReadyEmitters = false;
        Forget();
        if (emitter is null)
            return FindSource() ?? defaultTarget;
        if (FindMissingTool(emitter.UpgradeType) is { } tool)
        {
            _save = Save;
            _save.UpgradeUnlocked += OnUpgradeUnlocked;
            return tool.Transform;
        }
        _selectedEmitter = emitter;
        emitter.Collected += OnEmitterCollected;
        // He may have gone to another one.
        return isChosen ? emitter.CameraTarget
            : (_watch ??= new GoalWatch(this)).Follow(present => present is null ? emitter.CameraTarget : Nearest.Source(_resourceType, present) ?? present);
    }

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
        Forget();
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
        // What he threw away before he had this task is as good as any other.
        var known = Math.Min(_thrownAway, amount - previousAmount);
        (_thrownAway, _total) = (_thrownAway - known, _total + known);
        Count(isGain: amount > _total);
    }

    /// <param name="isGain">False for what the player had before and only moved.</param>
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

    /// <summary>Puts a scroll into something that can be broken.</summary>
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
        Forget();
        HideHintArrow();
    }

    private bool IsWorthAWalk(BaseResourceEmitter? emitter) =>
        emitter is { SceneObject.IsActiveInHierarchy: true } && (emitter.Health > 0 || _includeNonReadyEmitters);

    /// <summary>What does not grow anywhere is made or caught.</summary>
    private Transform? FindSource()
    {
        var factory = Nearest.Factory(_resourceType);
        return (_watch ??= new GoalWatch(this)).Follow(present => factory is null ? Nearest.Fish([_resourceType], present)
            : factory.IsAlive() ? _errand.FindNextPlace(factory, TargetValue - CurrentValue, present) : null);
    }

    /// <summary>The tool for the work, if the player has none and it lies somewhere.</summary>
    private ToolResource? FindMissingTool(UpgradeType type) =>
        type == UpgradeType.None || Save.GetLevel(type) > 0 ? null : Nearest.Of(World.FindAll<ToolResource>(), tool => tool.Type == type);

    private void Forget()
    {
        _watch?.Stop();
        _save?.UpgradeUnlocked -= OnUpgradeUnlocked;
        _save = null;
        _selectedEnemyEmitter?.Killed -= OnScrollFound;
        _selectedEnemyEmitter = null;
        _selectedEmitter?.Collected -= OnEmitterCollected;
        _selectedEmitter = null;
    }

    private void OnUpgradeUnlocked(UpgradeType type) => UpdateHintArrow();

    // It is empty: on to the next one.
    private void OnEmitterCollected(BaseResourceEmitter emitter)
    {
        Forget();
        if (WasPerformed)
            HideHintArrow();
        else
            UpdateHintArrow();
    }
}
