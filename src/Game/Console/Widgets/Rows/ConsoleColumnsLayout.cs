namespace Tidemark.Game;

/// <summary>Widgets in several columns.</summary>
public sealed class ConsoleColumnsLayout : HorizontalOrVerticalLayout
{
    public int ColumnsCount { get => Columns.ColumnsCount; set => Columns.ColumnsCount = value; }
    public int RowsCount => Columns.RowsCount;
    public ColumnsLayoutFillMode FillMode { get => Columns.FillMode; set => Columns.FillMode = value; }

    public static ConsoleColumnsLayout Create() => InternalResources.CreateFromResource<ConsoleColumnsLayout>("Controls/ConsoleColumnsLayout");

    public ConsoleColumnsLayout SetColumnsCount(int count)
    {
        ColumnsCount = count;
        return this;
    }

    public ConsoleColumnsLayout SetFillMode(ColumnsLayoutFillMode mode)
    {
        FillMode = mode;
        return this;
    }
}
