namespace Tidemark.Engine;

/// <summary>Where the picture of a glyph is found.</summary>
/// <param name="Place">Around the pen on the base line, in parts of the font size; without size for a space.</param>
/// <param name="Texture">The part of the texture, from 0 to 1.</param>
/// <param name="HasColors">Whether it is an emoji, which keeps its own colours. All others are white.</param>
public readonly record struct GlyphPicture(Rect Place, Rect Texture, bool HasColors);
