using System.Numerics;
using SkiaSharp;

namespace Tidemark.Benchmarks.Grove;

/// <summary>Letters of a single font file, so that all engines show the same.</summary>
internal sealed class OneFont(string file) : IGlyphSource, IDisposable
{
    private readonly SKTypeface _face = SKTypeface.FromFile(file) ?? throw new FileNotFoundException("There is no such font.", file);
    private readonly Dictionary<(int Letter, int Size), GlyphPicture> _pictures = [];

    public Atlas Atlas { get; } = new(512, 256);

    public float GetCapitalHeight(Font font) => 0.73f;

    public void Shape(ReadOnlySpan<char> text, Font font, List<Glyph> glyphs)
    {
        using var drawn = new SKFont(_face, 100);
        for (var i = 0; i < text.Length; i++)
            glyphs.Add(new Glyph(0, text[i], i, drawn.MeasureText(text.Slice(i, 1)) / 100, Vector2.Zero));
    }

    public GlyphPicture Find(Glyph glyph, float pixels, float outline = 0)
    {
        var size = (int)MathF.Round(pixels);
        if (!_pictures.TryGetValue((glyph.Id, size), out var picture))
            _pictures[(glyph.Id, size)] = picture = Draw((char)glyph.Id, size);
        return picture;
    }

    public void Dispose() => _face.Dispose();

    private GlyphPicture Draw(char letter, int size)
    {
        using var font = new SKFont(_face, size) { Edging = SKFontEdging.Antialias };
        font.MeasureText($"{letter}", out var bounds);
        if (bounds.IsEmpty)
            return default;
        var area = SKRectI.Ceiling(bounds, outwards: true);
        area.Inflate(1, 1);
        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.DrawText($"{letter}", -area.Left, -area.Top, SKTextAlign.Left, font, paint);
        var pixels = new Color32[area.Width * area.Height];
        for (var i = 0; i < pixels.Length; i++)
            pixels[i] = new Color32(255, 255, 255, bitmap.GetPixelSpan()[(area.Height - 1 - i / area.Width) * bitmap.RowBytes + i % area.Width]);
        var place = Atlas.Reserve(area.Width, area.Height);
        Atlas.Write(place, pixels);
        return new GlyphPicture(new Rect(new Vector2(area.Left, -area.Bottom) / size, new Vector2(area.Right, -area.Top) / size), Atlas.Locate(place), false);
    }
}
