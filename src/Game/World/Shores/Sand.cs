using System.Numerics;

namespace Tidemark.Game;

/// <summary>A piece of beach where boats land.</summary>
public sealed class Sand : Component, ITriggerTarget
{
    [Authored(IsMain = true)] private BoxCollider? _collider;       // if null, found on this object

    public event Action<ITriggerTarget>? Disabled;

    /// <summary>Where somebody who comes from this position steps ashore.</summary>
    public Vector3 GetExit(Vector3 position) =>
        (_collider ??= GetComponent<BoxCollider>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no box.")).ClosestPoint(position);

    protected override void OnDisabled() => Disabled?.Invoke(this);
}
