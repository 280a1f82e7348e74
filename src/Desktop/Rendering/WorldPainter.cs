using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws the world as one camera sees it: solids, outlines, the sea, then what is see-through.</summary>
internal sealed unsafe partial class WorldPainter : IDisposable
{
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
    private readonly Lazy<ShadowCopier> _copier;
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
        _hidden = new MeshBatches(gl, log, _instances, 5, asHull: true);
        _ghosts = new MeshBatches(gl, log, _instances, 6, asHull: false);
        _marking = new MeshBatches(gl, log, _instances, 7, asHull: false);
        _marked = new MeshBatches(gl, log, _instances, 8, asHull: true);
        _passes = [_solids, _grounds, _marking, _outlined, _marked, _hidden, _ghosts];
        _outlines = new OutlinePainter(gl, texts, _outlined, _marked, _hidden, _ghosts);
        _singles = new SingleMeshes(gl, log, _meshes, _solidPrograms, _instances);
        _seeThrough = new SeeThroughPainter(gl, _singles, sheets);
        _copier = new(() => new ShadowCopier(gl, texts));
        _shadows = new(() => new ShadowMap(gl, log, _copier.Value, _casterPrograms, 3));
        // Pictures such as icons have a shadow map of their own. Otherwise they would spoil the kept shadows of the world.
        _shadowsAside = new(() => new ShadowMap(gl, log, _copier.Value, _casterPrograms, 4));
        _sea = new SeaPainter(gl, log, texts);
        _ground = new GroundTexture(gl, texts);
        _scene = gl.GenBuffer();
    }

    public int HiddenPasses { set => _outlines.MostHiddenPasses = value; }

    /// <summary>Whether the picture shows the same things as the window. The blurred level behind an open screen does.</summary>
    public bool IsOfWindow(CameraPicture picture) => picture.Target is null || _ofWindow == (picture.Casters, picture.Layers);

    /// <param name="between">The moment to show between the last two ticks, from 0 for the earlier one to 1 for the later one.</param>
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
        // Things with outlines are drawn after the solids that may hide them.
        _outlines.BeginMarks();
        _marking.Draw(_solidPrograms, null, common);
        _outlines.EndMarks();
        _outlines.Draw();
        _gl.DepthMask(false);
        if (picture.Level.HasSea)
            _sea.Draw(picture);
        _seeThrough.Draw(view, common);
        _gl.DepthMask(true);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
    }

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
        // With x right, y up and z ahead, the corners of a face that looks at the viewer run clockwise.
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
        if (_copier.IsValueCreated)
            _copier.Value.Dispose();
        _sea.Dispose();
        _ground.Dispose();
        _gl.DeleteBuffer(_scene);
    }

    private bool Sees(Bounds bounds) => _sight.Sees(bounds);

    private void Send(in SceneValues scene)
    {
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, _scene);
        fixed (SceneValues* values = &scene)
            _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(SceneValues), values, BufferUsageARB.StreamDraw);
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, ShaderProgram.SceneBinding, _scene);
    }
}
