using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tidemark.Desktop.Sprites;

/// <summary>Carries pictures between the drawing library and textures, whose colours do not depend on their opacity.</summary>
internal static class Pixels
{
    public static SKImage ToImage(Color32[] pixels, int side)
    {
        var info = new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var straight = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(pixels.AsSpan()));
        var bitmap = new SKBitmap(info.WithAlphaType(SKAlphaType.Premul));
        straight.ReadPixels(bitmap.Info, bitmap.GetPixels());
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>A smaller copy without jagged edges.</summary>
    public static Color32[] Shrink(Color32[] pixels, int side, int newSide)
    {
        var image = ToImage(pixels, side);
        // Halving takes the mean of four pixels; only the last step is uneven.
        for (var next = side / 2; next > newSide; next /= 2)
            image = Resize(image, next, new SKSamplingOptions(SKFilterMode.Linear));
        using var bitmap = new SKBitmap(image.Info.WithSize(newSide, newSide));
        image.ScalePixels(bitmap.PeekPixels(), new SKSamplingOptions(SKCubicResampler.Mitchell));
        image.Dispose();
        return ReadStraight(bitmap, new SKColor(45, 53, 97));
    }

    /// <param name="edge">The colour of clear pixels, which shines through where a picture is drawn smaller or larger.</param>
    public static Color32[] ReadStraight(SKBitmap bitmap, SKColor edge)
    {
        var pixels = new Color32[bitmap.Width * bitmap.Height];
        var source = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan());
        var clear = new Color32(edge.Red, edge.Green, edge.Blue, 0);
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = source.Slice(y * bitmap.RowBytes / 4, bitmap.Width);
            for (var x = 0; x < row.Length; x++)
            {
                var (r, g, b, a) = (row[x].R, row[x].G, row[x].B, row[x].A);
                pixels[y * bitmap.Width + x] = a == 0 ? clear : new Color32(Divide(r, a), Divide(g, a), Divide(b, a), a);
            }
        }
        return pixels;

        static byte Divide(byte channel, byte alpha) => (byte)Math.Min(255, (channel * 255 + alpha / 2) / alpha);
    }

    private static SKImage Resize(SKImage image, int side, SKSamplingOptions sampling)
    {
        using (image)
        {
            var bitmap = new SKBitmap(image.Info.WithSize(side, side));
            image.ScalePixels(bitmap.PeekPixels(), sampling);
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
    }
}
