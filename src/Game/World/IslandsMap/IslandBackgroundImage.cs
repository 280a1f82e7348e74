namespace Tidemark.Game;

/// <summary>The water under a chart. A picture on it keeps its shape and repeats upwards as the chart grows.</summary>
public sealed class IslandBackgroundImage : BaseSpriteImage
{
    protected override void Build(UiMesh mesh)
    {
        var place = Box.Rect;
        if (place.Width <= 0)
            return;
        var shape = Begin(mesh);
        var top = place.Height / place.Width;
        shape.AddCorner(place.Min.X, place.Min.Y, 0, 0);
        shape.AddCorner(place.Min.X, place.Max.Y, 0, top);
        shape.AddCorner(place.Max.X, place.Max.Y, 1, top);
        shape.AddCorner(place.Max.X, place.Min.Y, 1, 0);
        shape.AddTriangles([0, 1, 2, 2, 3, 0]);
    }
}
