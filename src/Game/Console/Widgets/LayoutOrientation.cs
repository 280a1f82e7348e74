namespace Tidemark.Game;

public enum LayoutOrientation
{
    /// <summary>From side to side of a column.</summary>
    Horizontal = 0,

    /// <summary>From top to bottom of a row.</summary>
    Vertical = 1,
}
