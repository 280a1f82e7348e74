using SkiaSharp;

namespace Tidemark.Desktop.Sprites;

/// <summary>Draws a sign on a clear background, at the size in which it is shown.</summary>
internal static class SignPainter
{
    /// <returns>A square, rows from the bottom up.</returns>
    public static Color32[] Paint(Sprite sign, int side)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        canvas.Translate(0, side);
        canvas.Scale(side / (float)Sprite.Side, -side / (float)Sprite.Side);
        foreach (var part in sign.Paths)
        {
            Color32 color = part.Color;
            using var path = SKPath.ParseSvgPathData(part.Path.Text);
            // A blur reaches twice its size to both sides, so its size is a quarter of the soft edge.
            using var blur = part.Soft > 0 ? SKMaskFilter.CreateBlur(SKBlurStyle.Normal, part.Soft / 4) : null;
            using var paint = new SKPaint
            {
                IsAntialias = true,
                Color = new SKColor(color.R, color.G, color.B, color.A),
                BlendMode = part.Cuts ? SKBlendMode.DstOut : SKBlendMode.SrcOver,
                Style = part.Stroke == 0 ? SKPaintStyle.Fill : part.IsFilled ? SKPaintStyle.StrokeAndFill : SKPaintStyle.Stroke,
                StrokeWidth = part.Stroke,
                StrokeCap = SKStrokeCap.Round,
                StrokeJoin = SKStrokeJoin.Round,
                MaskFilter = blur,
            };
            canvas.DrawPath(path, paint);
        }
        canvas.Flush();
        return Pixels.ReadStraight(bitmap, SKColors.White);
    }
}
