namespace Tidemark.Game;

/// <summary>
/// Works batch by batch: from the input into a buffer, and from there as the product into the output. It catches up with the time
/// that the game was closed.
/// </summary>
public abstract partial class BaseResourceProcessingFactory : BaseProcessingFactory
{
    private const int MostFromCount = 100;
    private const int DefaultLimit = 30;

    [Authored] private Animator? _animator;
    [Authored] private Vfx? _workVFx;
    [Authored] private UIProgressBar? _progressBar;
    [Authored] private bool _fastOfflineProcessing = true;          // all batches in one move
    [Authored] private int _toCount = 1;                            // products of a batch
    [Authored] private float _processingInterval = 1;               // seconds at the end of a batch in which the product is seen to be made

    private ResourceMineContainer? _container;
    private BaseValueContainer? _joinedCapacity;
    private Routine? _routine;
    private bool _showProgress;

    /// <summary>What a batch uses up, also before the place is built.</summary>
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

    public int ToCount => _toCount;
    public bool FastOfflineProcessing => _fastOfflineProcessing;
    public ResourceMineContainer Container => _container ??= GameSaveData.Current.GetResourceMineContainer(TargetStorageId);

    protected abstract string TargetStorageId { get; }

    public void SetTrigger(string name) => _animator?.SetTrigger(name);

    /// <summary>Follows the upgrade that gives room for the product.</summary>
    /// <param name="onCapacity">Hears the room now, and whenever it changes.</param>
    /// <param name="setDefaultLimits">Called when no upgrade speaks of the product.</param>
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

    protected abstract void SetLimits(int limit);
    protected abstract int GetResourcesCountToConvert();
    protected abstract int GetBufferResourcesCountToConvert();
    protected abstract void MoveResourcesFromBuffer();
    protected abstract void MoveResourcesToBuffer();
    protected abstract void MoveResourcesFromBuffeToOut();
    protected abstract void MoveResourcesFromInToOut(int count);

    /// <summary>How much of a source the player still has to bring for so many products.</summary>
    public abstract int CountWanted(ResourceType source, int products);

    /// <summary>The room that is left for products.</summary>
    public abstract int GetAvailablePlace();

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
}
