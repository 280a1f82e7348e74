using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A glyph of a line of text. Lengths are parts of the font size.</summary>
/// <param name="Face">The number of the font file that has the glyph.</param>
/// <param name="Id">The number of the glyph in that file.</param>
/// <param name="Character">Where the letters that the glyph stands for begin in the text.</param>
/// <param name="Advance">How far the glyph moves the next one on.</param>
/// <param name="Offset">Where the glyph stands, seen from the pen on the base line.</param>
public readonly record struct Glyph(int Face, int Id, int Character, float Advance, Vector2 Offset);
