using System.Numerics;

namespace Tidemark.Game;

/// <summary>A box that gives random places within it. It does not move with its object.</summary>
public sealed class Area : Component
{
    [Authored] private Vector3 _center;
    [Authored] private Vector3 _size;

    private Bounds _local;
    private Bounds _global;

    /// <summary>A random point, measured from where the object was created.</summary>
    public Vector3 GetLocalPosition() => Foundation.Random.Vector3(_local.Min, _local.Max);

    public Vector3 GetGlobalPosition() => Foundation.Random.Vector3(_global.Min, _global.Max);

    protected override void OnCreated()
    {
        _local = new Bounds(_center - _size / 2, _center + _size / 2);
        _global = new Bounds(Transform.Position + _local.Min, Transform.Position + _local.Max);
    }
}
