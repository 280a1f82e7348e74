namespace Tidemark.Game;

/// <summary>Asks the player to pay a number of sites of a kind, such as pieces of land, whichever he likes.</summary>
public sealed class AnyPurchaseMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private string _productId = "";               // the id of the product, or a part of the ids of all products that count
    [Authored(Names = typeof(ProductNames))] private List<string> _preferedProductIds = [];      // the arrow leads to these first
    [Authored] private bool _strongName;                                    // only a product with exactly this id counts
    [Authored(Names = typeof(LevelNames))] private string _onlyOnLevelName = "";      // the level with the sites; elsewhere the mission finds none, and must not count as done

    private readonly List<LimitedResourceReceiverBase> _joined = [];
    private int? _availableTargetValue;

    public string ProductId { get => _productId; set => _productId = value; }

    /// <summary>How many sites the mission can ask for at most: those counted so far, and those that the player can pay. They are counted once, on their own level; before that there is no limit.</summary>
    public int AvailableTargetValue
    {
        get
        {
            if (_availableTargetValue is { } known)
                return known;
            if (IslandMissionsSet.Instance is null || _onlyOnLevelName.Length > 0 && _onlyOnLevelName != Save.CurrentLocation)
                return int.MaxValue;
            var targets = GetTargets();
            var reached = CurrentValue > 0 || IgnorePreviousReachedTarget ? CurrentValue : targets.Count(site => site.IsFull);
            _availableTargetValue = reached + targets.Count(IsAvailable);
            return _availableTargetValue.Value;
        }
    }

    public override int TargetValue { get => Math.Min(base.TargetValue, AvailableTargetValue); set => base.TargetValue = value; }

    public override float BegunShare
    {
        get
        {
            var most = 0f;
            foreach (var site in _joined)
                most = site.IsFull ? most : MathF.Max(most, site.GetFillAmount());
            return most;
        }
    }

    /// <summary>The site that the player has begun to pay, or else one that he can pay.</summary>
    public override LimitedResourceReceiverBase? WantedSite =>
        _joined.Where(site => !site.IsFull && site.GetFillAmount() > 0).MaxBy(site => site.GetFillAmount()) ?? GetRecommended();

    /// <summary>May also be a site that the player cannot pay yet.</summary>
    public override LimitedResourceReceiverBase? FutureSite => WantedSite ?? GetTargets().Find(static site => !site.IsFull);

    public override bool Counts(LimitedResourceReceiverBase site) => _joined.Contains(site);

    public override int GetPrice(ResourceType type) => GetHighestPrice(_joined, type);

    public override Transform? GetCameraFocus(Transform? defaultTarget)
    {
        if (WasPerformed)
            return null;
        var given = defaultTarget?.GetComponent<LimitedResourceReceiverBase>();
        return (given is { IsFull: false } ? given : GetRecommended())?.CameraTarget ?? defaultTarget;
    }

    protected override void OnInitialize()
    {
        var start = CurrentValue;
        foreach (var site in GetTargets())
        {
            if (!IgnorePreviousReachedTarget && start == 0 && site.IsFull)
            {
                CurrentValue++;
                if (CurrentValue >= TargetValue)
                    break;
            }
            else if (!IgnorePreviousReachedTarget || IsAvailable(site))
            {
                site.Full += OnCellReceiverFull;
                site.IsLockedByTutorial = true;
                _joined.Add(site);
            }
        }
        // The mission is also done if no site is left to pay.
        if (CurrentValue >= TargetValue)
            WasPerformed = true;
    }

    protected override void OnDeInitialize()
    {
        foreach (var site in _joined)
        {
            site.Full -= OnCellReceiverFull;
            site.IsLockedByTutorial = false;
        }
        _joined.Clear();
    }

    private static bool IsAvailable(LimitedResourceReceiverBase site)
    {
        site.UpdateLockedByParrentState();
        return site is { IsFull: false, IsLocked: false };
    }

    private List<LimitedResourceReceiverBase> GetTargets() => IslandMissionsSet.Instance is not { } island ? []
        : _strongName ? island.GetResourceReceiversByName(_productId) : island.GetResourceReceiversByMask(_productId);

    private LimitedResourceReceiverBase? GetRecommended()
    {
        var available = GetTargets().FindAll(IsAvailable);
        var preferred = available.FindAll(site => _preferedProductIds.Contains(site.ProductId));
        return Nearest.Of(preferred, static site => site.SceneObject.IsActiveInHierarchy) ?? Nearest.Of(preferred)
            ?? Nearest.Of(available, static site => site.SceneObject.IsActiveInHierarchy) ?? Nearest.Of(available);
    }

    private void OnCellReceiverFull()
    {
        CurrentValue++;
        UpdateHintArrow();
    }
}
