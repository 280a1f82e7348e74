using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws the world as one camera sees it: solids, outlines, the sea, then what is see-through.</summary>
internal sealed unsafe class WorldPainter : IDisposable
{
    private const float WaterReach = 0.3f;          // metres above the sea that still look wet

    // The engine's depth runs from 0 to 1, that of the graphics card from -1 to 1.
    private static readonly Matrix4x4 DeviceDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    private readonly GL _gl;
    private readonly SheetPainter _sheets;
    private readonly ProgramSet _solidPrograms, _groundPrograms, _casterPrograms;
    private readonly StreamBuffer<MeshInstance> _instances;
    private readonly JointBuffer _joints;
    private readonly MeshShelf _meshes;
    private readonly MeshBatches _solids, _grounds, _marking, _outlined, _marked, _hidden, _ghosts;
    private readonly MeshBatches[] _passes;
    private readonly OutlinePainter _outlines;
    private readonly SingleMeshes _singles;
    private readonly SeeThroughPainter _seeThrough;
    private readonly List<(DrawnMesh Mesh, int Slot, int Copy)> _own = [];
    private readonly Lazy<ShadowMap> _shadows, _shadowsAside;
    private readonly SeaPainter _sea;
    private readonly GroundTexture _ground;
    private readonly uint _scene;
    private (IReadOnlyList<DrawnMesh>? Casters, int Layers) _ofWindow;
    private Frustum _sight;

    public WorldPainter(GL gl, DrawLog log, Graveyard graveyard, ShaderText texts, SheetPainter sheets)
    {
        (_gl, _sheets) = (gl, sheets);
        _solidPrograms = new ProgramSet(gl, texts, "solid.vert", "solid.frag");
        _groundPrograms = new ProgramSet(gl, texts, "ground.vert", "ground.frag");
        _casterPrograms = new ProgramSet(gl, texts, "caster.vert", "nothing.frag");
        _instances = new StreamBuffer<MeshInstance>(gl, BufferTargetARB.ArrayBuffer);
        _joints = new JointBuffer(gl);
        _meshes = new MeshShelf(gl, graveyard, _joints);
        _solids = new MeshBatches(gl, log, _instances, 0, asHull: false) { Sees = Sees };
        _grounds = new MeshBatches(gl, log, _instances, 1, asHull: false) { Sees = Sees };
        _outlined = new MeshBatches(gl, log, _instances, 2, asHull: true);
        _hidden = new MeshBatches(gl, log, _instances, 7, asHull: true);
        _ghosts = new MeshBatches(gl, log, _instances, 8, asHull: false);
        _marking = new MeshBatches(gl, log, _instances, 9, asHull: false);
        _marked = new MeshBatches(gl, log, _instances, 10, asHull: true);
        _passes = [_solids, _grounds, _marking, _outlined, _marked, _hidden, _ghosts];
        _outlines = new OutlinePainter(gl, texts, _outlined, _marked, _hidden, _ghosts);
        _singles = new SingleMeshes(gl, log, _meshes, _solidPrograms, _instances);
        _seeThrough = new SeeThroughPainter(gl, _singles, sheets);
        _shadows = new(() => new ShadowMap(gl, log, texts, _casterPrograms, _instances, 3));
        // Pictures of single models must not spoil what is kept of the world.
        _shadowsAside = new(() => new ShadowMap(gl, log, texts, _casterPrograms, _instances, 5));
        _sea = new SeaPainter(gl, log, texts);
        _ground = new GroundTexture(gl, graveyard, texts);
        _scene = gl.GenBuffer();
    }

    /// <summary>Whether it shows the same things as the window, like the background of a screen. Then it takes the shadows that are kept.</summary>
    public bool IsOfWindow(CameraPicture picture) => picture.Target is null || _ofWindow == (picture.Casters, picture.Layers);

    /// <param name="between">How far the picture lies from the last but one tick (0) to the last (1).</param>
    public void Draw(CameraPicture picture, float between, DrawTarget target, in PictureQuality quality)
    {
        var place = between < 1 ? Matrix4x4.Lerp(picture.Before, picture.Now, between) : picture.Now;
        Matrix4x4.Invert(place, out var view);
        _sight = new Frustum(view * picture.Projection);
        view = view * picture.Projection * DeviceDepth;
        var scene = new SceneValues(picture, between, place, view);
        if (picture.Target is null && picture.Meshes.Count > 0)
            _ofWindow = (picture.Casters, picture.Layers);
        var shadows = quality.Shadows == ShadowKind.Disabled || picture.Casters.Count == 0 ? null : IsOfWindow(picture) ? _shadows.Value : _shadowsAside.Value;
        shadows?.Aim(picture, place, quality, ref scene);

        Collect(picture, between, place);
        shadows?.Collect(picture, _sight, _meshes, quality.HasSwayingShadows);
        _seeThrough.Build(picture, between, place);
        Send(scene);
        _instances.Send();
        _joints.Send();
        _sheets.Send();

        _joints.Bind(Units.Joints);
        _ground.Prepare(picture, scene.Wave, scene.Ground);
        shadows?.Draw(_meshes);
        (shadows ?? _shadows.Value).Bind();
        Begin(picture, target);
        var common = (picture.Lamps.Count > 0 ? ShaderOptions.Lamps : 0) | (quality.Shadows == ShadowKind.All ? ShaderOptions.SoftShadows : 0);
        _solids.Draw(_solidPrograms, null, common);
        _grounds.Draw(_groundPrograms, null, common);
        foreach (var (mesh, slot, copy) in CollectionsMarshal.AsSpan(_own))
            _singles.DrawOwn(mesh, slot, copy, common, picture);
        // After all that may hide them.
        _outlines.BeginMarks();
        _marking.Draw(_solidPrograms, null, common);
        _outlines.EndMarks();
        _outlines.Draw();
        _gl.DepthMask(false);
        if (picture.Level.HasSea)
            _sea.Draw(picture.Level);
        _seeThrough.Draw(view, common);
        _gl.DepthMask(true);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
    }

    /// <summary>Clears the target for a picture. Where nothing of a world is seen, that is all of it.</summary>
    public void Begin(CameraPicture picture, DrawTarget target)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        _gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        var depths = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        var color = picture.Background;
        _gl.ClearColor(color.R, color.G, color.B, color.A);
        if (picture.Clear != ClearMode.Nothing)
            _gl.Clear(picture.Clear == ClearMode.Color ? depths | ClearBufferMask.ColorBufferBit : depths);
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthFunc(DepthFunction.Lequal);
        _gl.Enable(EnableCap.CullFace);
        // With x right, y up and z ahead, faces that show themselves run clockwise.
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.CullFace(TriangleFace.Back);
    }

    public void RehearseRisingLand() => _ground.Rehearse();

    public void Dispose()
    {
        _solidPrograms.Dispose();
        _groundPrograms.Dispose();
        _casterPrograms.Dispose();
        _outlines.Dispose();
        foreach (var pass in _passes)
            pass.Dispose();
        _instances.Dispose();
        _joints.Dispose();
        foreach (var shadows in (ReadOnlySpan<Lazy<ShadowMap>>)[_shadows, _shadowsAside])
        {
            if (shadows.IsValueCreated)
                shadows.Value.Dispose();
        }
        _sea.Dispose();
        _ground.Dispose();
        _gl.DeleteBuffer(_scene);
    }

    /// <summary>Whether even the flattest look into the picture falls steeply.</summary>
    private static bool LooksDown(in Matrix4x4 place, in Matrix4x4 projection)
    {
        if (projection.M44 != 0)
            return false;
        for (var corner = 0; corner < 4; corner++)
        {
            var ahead = new Vector3(((corner & 1) * 2 - 1) / projection.M11, ((corner & 2) - 1) / projection.M22, 1);
            if (Vector3.Normalize(Vector3.TransformNormal(ahead, place)).Y > -MeshInstance.LeastFall)
                return false;
        }
        return true;
    }

    private bool Sees(Bounds bounds) => _sight.Sees(bounds);

    /// <summary>Sorts what is in the picture into the passes that draw it.</summary>
    private void Collect(CameraPicture picture, float between, in Matrix4x4 place)
    {
        _instances.Clear();
        _joints.Clear();
        _seeThrough.Clear();
        _own.Clear();
        foreach (var pass in _passes)
            pass.Clear();
        _solids.LooksDown = _marking.LooksDown = _outlined.LooksDown = _marked.LooksDown = _hidden.LooksDown = LooksDown(place, picture.Projection);
        _meshes.Begin(picture, between);
        var wetUpTo = picture is { Level.HasSea: true, Ground.Sea: var sea } ? sea + WaterReach : float.NegativeInfinity;
        var eye = place.Translation;
        _solids.Viewer = _marking.Viewer = picture.Projection.M44 == 1 ? new Vector4(-place.M31, -place.M32, -place.M33, 0) : new Vector4(eye, 1);
        foreach (var mesh in CollectionsMarshal.AsSpan(picture.Meshes))
        {
            var marksItself = MarksItself(mesh);
            for (var slot = 0; slot < mesh.Slots.Count; slot++)
                Add(mesh, slot, eye, mesh.Bounds.Min.Y < wetUpTo, marksItself);
            // In a portrait nobody gets lost, and the pack would shine through the face.
            if (mesh.ShinesThrough && picture.Target is null)
                AddHidden(mesh);
        }
        foreach (var swarm in CollectionsMarshal.AsSpan(picture.Swarms))
        {
            if (swarm.Mesh is not null)
                AddSwarm(swarm, between);
            else
                _seeThrough.Add(swarm, eye);
        }
        foreach (var sheet in CollectionsMarshal.AsSpan(picture.Sheets))
            _seeThrough.Add(sheet, eye);
        foreach (var ribbon in CollectionsMarshal.AsSpan(picture.Ribbons))
            _seeThrough.Add(ribbon, eye);
        foreach (var pass in _passes)
            pass.Pack();
    }

    /// <summary>Whether it has an outline and is solid otherwise, so that the line knows where it is seen once it is drawn.</summary>
    private static bool MarksItself(DrawnMesh mesh)
    {
        var hasOutline = false;
        for (var i = 0; i < mesh.Slots.Count; i++)
        {
            var slot = mesh.Slots[i];
            if (slot.Material.Surface == Surface.Outline)
                hasOutline = true;
            else if (slot.Material.Surface == Surface.Clear || slot.MainColor.A < 1 || slot.Others is not null || !slot.Material.Values.IsEmpty)
                return false;
        }
        return hasOutline && mesh.Slots.Count > mesh.Mesh.Slots.Length;
    }

    private void Add(DrawnMesh mesh, int number, Vector3 eye, bool isWet, bool marksItself)
    {
        var slot = mesh.Slots[number];
        if (slot.MainColor.A <= 0 || mesh.Mesh.Indices.Length == 0)
            return;
        var device = _meshes.Find(mesh.Mesh);
        var options = mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        if (slot.Material.Surface == Surface.Outline)
            (marksItself ? _marked : _outlined).Add(device, device.Slots.Length - 1, options, _meshes.Describe(mesh, slot));
        else if (slot.Material.Surface == Surface.Clear || slot.MainColor.A < 1)
            _seeThrough.Add(mesh, eye, number);
        else if (slot.Others is not null || !slot.Material.Values.IsEmpty)
            _own.Add((mesh, number, _singles.Add(mesh, number)));
        else if (device.IsGround)
            _grounds.Add(device, number, ShaderOptions.None, _meshes.Describe(mesh, slot));
        else
            (marksItself ? _marking : _solids).Add(device, number, isWet ? options | ShaderOptions.Water : options, _meshes.Describe(mesh, slot));
    }

    private void AddHidden(DrawnMesh mesh)
    {
        if (mesh.Slots[0].MainColor.A <= 0)
            return;
        var (device, copy) = (_meshes.Find(mesh.Mesh), _meshes.Describe(mesh, mesh.Slots[0]));
        var options = mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        _hidden.Add(device, device.Slots.Length - 1, options, copy);
        _ghosts.Add(device, device.Slots.Length - 1, options, copy);
    }

    private void AddSwarm(DrawnSwarm swarm, float between)
    {
        var device = _meshes.Find(swarm.Mesh!);
        var glow = swarm.Material is null ? 0 : swarm.Material.Surface == Surface.Flat ? 1 : swarm.Material.Glow;
        foreach (ref readonly var member in swarm.Members)
        {
            var place = Matrix4x4.CreateScale(member.Size) * Matrix4x4.CreateFromQuaternion(member.Turn);
            place.Translation = member.Position - member.Step * (1 - between);
            var copy = new MeshInstance { Tint = member.Color with { A = 255 }, Surface = new Color(glow, 0, 0) };
            copy.Place(place);
            _solids.Add(device, 0, ShaderOptions.None, copy);
        }
    }

    private void Send(in SceneValues scene)
    {
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, _scene);
        fixed (SceneValues* values = &scene)
            _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(SceneValues), values, BufferUsageARB.StreamDraw);
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, ShaderProgram.SceneBinding, _scene);
    }
}
