using System.Numerics;

namespace Tidemark.Game;

/// <summary>Lets a widget be dragged anywhere within its parent.</summary>
public sealed class UiMovableObject : Component, INeedsBox, IDragBegin, IDrag, IDragEnd
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 _offset;
    private Box? _area;

    public event Action<UiMovableObject>? EndDrag;

    public bool IsDragging { get; private set; }
    public Box RectTransform => field ??= GetComponent<Box>()!;

    private Box? Area => Transform.Parent?.SceneObject.GetComponent<Box>();

    /// <summary>The place, counted from the middle of the parent.</summary>
    public Vector2 Position
    {
        get => RectTransform.Position;
        set
        {
            RectTransform.Position = value;
            ClampPosition();
        }
    }

    /// <param name="anchor">The point of the parent from which the position is counted: 1 0 is its lower right corner.</param>
    public void SetPosition(Vector2 position, Vector2 anchor) => Position = position + (anchor - Middle) * (Area?.Rect.Size ?? default);

    /// <summary>Lets the position be counted from the middle of the parent.</summary>
    public void ResetTransformAnchors()
    {
        var place = Transform.Position;
        RectTransform.Anchor = Anchor.Center;
        RectTransform.Pivot = Middle;
        Transform.Position = place;
        ClampPosition();
    }

    /// <summary>Moves the widget back, if a part of it lies outside its parent.</summary>
    public void ClampPosition()
    {
        Follow();
        if (_area is null)
            return;
        var (own, area) = (RectTransform.Rect, _area.Rect);
        var place = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        var (min, max) = (own.Min + place, own.Max + place);
        RectTransform.Position += Vector2.Min(Vector2.Zero, area.Max - max) + Vector2.Max(Vector2.Zero, area.Min - min);
    }

    public void OnDragBegin(PointerEvent pointer)
    {
        IsDragging = true;
        _offset = TryFind(pointer, out var point) ? Position - point : default;
        pointer.IsUsed = true;
    }

    public void OnDrag(PointerEvent pointer)
    {
        if (TryFind(pointer, out var point))
            Position = point + _offset;
        pointer.IsUsed = true;
    }

    public void OnDragEnd(PointerEvent pointer)
    {
        IsDragging = false;
        pointer.IsUsed = true;
        EndDrag?.Invoke(this);
    }

    protected override void OnDestroyed() => _area?.Resized -= ClampPosition;

    private bool TryFind(PointerEvent pointer, out Vector2 point)
    {
        point = default;
        return Area is { } area && area.TryGetLocalPoint(pointer.Position, pointer.PressCamera, out point);
    }

    /// <summary>Keeps the widget in reach when the window becomes smaller.</summary>
    private void Follow()
    {
        if (_area == Area)
            return;
        _area?.Resized -= ClampPosition;
        _area = Area;
        _area?.Resized += ClampPosition;
    }
}
