using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A line on the map along which polygons are cut. <see cref="At"/> is zero on the line and negative inside.</summary>
internal readonly record struct Border(AreaField Field, float Sign, float Offset)
{
    /// <summary>The most corners of a polygon; each cut may add one.</summary>
    public const int MostCorners = 16;

    public Border Inverse => new(Field, -Sign, -Offset);

    public float At(Vector2 place) => Sign * Field.At(place) + Offset;

    public Border Grow(float distance) => this with { Offset = Offset - distance };

    /// <summary>Whether everything around a place lies inside the border, or everything outside. Both are false where the border may pass.</summary>
    public (bool IsInside, bool IsOutside) Around(Vector2 middle, float radius)
    {
        var (value, change) = (At(middle), radius * Field.Steepness);
        return (value < -change, value > change);
    }

    /// <summary>Writes the part of a convex polygon inside the border and returns the number of its corners.</summary>
    /// <param name="edge">The new side along the border, if there is one.</param>
    public int Cut(ReadOnlySpan<Vector2> polygon, Span<Vector2> inside, out (Vector2 From, Vector2 To)? edge)
    {
        edge = null;
        var count = 0;
        Vector2? leaving = null, entering = null;
        if (polygon.Length == 0)
            return 0;
        var value = At(polygon[0]);
        for (var i = 0; i < polygon.Length; i++)
        {
            Vector2 corner = polygon[i], next = polygon[(i + 1) % polygon.Length];
            var nextValue = At(next);
            if (value < 0)
                inside[count++] = corner;
            if (value < 0 != nextValue < 0)
            {
                // The search always begins at the inner corner. So a neighbouring polygon with the same two corners finds the very same point.
                var crossing = value < 0 ? Cross(corner, next) : Cross(next, corner);
                inside[count++] = crossing;
                if (value < 0)
                    leaving = crossing;
                else
                    entering = crossing;
            }
            value = nextValue;
        }
        if (leaving is { } from && entering is { } to)
            edge = (from, to);
        return count;
    }

    private Vector2 Cross(Vector2 inner, Vector2 outer)
    {
        for (var step = 0; step < 12; step++)
        {
            var middle = (inner + outer) / 2;
            if (At(middle) < 0)
                inner = middle;
            else
                outer = middle;
        }
        return inner;
    }
}
