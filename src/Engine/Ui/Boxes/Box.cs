using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The rectangle of an element of the interface, and its place in the parent.</summary>
public sealed partial class Box : Component
{
    [Authored] private Anchor? _anchor;
    [Authored] private Vector2 _size;
    [Authored] private Vector2 _offset;
    [Authored] private Vector2? _pivot;
    [Authored] private Vector2? _anchorMin;
    [Authored] private Vector2? _anchorMax;
    [Authored] private bool _ignoresLayout;
    [Authored] private BoxPlace? _wide;

    public event Action? Resized;

    /// <summary>The part of the parent that the box holds on to. <c>TopLeft</c>, for example, also puts the pivot into the top left corner of the box, unless a pivot is given.</summary>
    public Anchor? Anchor
    {
        get => Named;
        set
        {
            var position = Position;
            if (Wide is { Anchor: not null } wide)
                wide.Anchor = value;
            else
                (_anchor, _anchorMin, _anchorMax) = (value, null, null);
            Place(position);
            MarkLayout();
        }
    }

    /// <summary>The lower left corner of the anchor. (0, 0) is the lower left corner of the parent, and (1, 1) its upper right corner.</summary>
    public Vector2 AnchorMin { get => Anchors.Min; set => Hold(value, Anchors.Max); }

    /// <summary>The upper right corner of the anchor, measured like <see cref="AnchorMin"/>.</summary>
    public Vector2 AnchorMax { get => Anchors.Max; set => Hold(Anchors.Min, value); }

    /// <summary>The point about which the box turns and grows. (0, 0) is the lower left corner of the box, and (1, 1) its upper right corner.</summary>
    public Vector2 Pivot
    {
        get => Wide?.Pivot ?? _pivot ?? (Named is { } anchor ? anchor.ToRect().Center : new Vector2(0.5f));
        set
        {
            if (Wide is { Pivot: not null } wide)
                wide.Pivot = value;
            else
                _pivot = value;
            Place();
        }
    }

    /// <summary>The way from the anchor to the pivot. Setting it moves <see cref="Transform.LocalPosition"/>.</summary>
    public Vector2 Position
    {
        get
        {
            PlaceFirst();
            return _isPlaced ? LocalPlace - _anchorPoint : GivenOffset;
        }
        set
        {
            PlaceFirst();
            if (_isPlaced)
                LocalPlace = _anchorPoint + value;
            else
                GivenOffset = value;
        }
    }

    /// <summary>The width and height. Where the box is stretched over a part of its parent: how much larger it is than that part. In a row, column or grid, ask <see cref="Rect"/> instead.</summary>
    public Vector2 Size
    {
        get => Rect.Size - Stretch;
        set
        {
            if (IsFree)
                EndStretch(value);
            if (Wide is { Size: not null } wide)
                wide.Size = value;
            else
                _size = value;
            Place();
            MarkLayout();
        }
    }

    /// <summary>The way from the lower left corner of the anchor to that of the box.</summary>
    public Vector2 OffsetMin
    {
        get => Position - Size * Pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>The way from the upper right corner of the anchor to that of the box.</summary>
    public Vector2 OffsetMax
    {
        get => Position + Size * (Vector2.One - Pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>The rectangle in the box's own units, with the pivot at zero.</summary>
    public Rect Rect
    {
        get
        {
            PlaceFirst();
            return _rect;
        }
    }

    /// <summary>Whether the box keeps out of its parent's row, column or grid.</summary>
    public bool IgnoresLayout
    {
        get => _ignoresLayout || Named is not null;
        set
        {
            if (IgnoresLayout == value)
                return;
            if (!value)
                Hold(Anchors.Min, Anchors.Max);
            _ignoresLayout = value;
            Place();
            MarkLayout();
        }
    }

    /// <summary>Places the box at one side of its parent.</summary>
    /// <param name="inset">The distance from that side.</param>
    /// <param name="size">The width or height.</param>
    public void Pin(Edge edge, float inset, float size)
    {
        var axis = edge is Edge.Left or Edge.Right ? 0 : 1;
        var isFar = edge is Edge.Right or Edge.Top;
        var (min, max, wanted, position) = (Anchors.Min, Anchors.Max, Size, Position);
        min[axis] = max[axis] = isFar ? 1 : 0;
        wanted[axis] = size;
        position[axis] = isFar ? -inset - size * (1 - Pivot[axis]) : inset + size * Pivot[axis];
        Hold(min, max);
        Size = wanted;
        Position = position;
    }

    /// <summary>The corners in the world: lower left, upper left, upper right, lower right.</summary>
    public void GetCorners(Span<Vector3> world)
    {
        var rect = Rect;
        world[0] = Transform.TransformPoint(new Vector3(rect.Min, 0));
        world[1] = Transform.TransformPoint(new Vector3(rect.Min.X, rect.Max.Y, 0));
        world[2] = Transform.TransformPoint(new Vector3(rect.Max, 0));
        world[3] = Transform.TransformPoint(new Vector3(rect.Max.X, rect.Min.Y, 0));
    }

    /// <summary>Turns a point of the screen into a point in the box's own units.</summary>
    /// <param name="camera">For a canvas in the world: the camera that sees it, or null for the canvas's own.</param>
    public bool TryGetLocalPoint(Vector2 screen, Camera? camera, out Vector2 local)
    {
        local = default;
        return Canvas.Above(Transform) is { } canvas && canvas.TryGetRay(screen, camera, out var ray) && TryMeet(ray, out local);
    }

    /// <summary>Finds where a ray meets the box's plane.</summary>
    internal bool TryMeet(Ray ray, out Vector2 local)
    {
        local = default;
        var (origin, tip) = (Transform.InverseTransformPoint(ray.Origin), Transform.InverseTransformPoint(ray.Origin + ray.Direction));
        var way = tip - origin;
        if (way.Z == 0)
            return false;
        var steps = -origin.Z / way.Z;
        local = new Vector2(origin.X + way.X * steps, origin.Y + way.Y * steps);
        return steps >= 0;
    }

    /// <summary>The box of an object, made if it has none.</summary>
    internal static Box Of(SceneObject place) => place.GetComponent<Box>() ?? place.AddComponent<Box>();

    /// <summary>Gives a box to the objects in a tree that belong to the interface.</summary>
    internal static void Complete(SceneObject place, bool isInside = false)
    {
        isInside = (isInside && !place.TryGetComponent<Renderer>(out _)) || place.TryGetComponent<Box>(out _) || place.TryGetComponent<INeedsBox>(out _);
        if (isInside)
            Of(place);
        foreach (var child in place.Transform.Children)
            Complete(child.SceneObject, isInside);
    }

    /// <summary>Ends the stretching of the box over its parent, but only along an axis on which the size changes.</summary>
    private void EndStretch(Vector2 size)
    {
        var (min, max, old) = (Anchors.Min, Anchors.Max, Size);
        for (var axis = 0; axis < 2; axis++)
        {
            if (size[axis] != old[axis])
                min[axis] = max[axis] = 0.5f;
        }
        (_anchorMin, _anchorMax) = (min, max);
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        // Keeps the anchors in place, since a new size would move them.
        if (IsFree)
            (_anchorMin, _anchorMax) = (Anchors.Min, Anchors.Max);
        Size = max - min;
        Position = min + (max - min) * Pivot;
    }

    private void Hold(Vector2 min, Vector2 max)
    {
        var position = Position;
        // The pivot is kept. Without a named anchor it would jump to the middle of the box.
        if (Named is not null)
            _pivot ??= Pivot;
        (_anchor, _anchorMin, _anchorMax) = (null, min, max);
        if (Wide is { } wide)
            wide.Anchor = null;
        Place(position);
    }
}
