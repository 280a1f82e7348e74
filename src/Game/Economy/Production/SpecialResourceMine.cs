namespace Tidemark.Game;

/// <summary>A gem mine. It works only while a settler has his job there.</summary>
public sealed class SpecialResourceMine : Component
{
    [Authored] private SceneObject _activeRoot = null!;             // seen while somebody works here
    [Authored] private EntityId _entityId = null!;                  // the id that the mine's storage has, too
    [Authored] private ResourceMine _resourceMine = null!;
    [Authored] private AIResourceCollectorType _collectorType;
    [Authored] private Image? _resourceIcon;
    [Authored] private LimitedResourceReceiver? _unlocker;
    [Authored] private WorkerControlHandler? _workerControlHandler;

    public ResourceType ResourceType => _resourceMine.ResourceType;
    public bool IsUnlocked => _unlocker is { IsFull: true };
    public EntityId EntityId => _entityId;
    public string Id => _entityId.Id;
    public AIResourceCollectorType CollectorType => _collectorType;

    /// <summary>Where the gems are handed out; null while nobody works here.</summary>
    public Transform? Store => _resourceMine.SceneObject.IsActiveInHierarchy ? _resourceMine.Transform : null;

    /// <summary>Where the player can give the worker another job.</summary>
    public WorkerControlHandler? WorkerControlHandler => _workerControlHandler;

    private static GameSaveData Save => GameSaveData.Current;

    public void SetActive(bool isActive) => _activeRoot.SetActive(isActive);

    /// <summary>Starts or stops the mine, whether or not a settler works there. The game itself never does this.</summary>
    public void SwitchActivity() => Save.SetSpecialResourceMineActive(Id, !_activeRoot.IsActive);

    // While nobody works here, the clock must not run, or the mine would pay out gems for that time.
    protected override void OnCreated()
    {
        if (!Save.IsSpecialResourceMineActive(Id))
            Save.GetResourceMineContainer(Id).ResetLastIterationTime();
    }

    protected override void OnEnabled()
    {
        Save.SpecialResourceMineStateChanged += OnStateChanged;
        SetActive(Save.IsSpecialResourceMineActive(Id));
        _resourceIcon?.Sprite = GameSettings.Instance.GetResourceIcon(ResourceType);
    }

    protected override void OnDisabled() => Save.SpecialResourceMineStateChanged -= OnStateChanged;

    private void OnStateChanged(string id, bool isActive)
    {
        if (id != Id)
            return;
        // Time without a worker does not count.
        Save.GetResourceMineContainer(Id).ResetLastIterationTime();
        SetActive(isActive);
    }
}
