using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds where a ray meets the ground from above.</summary>
internal static class GroundRay
{
    /// <summary>The ray is compared with the ground at points that lie this many metres apart, seen from above.</summary>
    private const float Pace = 0.5f;
    private const float Margin = 0.1f;
    private const int Refinements = 12;

    public static bool Hits(ISolidGround ground, Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (0, default);
        var bounds = ground.Bounds;
        var (start, end) = (0f, length);
        // A flat ground has a box without any height, which the ray would miss.
        if (!new Bounds(bounds.Min - new Vector3(0, Margin, 0), bounds.Max + new Vector3(0, Margin, 0)).Cut(from, direction, ref start, ref end))
            return false;

        var flat = new Vector2(direction.X, direction.Z).Length();
        var steps = Math.Max(1, (int)MathF.Ceiling((end - start) * flat / Pace));
        var wasAbove = IsAbove(ground, from + direction * start);
        var last = start;
        for (var i = 1; i <= steps; i++)
        {
            var next = start + (end - start) * i / steps;
            var isAbove = IsAbove(ground, from + direction * next);
            if (wasAbove && !isAbove)
            {
                distance = Refine(ground, from, direction, last, next);
                normal = NormalAt(ground, from + direction * distance);
                return true;
            }
            (wasAbove, last) = (isAbove, next);
        }
        return false;
    }

    public static Vector3 NormalAt(ISolidGround ground, Vector3 point)
    {
        const float Near = 0.1f;
        var east = ground.SurfaceAt(point.X + Near, point.Z) - ground.SurfaceAt(point.X - Near, point.Z);
        var north = ground.SurfaceAt(point.X, point.Z + Near) - ground.SurfaceAt(point.X, point.Z - Near);
        return Vector3.Normalize(new Vector3(-east, 2 * Near, -north));
    }

    private static bool IsAbove(ISolidGround ground, Vector3 point) => point.Y > ground.SurfaceAt(point.X, point.Z);

    private static float Refine(ISolidGround ground, Vector3 from, Vector3 direction, float above, float below)
    {
        for (var i = 0; i < Refinements; i++)
        {
            var middle = (above + below) / 2;
            if (IsAbove(ground, from + direction * middle))
                above = middle;
            else
                below = middle;
        }
        return below;
    }
}
