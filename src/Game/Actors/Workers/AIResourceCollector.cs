using System.Numerics;

namespace Tidemark.Game;

/// <summary>A settler at work: he gathers one kind of goods and carries them to a storage.</summary>
public sealed partial class AIResourceCollector : AIPerson<AIResourceCollector, AIResourceCollectorType>
{
    [Authored] private ResourceType _resourceType = ResourceType.None;
    [Authored] private UpgradeType _upgradeType = UpgradeType.None;         // the tool that the worker has
    [Authored] private ResourceCollector _collector = null!;

    private BaseValueContainer? _bagCapacity;

    public ResourceType ResourceType => _resourceType;

    /// <summary>The worker's bag.</summary>
    public ResourceStorage CollectorResourceStorage => _collector.ResourceStorage;

    /// <param name="root">The parent of the worker's object; without it, the factory.</param>
    /// <param name="entityId">The name of the worker's bag in the save. Without it a new name is made.</param>
    public static AIResourceCollector Create(AIResourceCollectorType type, Vector3 position, Quaternion rotation, Transform? root = null, string entityId = "")
    {
        var worker = AIResourceCollectorFactory.Instance.Create(type, root);
        worker.Initialize(position, rotation, entityId);
        return worker;
    }

    /// <summary>Removes the worker's bag from the save and frees his id for the next worker.</summary>
    public void ResetEntityId()
    {
        GameSaveData.Current.RemoveStorage(EntityId.Id);
        EntityId.ResetId();
    }

    /// <summary>Makes this worker the template from which all workers with this job are copied.</summary>
    internal void Learn(AIResourceCollectorJob job)
    {
        ServeAs(job.Type);
        (_resourceType, _upgradeType) = (job.ResourceType, job.Tool);
        _collector.TakeOnly(job.ResourceType);
        GetComponentInChildren<Model>(includeInactive: true)!.Shape = job.Look;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        // A worker from the pool keeps the id of the worker before him until he gets his own.
        EntityId.IdChanged += OnIdChanged;
        JoinCapacity();
        _collector.SetPower(_upgradeType, 1);
        _collector.SelectTool(Enum.TryParse<CharacterAction>($"Use{_upgradeType}", out var action) ? action : CharacterAction.None);
        StartRoutine(BehaviourWatchdogRoutine());
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        EntityId.IdChanged -= OnIdChanged;
        LeaveCapacity();
    }

    private void OnIdChanged(EntityId entity, string previousId, string id)
    {
        LeaveCapacity();
        JoinCapacity();
    }

    private void JoinCapacity()
    {
        if (!EntityId.IsValid)
            return;
        _bagCapacity = GameplayData.Instance?.WorkerBagCapacity;
        _bagCapacity?.Subscribe(OnCapacityChanged);
    }

    private void LeaveCapacity()
    {
        _bagCapacity?.Unsubscribe(OnCapacityChanged);
        _bagCapacity = null;
    }

    private void OnCapacityChanged(float value) => CollectorResourceStorage.SetResourceLimit((int)value);
}
