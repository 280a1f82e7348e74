namespace Tidemark.Game;

public enum LayoutOrientation
{
    /// <summary>Across a column.</summary>
    Horizontal = 0,

    /// <summary>Upright in a row.</summary>
    Vertical = 1,
}
