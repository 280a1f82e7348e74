using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class Box
{
    private Rect _rect;
    private Vector2 _anchorPoint;       // in the parent's units
    private Vector2? _windowSize;
    private bool _isPlaced;
    private bool _isArranged;
    private bool _standsFree;
    private bool _isWide;

    /// <summary>The canvas that draws what is on this object. It is null while the object is off, and until the next layout after that.</summary>
    internal Canvas? Canvas { get; set; }

    /// <summary>The value of <see cref="Transform.SiblingsVersion"/> when the canvas last listed the children of this object.</summary>
    internal int SeenSiblings { get; set; }

    internal Box? Parent => Transform.Parent?.SceneObject.GetComponent<Box>();

    /// <summary>Whether neither content nor code has given the box an anchor.</summary>
    internal bool IsFree => Named is null && _anchorMin is null && _anchorMax is null;

    private Vector2 Given => Wide?.Size ?? _size;

    private Vector2 GivenOffset
    {
        get => Wide?.Offset ?? _offset;
        set
        {
            if (Wide is { Offset: not null } wide)
                wide.Offset = value;
            else
                _offset = value;
        }
    }

    private BoxPlace? Wide => _isWide ? _wide : null;

    /// <summary>The anchor, if it has a name like <c>TopLeft</c>. A box with a named anchor takes no part in the row, column or grid of its parent.</summary>
    private Anchor? Named => Wide?.Anchor ?? _anchor;

    private Vector2 Stretch => Parent is { } parent ? parent.Rect.Size * Anchors.Size : Vector2.Zero;

    private Vector2 LocalPlace
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new Vector3(value, Transform.LocalPosition.Z);
    }

    private Rect Anchors
    {
        get
        {
            if (Named is { } named)
                return named.ToRect();
            if (!IsFree)
                return new Rect(_anchorMin ?? _anchorMax!.Value, _anchorMax ?? _anchorMin!.Value);
            var fillsWidth = Given.X == 0 && !FitsWidth;
            var fillsHeight = Given.Y == 0 && !FitsHeight;
            return new Rect(new Vector2(fillsWidth ? 0 : 0.5f, fillsHeight ? 0 : 0.5f), new Vector2(fillsWidth ? 1 : 0.5f, fillsHeight ? 1 : 0.5f));
        }
    }

    /// <summary>Fits the box of a canvas to the window. With null, the box is placed like any other.</summary>
    internal void Cover(Vector2? windowSize)
    {
        if (_windowSize == windowSize)
            return;
        _windowSize = windowSize;
        Place();
    }

    /// <summary>Lets a new object stand where code has put it. Otherwise the box would move it to the offset that the content file gives.</summary>
    internal void StandFree() => _standsFree = true;

    /// <summary>Follows the object to another parent.</summary>
    /// <param name="staysInWorld">Whether the object stays where it is in the world; else the box keeps its distance from the anchors.</param>
    internal void ChangeParent(bool staysInWorld)
    {
        _isArranged = false;
        if (!_isPlaced)
            return;
        if (staysInWorld)
            Place(null);
        else
            Place(Position);
        MarkLayout();
        World.Ui.FollowParent(Transform);
        Graphic.Leap(SceneObject);
    }

    /// <summary>Content can give a box one place and size for a tall window and another for a wide one. This takes those that fit the present window.</summary>
    internal void FollowWindow()
    {
        var isWide = World.Ui.IsWide;
        if (_isWide == isWide)
            return;
        if (_wide is null)
        {
            _isWide = isWide;
            return;
        }
        Remember();
        _isWide = isWide;
        _isPlaced = false;
        PlaceFirst();
        MarkLayout();
    }

    /// <summary>A copy takes over only authored fields, so the present position is written into one of them first.</summary>
    internal override void PrepareCopy() => Remember();

    protected internal override void OnCreated() => PlaceFirst();

    protected internal override void OnEnabled()
    {
        FollowWindow();
        Canvas.MarkTree(this);
        MarkLayout();
    }

    protected internal override void OnDisabled()
    {
        Canvas?.MarkTree();
        Canvas = null;
        MarkLayout();
    }

    private void PlaceFirst()
    {
        if (_isPlaced)
            return;
        if (SceneObject.Scene is not { } scene)
        {
            // A template stands in no window, so its box has just the size from content.
            _rect = RectOf(Given);
            return;
        }
        _isWide = scene.World.Ui.IsWide;
        _isPlaced = true;
        Place(_standsFree ? null : GivenOffset);
    }

    internal void Place()
    {
        if (_isPlaced)
            Place(Position);
    }

    /// <param name="position">The new place, counted from the anchors; null leaves the object where it is.</param>
    private void Place(Vector2? position)
    {
        if (SceneObject.Scene is null)
            return;
        if (_windowSize is { } windowSize)
        {
            Apply(windowSize, LocalPlace);
            return;
        }
        if (Parent is not { } parent)
        {
            Apply(Given, LocalPlace);
            return;
        }
        // Where a layout has placed the box, the box stays, even while the layout is switched off.
        if (_isArranged && parent.Layout is not null && !IgnoresLayout)
            return;
        _isArranged = false;
        var (area, anchors) = (parent.Rect, Anchors);
        var size = Vector2.Max(Vector2.Zero, area.Size * anchors.Size + Given);
        if (SceneObject.TryGetComponent<KeepAspect>(out var aspect))
            size = aspect.Limit(size);
        _anchorPoint = area.Min + area.Size * (anchors.Min + anchors.Size * Pivot);
        Apply(size, position is { } given ? _anchorPoint + given : LocalPlace);
    }

    private void Apply(Vector2 size, Vector2 place)
    {
        LocalPlace = place;
        var old = _rect;
        _rect = RectOf(size);
        if (old == _rect)
            return;
        // By index: a listener that hears of the new size may move children.
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (Transform.GetChild(i).SceneObject.TryGetComponent<Box>(out var box))
                box.Place();
        }
        foreach (var component in SceneObject.Components)
        {
            if (component is Graphic graphic)
                graphic.MarkShape();
        }
        if (Layout is { } layout)
            layout.Resize(old.Width != _rect.Width, old.Height != _rect.Height);
        if (old.Size != _rect.Size)
            Resized?.Invoke();
    }

    private Rect RectOf(Vector2 size) => new(-size * Pivot, size * (Vector2.One - Pivot));

    private void Remember()
    {
        if (!_isPlaced || _isArranged || Parent is null)
            return;
        GivenOffset = Position;
    }
}
