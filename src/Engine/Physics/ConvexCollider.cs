using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A collider without dents.</summary>
public abstract class ConvexCollider : Collider
{
    /// <summary>The shape in the world, as it was when last placed.</summary>
    internal Hull Hull { get; private set; }

    public sealed override Vector3 ClosestPoint(Vector3 point) => FindHull(Transform.LocalToWorld).ClosestPoint(point);

    internal sealed override bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal) =>
        Hull.Raycast(from, direction, length, out distance, out normal);

    internal sealed override bool Overlaps(in Hull other) => Hull.Overlaps(other);

    private protected abstract Hull FindHull(in Matrix4x4 place);

    private protected sealed override Bounds FindBounds()
    {
        Hull = FindHull(Transform.LocalToWorld);
        return Hull.Bounds;
    }
}
