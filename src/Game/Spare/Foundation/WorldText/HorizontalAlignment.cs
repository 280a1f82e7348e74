namespace Tidemark.Game;

public enum HorizontalAlignment
{
    Center = 0,
    Left = 1,
    Right = 2,
}
