namespace Tidemark.Game;

public enum ColumnsLayoutFillMode
{
    /// <summary>Fills a row from left to right, then the next row.</summary>
    ByRows = 0,

    /// <summary>Fills a column from top to bottom, then the next column.</summary>
    ByColumns = 1,
}
