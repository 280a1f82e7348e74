using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Knows what can be seen and hands it over as <see cref="Pictures"/>, one for each camera.</summary>
public sealed class GraphicsSystem(World world)
{
    private readonly List<Renderer> _renderers = [];
    private readonly List<Camera> _cameras = [];
    private readonly List<DrawnMesh> _casters = [];
    private readonly List<DrawnMesh> _once = [];
    private readonly List<Renderer> _changed = [];
    private readonly List<CameraPicture> _pictures = [];
    private readonly List<CameraPicture> _spare = [];
    private readonly Dictionary<PropertyId, Vector4[]> _globals = [];
    private readonly List<Look> _looks = [];
    private readonly List<Lamp> _lamps = [];
    private readonly LevelLook _plainLevel = new();
    private int _onceCount;

    /// <summary>What each camera sees since the last tick, in the order in which to draw them.</summary>
    public IReadOnlyList<CameraPicture> Pictures => _pictures;

    /// <summary>All canvases from back to front. The interface keeps them up to date.</summary>
    public List<DrawnCanvas> Canvases { get; } = [];

    /// <summary>Light, air and water: those of the newest <see cref="Engine.Look"/> that is on.</summary>
    public LevelLook Level => _looks.Count > 0 ? _looks[^1].Level : _plainLevel;

    /// <summary>What the sea and the ground's light know of the places of this level.</summary>
    public GroundMap? Ground { get; set; }

    /// <summary>The map from before a land began to rise; the picture mixes both until <see cref="GroundShare"/> is 1.</summary>
    public GroundMap? GroundBefore { get; set; }
    public float GroundShare { get; set; } = 1;

    /// <summary>Values that every surface may read.</summary>
    public IReadOnlyDictionary<PropertyId, Vector4[]> Globals => _globals;

    /// <summary>What a slot without a material shows: the colours of the mesh in the light of the level.</summary>
    public Material PlainMaterial { get; } = new() { Name = "Solid" };

    /// <summary>Draws a mesh once, in this tick.</summary>
    public void DrawMesh(Mesh mesh, Material material, Matrix4x4 place, int layer = 0)
    {
        if (_onceCount == _once.Count)
            _once.Add(new DrawnMesh { Mesh = mesh, Slots = [new DrawnSlot { Material = material }], CastsShadow = false });
        var drawn = _once[_onceCount++];
        // Who calls every tick comes in the same order, so the mesh glides like any other.
        if (drawn.Mesh != mesh || drawn.MovedAt < world.Clock.Frame - 1)
            drawn.Leap();
        (drawn.Mesh, drawn.Slots[0].Material, drawn.Layer) = (mesh, material, layer);
        drawn.MoveTo(place, world.Clock.Frame);
    }

    /// <summary>Gives all surfaces a list of values.</summary>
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

    internal void Add(Look look) => _looks.Add(look);
    internal void Remove(Look look) => _looks.Remove(look);
    internal void Add(Lamp lamp) => _lamps.Add(lamp);
    internal void Remove(Lamp lamp) => _lamps.Remove(lamp);

    /// <summary>Finds out what each camera sees and announces changes.</summary>
    internal void FindVisible()
    {
        PlaceShapes();
        SortCameras();
        _spare.AddRange(_pictures);
        _pictures.Clear();
        foreach (var camera in _cameras)
            _pictures.Add(Look(camera));

        foreach (var renderer in _renderers)
        {
            if (renderer.IsSeen != renderer.IsVisible)
                _changed.Add(renderer);
            else
                renderer.IsSeen = false;
        }
        // Listeners may switch renderers on and off.
        foreach (var renderer in _changed)
        {
            try
            {
                if (renderer.GraphicsSlot >= 0)
                    renderer.ReportSight();
            }
            catch (Exception error)
            {
                world.Report(error, renderer);
            }
        }
        _changed.Clear();
    }

    /// <summary>Completes <see cref="Pictures"/> with the interface.</summary>
    internal void HandOver()
    {
        CameraPicture? over = null;
        foreach (var canvas in Canvases)
        {
            if (canvas.IsInWorld)
                continue;
            if (canvas.Camera is null)
                (over ??= RentPicture()).Canvases.Add(canvas);
            else if (_cameras.IndexOf(canvas.Camera) is var index and >= 0)
                _pictures[index].Canvases.Add(canvas);
        }
        if (over is not null)
        {
            (over.Clear, over.Target, over.Casters, over.Tick) = (_pictures.Count == 0 ? ClearMode.Color : ClearMode.Depth, null, [], world.Clock.Frame);
            _pictures.Add(over);
        }
        _onceCount = 0;
    }

    /// <summary>Draws what one camera sees now, in the middle of a tick.</summary>
    internal void Render(Camera camera)
    {
        PlaceShapes();
        var picture = Look(camera);
        world.Platform.Graphics.Draw([picture]);
        _spare.Add(picture);
    }

    private void PlaceShapes()
    {
        // One try for the whole run; after an exception it goes on behind the culprit.
        for (var i = 0; i < _renderers.Count; i++)
        {
            Renderer? current = null;
            try
            {
                for (; i < _renderers.Count; i++)
                {
                    current = _renderers[i];
                    current.PlaceShapes();
                }
            }
            catch (Exception error)
            {
                world.Report(error, current);
            }
        }
    }

    private CameraPicture Look(Camera camera)
    {
        var picture = RentPicture();
        camera.Describe(picture, world.Clock.Frame);
        (picture.Time, picture.Globals) = (world.Clock.Time, _globals);
        // Small pictures beside the main one do without shadows: the map of these belongs to what the player sees.
        picture.Casters = camera.Target is null ? _casters : [];
        (picture.Level, picture.Ground, picture.GroundBefore, picture.GroundShare) = (Level, Ground, GroundBefore, GroundShare);
        foreach (var lamp in _lamps)
            picture.Lamps.Add(lamp.Describe(world.Clock.Frame));
        Matrix4x4.Invert(picture.Now, out var view);
        var frustum = new Frustum(view * picture.Projection);
        foreach (var renderer in _renderers)
        {
            foreach (var shape in renderer.Shapes)
            {
                if ((camera.Layers & 1 << shape.Layer) == 0 || !frustum.Sees(shape.Bounds))
                    continue;
                renderer.IsSeen = true;
                Add(picture, shape);
            }
        }
        for (var i = 0; i < _onceCount; i++)
        {
            if ((camera.Layers & 1 << _once[i].Layer) != 0 && frustum.Sees(_once[i].Bounds))
                picture.Meshes.Add(_once[i]);
        }
        foreach (var canvas in Canvases)
        {
            if (canvas.IsInWorld && (canvas.Camera is null || canvas.Camera == camera) && (camera.Layers & 1 << canvas.Layer) != 0)
                picture.Canvases.Add(canvas);
        }
        return picture;
    }

    private static void Add(CameraPicture picture, DrawnItem shape)
    {
        if (shape is DrawnMesh mesh)
            picture.Meshes.Add(mesh);
        else if (shape is DrawnSheet sheet)
            picture.Sheets.Add(sheet);
        else if (shape is DrawnSwarm swarm)
            picture.Swarms.Add(swarm);
        else if (shape is DrawnRibbon ribbon)
            picture.Ribbons.Add(ribbon);
    }

    private CameraPicture RentPicture()
    {
        var picture = _spare.Count > 0 ? _spare[^1] : new CameraPicture();
        if (_spare.Count > 0)
            _spare.RemoveAt(_spare.Count - 1);
        picture.Reset();
        return picture;
    }

    /// <summary>By order; equal ones stay as they came on. There are few, and they are almost always sorted already.</summary>
    private void SortCameras()
    {
        for (var i = 1; i < _cameras.Count; i++)
        {
            for (var j = i; j > 0 && _cameras[j].Order < _cameras[j - 1].Order; j--)
                (_cameras[j], _cameras[j - 1]) = (_cameras[j - 1], _cameras[j]);
        }
    }
}
