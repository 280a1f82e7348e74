namespace Tidemark.Game;

/// <summary>How a number is written.</summary>
public enum NumberFormatterType
{
    None = 0,
    Custom = 1,
    /// <summary>1234 as 1.2K, see <see cref="AANotationNumberFormatter"/>.</summary>
    AANotation = 2,
    SI = 3,
}
