using System.Numerics;

namespace Tidemark.Engine;

public static class Vectors
{
    /// <summary>The vector with length 1; a vector without length stays zero.</summary>
    public static Vector3 Direction(Vector3 vector) => vector.LengthSquared() is var square and > 1e-12f ? vector / MathF.Sqrt(square) : Vector3.Zero;

    /// <inheritdoc cref="Direction(Vector3)"/>
    public static Vector2 Direction(Vector2 vector) => vector.LengthSquared() is var square and > 1e-12f ? vector / MathF.Sqrt(square) : Vector2.Zero;

    /// <summary>Whether two directions, seen from above, differ by less than the given degrees.</summary>
    public static bool IsWithin(Vector3 heading, Vector3 way, float degrees) =>
        Vector3.Dot(Direction(heading with { Y = 0 }), Direction(way with { Y = 0 })) > MathF.Cos(float.DegreesToRadians(Math.Min(degrees, 180)));

    /// <summary>The rotation for degrees about x, y and z: positive y is clockwise from above, positive x tips forward.</summary>
    // CreateFromYawPitchRoll gives the same rotation, but the runtime compiles parts of it in the middle of the game. That freezes the picture for a moment.
    public static Quaternion Turn(float x, float y, float z) => About(Vector3.UnitY, y) * About(Vector3.UnitX, x) * About(Vector3.UnitZ, z);

    public static Quaternion Turn(Vector3 degrees) => Turn(degrees.X, degrees.Y, degrees.Z);

    /// <summary>The degrees about x, y and z from which <see cref="Turn(Vector3)"/> makes this rotation; each from -180 to 180.</summary>
    public static Vector3 Degrees(Quaternion rotation)
    {
        var m = Matrix4x4.CreateFromQuaternion(rotation);
        var sine = Math.Clamp(-m.M32, -1, 1);
        var x = MathF.Asin(sine);
        var (y, z) = MathF.Abs(sine) < 0.9999f
            ? (MathF.Atan2(m.M31, m.M33), MathF.Atan2(m.M12, m.M22))
            : (MathF.Atan2(-m.M13, m.M11), 0f);
        return new Vector3(float.RadiansToDegrees(x), float.RadiansToDegrees(y), float.RadiansToDegrees(z));
    }

    /// <summary>The rotation whose front looks along the direction; false when the direction has no length.</summary>
    public static bool TryLook(Vector3 direction, Vector3 up, out Quaternion rotation)
    {
        rotation = Quaternion.Identity;
        var forward = Direction(direction);
        if (forward == Vector3.Zero)
            return false;
        var right = Direction(Vector3.Cross(up, forward));
        // If the front lies in line with the given up direction, any direction to the side will do.
        if (right == Vector3.Zero)
            right = Direction(Vector3.Cross(MathF.Abs(forward.Y) > 0.5f ? Vector3.UnitZ : Vector3.UnitY, forward));
        var upward = Vector3.Cross(forward, right);
        rotation = Quaternion.Normalize(Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            right.X, right.Y, right.Z, 0, upward.X, upward.Y, upward.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1)));
        return true;
    }

    /// <summary>The next point on the way to a target, at most <paramref name="most"/> further.</summary>
    public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most)
    {
        var way = to - from;
        var length = way.Length();
        return length <= most || length == 0 ? to : from + way / length * most;
    }

    /// <summary>The nearest point of the line from a to b, ends included.</summary>
    public static Vector3 ClosestOnLine(Vector3 point, Vector3 a, Vector3 b)
    {
        var direction = Direction(b - a);
        var along = Vector3.Dot(point - a, direction);
        if (along <= 0)
            return a;
        return along >= Vector3.Distance(a, b) ? b : a + direction * along;
    }

    private static Quaternion About(Vector3 axis, float degrees)
    {
        var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees) / 2);
        return new Quaternion(axis * sine, cosine);
    }
}
