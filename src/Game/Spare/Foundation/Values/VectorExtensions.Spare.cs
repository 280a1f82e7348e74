using System.Numerics;

namespace Tidemark.Game;

public static partial class VectorExtensions
{
    public static Vector3 SetX(this Vector3 v, float x) => v with { X = x };
    public static Vector3 SetY(this Vector3 v, float y) => v with { Y = y };
    public static Vector3 SetZ(this Vector3 v, float z) => v with { Z = z };
    public static Vector2 SetX(this Vector2 v, float x) => v with { X = x };
    public static Vector2 SetY(this Vector2 v, float y) => v with { Y = y };

    public static Vector3 Translate(this Vector3 v, float dX, float dY, float dZ) => v + new Vector3(dX, dY, dZ);
    public static Vector3 Translate(this Vector3 v, Vector3 offset) => v + offset;
    public static Vector3 Translate(this Vector3 v, Vector2 offset) => v + new Vector3(offset, 0);
    public static Vector3 TranslateX(this Vector3 v, float dX) => v with { X = v.X + dX };
    public static Vector3 TranslateY(this Vector3 v, float dY) => v with { Y = v.Y + dY };
    public static Vector3 TranslateZ(this Vector3 v, float dZ) => v with { Z = v.Z + dZ };
    public static Vector2 Translate(this Vector2 v, float dX, float dY) => v + new Vector2(dX, dY);
    public static Vector2 Translate(this Vector2 v, Vector2 offset) => v + offset;
    public static Vector3 Translate(this Vector2 v, float dX, float dY, float z) => new(v.X + dX, v.Y + dY, z);
    public static Vector2 TranslateX(this Vector2 v, float dX) => v with { X = v.X + dX };
    public static Vector2 TranslateY(this Vector2 v, float dY) => v with { Y = v.Y + dY };

    public static Vector3 FlipX(this Vector3 v) => v with { X = -v.X };
    public static Vector3 FlipY(this Vector3 v) => v with { Y = -v.Y };
    public static Vector3 FlipZ(this Vector3 v) => v with { Z = -v.Z };
    public static Vector2 FlipX(this Vector2 v) => v with { X = -v.X };
    public static Vector2 FlipY(this Vector2 v) => v with { Y = -v.Y };

    public static Vector3 AddZ(this Vector2 v, float z) => new(v, z);

    public static Vector2 Clamp(this Vector2 v, float min, float max) => new(v.X.Clamp(min, max), v.Y.Clamp(min, max));
    public static Vector3 Clamp(this Vector3 v, float min, float max) => new(v.X.Clamp(min, max), v.Y.Clamp(min, max), v.Z.Clamp(min, max));

    public static Vector2 Divide(this Vector2 dividend, Vector2 divisor) => dividend / divisor;
    public static Vector3 Divide(this Vector3 dividend, Vector3 divisor) => dividend / divisor;

    /// <summary>The part of the vector along the normal.</summary>
    public static Vector2 Project(this Vector2 v, Vector2 onNormal) =>
        onNormal.LengthSquared() is var square && square < float.Epsilon ? Vector2.Zero : onNormal * (Vector2.Dot(v, onNormal) / square);

    public static float Volume(this Vector3 size) => size.X * size.Y * size.Z;
    public static float Area(this Vector2 size) => size.X * size.Y;

    /// <summary>The average; zero if there are no vectors.</summary>
    public static Vector2 Average(this IEnumerable<Vector2> vectors)
    {
        var (sum, count) = (Vector2.Zero, 0);
        foreach (var vector in vectors)
            (sum, count) = (sum + vector, count + 1);
        return count == 0 ? sum : sum / count;
    }

    /// <inheritdoc cref="Average(IEnumerable{Vector2})"/>
    public static Vector3 Average(this IEnumerable<Vector3> vectors)
    {
        var (sum, count) = (Vector3.Zero, 0);
        foreach (var vector in vectors)
            (sum, count) = (sum + vector, count + 1);
        return count == 0 ? sum : sum / count;
    }

    /// <summary>Whether the point's x and y lie in a convex polygon.</summary>
    public static bool IsInPolygon(this Vector3 point, params ReadOnlySpan<Vector3> vertices)
    {
        var (side, isBeyondEdge) = (0, false);
        for (var i = 0; i < vertices.Length; i++)
        {
            var (from, to) = (vertices[i == 0 ? ^1 : i - 1], vertices[i]);
            var cross = (from.X - to.X) * (point.Y - to.Y) - (point.X - to.X) * (from.Y - to.Y);
            if (cross == 0)
            {
                if (point.X >= MathF.Min(from.X, to.X) && point.X <= MathF.Max(from.X, to.X) && point.Y >= MathF.Min(from.Y, to.Y) && point.Y <= MathF.Max(from.Y, to.Y))
                    return true;
                // The polygon may have a corner in the middle of a side, so another edge can still contain the point.
                isBeyondEdge = true;
                continue;
            }
            if (side * MathF.Sign(cross) < 0)
                return false;
            side = MathF.Sign(cross);
        }
        return !isBeyondEdge;
    }

    /// <summary>A random number between x and y, both included.</summary>
    public static float RandomBetween(this Vector2 range) => World.Current.Random.Range(range.X, range.Y);

    public static int RandomBetween(this (int Min, int Max) range, bool inclusiveMax) =>
        World.Current.Random.Range(range.Min, inclusiveMax ? range.Max + 1 : range.Max);
}
