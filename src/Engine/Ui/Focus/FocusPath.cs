using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Which neighbour somebody means who goes up, down, left or right.</summary>
internal static class FocusPath
{
    /// <summary>What stands aside is further away than what stands straight ahead.</summary>
    private const float SideWeight = 2.5f;
    private const float MiddleWeight = 0.15f;

    /// <param name="way">One of the four directions, of length 1.</param>
    /// <returns>The number of the neighbour; -1 when there is nothing that way.</returns>
    public static int Find(Rect from, IReadOnlyList<FocusSpot> spots, Vector2 way)
    {
        var (best, least) = (-1, float.PositiveInfinity);
        for (var i = 0; i < spots.Count; i++)
        {
            var effort = Measure(from, spots[i].Place, way);
            if (spots[i].IsGround || effort >= least)
                continue;
            (best, least) = (i, effort);
        }
        return best;
    }

    private static float Measure(Rect from, Rect to, Vector2 way)
    {
        var (start, end) = (Along(from, way), Along(to, way));
        var ahead = Vector2.Dot(to.Center - from.Center, way);
        // A button on a card lies inside it, and is reached from there.
        if (ahead <= 1 || (end.Y <= start.Y + 1 && !IsInside(to, from)))
            return float.PositiveInfinity;
        var side = new Vector2(way.Y, way.X);
        var (left, right) = (Along(from, side), Along(to, side));
        var aside = MathF.Max(0, MathF.Max(right.X - left.Y, left.X - right.Y));
        return MathF.Max(0, end.X - start.Y) + SideWeight * aside + MiddleWeight * (ahead + MathF.Abs(Vector2.Dot(to.Center - from.Center, side)));
    }

    /// <summary>Where a rectangle begins and ends on the way.</summary>
    private static Vector2 Along(Rect place, Vector2 way)
    {
        var (one, other) = (Vector2.Dot(place.Min, way), Vector2.Dot(place.Max, way));
        return new Vector2(MathF.Min(one, other), MathF.Max(one, other));
    }

    private static bool IsInside(Rect inner, Rect outer) =>
        inner != outer && outer.Contains(inner.Center) && inner.Width <= outer.Width && inner.Height <= outer.Height;
}
