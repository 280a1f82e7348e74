using System.Numerics;

namespace Tidemark.Game;

/// <summary>A place beside a tree or a rock for one worker at a time.</summary>
public sealed class AIResourceSource : MultiInstanceBehaviour<AIResourceSource>, IAICollectorTarget, IAITarget
{
    [Authored(IsMain = true)] private ResourceEmitter _resourceEmitter = null!;
    [Authored] private float _collectDictance = 1;          // scales the distance at which the worker stands

    private Vector3 _previousDirection = Vector3.UnitZ * 1.5f;

    public ResourceType ResourceType => _resourceEmitter.ResourceType;

    public bool IsReady(ResourceType resourceType, ResourceCollector? resourceCollector) =>
        resourceType == ResourceType && _resourceEmitter.IsReady() && (_resourceEmitter.Targets.Count == 0 || _resourceEmitter.Targets[0] == resourceCollector);

    /// <summary>A place beside the source. It lies a little further round each time, so that a worker whose way was blocked finds another one.</summary>
    public Vector3 GetTargetPoint(Transform source)
    {
        var turn = MathF.PI / World.Random.Range(4f, 5f);
        _previousDirection = Vector3.Transform(_previousDirection, Quaternion.CreateFromAxisAngle(Vector3.UnitY, turn));
        return Transform.Position + _previousDirection * _collectDictance;
    }
}
