namespace Tidemark.Game;

[Flags]
public enum TextEffect
{
    None = 0,
    Outline = 1,
    Shadow = 2,
}
