using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Items in equal cells, row by row from the top left.</summary>
public sealed class Grid() : LayoutGroup(Align.TopLeft)
{
    [Authored] private Vector2 _cell;
    [Authored] private int _columns;

    /// <summary>The size of each item. Without a width the columns share the room; without a height cells are square.</summary>
    public Vector2 Cell { get => _cell; set => Change(ref _cell, value); }

    /// <summary>Items in each row. At 0 the width of the cells decides.</summary>
    public int Columns { get => _columns; set => Change(ref _columns, value); }

    private Vector2 CellNow
    {
        get
        {
            var width = Cell.X > 0 ? Cell.X : MathF.Max(0, (Box.Rect.Width - Padding.Across + Spacing.X) / Math.Max(1, Columns) - Spacing.X);
            return new Vector2(width, Cell.Y > 0 ? Cell.Y : width);
        }
    }

    private int ColumnsNow
    {
        get
        {
            if (Columns > 0 || Cell.X <= 0)
                return Math.Max(1, Columns);
            // A hair more, since sums of fractions may fall just short.
            return Math.Max(1, (int)((Box.Rect.Width - Padding.Across + Spacing.X + 0.01f) / (Cell.X + Spacing.X)));
        }
    }

    protected override LayoutSize? MeasureWidths()
    {
        if (Cell.X <= 0)
            return null;
        var least = Columns > 0 ? LengthOf(Columns, 0, Cell) : Cell.X;
        return new LayoutSize(least, least, Columns > 0 ? 0 : 1) + Padding.Across;
    }

    protected override LayoutSize? MeasureHeights()
    {
        var height = LengthOf((Items.Count + ColumnsNow - 1) / ColumnsNow, 1, CellNow) + Padding.Upright;
        return new LayoutSize(height, height);
    }

    protected override void PlaceWidths()
    {
        var cell = CellNow;
        var columns = ColumnsNow;
        var free = Box.Rect.Width - Padding.Across - LengthOf(Math.Min(columns, Math.Max(1, Items.Count)), 0, cell);
        var start = Padding.Left + free * Align.ToFraction().X;
        for (var i = 0; i < Items.Count; i++)
            Place(Items[i], 0, start + i % columns * (cell.X + Spacing.X), cell.X);
    }

    protected override void PlaceHeights()
    {
        var cell = CellNow;
        var columns = ColumnsNow;
        var free = Box.Rect.Height - Padding.Upright - LengthOf((Items.Count + columns - 1) / columns, 1, cell);
        var start = Padding.Top + free * (1 - Align.ToFraction().Y);
        for (var i = 0; i < Items.Count; i++)
            Place(Items[i], 1, start + i / columns * (cell.Y + Spacing.Y), cell.Y);
    }

    private float LengthOf(int count, int axis, Vector2 cell) => count == 0 ? 0 : count * (cell[axis] + Spacing[axis]) - Spacing[axis];
}
