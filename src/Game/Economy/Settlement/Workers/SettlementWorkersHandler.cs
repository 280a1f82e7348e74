using System.Numerics;

namespace Tidemark.Game;

/// <summary>A house of the settlement, and the worker who lives there.</summary>
public sealed partial class SettlementWorkersHandler : Component
{
    [Authored] private List<AIResourceCollectorType> _supportedWorkerTypes = [];        // jobs that the worker can have, in the order in which the popup shows them
    [Authored] private Transform? _workerSpawnPoint;
    [Authored] private EntityId? _entityId;                                             // if null, found on this object

    private SettlementWorkerContainer? _container;

    /// <summary>Raised just before the worker begins another job.</summary>
    public event Action<SettlementWorkersHandler, AIResourceCollectorType>? ActiveResourceCollectorTypeChanged;

    public AIResourceCollectorType ActiveResourceCollectorType
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            ActiveResourceCollectorTypeChanged?.Invoke(this, value);
        }
    } = AIResourceCollectorType.UnemployedCollector;

    /// <summary>The worker of this house while he walks about; null while he is in a mine.</summary>
    public AIResourceCollector? ResourceCollector { get; private set; }

    /// <summary>The gem mine in which the worker is; null while he walks about.</summary>
    public SpecialResourceMine? LinkedSpecialMine { get; private set; }

    public IReadOnlyList<AIResourceCollectorType> SupportedWorkerTypes => _supportedWorkerTypes;
    public SettlementWorkerContainer Container => _container ??= GameSaveData.Current.GetSettlementWorkerContainer(Location.Instance?.LevelName ?? "");

    private string Id => (_entityId ??= GetComponent<EntityId>() ?? throw new InvalidOperationException($"The house '{SceneObject.Path}' has no EntityId.")).Id;

    /// <summary>Gives the worker another job, unless the job's gem mine is taken or not built yet.</summary>
    public void SwitchResourceCollector(AIResourceCollectorType type)
    {
        var mine = FindFirstFreeSpecialResource(type);
        if (IsSpecialResourceCollector(type) && mine is null)
            return;
        var (previous, (position, rotation)) = (ActiveResourceCollectorType, FindPlace());
        if (ResourceCollector is { } worker)
        {
            (position, rotation) = (worker.Transform.Position, worker.Transform.Rotation);
            SetHouse(worker, null);
            worker.ResetEntityId();
            worker.Destroy();
            ResourceCollector = null;
        }
        if (LinkedSpecialMine is { } left)
        {
            GameSaveData.Current.SetSpecialResourceMineActive(left.Id, false);
            left.WorkerControlHandler?.SettlementWorkersHandler = null;
            LinkedSpecialMine = null;
        }
        ActiveResourceCollectorType = type;
        if (mine is not null)
        {
            Enter(mine);
            GameSaveData.Current.SetSpecialResourceMineActive(mine.Id, true);
        }
        else
        {
            Employ(type, position, rotation, "");
        }
        Container.LinkResourceCollectorToHouse(mine?.Id ?? ResourceCollector!.EntityId.Id, type, Id);
        Container.ReplaceSettlementWorker(previous, type);
    }

    protected override void OnEnabled()
    {
        if (ResourceCollector is not null || LinkedSpecialMine is not null)
            return;
        var (link, (position, rotation)) = (Container.GetResourceCollectorContainer(Id), FindPlace());
        var isNew = string.IsNullOrEmpty(link.Id);
        ActiveResourceCollectorType = isNew ? AIResourceCollectorType.UnemployedCollector : link.Type;
        if (!isNew && FindFirstFreeSpecialResource(link.Type, link.Id!) is { } mine)
        {
            Enter(mine);
            return;
        }
        if (!isNew && !IsSpecialMineJob(link.Type))
        {
            Employ(link.Type, position, rotation, link.Id!);
            return;
        }
        // A new worker, or one whose mine is gone, waits before the house for work.
        ActiveResourceCollectorType = AIResourceCollectorType.UnemployedCollector;
        Employ(AIResourceCollectorType.UnemployedCollector, position, rotation, "");
        Container.LinkResourceCollectorToHouse(ResourceCollector!.EntityId.Id, AIResourceCollectorType.UnemployedCollector, Id);
        if (isNew)
            Container.AddSettlementWorker(AIResourceCollectorType.UnemployedCollector);
        else
            Container.ReplaceSettlementWorker(link.Type, AIResourceCollectorType.UnemployedCollector);
    }

    private static void SetHouse(AIResourceCollector worker, SettlementWorkersHandler? house) =>
        worker.GetComponentInChildren<WorkerControlHandler>(includeInactive: true)?.SettlementWorkersHandler = house;

    private void Employ(AIResourceCollectorType type, Vector3 position, Quaternion rotation, string id)
    {
        ResourceCollector = AIResourceCollector.Create(type, position, rotation, Transform.Parent, id);
        SetHouse(ResourceCollector, this);
    }

    private void Enter(SpecialResourceMine mine)
    {
        LinkedSpecialMine = mine;
        mine.WorkerControlHandler?.SettlementWorkersHandler = this;
    }

    private (Vector3 Position, Quaternion Rotation) FindPlace()
    {
        if (_workerSpawnPoint is null)
            Log.Error($"Missing reference to _workerSpawnPoint in object '{SceneObject.Name}'");
        var place = _workerSpawnPoint ?? Transform;
        return (place.Position, place.Rotation);
    }
}
