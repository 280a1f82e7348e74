namespace Tidemark.Engine;

/// <summary>Puts the items behind one another, in a row or a column.</summary>
public abstract class LineLayout(Align align) : LayoutGroup(align)
{
    private readonly List<LayoutSize> _wishes = [];

    /// <summary>Whether the items stand below one another.</summary>
    protected abstract bool IsUpright { get; }

    /// <summary>Whether all items are as wide as the column, or as high as the row, whatever they ask for.</summary>
    protected virtual bool FillsAcross => false;

    protected override LayoutSize MeasureWidths() => Measure(0) + Padding.Across;
    protected override LayoutSize MeasureHeights() => Measure(1) + Padding.Upright;
    protected override void PlaceWidths() => Place(0, Padding.Left, Box.Rect.Width - Padding.Across, Align.ToFraction().X);
    protected override void PlaceHeights() => Place(1, Padding.Top, Box.Rect.Height - Padding.Upright, 1 - Align.ToFraction().Y);

    private bool IsAlong(int axis) => axis == 1 == IsUpright;

    private LayoutSize Measure(int axis)
    {
        var all = default(LayoutSize);
        foreach (var item in Items)
            all = IsAlong(axis) ? all + WishOf(item, axis) : all.Include(WishOf(item, axis));
        return IsAlong(axis) ? all + Spacing[axis] * Math.Max(0, Items.Count - 1) : all;
    }

    /// <param name="share">The part of the free room that lies before the items.</param>
    private void Place(int axis, float start, float room, float share)
    {
        if (!IsAlong(axis))
        {
            foreach (var item in Items)
            {
                var wish = WishOf(item, axis);
                var length = MathF.Max(wish.Min, FillsAcross || wish.Flexible > 0 ? room : MathF.Min(wish.Preferred, room));
                Place(item, axis, start + (room - length) * share, length);
            }
            return;
        }

        _wishes.Clear();
        var all = default(LayoutSize);
        foreach (var item in Items)
        {
            _wishes.Add(WishOf(item, axis));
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
