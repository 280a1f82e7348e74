namespace Tidemark.Game;

/// <summary>Keys that are held together with another one. Left and right keys count as the same.</summary>
[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,
    Ctrl = 2,
    Alt = 4,
}
