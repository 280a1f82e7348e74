using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Tidemark.Engine;

/// <summary>A box or a capsule in the world. One type for both needs less code to compare shapes.</summary>
internal readonly partial struct Hull : ISupportMappable
{
    /// <summary>Half the thickness of a flat box, in metres. Without any thickness, rays would not hit the box properly.</summary>
    private const float Thinnest = 0.0005f;

    private readonly Vector3 _center, _x, _y, _z;
    private readonly float _radius;

    private Hull(Vector3 center, Vector3 x, Vector3 y, Vector3 z, float radius) => (_center, _x, _y, _z, _radius) = (center, x, y, z, radius);

    public Vector3 Center => _center;

    public Bounds Bounds
    {
        get
        {
            var reach = Vector3.Abs(_x) + Vector3.Abs(_y) + Vector3.Abs(_z) + new Vector3(_radius);
            return new Bounds(_center - reach, _center + reach);
        }
    }

    private bool IsSphere => _y == Vector3.Zero;

    public static Hull Box(in Matrix4x4 place, Vector3 center, Vector3 size) => new(
        Vector3.Transform(center, place), Side(place.M11, place.M12, place.M13, size.X), Side(place.M21, place.M22, place.M23, size.Y),
        Side(place.M31, place.M32, place.M33, size.Z), 0);

    /// <param name="height">From end to end. A capsule that is not higher than wide is a sphere.</param>
    public static Hull Capsule(in Matrix4x4 place, Vector3 center, float radius, float height)
    {
        Vector3 x = new(place.M11, place.M12, place.M13), y = new(place.M21, place.M22, place.M23), z = new(place.M31, place.M32, place.M33);
        var up = y.Length();
        var thickness = MathF.Abs(radius) * MathF.Max(MathF.Max(x.Length(), z.Length()), height > 0 ? 0 : up);
        var line = MathF.Abs(height) * up / 2 - thickness;
        return new Hull(Vector3.Transform(center, place), Vector3.Zero, line > 0 ? y / up * line : Vector3.Zero, Vector3.Zero, thickness);
    }

    /// <summary>A thick plate whose upper side lies on a slope.</summary>
    /// <param name="surface">The middle of the upper side.</param>
    public static Hull Slab(Vector3 surface, Vector3 normal, float halfWidth, float thickness)
    {
        var x = Vectors.Direction(Vector3.Cross(normal, Vector3.UnitZ));
        return new Hull(surface - normal * thickness / 2, x * halfWidth, normal * thickness / 2, Vector3.Cross(x, normal) * halfWidth, 0);
    }

    /// <summary>The same shape, larger on all sides.</summary>
    public Hull Grow(float by) => _radius > 0
        ? new Hull(_center, _x, _y, _z, _radius + by)
        : new Hull(_center, Longer(_x, by), Longer(_y, by), Longer(_z, by), 0);

    public Vector3 ClosestPoint(Vector3 point)
    {
        var core = ClosestCore(point);
        var rest = point - core;
        return _radius == 0 ? core : rest.LengthSquared() <= _radius * _radius ? point : core + Vectors.Direction(rest) * _radius;
    }

    public bool Overlaps(in Hull other)
    {
        // Many shapes are spheres, and a distance is much quicker than the general check.
        if (other.IsSphere && other._radius > 0)
            return Vector3.DistanceSquared(ClosestPoint(other._center), other._center) <= other._radius * other._radius;
        if (IsSphere && _radius > 0)
            return other.Overlaps(this);
        return NarrowPhase.Overlap(this, other, JQuaternion.Identity, JVector.Zero);
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        result = _center + Facing(_x, towards) + Facing(_y, towards) + Facing(_z, towards) + Vectors.Direction(towards) * _radius;
    }

    public void GetCenter(out JVector point) => point = _center;

    private static Vector3 Side(float x, float y, float z, float size)
    {
        var side = new Vector3(x, y, z);
        return side.Length() is var scale and > 0 ? side * MathF.Max(MathF.Abs(size) / 2, Thinnest / scale) : Vector3.Zero;
    }

    private static Vector3 Longer(Vector3 side, float by) => side + Vectors.Direction(side) * by;

    /// <summary>The nearest point of the box, or of the line inside the capsule.</summary>
    private Vector3 ClosestCore(Vector3 point)
    {
        var way = point - _center;
        return _center + Along(way, _x) + Along(way, _y) + Along(way, _z);
    }

    /// <summary>Projects a way onto a side, and cuts it to the length of that side.</summary>
    private static Vector3 Along(Vector3 way, Vector3 side) =>
        side.LengthSquared() is var square and > 0 ? side * Math.Clamp(Vector3.Dot(way, side) / square, -1, 1) : Vector3.Zero;

    private static Vector3 Facing(Vector3 side, Vector3 towards) => Vector3.Dot(side, towards) < 0 ? -side : side;
}
