using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Cuts triangles along a rectangle, so that clipped widgets are drawn together with all others.</summary>
internal sealed class SheetClip
{
    private const int MostCorners = 8;
    private readonly SheetVertex[] _corners = new SheetVertex[MostCorners], _cut = new SheetVertex[MostCorners];

    /// <summary>Cuts one triangle; the corners of what is left form a fan.</summary>
    public ReadOnlySpan<SheetVertex> Cut(in SheetVertex a, in SheetVertex b, in SheetVertex c, Rect clip)
    {
        (_corners[0], _corners[1], _corners[2]) = (a, b, c);
        var count = 3;
        for (var side = 0; side < 4 && count > 0; side++)
        {
            var kept = 0;
            for (var i = 0; i < count; i++)
            {
                ref readonly var from = ref _corners[i];
                ref readonly var to = ref _corners[(i + 1) % count];
                var (inFrom, inTo) = (Inside(from.Position, side, clip), Inside(to.Position, side, clip));
                if (inFrom >= 0)
                    _cut[kept++] = from;
                if (inFrom >= 0 != inTo >= 0)
                    _cut[kept++] = Between(from, to, inFrom / (inFrom - inTo));
            }
            _cut.AsSpan(0, kept).CopyTo(_corners);
            count = kept;
        }
        return _corners.AsSpan(0, count);
    }

    /// <summary>How far a point lies inside of one side; negative outside.</summary>
    private static float Inside(Vector3 point, int side, Rect clip) => side switch
    {
        0 => point.X - clip.Min.X,
        1 => clip.Max.X - point.X,
        2 => point.Y - clip.Min.Y,
        _ => clip.Max.Y - point.Y,
    };

    private static SheetVertex Between(in SheetVertex from, in SheetVertex to, float share) => new()
    {
        Position = Vector3.Lerp(from.Position, to.Position, share),
        Texture = Vector2.Lerp(from.Texture, to.Texture, share),
        Shape = from.Shape,
        Color = Color.Lerp(from.Color, to.Color, share),
    };
}
