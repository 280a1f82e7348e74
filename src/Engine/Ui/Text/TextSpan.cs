namespace Tidemark.Engine;

/// <summary>Characters between tags.</summary>
/// <param name="Color">None for the colour of the label.</param>
internal readonly record struct TextSpan(int Start, int End, Color? Color, bool IsBold);
