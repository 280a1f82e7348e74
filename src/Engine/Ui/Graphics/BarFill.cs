using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The coloured part of a progress bar, with round ends, a darker lower edge and a line of light.</summary>
public sealed class BarFill : Image
{
    [Authored] private Color? _edge;

    public BarFill() => (Corners, Fill) = (100, ImageFill.Bar);

    /// <summary>The colour of the lower edge; none for a flat bar.</summary>
    public Color? Edge { get => _edge; set => Reshape(ref _edge, value); }

    protected override void Build(UiMesh mesh)
    {
        if (Amount <= 0)
            return;
        var place = Box.Rect;
        // Never shorter than its round ends.
        place = place with { Max = new Vector2(place.Min.X + MathF.Max(place.Height, place.Width * Amount), place.Max.Y) };
        var height = place.Height;
        if (Edge is { } edge)
        {
            mesh.AddBox(place, Corners, edge);
            place = place with { Min = place.Min + new Vector2(0, height * 0.16f) };
        }
        mesh.AddBox(place, Corners, Color);
        var light = new Rect(new Vector2(place.Min.X + height * 0.35f, place.Max.Y - height * 0.32f), new Vector2(place.Max.X - height * 0.35f, place.Max.Y - height * 0.17f));
        if (light.Width > 0)
            mesh.AddBox(light, Corners, Color.White.WithAlpha(0.35f));
    }
}
