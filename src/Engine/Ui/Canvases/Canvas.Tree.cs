using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class Canvas
{
    private readonly List<Box> _boxes = [];
    private readonly List<Graphic> _graphics = [];
    private readonly List<ClipArea> _clipAreas = [];
    private Canvas _root = null!;
    private Matrix4x4 _toCanvas = Matrix4x4.Identity;
    private int _seenPlace = -1;
    private bool _isTreeStale = true;

    /// <summary>Parents come before their children.</summary>
    internal IReadOnlyList<Box> Boxes => _boxes;

    /// <summary>The canvas as it is handed over to be drawn.</summary>
    internal DrawnCanvas Drawn { get; } = new();

    /// <summary>Whether the canvas is drawn by itself, and not as a part of the canvas around it.</summary>
    internal bool IsSeparate { get; private set; }

    /// <summary>Whether the canvas is shown whole, even where a clip area around it would cut it off. The open list of a dropdown needs this.</summary>
    internal bool StandsOut { get; set; }

    internal bool IsInWorld => _root._mode == CanvasMode.World;

    /// <summary>Lets the canvas look for its widgets again.</summary>
    internal void MarkTree() => _isTreeStale = true;

    /// <summary>Tells the canvas around a box that the box is new or has changed.</summary>
    internal static void MarkTree(Box changed)
    {
        for (var box = changed; box is not null; box = box.Parent)
        {
            if (box.Canvas is not { } canvas)
                continue;
            canvas.MarkTree();
            return;
        }
    }

    /// <summary>Finds the outermost canvas around this one.</summary>
    internal void FindRoot()
    {
        _root = Outermost;
        var wasSeparate = IsSeparate;
        IsSeparate = _root == this || _hasOwnOrder;
        if (wasSeparate != IsSeparate)
        {
            _isTreeStale = true;
            if (Transform.Parent is not null && Above(Transform.Parent) is { } outer)
                MarkTree(Box.Of(outer.SceneObject));
        }
        Cover(Box.Of(SceneObject));
    }

    private void Cover(Box box)
    {
        if (_root != this || _mode != CanvasMode.Screen)
        {
            box.Cover(null);
            return;
        }
        if (!_keepsOffNotches)
        {
            box.Cover(World.Ui.Size);
            return;
        }
        var (window, safe) = (World.Platform.Window.Size, World.Platform.Window.SafeArea);
        // The pivot stays in the middle of the window, so that a position means the same place on all canvases.
        box.Pivot = (window / 2 - safe.Min) / safe.Size;
        box.Cover(safe.Size / World.Ui.Scale);
    }

    /// <summary>Puts the canvas in front of its camera, so that <see cref="Camera.WorldToScreen"/> also works for the places of widgets.</summary>
    internal void FollowCamera()
    {
        if (_root != this || _mode != CanvasMode.Screen || !_camera.IsAlive())
            return;
        if (_camera.IsOrthographic)
            _camera.HalfHeight = World.Ui.Size.Y / 2;
        Transform.Rotation = _camera.Transform.Rotation;
        Transform.Position = _camera.Transform.Position + _camera.Transform.Forward * _planeDistance;
    }

    /// <summary>Brings the list of widgets up to date; false when nothing had to be done.</summary>
    internal bool RefreshTree()
    {
        foreach (var box in _boxes)
        {
            if (box.SeenSiblings == box.Transform.SiblingsVersion)
                continue;
            _isTreeStale = true;
            box.SeenSiblings = box.Transform.SiblingsVersion;
            box.MarkLayout();
        }
        if (!_isTreeStale)
            return false;
        _isTreeStale = false;
        _boxes.Clear();
        _graphics.Clear();
        _clipAreas.Clear();
        var (group, clip) = FindAbove();
        Collect(SceneObject, group, StandsOut ? null : clip);
        Drawn.Sheets.Clear();
        foreach (var graphic in _graphics)
            Drawn.Sheets.Add(graphic.Sheet);
        return true;
    }

    /// <summary>Tells the boxes that the window has become tall or wide.</summary>
    internal void FollowWindow()
    {
        foreach (var box in _boxes)
        {
            box.FollowWindow();
            box.Layout?.MarkLayout();
        }
    }

    internal void HandOver(long tick)
    {
        var place = _root.Transform;
        var hasMoved = place.Version != _seenPlace;
        if (hasMoved)
        {
            _seenPlace = place.Version;
            Matrix4x4.Invert(place.LocalToWorld, out _toCanvas);
            Drawn.MoveTo(place.LocalToWorld, tick);
        }
        (Drawn.IsInWorld, Drawn.Camera, Drawn.Layer) = (IsInWorld, _root._camera.IsAlive() ? _root._camera : null, SceneObject.Layer);
        Drawn.IsOnTop = _root._isOnTop;
        Drawn.Size = IsInWorld ? Box.Of(_root.SceneObject).Rect.Size : World.Ui.Size;
        foreach (var area in _clipAreas)
            area.Measure(_toCanvas);
        foreach (var graphic in _graphics)
            graphic.HandOver(_toCanvas, hasMoved, tick);
    }

    /// <summary>The topmost widget that takes a touch at a point of the screen.</summary>
    internal Graphic? FindHit(Vector2 screen, out Camera? camera)
    {
        camera = IsInWorld ? SeeingCamera : _root._camera;
        if (camera is { IsActiveAndEnabled: false } || !TryGetRay(screen, camera, out var ray))
            return null;
        for (var i = _graphics.Count - 1; i >= 0; i--)
        {
            if (_graphics[i].IsHit(screen, camera, ray))
                return _graphics[i];
        }
        return null;
    }

    private void Collect(SceneObject place, Group? group, ClipArea? clip)
    {
        // Models may stand among the widgets; they have no boxes.
        if (!place.TryGetComponent<Box>(out var box))
            return;
        (box.Canvas, box.SeenSiblings) = (this, place.Transform.SiblingsVersion);
        _boxes.Add(box);
        if (place.TryGetComponent<Group>(out var own) && own.IsActiveAndEnabled)
        {
            own.Outer = group;
            group = own;
        }
        var outerClip = clip;
        foreach (var component in place.Components)
        {
            if (!component.IsActiveAndEnabled)
                continue;
            if (component is Graphic graphic)
            {
                (graphic.Group, graphic.ClipArea) = (group, outerClip);
                _graphics.Add(graphic);
            }
            else if (component is ClipArea area)
            {
                area.Outer = outerClip;
                clip = area;
                _clipAreas.Add(area);
            }
        }
        foreach (var child in place.Transform.Children)
        {
            if (!child.SceneObject.IsActiveInHierarchy)
                continue;
            // A canvas with its own order draws itself, and one that is off hides what it holds.
            if (!child.SceneObject.TryGetComponent<Canvas>(out var inner) || (inner.IsActiveAndEnabled && !inner._hasOwnOrder))
                Collect(child.SceneObject, group, clip);
            else
                inner.MarkTree();
        }
    }

    /// <summary>Finds the nearest group and clip area around the canvas, and links them to those further out.</summary>
    private (Group? Group, ClipArea? Clip) FindAbove()
    {
        (Group? Nearest, Group? Last) groups = default;
        (ClipArea? Nearest, ClipArea? Last) clips = default;
        for (var level = Transform.Parent; level is not null; level = level.Parent)
        {
            if (level.SceneObject.TryGetComponent<Group>(out var group) && group.IsActiveAndEnabled)
            {
                groups.Last?.Outer = group;
                groups = (groups.Nearest ?? group, group);
            }
            if (level.SceneObject.TryGetComponent<ClipArea>(out var clip) && clip.IsActiveAndEnabled)
            {
                clips.Last?.Outer = clip;
                clips = (clips.Nearest ?? clip, clip);
            }
        }
        groups.Last?.Outer = null;
        clips.Last?.Outer = null;
        return (groups.Nearest, clips.Nearest);
    }
}
