namespace Tidemark.Game;

public enum LayoutOrientation
{
    Horizontal = 0,
    Vertical = 1,
}
