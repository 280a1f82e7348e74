namespace Tidemark.Game;

/// <summary>A site on which the hero stands to pay in goods. What is built or opened there listens to <see cref="Full"/>.</summary>
public abstract partial class LimitedResourceReceiverBase : MessageInfoHandler, ILockable
{
    [Authored(IsMain = true, Names = typeof(ProductNames))] private string _productId = "";
    [Authored] private ResourceStorage? _resourceStorage;               // if null, found on this object
    [Authored] private Canvas _canvas = null!;                          // for the price
    [Authored] private Canvas? _canvasDown;                             // for the sign that a blueprint is needed; if null, the canvas of the price
    [Authored] private ResourceIndicatorType _counterType;
    [Authored] private Sprite? _messageIcon;
    [Authored] private Group? _priceCanvasgroup;
    [Authored] private CharacterAction _tool = CharacterAction.None;    // in the hero's hand while he pays
    [Authored] private List<ResourceReceivePose> _receivePoses = [];
    [Authored] private Transform? _cameraTarget;
    [Authored] private BlueprintLockIndicator? _blueprintLockIndicator;

    private readonly List<ResourceReceiverCounter> _counters = [];
    private ProductUnlockProgress? _unlockProgress;
    private List<GameSettings.ResourceSet>? _resourceSets;
    private int _resourcesRequired;
    private bool? _blueprintRequired;

    /// <summary>Raised when the site is paid off.</summary>
    public event Action? Full;

    /// <summary>Raised when somebody steps onto the site, even if he has nothing to pay with.</summary>
    public event Action? PayerCame;

    /// <summary>Raised when the purchase was taken back, so that the site can be paid again.</summary>
    public event Action? Empty;

    /// <summary>Raised when all products that must come before this one are bought.</summary>
    public event Action? AllParentsFull;

    /// <summary>Raised when a piece of the payment has landed on the site.</summary>
    public event Action<ResourceType>? ResourceViewReceived;

    public ResourceStorage ResourceStorage => _resourceStorage ??= GetComponent<ResourceStorage>() ?? throw new InvalidOperationException($"The site '{SceneObject.Path}' has no storage.");

    /// <summary>The id of the storage. The save notes the purchase under it, too.</summary>
    public string Id => ResourceStorage.Id;
    public string PlacementId => ResourceStorage.PlacementId;
    public string ProductId => _productId;
    public Canvas Canvas => _canvas;
    public ResourceIndicatorType CounterType => _counterType;
    public Transform CameraTarget => _cameraTarget ?? Transform;

    /// <summary>Whether the player has paid the site off since the level was loaded.</summary>
    public bool JustPurchased { get; private set; }

    /// <summary>Whether a mission holds back the experience for paying this site. The mission's reward is then at least as much.</summary>
    public bool IsLockedByTutorial { get; set; }

    public bool IsLockedByParrent { get; private set; }
    public bool LockedByBlueprint => BlueprintRequired && !Save.IsProductBlueprintPurchased(_productId);
    public bool IsLocked => IsLockedByParrent || LockedByBlueprint;

    /// <summary>Whether the blueprint was brought here.</summary>
    public bool BlueprintUsed => Save.IsProductBlueprintUsed(_productId) || ResourceStorage.GetResourcesTotal() > 0;

    /// <summary>The price, each resource once.</summary>
    public List<GameSettings.ResourceSet> ResourceSets
    {
        get
        {
            if (_resourceSets is not null)
                return _resourceSets;
            _resourceSets = GetPrice();
            _resourcesRequired = _resourceSets.Sum(part => part.Count);
            return _resourceSets;
        }
    }

    /// <summary>All units of the price together.</summary>
    public int ResourcesRequired => ResourceSets.Count > 0 ? _resourcesRequired : 0;
    public bool BlueprintRequired => _blueprintRequired ??= GetBlueprintRequirement();

    /// <summary>Whether the price is ready, so that the hero can pay.</summary>
    public bool IsInitialized { get; private set; }

    public abstract bool IsFull { get; }

    /// <summary>Products that stay closed until this one is bought.</summary>
    public virtual IReadOnlyList<string> LockedProducts => [];

    /// <summary>Products that must be bought before this one.</summary>
    public virtual IReadOnlyList<string> ParentProducts => [];

    protected static GameSaveData Save => GameSaveData.Current;

    /// <summary>Whether the present price is paid, so that nobody needs to pay here.</summary>
    protected abstract bool IsSettled { get; }

    protected override MessageInfoData MessageInfoData => new()
    {
        DescriptionKey = "product_receiver_need_more_level_key",
        Formatter = (culture, text) => string.Format(culture, text, Save.PlayerXPLevel + 1),
        Icon = _messageIcon,
    };

    public abstract void MarkPurchased();

    public int GetCount(ResourceType type)
    {
        foreach (var part in ResourceSets)
        {
            if (part.Type == type)
                return part.Count;
        }
        return 0;
    }

    public int GetLeftAmount(ResourceType type) => GetCount(type) - ResourceStorage.GetResource(type);

    /// <summary>How much is paid, from 0 to 1.</summary>
    public float GetFillAmount() => IsFull ? 1 : Math.Clamp((float)ResourceStorage.GetResourcesTotal() / ResourcesRequired, 0, 1);

    /// <summary>Pays the whole price, for the tools of developers. The site is bought once the hero stands on it.</summary>
    public void Unlock()
    {
        foreach (var part in ResourceSets)
            ResourceStorage.AddResource(part.Type, part.Count);
    }

    /// <summary>Takes the purchase back, so that the site is there again, with nothing paid.</summary>
    public virtual void Unpurchase()
    {
        Save.UnpurchaseProduct(Id);
        ResourceStorage.ClearStorage();
        ResetCounters();
        JustPurchased = false;
        SceneObject.SetActive(true);
        Empty?.Invoke();
    }

    public void ResetCounters()
    {
        foreach (var counter in _counters)
            counter.ForceResetCounter();
    }

    public override Transform GetPose(ResourceType type) =>
        (_receivePoses.Find(pose => pose.ResourceType == type) ?? _receivePoses.Find(pose => pose.ResourceType == ResourceType.None))?.Pose
        ?? (_counterType == ResourceIndicatorType.Floor ? _canvas.Transform : Transform);

    protected abstract List<GameSettings.ResourceSet> GetPrice();
    protected abstract bool GetBlueprintRequirement();

    /// <summary>Forgets price and counters; <see cref="Initialize"/> makes new ones.</summary>
    protected void ForgetPrice()
    {
        _resourceSets = null;
        _unlockProgress?.Destroy();
        _unlockProgress = null;
        foreach (var counter in _counters)
            counter.Destroy();
        _counters.Clear();
        IsInitialized = false;
    }

    /// <summary>Makes the price ready, unless something still locks the site.</summary>
    protected void Initialize()
    {
        if (IsLockedByParrent)
            return;
        if (BlueprintRequired && !BlueprintUsed)
        {
            GetLockIndicator().IsLocked = LockedByBlueprint;
            _priceCanvasgroup?.Alpha = 0;
        }
        if (LockedByBlueprint || IsInitialized)
            return;
        if (_counterType == ResourceIndicatorType.Unlock)
            _unlockProgress = ProductUnlockProgress.Create(this);
        foreach (var part in ResourceSets)
        {
            if (_counterType != ResourceIndicatorType.None)
                _counters.Add(ResourceReceiverCounter.Create(part.Type, this));
        }
        World.Ui.Layout(_canvas.GetComponent<Box>()!);
        IsInitialized = true;
    }

    private BlueprintLockIndicator GetLockIndicator() =>
        _blueprintLockIndicator ??= BlueprintLockIndicator.Create(_productId, (_canvasDown ?? _canvas).Transform);
}
