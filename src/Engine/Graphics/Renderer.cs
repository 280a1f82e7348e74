using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Shows something in the world. Subclasses make shapes with <see cref="Show"/> or <see cref="ShowMesh"/>, which then follow the object.</summary>
public abstract class Renderer : Component
{
    [Authored] private List<Material> _materials = [];
    [Authored] private int _sortingLayer;
    [Authored] private int _order;
    [Authored] private bool _shinesThrough;

    private readonly List<DrawnItem> _shapes = [];
    private MaterialList? _list;
    private Transform? _parent;
    private int _seenPlace = -1;

    /// <summary>Raised when the renderer comes into sight or leaves it, but not when it is switched off.</summary>
    public event Action<bool>? VisibilityChanged;

    /// <summary>Other renderers may share these materials. To change one for this renderer alone, take <see cref="OwnMaterial"/>.</summary>
    public MaterialList Materials
    {
        get
        {
            if (_list is not null)
                return _list;
            _list = new MaterialList();
            foreach (var material in _materials)
                _list.Add(material);
            return _list;
        }
    }

    /// <summary>See-through things with a higher layer, then with a higher order, are drawn later.</summary>
    public int SortingLayer { get => _sortingLayer; set => Sort(value, _order); }
    public int Order { get => _order; set => Sort(_sortingLayer, value); }

    /// <summary>For a figure and what it carries: whether the player sees it even when something hides it, as he sees the hero behind a palm.</summary>
    public bool ShinesThrough
    {
        get => _shinesThrough;
        set
        {
            _shinesThrough = value;
            foreach (var mesh in _shapes.OfType<DrawnMesh>())
                mesh.ShinesThrough = value;
        }
    }

    /// <summary>Draws the object lower or smaller while new land rises or a garden grows; otherwise null.</summary>
    public Lift? Lift
    {
        get;
        set
        {
            field = value;
            foreach (var shape in _shapes)
                shape.Lift = value;
        }
    }

    /// <summary>Whether any camera saw the renderer in the last tick.</summary>
    public bool IsVisible { get; private set; }

    /// <summary>The bounds in the world of all that the renderer shows; its own place while it has no shapes.</summary>
    public Bounds Bounds
    {
        get
        {
            PlaceShapes();
            if (_shapes.Count == 0)
                return new Bounds(Transform.Position, Transform.Position);
            var bounds = _shapes[0].Bounds;
            for (var i = 1; i < _shapes.Count; i++)
                bounds = bounds.Include(_shapes[i].Bounds);
            return bounds;
        }
    }

    internal int GraphicsSlot { get; set; } = -1;
    internal bool IsSeen { get; set; }
    internal List<DrawnItem> Shapes => _shapes;

    /// <summary>A copy of a slot's material that belongs to this renderer alone.</summary>
    public Material OwnMaterial(int slot)
    {
        var own = Materials.Slots[slot];
        if (!own.IsOwn)
            (own.Material, own.IsOwn) = (own.Material.Copy(), true);
        return own.Material;
    }

    /// <summary>Gives one slot of this renderer a value of its own, whatever its material says.</summary>
    public void SetOverride(int slot, PropertyId property, Vector4 value) => Materials.Slots[slot].Set(property, value);
    public void SetOverride(int slot, PropertyId property, float value) => SetOverride(slot, property, new Vector4(value, 0, 0, 0));
    public void SetOverride(int slot, PropertyId property, Color value) => SetOverride(slot, property, value.ToVector());

    public void ClearOverrides()
    {
        foreach (var slot in Materials.Slots)
            slot.Clear();
    }

    protected internal override void OnEnabled()
    {
        foreach (var shape in _shapes)
            shape.Leap();
        _seenPlace = -1;
        World.Graphics.Add(this);
    }

    protected internal override void OnDisabled()
    {
        World.Graphics.Remove(this);
        IsVisible = IsSeen = false;
    }

    /// <summary>Shows a mesh with the materials of this renderer.</summary>
    protected DrawnMesh ShowMesh(Mesh mesh)
    {
        while (Materials.Count < mesh.Slots.Length)
            Materials.Add(World.Graphics.PlainMaterial);
        var shape = new DrawnMesh { Mesh = mesh, Slots = Materials.Slots, ShinesThrough = _shinesThrough };
        Show(shape);
        return shape;
    }

    protected void Show(DrawnItem shape)
    {
        shape.Order = DrawnOrder;
        (shape.Layer, shape.Lift) = (SceneObject.Layer, Lift);
        _shapes.Add(shape);
        _seenPlace = -1;
        if (IsActiveAndEnabled)
            World.Graphics.Add(shape);
    }

    protected void Hide(DrawnItem shape)
    {
        if (_shapes.Remove(shape) && IsActiveAndEnabled)
            World.Graphics.Remove(shape);
    }

    protected void HideAll()
    {
        while (_shapes.Count > 0)
            Hide(_shapes[^1]);
    }

    /// <summary>Puts the shapes where they belong. It may be called several times in a tick.</summary>
    protected internal virtual void PlaceShapes()
    {
        if (!HasMoved())
            return;
        var place = Transform.LocalToWorld;
        var tick = World.Clock.Frame;
        foreach (var shape in _shapes)
            shape.MoveTo(place, tick);
    }

    /// <summary>Whether the object has moved, got new shapes or been switched on since the last call.</summary>
    protected bool HasMoved()
    {
        if (Transform.Version == _seenPlace)
            return false;
        _seenPlace = Transform.Version;
        if (Transform.Parent == _parent)
            return true;
        _parent = Transform.Parent;
        foreach (var shape in _shapes)
            shape.Leap();
        return true;
    }

    /// <summary>Tells whether any camera saw the renderer, if that has changed.</summary>
    internal void ReportSight()
    {
        var isSeen = IsSeen;
        IsSeen = false;
        if (IsVisible == isSeen)
            return;
        IsVisible = isSeen;
        VisibilityChanged?.Invoke(isSeen);
    }

    private int DrawnOrder => _sortingLayer * 0x10000 + _order;

    private void Sort(int layer, int order)
    {
        (_sortingLayer, _order) = (layer, order);
        foreach (var shape in _shapes)
            shape.Order = DrawnOrder;
    }
}
