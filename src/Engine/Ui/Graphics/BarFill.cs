using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The coloured part of a progress bar.</summary>
public sealed class BarFill : Image
{
    private const float Least = 0.4f;               // in bar heights; the coloured part is at least this long, so that even 1 % can be seen

    [Authored] private Color? _edge;
    [Authored] private float _covered;              // units at the start that a badge covers

    public BarFill() => (Corners, Fill) = (100, ImageFill.Bar);

    /// <summary>The colour of the lower edge; none for a flat bar.</summary>
    public Color? Edge { get => _edge; set => Reshape(ref _edge, value); }

    protected override void Build(UiMesh mesh)
    {
        if (Amount <= 0)
            return;
        var place = Box.Rect;
        var height = place.Height;
        place = place with { Max = new Vector2(place.Min.X + _covered + MathF.Max(height * Least, (place.Width - _covered) * Amount), place.Max.Y) };
        if (Edge is { } edge)
        {
            AddPart(mesh, place, edge);
            place = place with { Min = place.Min + new Vector2(0, height * 0.16f) };
        }
        AddPart(mesh, place, Color);
        var light = new Rect(new Vector2(place.Min.X + height * 0.35f, place.Max.Y - height * 0.32f), new Vector2(place.Max.X - height * 0.35f, place.Max.Y - height * 0.17f));
        if (light.Width > 0)
            mesh.AddBox(light, Corners, Color.White.WithAlpha(0.35f));
    }

    /// <summary>A short part has a less round end, or it would look like a coin.</summary>
    private void AddPart(UiMesh mesh, Rect place, Color color)
    {
        var start = MathF.Min(Corners, place.Height / 2);
        var end = MathF.Max((place.Width - start) / 2, 0);
        if (end >= start)
        {
            mesh.AddBox(place, Corners, color);
            return;
        }
        var (left, right, seam) = (place.Min.X, place.Max.X, MathF.Min(place.Min.X + start, place.Max.X));
        mesh.AddBoxPiece(place with { Max = place.Max with { X = left + 2 * start } }, start, left, seam, color);
        if (right > seam)
            mesh.AddBoxPiece(place, end, seam, right, color);
    }
}
