namespace Tidemark.Engine;

/// <summary>A stretch of text in one colour and weight.</summary>
/// <param name="Color">None for the colour of the label.</param>
internal readonly record struct TextSpan(int Start, int End, Color? Color, bool IsBold);
