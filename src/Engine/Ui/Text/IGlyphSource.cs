namespace Tidemark.Engine;

/// <summary>Shapes text, knows the width of every glyph and keeps their pictures.</summary>
public interface IGlyphSource
{
    /// <summary>The atlas that holds the pictures; null where nothing is drawn.</summary>
    Atlas? Atlas { get; }

    /// <summary>How high capital letters are, as a part of the font size.</summary>
    float GetCapitalHeight(Font font);

    /// <summary>Adds the glyphs of a line. The text has to be in the order in which it is seen, from left to right.</summary>
    void Shape(ReadOnlySpan<char> text, Font font, List<Glyph> glyphs);

    /// <summary>The picture of a glyph, made if need be.</summary>
    /// <param name="pixels">The font size on the screen.</param>
    /// <param name="outline">Makes the glyph thicker on all sides, as a part of the font size.</param>
    GlyphPicture Find(Glyph glyph, float pixels, float outline = 0);
}
