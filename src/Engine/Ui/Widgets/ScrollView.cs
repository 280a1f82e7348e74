using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Shows a part of its content. The player drags the content to see the rest.</summary>
public class ScrollView : Component, INeedsBox, IDragReady, IDragBegin, IDrag, IDragEnd, IPointerScroll
{
    /// <summary>The part of the speed that is left after a second.</summary>
    private const float Slowing = 0.135f;

    /// <summary>The part of the remaining way that the content glides in each tick.</summary>
    private const float Pull = 0.2f;
    private const float WheelStep = 160;
    private const float Slowest = 4;            // units a second

    [Authored] private Box _content = null!;
    [Authored] private Box? _viewport;
    [Authored] private bool _isHorizontal;
    [Authored] private bool _isVertical = true;
    [Authored] private bool _hasInertia = true;
    [Authored] private bool _isElastic = true;
    [Authored] private bool _followsWheel = true;

    private Vector2 _grip;                      // from the pointer to the lower left corner of the content
    private Vector2 _lastPlace;
    private Vector2 _wheel;                     // units still to scroll
    private Vector2 _seen = new(float.NaN);
    private Box? _goal;                         // the element to which the view is gliding

    public event Action? Scrolled;

    public Box Content { get => _content; set => _content = value; }
    public Box Viewport => _viewport ??= Box.Of(SceneObject);
    public bool IsHorizontal { get => _isHorizontal; set => _isHorizontal = value; }
    public bool IsVertical { get => _isVertical; set => _isVertical = value; }

    /// <summary>Units a second.</summary>
    public Vector2 Velocity { get; set; }

    public bool IsDragging { get; private set; }

    /// <summary>Whether the content is neither dragged nor gliding. It may still be coming back from beyond its end.</summary>
    public bool IsAtRest => !IsDragging && Velocity == Vector2.Zero && _wheel == Vector2.Zero;

    /// <summary>How far the view is scrolled: 0 at the left and at the bottom, 1 at the right and at the top.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (room, hidden) = (Room, Hidden);
            return new Vector2(hidden.X > 0 ? (Viewport.Rect.Min.X - room.Min.X) / hidden.X : 0, hidden.Y > 0 ? (Viewport.Rect.Min.Y - room.Min.Y) / hidden.Y : 1);
        }
        set
        {
            Stop();
            Move(Viewport.Rect.Min - value * Hidden - Room.Min);
        }
    }

    /// <summary>The rectangle of the whole content, measured in the viewport.</summary>
    private Rect Room
    {
        get
        {
            var (one, other) = (See(_content.Rect.Min), See(_content.Rect.Max));
            return new Rect(Vector2.Min(one, other), Vector2.Max(one, other));
        }
    }

    /// <summary>How much larger than the viewport the content is.</summary>
    private Vector2 Hidden => Vector2.Max(Vector2.Zero, Room.Size - Viewport.Rect.Size);

    private Vector2 Directions => new(_isHorizontal ? 1 : 0, _isVertical ? 1 : 0);

    public void Stop()
    {
        Velocity = _wheel = Vector2.Zero;
        _goal = null;
    }

    /// <summary>Scrolls as little as needed to show an element, with its row if that fits.</summary>
    public void Show(Box element, bool glides = false)
    {
        World.Ui.Layout(_content);
        Stop();
        var place = FindCard(element);
        var view = GetClearView(place.Size);
        var way = Directions * (Vector2.Max(Vector2.Zero, view.Min - place.Min) + Vector2.Min(Vector2.Zero, view.Max - place.Max));
        way += Overshoot(way);
        if (glides)
            (_wheel, _goal) = (way, element);
        else
            Move(way);
    }

    public bool IsGoingTo(Box element) => _goal == element;

    /// <summary>Whether an element can be seen whole.</summary>
    public bool Shows(Box element)
    {
        var place = Find(element);
        var view = GetClearView(place.Size);
        return view.Contains(place.Min + Vector2.One) && view.Contains(place.Max - Vector2.One);
    }

    public virtual void OnDragReady(PointerEvent pointer) => Stop();

    public virtual void OnDragBegin(PointerEvent pointer)
    {
        IsDragging = true;
        if (Viewport.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            _grip = Room.Min - point;
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (!IsDragging || !Viewport.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out var point))
            return;
        var way = (point + _grip - Room.Min) * Directions;
        var over = Overshoot(way);
        way += over;
        if (_isElastic)
            way -= new Vector2(Stretch(over.X, Viewport.Rect.Width), Stretch(over.Y, Viewport.Rect.Height));
        Move(way);
    }

    public virtual void OnDragEnd(PointerEvent pointer) => IsDragging = false;

    public virtual void OnPointerScroll(PointerEvent pointer)
    {
        if (!_followsWheel)
            return;
        Velocity = Vector2.Zero;
        _goal = null;
        // An ordinary wheel also moves a view that only scrolls to the side.
        var notches = _isVertical ? pointer.Scroll : new Vector2(pointer.Scroll.X - pointer.Scroll.Y, 0);
        _wheel -= notches * Directions * WheelStep;
    }

    protected internal override void OnCreated()
    {
        if (!Viewport.TryGetComponent<ClipArea>(out _))
            Viewport.SceneObject.AddComponent<ClipArea>();
        // Gaps between the items can be dragged too.
        if (!TryGetComponent<Graphic>(out _))
            SceneObject.AddComponent<HitArea>();
        if (_content.IsFree)
            _content.Anchor = !_isHorizontal ? Anchor.TopEdge : _isVertical ? Anchor.TopLeft : Anchor.LeftEdge;
        if (_content.TryGetComponent<LayoutGroup>(out var layout))
        {
            layout.FitsHeight |= _isVertical;
            layout.FitsWidth |= _isHorizontal;
        }
    }

    protected internal override void OnDisabled()
    {
        IsDragging = false;
        Stop();
    }

    protected internal override void OnLateUpdate()
    {
        if (IsDragging)
            Measure();
        else
            Glide();
        var place = Room.Min;
        _lastPlace = place;
        if (_seen == place)
            return;
        _seen = place;
        Scrolled?.Invoke();
    }

    /// <summary>The rectangle of an element, measured in the viewport.</summary>
    private Rect Find(Box element)
    {
        Span<Vector3> corners = stackalloc Vector3[4];
        element.GetCorners(corners);
        var (low, high) = (Viewport.Transform.InverseTransformPoint(corners[0]), Viewport.Transform.InverseTransformPoint(corners[2]));
        return new Rect(new Vector2(low.X, low.Y), new Vector2(high.X, high.Y));
    }

    /// <summary>The rectangle of the largest box around an element that still fits into the view, such as its row.</summary>
    private Rect FindCard(Box element)
    {
        var (card, view) = (Find(element), GetClearView(Vector2.Zero));
        var center = card.Center;
        for (var level = element.Transform.Parent; level is not null && level != _content.Transform; level = level.Parent)
        {
            // The box of a parent need not lie around its children.
            if (!level.SceneObject.TryGetComponent<Box>(out var box) || Find(box) is var place && !place.Contains(center))
                continue;
            if (!Fits(place.Size, view))
                break;
            card = place;
        }
        return card;
    }

    /// <summary>The viewport without the content's padding, which other widgets may cover. If the size does not fit in there, the whole viewport.</summary>
    private Rect GetClearView(Vector2 size)
    {
        var view = Viewport.Rect;
        if (!_content.TryGetComponent<LayoutGroup>(out var layout))
            return view;
        var padding = layout.Padding;
        var clear = new Rect(view.Min + new Vector2(padding.Left, padding.Bottom), view.Max - new Vector2(padding.Right, padding.Top));
        return Fits(size, clear) ? clear : view;
    }

    /// <summary>A unit more is allowed for errors of rounding.</summary>
    private static bool Fits(Vector2 size, Rect view) => size.X < view.Width + 1 && size.Y < view.Height + 1;

    private void Measure()
    {
        var speed = (Room.Min - _lastPlace) / Clock.Step;
        // The speed is averaged over a few ticks, because a finger shakes when it lets go.
        Velocity = _hasInertia ? Vector2.Lerp(Velocity, speed, 0.25f) : Vector2.Zero;
    }

    private void Glide()
    {
        var way = Velocity * Clock.Step + _wheel * Pull;
        _wheel -= _wheel * Pull;
        Velocity *= MathF.Pow(Slowing, Clock.Step);
        if (Velocity.LengthSquared() < Slowest * Slowest)
            Velocity = Vector2.Zero;
        if (_wheel.LengthSquared() < 1)
            (_wheel, _goal) = (Vector2.Zero, null);

        var over = Overshoot(way);
        if (over == Vector2.Zero)
        {
            Move(way);
            return;
        }
        // Beyond an end the content loses its speed and comes back, softly if the view is elastic.
        Velocity *= new Vector2(over.X == 0 ? 1 : 0.7f, over.Y == 0 ? 1 : 0.7f);
        _wheel *= new Vector2(over.X == 0 ? 1 : 0, over.Y == 0 ? 1 : 0);
        Move(way + (_isElastic && over.LengthSquared() > 0.25f ? over * Pull : over));
    }

    /// <summary>How far the content would have to come back after a move.</summary>
    private Vector2 Overshoot(Vector2 way)
    {
        var (room, view) = (Room, Viewport.Rect);
        var (min, max) = (room.Min + way, room.Max + way);
        var x = room.Width <= view.Width || min.X > view.Min.X ? view.Min.X - min.X : max.X < view.Max.X ? view.Max.X - max.X : 0;
        var y = room.Height <= view.Height || max.Y < view.Max.Y ? view.Max.Y - max.Y : min.Y > view.Min.Y ? view.Min.Y - min.Y : 0;
        return new Vector2(x, y) * Directions;
    }

    /// <summary>How far the content follows a pull over its end.</summary>
    private static float Stretch(float over, float size) =>
        over == 0 || size <= 0 ? 0 : (1 - 1 / (MathF.Abs(over) * 0.55f / size + 1)) * size * MathF.Sign(over);

    private void Move(Vector2 way)
    {
        if (way == Vector2.Zero)
            return;
        _content.Transform.Position += Viewport.Transform.TransformPoint(new Vector3(way, 0)) - Viewport.Transform.Position;
    }

    private Vector2 See(Vector2 point)
    {
        var seen = Viewport.Transform.InverseTransformPoint(_content.Transform.TransformPoint(new Vector3(point, 0)));
        return new Vector2(seen.X, seen.Y);
    }
}
