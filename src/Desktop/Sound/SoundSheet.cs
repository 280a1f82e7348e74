using System.Globalization;
using SkiaSharp;
using Tidemark.Desktop.Text;

namespace Tidemark.Desktop.Sound;

/// <summary>
/// A picture of many clips side by side: time runs to the right, pitch upwards by octaves, and what is strong is bright.
/// </summary>
internal sealed class SoundSheet : IDisposable
{
    private const int Columns = 6, TuneColumns = 1;
    private const int TileHeight = 150, Title = 24, Gap = 6;
    private const int Width = 1_800;
    private const float SoundSeconds = 1.2f;
    private const float Lowest = 50, Highest = 16_000;
    private const float Quietest = -70;

    private readonly FontShelf _fonts = new();
    private readonly SKFont _font;

    public SoundSheet() => _font = _fonts[0].At(18);

    public void Write(string path, IReadOnlyList<SoundSample> clips)
    {
        var columns = clips.Any(clip => clip.IsMusic) ? TuneColumns : Columns;
        var width = Width / columns;
        using var bitmap = new SKBitmap(Width, (clips.Count + columns - 1) / columns * TileHeight);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(24, 26, 40));
        for (var i = 0; i < clips.Count; i++)
        {
            var corner = new SKPointI(i % columns * width, i / columns * TileHeight);
            DrawTitle(canvas, corner, clips[i]);
            DrawPitches(bitmap, new SKRectI(corner.X + Gap, corner.Y + Title, corner.X + width, corner.Y + TileHeight - Gap), clips[i]);
        }
        canvas.Flush();
        using var file = File.Create(path);
        bitmap.Encode(file, SKEncodedImageFormat.Png, 100);
    }

    public void Dispose()
    {
        _font.Dispose();
        _fonts.Dispose();
    }

    private void DrawTitle(SKCanvas canvas, SKPointI corner, SoundSample clip)
    {
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        canvas.DrawText(string.Create(CultureInfo.InvariantCulture, $"{clip.Clip.Name} {clip.Loudness:0}"), corner.X + Gap, corner.Y + Title - 6, SKTextAlign.Left, _font, paint);
    }

    private static void DrawPitches(SKBitmap bitmap, SKRectI area, SoundSample clip)
    {
        var seconds = clip.IsMusic ? clip.Seconds : SoundSeconds;
        for (var x = 0; x < area.Width && seconds * x / area.Width <= clip.Seconds; x++)
        {
            var strengths = Spectrum.Measure(clip.Samples, (int)(seconds * x / area.Width * VoiceMixer.Rate));
            for (var y = 0; y < area.Height; y++)
            {
                var hertz = Lowest * MathF.Pow(Highest / Lowest, 1 - (float)y / area.Height);
                var strength = strengths[(int)(hertz / Spectrum.Step)];
                bitmap.SetPixel(area.Left + x, area.Top + y, Paint(Numbers.Share(Quietest, 0, 20 * MathF.Log10(strength + 1e-9f))));
            }
        }
    }

    /// <summary>From dark blue over pink to yellow.</summary>
    private static SKColor Paint(float share) =>
        new((byte)(255 * Math.Clamp(share * 2, 0, 1)), (byte)(255 * Math.Clamp(share * 2 - 1, 0, 1)), (byte)(40 + 120 * MathF.Sin(share * MathF.PI)));
}
