using System.Globalization;
using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Takes the place of real fonts where nothing is drawn, as in tests. Its letters have fixed widths, so that layouts are the same on every machine.</summary>
public sealed class FixedGlyphs : IGlyphSource
{
    /// <summary>The width of a letter as a part of the font size; Chinese characters and emoji are twice as wide.</summary>
    public const float Width = 0.5f;

    public Atlas? Atlas => null;

    public float GetCapitalHeight(Font font) => 0.7f;

    public void Shape(ReadOnlySpan<char> text, Font font, List<Glyph> glyphs)
    {
        for (var at = 0; at < text.Length;)
        {
            var advance = text[at] >= 0x2e80 ? Width * 2 : Width;
            glyphs.Add(new Glyph(0, text[at], at, advance, Vector2.Zero));
            at += StringInfo.GetNextTextElementLength(text[at..]);
        }
    }

    public GlyphPicture Find(Glyph glyph, float pixels, float outline = 0) => default;
}
