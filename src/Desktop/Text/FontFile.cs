using System.Numerics;
using HarfBuzzSharp;
using SkiaSharp;
using HarfBuzzFont = HarfBuzzSharp.Font;
using TextBuffer = HarfBuzzSharp.Buffer;

namespace Tidemark.Desktop.Text;

/// <summary>One font file: which letters it has, how they join, what they look like.</summary>
internal sealed class FontFile : IDisposable
{
    private readonly SKTypeface _typeface;
    private readonly Blob _blob;
    private readonly Face _face;
    private readonly HarfBuzzFont _shapes;

    /// <param name="size">A factor for the size, since some fonts have smaller letters than others.</param>
    public FontFile(string path, float size = 1)
    {
        Size = size;
        _typeface = SKTypeface.FromFile(path) ?? throw new IOException($"'{path}' is no font.");
        _blob = Blob.FromFile(path);
        _face = new Face(_blob, 0);
        _shapes = new HarfBuzzFont(_face);
        _shapes.SetFunctionsOpenType();
        _shapes.SetScale(_face.UnitsPerEm, _face.UnitsPerEm);
    }

    public float Size { get; }

    public bool Has(int codePoint) => _shapes.TryGetNominalGlyph(codePoint, out _);

    /// <summary>Joins the letters in the buffer and adds their glyphs from left to right.</summary>
    /// <param name="number">The number of this font in the <see cref="FontShelf"/>.</param>
    /// <param name="toCharacter">Turns the index of a character in the buffer into its index in the line.</param>
    public void Shape(TextBuffer letters, int number, Func<int, int> toCharacter, List<Glyph> glyphs)
    {
        _shapes.Shape(letters);
        var unit = Size / _face.UnitsPerEm;
        var infos = letters.GetGlyphInfoSpan();
        var places = letters.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var offset = new Vector2(places[i].XOffset, places[i].YOffset) * unit;
            glyphs.Add(new Glyph(number, (int)infos[i].Codepoint, toCharacter((int)infos[i].Cluster), places[i].XAdvance * unit, offset));
        }
    }

    /// <summary>The font for drawing and measuring glyphs at a size in pixels.</summary>
    public SKFont At(float pixels) => new(_typeface, pixels * Size) { Subpixel = true, Edging = SKFontEdging.Antialias, Hinting = SKFontHinting.None };

    public void Dispose()
    {
        _shapes.Dispose();
        _face.Dispose();
        _blob.Dispose();
        _typeface.Dispose();
    }
}
