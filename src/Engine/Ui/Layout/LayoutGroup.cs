using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Places the boxes of its children. Widths come before heights, since the height of a text depends on its width.</summary>
public abstract class LayoutGroup : Component, INeedsBox, ILayoutElement
{
    [Authored] private Edges _padding;
    [Authored] private Vector2 _spacing;
    [Authored] private Align _align;
    [Authored] private bool _fitsWidth;
    [Authored] private bool _fitsHeight;

    private readonly List<Box> _items = [];
    private LayoutSize? _width;
    private LayoutSize? _height;
    private bool _knowsWidth;
    private bool _knowsHeight;
    private bool _hasPlacedWidths;
    private bool _hasPlacedHeights;

    /// <param name="align">Where the items stand unless the content file says otherwise.</param>
    protected LayoutGroup(Align align) => _align = align;

    /// <summary>Padding between the sides and the items.</summary>
    public Edges Padding { get => _padding; set => Change(ref _padding, value); }

    /// <summary>Room between the items.</summary>
    public Vector2 Spacing { get => _spacing; set => Change(ref _spacing, value); }

    /// <summary>Where the items stand if the box is larger than they need.</summary>
    public Align Align { get => _align; set => Change(ref _align, value); }

    /// <summary>Whether the box gets as wide as its items need, if no layout around it decides otherwise.</summary>
    public bool FitsWidth { get => _fitsWidth; set => Change(ref _fitsWidth, value); }

    public bool FitsHeight { get => _fitsHeight; set => Change(ref _fitsHeight, value); }

    /// <summary>Whether the group is on the list for the next layout.</summary>
    internal bool IsAwaited { get; set; }

    protected Box Box => field ??= Box.Of(SceneObject);

    /// <summary>The children that are active and do not ignore the layout.</summary>
    protected IReadOnlyList<Box> Items => _items;

    public LayoutSize? GetWidth() => _width;
    public LayoutSize? GetHeight() => _height;

    /// <summary>Lets this group and the layouts around it be worked out anew.</summary>
    public void MarkLayout()
    {
        if (IsActiveAndEnabled)
            Box.MarkLayout();
    }

    /// <summary>The width that the items need, padding included; null when any width will do.</summary>
    protected abstract LayoutSize? MeasureWidths();

    /// <summary>Calls <see cref="Place"/> to give each item its width.</summary>
    protected abstract void PlaceWidths();

    protected abstract LayoutSize? MeasureHeights();
    protected abstract void PlaceHeights();

    /// <summary>The width (axis 0) or height (axis 1) that an item asks for; null if any will do.</summary>
    protected static LayoutSize? WishOf(Box item, int axis)
    {
        LayoutItem? told = null;
        var own = item.OwnSize[axis];
        LayoutSize? wish = own > 0 ? new LayoutSize(own, own) : null;
        foreach (var component in item.SceneObject.Components)
        {
            if (!component.IsActiveAndEnabled)
                continue;
            if (component is LayoutItem layoutItem)
                told = layoutItem;
            else if (own <= 0 && component is ILayoutElement element && (axis == 0 ? element.GetWidth() : element.GetHeight()) is { } needed)
                wish = wish?.Include(needed) ?? needed;
        }
        return told is null ? wish : told.Complete(wish, axis);
    }

    /// <summary>Places an item along an axis: 0 from side to side, 1 from top to bottom.</summary>
    /// <param name="start">From the left side, or from the top.</param>
    protected void Place(Box item, int axis, float start, float length)
    {
        // A listener that heard of a new size may have taken the item away.
        if (item.Transform.Parent == Transform)
            item.Arrange(axis, axis == 0 ? start : Box.Rect.Height - start - length, length);
    }

    protected internal override void OnCreated() => Box.Layout = this;

    protected internal override void OnEnabled()
    {
        Box.Layout = this;
        Box.MarkLayout();
    }

    protected internal override void OnDisabled() => Box.MarkLayout();

    protected internal override void OnDestroyed()
    {
        if (Box.Layout == this)
            Box.Layout = null;
    }

    /// <summary>Forgets what was measured and placed in this group.</summary>
    internal void Forget() => _knowsWidth = _knowsHeight = _hasPlacedWidths = _hasPlacedHeights = false;

    /// <summary>Notes that the box has another size, so that its items are placed anew.</summary>
    internal void Resize(bool isWidthNew, bool isHeightNew)
    {
        _hasPlacedWidths &= !isWidthNew;
        _hasPlacedHeights &= !isHeightNew;
        if (IsActiveAndEnabled)
            World.Ui.MarkLayout(this);
    }

    /// <summary>Brings this group and those inside it up to date.</summary>
    internal void Arrange()
    {
        var isOutermost = Box.IgnoresLayout || Box.Parent is not { Layout.IsActiveAndEnabled: true };
        MeasureAllWidths();
        if (FitsWidth && isOutermost)
            Box.Fit(0, _width?.Preferred ?? 0);
        PlaceAllWidths();
        MeasureAllHeights();
        if (FitsHeight && isOutermost)
            Box.Fit(1, _height?.Preferred ?? 0);
        PlaceAllHeights();
    }

    private void MeasureAllWidths()
    {
        if (_knowsWidth)
            return;
        _knowsWidth = true;
        _items.Clear();
        foreach (var child in Transform.Children)
        {
            if (child.SceneObject.IsActiveInHierarchy && child.SceneObject.GetComponent<Box>() is { IgnoresLayout: false } item)
                _items.Add(item);
        }
        foreach (var item in _items)
            InnerOf(item)?.MeasureAllWidths();
        _width = MeasureWidths();
    }

    private void PlaceAllWidths()
    {
        if (_hasPlacedWidths)
            return;
        PlaceWidths();
        (_hasPlacedWidths, _knowsHeight) = (true, false);
        foreach (var item in _items)
            InnerOf(item)?.PlaceAllWidths();
    }

    private void MeasureAllHeights()
    {
        if (_knowsHeight)
            return;
        (_knowsHeight, _hasPlacedHeights) = (true, false);
        foreach (var item in _items)
            InnerOf(item)?.MeasureAllHeights();
        _height = MeasureHeights();
    }

    private void PlaceAllHeights()
    {
        if (_hasPlacedHeights)
            return;
        PlaceHeights();
        _hasPlacedHeights = true;
        foreach (var item in _items)
            InnerOf(item)?.PlaceAllHeights();
    }

    private static LayoutGroup? InnerOf(Box item) => item.Layout is { IsActiveAndEnabled: true } inner ? inner : null;

    private protected void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        if (Owner is not null)
            MarkLayout();
    }
}
