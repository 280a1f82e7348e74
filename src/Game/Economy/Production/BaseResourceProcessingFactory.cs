namespace Tidemark.Game;

/// <summary>A factory that works batch by batch. It also makes what was due while the player was away, on another island or with the game closed.</summary>
public abstract partial class BaseResourceProcessingFactory : BaseProcessingFactory
{
    private const int MostFromCount = 100;
    private const int DefaultLimit = 30;

    [Authored] private Animator? _animator;
    [Authored] private Vfx? _workVFx;
    [Authored] private UIProgressBar? _progressBar;
    [Authored] private ResourceStorage _bufferStorage = null!;      // holds the sources of the batch that is being made
    [Authored] private bool _fastOfflineProcessing = true;          // what was made while the player was away comes as one large batch
    [Authored] private int _toCount = 1;                            // products of a batch
    [Authored] private float _processingInterval = 1;               // seconds before the end of a batch, when the animation "Process" starts

    private ResourceMineContainer? _container;
    private BaseValueContainer? _joinedCapacity;
    private Routine? _routine;
    private bool _showProgress;

    /// <summary>How much of each source a batch uses up.</summary>
    public int FromCount
    {
        get
        {
            if (field == 0)
            {
                GetInterval(TargetResourceType, out var fromCount);
                field = Math.Clamp(fromCount, 1, MostFromCount);
            }
            return field;
        }
    }

    /// <summary>The sources, and where the player brings each of them.</summary>
    public abstract List<ResourceProcessinContainer> Inputs { get; }

    /// <summary>The product, and where it waits to be taken.</summary>
    public abstract ResourceProcessinContainer Output { get; }

    public override IReadOnlyList<ResourceType> SourceResourceTypes => field ??= Inputs.ConvertAll(static input => input.ResourceType);
    public override ResourceType TargetResourceType => Output.ResourceType;
    public override Transform ProductPlace => Output.Storage.Transform;
    public override bool IsIdle => GetResourceCount() + Output.Amount == 0;

    /// <summary>Whether the hero brings the sources in his backpack, and not animals in his arms.</summary>
    public bool TakesGoods => Inputs is [{ Storage: var pad }, ..] && pad.GetComponent<ResourceReceiver>() is not null;

    public int ToCount => _toCount;
    public bool FastOfflineProcessing => _fastOfflineProcessing;
    public ResourceMineContainer Container => _container ??= GameSaveData.Current.GetResourceMineContainer(TargetStorageId);

    protected string TargetStorageId => Output.Storage.Id;

    public void SetTrigger(string name) => _animator?.SetTrigger(name);

    /// <summary>Listens to the upgrade that gives room for the product.</summary>
    /// <param name="onCapacity">Called with the room now, and whenever it changes.</param>
    /// <param name="setDefaultLimits">Called when no upgrade gives room for this product.</param>
    public void SubscribeUpgradeEvents(Action<float> onCapacity, Action setDefaultLimits)
    {
        _joinedCapacity = GameplayData.Instance?.GetCapacity(TargetResourceType);
        if (_joinedCapacity is not null)
        {
            _joinedCapacity.Subscribe(onCapacity);
            return;
        }
        if (TargetResourceType is not (ResourceType.Wool or ResourceType.AlpacaWool))
            Log.Error("Resource processing factory do not have saved resource limit. Set default 30");
        setDefaultLimits();
    }

    public void UnsubscribeUpgradeEvents(Action<float> onCapacity)
    {
        _joinedCapacity?.Unsubscribe(onCapacity);
        _joinedCapacity = null;
    }

    protected virtual void SubscribeToStorageCapacityChanged() => SubscribeUpgradeEvents(OnCapacityChanged, () => SetLimits(DefaultLimit));
    protected virtual void UnsubscribeToStorageCapacityChanged() => UnsubscribeUpgradeEvents(OnCapacityChanged);

    /// <summary>How much of a source the hero still has to bring to get this many products. Products that already lie here count too.</summary>
    public int CountLacking(ResourceType source, int products)
    {
        var lacking = CountSources(products - Output.Amount) - _bufferStorage.GetResource(source);
        foreach (var input in Inputs)
            lacking -= input.ResourceType == source ? input.Amount : 0;
        return lacking;
    }

    /// <summary>How much of each source goes into this many products.</summary>
    public int CountSources(int products) => (products + ToCount - 1) / ToCount * FromCount;

    /// <summary>The room that is left for products.</summary>
    public int GetAvailablePlace() => Output.Room;

    public override int GetResourceCount() => GetResourcesCountToConvert() + GetBufferResourcesCountToConvert();

    protected override void OnEnabled()
    {
        _progressBar?.Canvas?.HideCanvasGroup(animated: false);
        Container.Interval = GetInterval(TargetResourceType, out _);
        SubscribeToStorageCapacityChanged();
        Restart();
    }

    protected override void OnDisabled() => UnsubscribeToStorageCapacityChanged();

    protected override void OnDestroyed()
    {
        if (_progressBar?.Canvas is { } group)
            World.Tweens.Kill(group);
    }

    protected override void OnApplicationPause(bool paused)
    {
        if (!paused && IsActiveAndEnabled)
            Restart();
    }

    private void OnCapacityChanged(float value) => SetLimits((int)value);

    private void SetLimits(int limit)
    {
        foreach (var input in Inputs)
            input.Storage.SetResourceLimit(limit);
        Output.Storage.SetResourceLimit(limit);
    }
}
