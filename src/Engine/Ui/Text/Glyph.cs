using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A glyph of a line of text. Lengths are parts of the font size.</summary>
/// <param name="Face">The number of the font file that has the glyph.</param>
/// <param name="Id">The number of the glyph in that file.</param>
/// <param name="Character">The glyph shows the character at this index of the text. If it shows several characters, this is the first.</param>
/// <param name="Advance">The way from this glyph to the next.</param>
/// <param name="Offset">The way from the pen on the base line to the glyph.</param>
public readonly record struct Glyph(int Face, int Id, int Character, float Advance, Vector2 Offset);
