using System.Numerics;

namespace Tidemark.Game;

/// <summary>A storage to which characters walk.</summary>
public abstract class AIBaseStorage<T> : MultiInstanceBehaviour<T>, IAICollectorTarget, IAITarget where T : AIBaseStorage<T>
{
    [Authored] private ResourceStorage _resourceStorage = null!;
    [Authored(IsMain = true)] private Transform[] _targetPoints = [];

    private int _targetPointIndex;

    public ResourceStorage ResourceStorage => _resourceStorage;
    public bool ContainsResources => _resourceStorage.GetResourcesTotal() > 0;

    public bool HasAvailablePlace(ResourceType resourceType) => _resourceStorage.GetAvailablePlace(resourceType) > 0;

    public virtual bool IsReady(ResourceType resourceType, ResourceCollector? resourceCollector) => HasAvailablePlace(resourceType);

    public virtual Vector3 GetTargetPoint(Transform source)
    {
        var point = _targetPoints[_targetPointIndex];
        _targetPointIndex = (_targetPointIndex + 1) % _targetPoints.Length;
        return point.Position;
    }
}
