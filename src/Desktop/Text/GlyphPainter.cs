using SkiaSharp;
using Tidemark.Desktop.Sprites;

namespace Tidemark.Desktop.Text;

/// <summary>Draws single glyphs as white shapes, or emoji in their colours.</summary>
internal sealed class GlyphPainter : IDisposable
{
    /// <summary>The width of the box for missing letters with the gaps beside it, as a part of the font size.</summary>
    public const float BoxAdvance = 0.6f;

    private readonly SKPaint _fill = new() { IsAntialias = true, Color = SKColors.White };
    private readonly SKPaint _line = new() { IsAntialias = true, Color = SKColors.White, Style = SKPaintStyle.StrokeAndFill, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>The box that is shown for a letter that no font has.</summary>
    public static SKPath MakeBox(float size)
    {
        using var box = new SKPathBuilder();
        box.AddRect(new SKRect(0.08f * size, -0.66f * size, 0.52f * size, 0));
        box.AddRect(new SKRect(0.15f * size, -0.59f * size, 0.45f * size, -0.07f * size), SKPathDirection.CounterClockwise);
        return box.Detach();
    }

    /// <param name="shape">The contour of the glyph in pixels, with y pointing down from the base line; null for an emoji.</param>
    /// <param name="area">The pixels to draw, in the coordinates of the shape.</param>
    /// <param name="outline">How many pixels thicker the glyph gets on each side.</param>
    /// <returns>Rows from the bottom up.</returns>
    public Color32[] Paint(SKFont font, int glyph, SKPath? shape, SKRectI area, float outline)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Translate(0, area.Height);
            canvas.Scale(1, -1);
            canvas.Translate(-area.Left, -area.Top);
            _line.StrokeWidth = outline * 2;
            if (shape is not null)
                canvas.DrawPath(shape, outline > 0 ? _line : _fill);
            else
                DrawEmoji(canvas, font, glyph);
        }
        return Pixels.ReadStraight(bitmap, SKColors.White);
    }

    public void Dispose()
    {
        _fill.Dispose();
        _line.Dispose();
    }

    private void DrawEmoji(SKCanvas canvas, SKFont font, int glyph)
    {
        using var builder = new SKTextBlobBuilder();
        builder.AddRun([(ushort)glyph], font, SKPoint.Empty);
        using var blob = builder.Build();
        canvas.DrawText(blob, 0, 0, _fill);
    }
}
