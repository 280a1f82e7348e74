namespace Tidemark.Engine;

/// <summary>The characters of one line, without the spaces at its end.</summary>
/// <param name="Width">As a multiple of the font size.</param>
internal readonly record struct TextLine(int Start, int End, float Width);
