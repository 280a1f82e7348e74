using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Cuts triangles along a rectangle that may have round corners. So one call can draw clipped widgets together with others.</summary>
internal sealed class SheetClip
{
    /// <summary>Straight cuts for each round corner.</summary>
    private const int CornerCuts = 5;

    /// <summary>A triangle gains at most one corner with each cut.</summary>
    private const int MostCorners = 3 + 4 + 4 * CornerCuts;

    private readonly SheetVertex[] _cut = new SheetVertex[MostCorners];
    private readonly SheetVertex[] _corners = new SheetVertex[MostCorners];
    private int _count;

    /// <summary>Whether the rectangle from min to max lies inside the clip, so that nothing of it is cut off.</summary>
    public static bool Leaves(Vector2 min, Vector2 max, Rect clip, float radius)
    {
        if (!clip.Contains(min) || !clip.Contains(max))
            return false;
        // A rectangle that lies between two round corners is not cut by them.
        return radius <= 0 || (min.X >= clip.Min.X + radius && max.X <= clip.Max.X - radius) || (min.Y >= clip.Min.Y + radius && max.Y <= clip.Max.Y - radius);
    }

    /// <summary>Cuts one triangle; the corners of what is left form a fan.</summary>
    public ReadOnlySpan<SheetVertex> Cut(in SheetVertex a, in SheetVertex b, in SheetVertex c, Rect clip, float radius)
    {
        (_corners[0], _corners[1], _corners[2]) = (a, b, c);
        _count = 3;
        CutOff(-Vector2.UnitX, clip.Min);
        CutOff(Vector2.UnitX, clip.Max);
        CutOff(-Vector2.UnitY, clip.Min);
        CutOff(Vector2.UnitY, clip.Max);
        if (radius > 0)
        {
            for (var i = 0; i < 4 * CornerCuts; i++)
            {
                var (y, x) = MathF.SinCos((i + 0.5f) / CornerCuts * MathF.PI / 2);
                var outward = new Vector2(x, y);
                var middle = new Vector2(x < 0 ? clip.Min.X + radius : clip.Max.X - radius, y < 0 ? clip.Min.Y + radius : clip.Max.Y - radius);
                CutOff(outward, middle + outward * radius);
            }
        }
        return _corners.AsSpan(0, _count);
    }

    /// <summary>Takes away the part of the triangle beyond a line through a point.</summary>
    private void CutOff(Vector2 outward, Vector2 point)
    {
        var limit = Vector2.Dot(outward, point);
        var kept = 0;
        for (var i = 0; i < _count; i++)
        {
            ref readonly var from = ref _corners[i];
            ref readonly var to = ref _corners[(i + 1) % _count];
            var (inFrom, inTo) = (limit - Along(from), limit - Along(to));
            if (inFrom >= 0)
                _cut[kept++] = from;
            if (inFrom >= 0 != inTo >= 0)
                _cut[kept++] = Between(from, to, inFrom / (inFrom - inTo));
        }
        _cut.AsSpan(0, kept).CopyTo(_corners);
        _count = kept;

        float Along(in SheetVertex corner) => outward.X * corner.Position.X + outward.Y * corner.Position.Y;
    }

    private static SheetVertex Between(in SheetVertex from, in SheetVertex to, float share) => new()
    {
        Position = Vector3.Lerp(from.Position, to.Position, share),
        Texture = Vector2.Lerp(from.Texture, to.Texture, share),
        Shape = from.Shape,
        Color = Color.Lerp(from.Color, to.Color, share),
    };
}
