namespace Tidemark.Game;

/// <summary>Keys that are held beside another one; left or right is the same.</summary>
[Flags]
public enum KeyModifiers
{
    None = 0,
    Shift = 1,
    Ctrl = 2,
    Alt = 4,
}
