using System.Numerics;

namespace Tidemark.Engine;

/// <summary>One shape of a shaped line. Lengths are parts of the font size.</summary>
/// <param name="Face">The font file that has it, as its source counts them.</param>
/// <param name="Id">Its number in that file.</param>
/// <param name="Character">Where the letters that it stands for begin in the text.</param>
/// <param name="Advance">How far it moves the next glyph on.</param>
/// <param name="Offset">Where it stands, seen from the pen on the base line.</param>
public readonly record struct Glyph(int Face, int Id, int Character, float Advance, Vector2 Offset);
