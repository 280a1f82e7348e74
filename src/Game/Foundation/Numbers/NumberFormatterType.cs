namespace Tidemark.Game;

/// <summary>How a counter writes its number.</summary>
public enum NumberFormatterType
{
    None = 0,
    Custom = 1,
    /// <summary>With a letter for each power of a thousand.</summary>
    AANotation = 2,
    SI = 3,
}
