namespace Tidemark.Engine;

/// <summary>Where the picture of a glyph is found.</summary>
/// <param name="Place">Relative to the pen on the base line, in parts of the font size.</param>
/// <param name="Texture">The part of the texture, from 0 to 1.</param>
/// <param name="HasColors">Whether the glyph keeps its own colours, as emoji do.</param>
public readonly record struct GlyphPicture(Rect Place, Rect Texture, bool HasColors);
