namespace Tidemark.Game;

/// <summary>Places items in rows and columns, so that they line up.</summary>
public sealed class ColumnsLayout() : LayoutGroup(Align.TopLeft)
{
    [Authored(IsMain = true)] private int _columns = 2;         // 0 puts all items into one row
    [Authored] private ColumnsLayoutFillMode _fillMode;
    [Authored] private bool _controlChildWidth = true;
    [Authored] private bool _controlChildHeight = true;
    [Authored] private bool _expandChildWidth = true;
    [Authored] private bool _expandChildHeight = true;

    private readonly List<LayoutSize>[] _lines = [[], []];

    public int ColumnsCount { get => _columns; set => Set(ref _columns, Math.Max(1, value)); }

    /// <summary>How many rows the last layout has needed.</summary>
    public int RowsCount { get; private set; }

    public ColumnsLayoutFillMode FillMode { get => _fillMode; set => Set(ref _fillMode, value); }
    public bool ControlChildWidth { get => _controlChildWidth; set => Set(ref _controlChildWidth, value); }
    public bool ControlChildHeight { get => _controlChildHeight; set => Set(ref _controlChildHeight, value); }
    public bool ExpandChildWidth { get => _expandChildWidth; set => Set(ref _expandChildWidth, value); }
    public bool ExpandChildHeight { get => _expandChildHeight; set => Set(ref _expandChildHeight, value); }

    private int ColumnsNow => _columns > 0 ? _columns : Math.Max(1, Items.Count);

    protected override LayoutSize? MeasureWidths()
    {
        RowsCount = (Items.Count + ColumnsNow - 1) / ColumnsNow;
        return Measure(0, ColumnsNow) + Padding.Across;
    }

    protected override LayoutSize? MeasureHeights() => Measure(1, RowsCount) + Padding.Upright;
    protected override void PlaceWidths() => Place(0, Padding.Left, Box.Rect.Width - Padding.Across, Align.ToFraction().X);
    protected override void PlaceHeights() => Place(1, Padding.Top, Box.Rect.Height - Padding.Upright, 1 - Align.ToFraction().Y);

    private LayoutSize Measure(int axis, int count)
    {
        var lines = _lines[axis];
        lines.Clear();
        var sum = default(LayoutSize);
        for (var line = 0; line < count; line++)
        {
            var most = default(LayoutSize);
            foreach (var item in ItemsIn(axis, line))
                most = most.Include(SizeOf(item, axis));
            lines.Add(most);
            sum += most;
        }
        return sum + Spacing[axis] * Math.Max(0, count - 1);
    }

    /// <param name="share">The share of the free room that lies left of the items or above them.</param>
    private void Place(int axis, float start, float room, float share)
    {
        var lines = _lines[axis];
        room -= Spacing[axis] * Math.Max(0, lines.Count - 1);
        var all = default(LayoutSize);
        foreach (var line in lines)
            all += line;
        var growth = all.Min == all.Preferred ? 0 : Numbers.Share(all.Min, all.Preferred, room);
        var left = MathF.Max(0, room - all.Preferred);
        if (all.Flexible <= 0)
            start += left * share;
        for (var line = 0; line < lines.Count; line++)
        {
            var cell = float.Lerp(lines[line].Min, lines[line].Preferred, growth);
            if (all.Flexible > 0)
                cell += left * lines[line].Flexible / all.Flexible;
            foreach (var item in ItemsIn(axis, line))
            {
                var size = SizeOf(item, axis);
                var fills = size.Flexible > 0 && (IsControlled(axis) || !IsExpanded(axis));
                var length = IsControlled(axis) ? MathF.Max(size.Min, fills ? cell : MathF.Min(cell, size.Preferred)) : size.Preferred;
                Place(item, axis, start + (cell - length) * share, length);
            }
            start += cell + Spacing[axis];
        }
    }

    /// <summary>The items of a column (axis 0) or of a row (axis 1).</summary>
    private LineItems ItemsIn(int axis, int line)
    {
        var (columns, rows) = (ColumnsNow, RowsCount);
        return _fillMode switch
        {
            ColumnsLayoutFillMode.ByRows => axis == 0 ? new LineItems(Items, line, columns, rows) : new LineItems(Items, line * columns, 1, columns),
            ColumnsLayoutFillMode.ByColumns => axis == 0 ? new LineItems(Items, line * rows, 1, rows) : new LineItems(Items, line, rows, columns),
            _ => throw new NotSupportedException($"There is no way to fill columns '{_fillMode}'."),
        };
    }

    private LayoutSize SizeOf(Box item, int axis)
    {
        var now = item.Rect.Size[axis];
        var size = IsControlled(axis) ? WishOf(item, axis) ?? LayoutSize.Filling : new LayoutSize(now, now);
        return IsExpanded(axis) ? size with { Flexible = MathF.Max(1, size.Flexible) } : size;
    }

    private bool IsControlled(int axis) => axis == 0 ? _controlChildWidth : _controlChildHeight;
    private bool IsExpanded(int axis) => axis == 0 ? _expandChildWidth : _expandChildHeight;

    private void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkLayout();
    }

    /// <summary>Goes through every n-th item without allocating a list.</summary>
    private struct LineItems(IReadOnlyList<Box> items, int first, int step, int count)
    {
        private int _index = -1;

        public readonly Box Current => items[first + _index * step];
        public readonly LineItems GetEnumerator() => this;
        public bool MoveNext() => ++_index < count && first + _index * step < items.Count;
    }
}
