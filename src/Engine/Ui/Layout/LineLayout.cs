namespace Tidemark.Engine;

/// <summary>Puts the items one after another, in a row or a column.</summary>
public abstract class LineLayout(Align align) : LayoutGroup(align)
{
    private readonly List<LayoutSize> _wishes = [];

    /// <summary>Whether the items stand below one another.</summary>
    protected abstract bool IsUpright { get; }

    /// <summary>Whether the items are as wide as their column, or as high as their row.</summary>
    protected virtual bool FillsAcross => false;

    protected override LayoutSize? MeasureWidths() => Measure(0) + Padding.Across;
    protected override LayoutSize? MeasureHeights() => Measure(1) + Padding.Upright;
    protected override void PlaceWidths() => Place(0, Padding.Left, Box.Rect.Width - Padding.Across, Align.ToFraction().X);
    protected override void PlaceHeights() => Place(1, Padding.Top, Box.Rect.Height - Padding.Upright, 1 - Align.ToFraction().Y);

    private bool IsAlong(int axis) => axis == 1 == IsUpright;

    private LayoutSize? Measure(int axis)
    {
        if (Items.Count == 0)
            return default(LayoutSize);
        if (IsAlong(axis))
        {
            var sum = default(LayoutSize);
            foreach (var item in Items)
                sum += WishOf(item, axis) ?? LayoutSize.Filling;
            return sum + Spacing[axis] * (Items.Count - 1);
        }
        // An item that asks for nothing, such as a gap between two buttons, does not make the row higher.
        LayoutSize? most = null;
        foreach (var item in Items)
        {
            if (WishOf(item, axis) is { } wish)
                most = most?.Include(wish) ?? wish;
        }
        return most;
    }

    /// <param name="share">The part of the free room that lies before the items.</param>
    private void Place(int axis, float start, float room, float share)
    {
        if (!IsAlong(axis))
        {
            foreach (var item in Items)
            {
                var wish = WishOf(item, axis) ?? LayoutSize.Filling;
                var length = MathF.Max(wish.Min, FillsAcross || wish.Flexible > 0 ? room : MathF.Min(wish.Preferred, room));
                Place(item, axis, start + (room - length) * share, length);
            }
            return;
        }

        _wishes.Clear();
        var all = default(LayoutSize);
        foreach (var item in Items)
        {
            _wishes.Add(WishOf(item, axis) ?? LayoutSize.Filling);
            all += _wishes[^1];
        }
        room -= Spacing[axis] * Math.Max(0, Items.Count - 1);
        var growth = Numbers.Share(all.Min, all.Preferred, room);
        var left = MathF.Max(0, room - all.Preferred);
        var used = all.Flexible > 0 && left > 0 ? room : float.Lerp(all.Min, all.Preferred, growth);
        start += (room - used) * share;
        for (var i = 0; i < Items.Count; i++)
        {
            var length = float.Lerp(_wishes[i].Min, _wishes[i].Preferred, growth);
            if (all.Flexible > 0)
                length += left * _wishes[i].Flexible / all.Flexible;
            Place(Items[i], axis, start, length);
            start += length + Spacing[axis];
        }
    }
}
