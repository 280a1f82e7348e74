using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Tidemark.Engine;

/// <summary>Has the shape of the model on the same object. Meant for ground and walls that do not move.</summary>
public sealed class MeshCollider : Collider
{
    private readonly List<int> _near = [];
    private TriangleTree? _tree;
    private Matrix4x4 _place, _toLocal;

    public override Vector3 ClosestPoint(Vector3 point)
    {
        Place();
        var (closest, least) = (point, float.PositiveInfinity);
        var sought = new Triangle(point, point, point);
        foreach (ref readonly var local in _tree is null ? [] : _tree.Triangles)
        {
            var triangle = local.Transform(_place);
            var isApart = NarrowPhase.Distance(triangle, sought, JQuaternion.Identity, JVector.Zero, out var near, out _, out _, out var distance);
            if (!isApart)
                return point;
            if (distance < least)
                (closest, least) = (near, distance);
        }
        return closest;
    }

    internal override bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        // The transformed direction is not brought back to length 1, so that distances stay those of the world.
        if (_tree is null || !_tree.Raycast(Vector3.Transform(from, _toLocal), Vector3.TransformNormal(direction, _toLocal), length, out distance, out normal))
            return false;
        normal = Vectors.Direction(Vector3.TransformNormal(normal, Matrix4x4.Transpose(_toLocal)));
        return true;
    }

    internal override bool Overlaps(in Hull other)
    {
        foreach (var index in FindNear(other.Bounds))
        {
            if (NarrowPhase.Overlap(TriangleAt(index), other, JQuaternion.Identity, JVector.Zero))
                return true;
        }
        return false;
    }

    /// <summary>The indices of the triangles near an area of the world. The next call fills the same list again.</summary>
    internal List<int> FindNear(in Bounds area)
    {
        _near.Clear();
        _tree?.Find(area.Transform(_toLocal), _near);
        return _near;
    }

    internal Triangle TriangleAt(int index) => _tree!.Triangles[index].Transform(_place);

    private protected override Bounds FindBounds()
    {
        var mesh = GetComponent<IMeshSource>()?.Mesh;
        _tree = mesh is null ? null : World.Physics.TreeOf(mesh);
        _place = Matrix4x4.CreateTranslation(Center) * Transform.LocalToWorld;
        if (mesh is null || !Matrix4x4.Invert(_place, out _toLocal))
        {
            _tree = null;
            return new Bounds(_place.Translation, _place.Translation);
        }
        return mesh.Bounds.Transform(_place);
    }
}
