using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Knows everything that is drawn, and hands it over as <see cref="Pictures"/>.</summary>
public sealed partial class GraphicsSystem(World world)
{
    private readonly List<Renderer> _renderers = [];
    private readonly List<Camera> _cameras = [];
    private readonly List<DrawnMesh> _casters = [];
    private readonly List<DrawnMesh> _once = [];
    private readonly Dictionary<PropertyId, Vector4[]> _globals = [];
    private readonly List<Lamp> _lamps = [];
    private int _onceCount;

    /// <summary>What the cameras saw in the last tick, in the order in which to draw it.</summary>
    public IReadOnlyList<CameraPicture> Pictures => _pictures;

    /// <summary>All canvases from back to front.</summary>
    public List<DrawnCanvas> Canvases { get; } = [];

    /// <summary>How far the shore is from each place of the level, and how much things and cliffs darken the ground beside them.</summary>
    public GroundMap? Ground { get; set; }

    /// <summary>The map from before the last change, while the picture still shows some of it.</summary>
    public GroundMap? GroundBefore { get; set; }
    public float GroundShare { get; set; } = 1;

    /// <summary>The wave that runs over the island while land rises or a garden grows; null at other times.</summary>
    public GroundWave? Wave { get; set; }

    /// <summary>Values that belong to no single material, such as where somebody walks through the grass.</summary>
    public IReadOnlyDictionary<PropertyId, Vector4[]> Globals => _globals;

    /// <summary>For slots that have no material: shows the colours of the mesh.</summary>
    public Material PlainMaterial { get; } = new() { Name = "Solid" };

    /// <summary>Draws a mesh once, in this tick.</summary>
    public void DrawMesh(Mesh mesh, Material material, Matrix4x4 place, int layer = 0)
    {
        if (_onceCount == _once.Count)
            _once.Add(new DrawnMesh { Mesh = mesh, Slots = [new DrawnSlot { Material = material }], CastsShadow = false });
        var drawn = _once[_onceCount++];
        // A mesh that was drawn in the last tick, too, glides from its old place to the new one.
        // For this, all meshes must be drawn in the same order in each tick.
        if (drawn.Mesh != mesh || drawn.MovedAt < world.Clock.Frame - 1)
            drawn.Leap();
        (drawn.Mesh, drawn.Slots[0].Material, drawn.Layer) = (mesh, material, layer);
        drawn.MoveTo(place, world.Clock.Frame);
    }

    public void SetGlobal(PropertyId property, ReadOnlySpan<Vector4> values)
    {
        if (!_globals.TryGetValue(property, out var known) || known.Length != values.Length)
            _globals[property] = known = new Vector4[values.Length];
        values.CopyTo(known);
    }

    public void SetGlobal(PropertyId property, float value) => SetGlobal(property, [new Vector4(value, 0, 0, 0)]);

    internal void Add(Renderer renderer)
    {
        renderer.GraphicsSlot = _renderers.Count;
        _renderers.Add(renderer);
        foreach (var shape in renderer.Shapes)
        {
            shape.Layer = renderer.SceneObject.Layer;
            Add(shape);
        }
    }

    internal void Remove(Renderer renderer)
    {
        var last = _renderers[^1];
        _renderers[renderer.GraphicsSlot] = last;
        last.GraphicsSlot = renderer.GraphicsSlot;
        _renderers.RemoveAt(_renderers.Count - 1);
        renderer.GraphicsSlot = -1;
        foreach (var shape in renderer.Shapes)
            Remove(shape);
    }

    internal void Add(DrawnItem shape)
    {
        if (shape is not DrawnMesh mesh)
            return;
        mesh.CasterSlot = _casters.Count;
        _casters.Add(mesh);
    }

    internal void Remove(DrawnItem shape)
    {
        if (shape is not DrawnMesh mesh)
            return;
        var last = _casters[^1];
        _casters[mesh.CasterSlot] = last;
        last.CasterSlot = mesh.CasterSlot;
        _casters.RemoveAt(_casters.Count - 1);
        mesh.CasterSlot = -1;
    }

    internal void Add(Camera camera) => _cameras.Add(camera);
    internal void Remove(Camera camera) => _cameras.Remove(camera);

    internal void Add(Lamp lamp) => _lamps.Add(lamp);
    internal void Remove(Lamp lamp) => _lamps.Remove(lamp);
}
