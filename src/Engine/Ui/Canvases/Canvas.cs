using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The root of a tree of widgets. A canvas inside another one is a part of it, unless it has its own order.</summary>
public sealed partial class Canvas : Component, INeedsBox
{
    [Authored(IsMain = true)] private CanvasMode _mode;
    [Authored] private Camera? _camera;
    [Authored] private int _sortingLayer;
    [Authored] private int _order;
    [Authored] private bool _hasOwnOrder;
    [Authored] private float _planeDistance = 100;
    [Authored] private bool _isOnTop;
    [Authored] private bool _keepsOffNotches;               // leaves room for a notch in the screen

    public CanvasMode Mode
    {
        get => Outermost._mode;
        set
        {
            _mode = value;
            Reorder();
        }
    }

    /// <summary>The camera that shows the canvas. Without a camera, a canvas that covers the window is drawn over everything else.</summary>
    public Camera? Camera { get => Outermost._camera; set => _camera = value; }

    /// <summary>Of two canvases with the same camera, the one with the higher number lies above, whatever its <see cref="Order"/> is.</summary>
    public int SortingLayer { get => _sortingLayer; set => Change(ref _sortingLayer, value); }

    /// <summary>Of two canvases with the same camera and sorting layer, the one with the higher number lies above.</summary>
    public int Order { get => _order; set => Change(ref _order, value); }

    /// <summary>Whether a canvas inside another one has its own place in the order of all canvases.</summary>
    public bool HasOwnOrder { get => _hasOwnOrder; set => Change(ref _hasOwnOrder, value); }

    /// <summary>Whether a canvas in the world is seen through solids, so that no palm hides a price.</summary>
    public bool IsOnTop { get => _isOnTop; set => _isOnTop = value; }

    /// <summary>Metres from the camera to the canvas.</summary>
    public float PlaneDistance { get => _planeDistance; set => _planeDistance = value; }

    /// <summary>Pixels for each unit; 1 for a canvas in the world.</summary>
    public float Scale => Mode == CanvasMode.Screen ? World.Ui.Scale : 1;

    /// <summary>Where a point of the canvas is seen, in pixels from the lower left corner.</summary>
    /// <param name="world">The point in world coordinates.</param>
    public Vector2 GetScreenPoint(Vector3 world)
    {
        if (Mode == CanvasMode.World)
        {
            var seen = SeeingCamera?.WorldToScreen(world) ?? default;
            return new Vector2(seen.X, seen.Y);
        }
        var place = Outermost.Transform.InverseTransformPoint(world);
        return new Vector2(place.X, place.Y) * World.Ui.Scale + World.Platform.Window.Size / 2;
    }

    /// <summary>The canvas on an object or on its nearest parent with a canvas.</summary>
    internal static Canvas? Above(Transform place)
    {
        for (var level = place; level is not null; level = level.Parent)
        {
            if (level.SceneObject.TryGetComponent<Canvas>(out var canvas))
                return canvas;
        }
        return null;
    }

    /// <summary>Finds the line of sight through a point of the screen.</summary>
    internal bool TryGetRay(Vector2 screen, Camera? camera, out Ray ray)
    {
        ray = default;
        if (Mode == CanvasMode.World)
        {
            if ((camera ?? SeeingCamera) is not { } seeing)
                return false;
            ray = seeing.ScreenToRay(screen);
            return true;
        }
        var place = (screen - World.Platform.Window.Size / 2) / World.Ui.Scale;
        var root = Outermost.Transform;
        // The ray begins far in front of the canvas, since widgets may be tipped towards the player.
        ray = new Ray(root.TransformPoint(new Vector3(place, 0)) - root.Forward * 2_000, root.Forward);
        return true;
    }

    // The root is found at once, since the boxes inside need the canvas's size.
    protected internal override void OnCreated() => FindRoot();

    protected internal override void OnEnabled()
    {
        _isTreeStale = true;
        World.Ui.Add(this);
    }

    protected internal override void OnDisabled() => World.Ui.Remove(this);

    /// <summary>The outermost of the canvases around this one; this one if there are none.</summary>
    internal Canvas Outermost
    {
        get
        {
            var outermost = this;
            for (var level = Transform.Parent; level is not null; level = level.Parent)
                outermost = level.SceneObject.GetComponent<Canvas>() ?? outermost;
            return outermost;
        }
    }

    private Camera? SeeingCamera => Camera ?? World.Ui.WorldCamera;

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        Reorder();
    }

    private void Reorder()
    {
        if (IsActiveAndEnabled)
            World.Ui.MarkCanvases();
    }
}
