using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A line just inside the edge of a box. Its corners are round.</summary>
public sealed class BoxOutline : Graphic
{
    private const int CornerSteps = 8;

    /// <summary>Units within which the line fades out on both sides, so that it looks smooth.</summary>
    private const float Smooth = 1.5f;

    [Authored(IsMain = true)] private float _width = 8;
    [Authored] private float _corners = 30;             // radius; the line cannot be wider than this

    public float Width { get => _width; set => Reshape(ref _width, value); }
    public float Corners { get => _corners; set => Reshape(ref _corners, value); }

    protected override void Build(UiMesh mesh)
    {
        AddRing(mesh, 0, Smooth, Color.WithAlpha(0), Color);
        AddRing(mesh, Smooth, Width - Smooth, Color, Color);
        AddRing(mesh, Width - Smooth, Width, Color, Color.WithAlpha(0));
    }

    /// <summary>The stripe between two distances from the edge of the box.</summary>
    private void AddRing(UiMesh mesh, float outer, float inner, Color outside, Color inside)
    {
        const int count = 4 * (CornerSteps + 1);
        for (var i = 0; i < count; i++)
        {
            mesh.AddFan(4);
            mesh.AddCorner(PointAt(i, outer), outside);
            mesh.AddCorner(PointAt((i + 1) % count, outer), outside);
            mesh.AddCorner(PointAt((i + 1) % count, inner), inside);
            mesh.AddCorner(PointAt(i, inner), inside);
        }
    }

    private Vector2 PointAt(int step, float inset)
    {
        var (place, corner) = (Box.Rect, step / (CornerSteps + 1));
        var radius = MathF.Min(Corners, MathF.Min(place.Width, place.Height) / 2);
        var (x, y) = (corner is 0 or 3 ? 1 : -1, corner is 0 or 1 ? 1 : -1);
        var (up, right) = MathF.SinCos((corner + step % (CornerSteps + 1) / (float)CornerSteps) * MathF.PI / 2);
        var middle = place.Center + new Vector2(x, y) * (place.Size / 2 - new Vector2(radius));
        return middle + new Vector2(right, up) * MathF.Max(0, radius - inset);
    }
}
