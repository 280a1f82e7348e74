using System.Numerics;

namespace Tidemark.Game;

/// <summary>A strip of paper with a row of round bumps along one edge. Used for waves and curtains.</summary>
public sealed class PaperStrip : Graphic
{
    [Authored] private float _tile = 100;               // units from one bump to the next
    [Authored] private Color? _second;                  // the colour of every other tile
    [Authored] private bool _hangs;                     // whether the bumps are at the bottom, as on a curtain

    protected override void Build(UiMesh mesh)
    {
        var place = Box.Rect;
        var half = _tile / 2;
        var count = (int)MathF.Ceiling(place.Width / _tile);
        for (var i = 0; i < count; i++)
        {
            var color = i % 2 == 1 && _second is { } second ? second : Color;
            var (left, right) = (place.Min.X + i * _tile, MathF.Min(place.Min.X + (i + 1) * _tile, place.Max.X));
            // Each tile overlaps the next one a little, so that no gap shows.
            var body = new Rect(new Vector2(left - 0.5f, place.Min.Y + (_hangs ? half : 0)), new Vector2(right + 0.5f, place.Max.Y - (_hangs ? 0 : half)));
            var middle = new Vector2((left + right) / 2, _hangs ? body.Min.Y : body.Max.Y);
            mesh.AddBox(body, 0, color);
            mesh.AddBox(new Rect(middle - new Vector2((right - left) / 2, half), middle + new Vector2((right - left) / 2, half)), half, color);
        }
    }
}
