using System.Numerics;

namespace Tidemark.Engine;

internal readonly partial struct Hull
{
    /// <summary>A ray that starts inside the shape does not hit it.</summary>
    public bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal) => _radius > 0
        ? EnterCapsule(from, direction, out distance, out normal) && distance <= length
        : EnterBox(from, direction, out distance, out normal) && distance <= length;

    private bool EnterBox(Vector3 from, Vector3 direction, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.NegativeInfinity, Vector3.Zero);
        var leaves = float.PositiveInfinity;
        var way = _center - from;
        if (!Cut(way, direction, _x, ref distance, ref leaves, ref normal)
            || !Cut(way, direction, _y, ref distance, ref leaves, ref normal)
            || !Cut(way, direction, _z, ref distance, ref leaves, ref normal))
            return false;
        normal = Vectors.Direction(normal);
        return distance >= 0 && normal != Vector3.Zero;
    }

    /// <summary>Narrows the ray to the part between two opposite faces of the box.</summary>
    /// <param name="side">The way from the centre of the box to one of the two faces.</param>
    private static bool Cut(Vector3 way, Vector3 direction, Vector3 side, ref float enters, ref float leaves, ref Vector3 normal)
    {
        var half = side.LengthSquared();
        var (offset, pace) = (Vector3.Dot(way, side), Vector3.Dot(direction, side));
        if (MathF.Abs(pace) < 1e-9f)
            return MathF.Abs(offset) <= half;
        var near = (offset - MathF.CopySign(half, pace)) / pace;
        if (near > enters)
            (enters, normal) = (near, pace > 0 ? -side : side);
        leaves = MathF.Min(leaves, (offset + MathF.CopySign(half, pace)) / pace);
        return enters <= leaves;
    }

    private bool EnterCapsule(Vector3 from, Vector3 direction, out float distance, out Vector3 normal)
    {
        (distance, normal) = (float.PositiveInfinity, Vector3.Zero);
        if (Vector3.DistanceSquared(ClosestCore(from), from) <= _radius * _radius)
            return false;
        // A capsule is two balls and the tube between them. The nearest hit on one of them counts.
        EnterBall(from - _center - _y, direction, ref distance);
        if (!IsSphere)
        {
            EnterBall(from - _center + _y, direction, ref distance);
            EnterTube(from - _center, direction, ref distance);
        }
        if (float.IsPositiveInfinity(distance))
            return false;
        var point = from + direction * distance;
        normal = Vectors.Direction(point - ClosestCore(point));
        return true;
    }

    /// <param name="from">The start of the ray, counted from the ball's centre.</param>
    private void EnterBall(Vector3 from, Vector3 direction, ref float distance)
    {
        var along = Vector3.Dot(from, direction);
        var inside = along * along - from.LengthSquared() + _radius * _radius;
        if (inside >= 0 && -along - MathF.Sqrt(inside) is var enters and >= 0)
            distance = MathF.Min(distance, enters);
    }

    private void EnterTube(Vector3 from, Vector3 direction, ref float distance)
    {
        // Seen along its axis the tube is a circle.
        var square = _y.LengthSquared();
        var (start, pace) = (Vector3.Dot(from, _y) / square, Vector3.Dot(direction, _y) / square);
        var (flatFrom, flatWay) = (from - _y * start, direction - _y * pace);
        var (a, b, c) = (flatWay.LengthSquared(), Vector3.Dot(flatFrom, flatWay), flatFrom.LengthSquared() - _radius * _radius);
        var inside = b * b - a * c;
        if (a < 1e-9f || inside < 0)
            return;
        var enters = (-b - MathF.Sqrt(inside)) / a;
        if (enters >= 0 && MathF.Abs(start + pace * enters) <= 1)
            distance = MathF.Min(distance, enters);
    }
}
