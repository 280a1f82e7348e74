using SkiaSharp;

namespace Tidemark.Desktop.Sprites;

/// <summary>Makes an icon of a model's picture, with a white rim and a soft shadow.</summary>
internal static class IconFrame
{
    private const float Rim = 1 / 64f;          // the width of the white rim, as a share of the side

    private static readonly SKColor ShadowColor = new(45, 53, 97, 90);

    /// <param name="picture">A square with a clear background, rows from the bottom up.</param>
    public static Color32[] Add(Color32[] picture, int side)
    {
        using var image = Pixels.ToImage(picture, side);
        using var bitmap = new SKBitmap(image.Info);
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            // The shape is blurred and then gets a steep edge. That makes it larger, so that it shows as a rim.
            using var steep = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 9, -0.35f]);
            using var blurred = SKImageFilter.CreateBlur(side * Rim, side * Rim);
            using var rim = SKImageFilter.CreateColorFilter(steep, blurred);
            // The picture is upside down here, so the shadow falls up.
            using var shadow = SKImageFilter.CreateDropShadow(0, -side * Rim, side * Rim * 0.8f, side * Rim * 0.8f, ShadowColor, rim);
            using var paint = new SKPaint { ImageFilter = shadow };
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default, paint);
            canvas.DrawImage(image, 0, 0, SKSamplingOptions.Default);
        }
        return Pixels.ReadStraight(bitmap, ShadowColor);
    }
}
