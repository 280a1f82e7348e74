using System.Runtime.InteropServices;
using SkiaSharp;

namespace Tidemark.Desktop.Sprites;

/// <summary>Carries pictures from the drawing library into textures, whose colours do not depend on their opacity.</summary>
internal static class Pixels
{
    /// <param name="edge">The colour of clear pixels, which shines through where a picture is drawn smaller or larger.</param>
    public static Color32[] ReadStraight(SKBitmap bitmap, SKColor? edge = null)
    {
        var pixels = new Color32[bitmap.Width * bitmap.Height];
        var source = MemoryMarshal.Cast<byte, Color32>(bitmap.GetPixelSpan());
        var clear = edge is { } color ? new Color32(color.Red, color.Green, color.Blue, 0) : default;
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
}
