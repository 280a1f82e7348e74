using System.Numerics;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Tidemark.Engine;

/// <summary>One face of a mesh. A ray meets it only on the side to which its normal points.</summary>
internal readonly struct Triangle(Vector3 a, Vector3 b, Vector3 c) : ISupportMappable
{
    public Bounds Bounds => new Bounds(a, a).Include(b).Include(c);

    public Triangle Transform(in Matrix4x4 place) => new(Vector3.Transform(a, place), Vector3.Transform(b, place), Vector3.Transform(c, place));

    public bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        var (toB, toC) = (b - a, c - a);
        normal = Vector3.Cross(toB, toC);
        // A ray that meets the face from behind leaves the mesh there, which is no hit.
        var facing = -Vector3.Dot(direction, normal);
        distance = Vector3.Dot(from - a, normal) / facing;
        if (facing <= 0 || distance < 0 || distance > length)
            return false;
        var across = Vector3.Cross(from - a, direction);
        var (u, v) = (Vector3.Dot(toC, across) / facing, -Vector3.Dot(toB, across) / facing);
        return u >= 0 && v >= 0 && u + v <= 1;
    }

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 towards = direction;
        var (atA, atB, atC) = (Vector3.Dot(a, towards), Vector3.Dot(b, towards), Vector3.Dot(c, towards));
        result = atA >= atB && atA >= atC ? a : atB >= atC ? b : c;
    }

    public void GetCenter(out JVector point) => point = (a + b + c) / 3;
}
