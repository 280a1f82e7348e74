using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tidemark.Desktop.Sprites;

/// <summary>Converts pictures between textures and the drawing library, in which see-through colours are darker.</summary>
internal static class Pixels
{
    public static SKImage ToImage(Color32[] pixels, int side)
    {
        var info = new SKImageInfo(side, side, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var straight = SKImage.FromPixelCopy(info, MemoryMarshal.AsBytes(pixels.AsSpan()));
        using var bitmap = new SKBitmap(info.WithAlphaType(SKAlphaType.Premul));
        straight.ReadPixels(bitmap.Info, bitmap.GetPixels());
        bitmap.SetImmutable();
        return SKImage.FromBitmap(bitmap);
    }

    /// <summary>A smaller copy without jagged edges.</summary>
    public static Color32[] Shrink(Color32[] pixels, int side, int newSide)
    {
        var image = ToImage(pixels, side);
        // Halving the size step by step gives smoother edges than one large step.
        for (var next = side / 2; next > newSide; next /= 2)
            image = Resize(image, next, new SKSamplingOptions(SKFilterMode.Linear));
        using var bitmap = new SKBitmap(image.Info.WithSize(newSide, newSide));
        image.ScalePixels(bitmap.PeekPixels(), new SKSamplingOptions(SKCubicResampler.Mitchell));
        image.Dispose();
        return ReadStraight(bitmap, new SKColor(45, 53, 97));
    }

    /// <summary>Gives smooth edges their full colour again, after a picture was drawn over clear black, which darkens them.</summary>
    public static Color32[] Divide(Color32[] pixels)
    {
        foreach (ref var pixel in pixels.AsSpan())
        {
            if (pixel.A is > 0 and < 255)
                pixel = Divide(pixel);
        }
        return pixels;
    }

    /// <param name="edge">The colour of clear pixels, which shines through where a picture is drawn smaller or larger.</param>
    public static Color32[] ReadStraight(SKBitmap bitmap, SKColor edge)
    {
        // The bitmap is read as a whole, since a call for each pixel would take long.
        var (width, height, stride) = (bitmap.Width, bitmap.Height, bitmap.RowBytes / 4);
        var pixels = new Color32[width * height];
        var source = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan());
        var clear = new Color32(edge.Red, edge.Green, edge.Blue, 0);
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                pixels[y * width + x] = source[y * stride + x] is { A: > 0 } pixel ? Divide(pixel) : clear;
        }
        return pixels;
    }

    private static Color32 Divide(Color32 pixel)
    {
        return new Color32(Part(pixel.R), Part(pixel.G), Part(pixel.B), pixel.A);

        byte Part(byte channel) => (byte)Math.Min(255, (channel * 255 + pixel.A / 2) / pixel.A);
    }

    private static SKImage Resize(SKImage image, int side, SKSamplingOptions sampling)
    {
        using (image)
        {
            using var bitmap = new SKBitmap(image.Info.WithSize(side, side));
            image.ScalePixels(bitmap.PeekPixels(), sampling);
            bitmap.SetImmutable();
            return SKImage.FromBitmap(bitmap);
        }
    }
}
