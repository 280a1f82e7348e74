namespace Tidemark.Game;

public enum ColumnsLayoutFillMode
{
    /// <summary>From left to right, then the next row.</summary>
    ByRows = 0,

    /// <summary>From top to bottom, then the next column.</summary>
    ByColumns = 1,
}
