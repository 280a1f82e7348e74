using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws the world as one camera sees it: solids, outlines, the sea, see-through things, canvases that stand there.</summary>
internal sealed unsafe class WorldPainter : IDisposable
{
    private const float FullGrass = 2.1f;           // the height value of grass that nobody has cut
    private const int MostWalkers = 64;
    private const float WaterReach = 0.3f;          // metres above the sea that still look wet

    // The engine's depth runs from 0 to 1, that of the graphics card from -1 to 1.
    private static readonly Matrix4x4 DeviceDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    private readonly GL _gl;
    private readonly SheetPainter _sheets;
    private readonly DrawLog _log;
    private readonly ProgramSet _solidPrograms, _groundPrograms, _outlinePrograms;
    private readonly StreamBuffer<MeshInstance> _instances;
    private readonly JointBuffer _joints;
    private readonly MeshShelf _meshes;
    private readonly MeshBatches _solids, _grounds, _outlines;
    private readonly Lazy<ShadowMap> _shadows, _shadowsAside;
    private readonly SeaPainter _sea;
    private readonly GroundTexture _ground;
    private readonly uint _scene;
    private readonly List<SeeThrough> _seeThrough = [];
    private readonly List<int> _marks = [];
    private readonly List<(DrawnMesh Mesh, int Slot, int Copy)> _alone = [];
    private readonly Action<ShaderProgram> _prepare, _markOutlined, _drawOutline;

    public WorldPainter(GL gl, DrawLog log, Graveyard graveyard, ShaderText texts, SheetPainter sheets)
    {
        (_gl, _log, _sheets) = (gl, log, sheets);
        _solidPrograms = new ProgramSet(gl, texts, "solid.vert", "solid.frag");
        _groundPrograms = new ProgramSet(gl, texts, "ground.vert", "ground.frag");
        _outlinePrograms = new ProgramSet(gl, texts, "outline.vert", "outline.frag");
        _instances = new StreamBuffer<MeshInstance>(gl, BufferTargetARB.ArrayBuffer);
        _joints = new JointBuffer(gl);
        _meshes = new MeshShelf(gl, graveyard, _joints);
        _solids = new MeshBatches(gl, log, _instances, 0);
        _grounds = new MeshBatches(gl, log, _instances, 1);
        _outlines = new MeshBatches(gl, log, _instances, 2);
        _shadows = new(() => new ShadowMap(gl, log, graveyard, texts, _instances, 3));
        // Pictures of single models must not spoil what is kept of the world.
        _shadowsAside = new(() => new ShadowMap(gl, log, graveyard, texts, _instances, 5));
        _sea = new SeaPainter(gl, log, texts);
        _ground = new GroundTexture(gl, graveyard, texts);
        _scene = gl.GenBuffer();
        _prepare = static program =>
        {
            program.Set("uShadowMap", Units.Shadow);
            program.Set("uGroundMap", Units.Ground);
            program.Set("uJoints", Units.Joints);
        };
        _markOutlined = static program => SetOutline(program, 0);
        _drawOutline = static program => SetOutline(program, 1);
    }

    public PictureQuality Quality { get; set; } = PictureQuality.Best;

    /// <param name="between">How far the picture lies from the last but one tick (0) to the last (1).</param>
    public void Draw(CameraPicture picture, float between, DrawTarget target)
    {
        var place = between < 1 ? Matrix4x4.Lerp(picture.Before, picture.Now, between) : picture.Now;
        Matrix4x4.Invert(place, out var view);
        view = view * picture.Projection * DeviceDepth;
        var scene = Describe(picture, between, place, view);
        var common = (picture.Lamps.Count > 0 ? ShaderOptions.Lamps : 0) | (Quality.Shadows == ShadowKind.All ? ShaderOptions.SoftShadows : 0);

        var shadows = Quality.Shadows == ShadowKind.Disabled || picture.Casters.Count == 0 ? null : picture.Target is null ? _shadows.Value : _shadowsAside.Value;
        if (shadows is not null)
        {
            (shadows.FinestTexel, shadows.MostTiles, shadows.Sways) = (Quality.ShadowTexel, Quality.ShadowTiles, Quality.HasSwayingShadows);
            shadows.Aim(picture, place, new Vector3(scene.SunFrom.X, scene.SunFrom.Y, scene.SunFrom.Z), ref scene);
        }
        Collect(picture, between, place);
        shadows?.Collect(picture, _meshes);
        BuildSeeThrough(picture, between, place, scene);
        SendScene(scene);
        _instances.Send();
        _joints.Send();
        _sheets.Send();
        _joints.Bind(Units.Joints);
        _ground.Prepare(picture);
        shadows?.Draw(_meshes);
        (shadows ?? _shadows.Value).Bind();

        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        _gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        Clear(picture);
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthFunc(DepthFunction.Lequal);
        _gl.Enable(EnableCap.CullFace);
        // With x right, y up and z ahead, faces that show themselves run clockwise.
        _gl.FrontFace(FrontFaceDirection.CW);
        _gl.CullFace(TriangleFace.Back);
        _solids.Draw(_solidPrograms, _prepare, common, asHull: false);
        _grounds.Draw(_groundPrograms, _prepare, common, asHull: false);
        foreach (var (mesh, slot, copy) in CollectionsMarshal.AsSpan(_alone))
            DrawAlone(mesh, slot, copy, common, picture);
        if (!_outlines.IsEmpty)
            DrawOutlines();
        _gl.DepthMask(false);
        if (picture.Level.HasSea)
            _sea.Draw(picture.Level, common & ShaderOptions.SoftShadows);
        DrawSeeThrough(view, common);
        _gl.DepthMask(true);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.CullFace);
    }

    public void Dispose()
    {
        _solidPrograms.Dispose();
        _groundPrograms.Dispose();
        _outlinePrograms.Dispose();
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

    private static void SetOutline(ShaderProgram program, float width)
    {
        program.Set("uJoints", Units.Joints);
        program.Set("uWidth", width);
    }

    private void Clear(CameraPicture picture)
    {
        const ClearBufferMask Depths = ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit;
        if (picture.Clear == ClearMode.Nothing)
            return;
        var color = picture.Background;
        _gl.ClearColor(color.R, color.G, color.B, color.A);
        _gl.Clear(picture.Clear == ClearMode.Color ? ClearBufferMask.ColorBufferBit | Depths : Depths);
    }

    private static SceneValues Describe(CameraPicture picture, float between, in Matrix4x4 place, in Matrix4x4 view)
    {
        var level = picture.Level;
        var size = picture.Ground?.Size ?? 1000;
        var shift = new Vector2(0.5f) - (picture.Ground?.Center ?? Vector2.Zero) / size;
        var haze = level.Haze;
        var scene = new SceneValues
        {
            View = view,
            // The sea and the wind repeat after an hour, before the numbers of the card become too coarse.
            Eye = new Vector4(place.Translation, (float)((picture.Time + (between - 1) * Clock.Step) % 3600)),
            SunFrom = new Vector4(Vector3.Normalize(level.SunFrom), picture.Ground?.Sea ?? -0.7f),
            Sun = new Vector4(level.Sun, level.HasSea ? 1 : 0),
            Sky = new Vector4(level.Sky, 0),
            Bounce = new Vector4(level.Bounce, 0),
            Haze = new Vector4(Linear(haze.Color), picture.HasFog ? haze.Most : 0),
            HazeRange = new Vector4(haze.Start, 1 / MathF.Max(haze.End - haze.Start, 0.01f), 0, 0),
            Ground = new Vector4(1 / size, size * 0.8f, shift.X, shift.Y),
        };
        for (var i = 0; i < Math.Min(picture.Lamps.Count, SceneValues.MostLamps); i++)
        {
            var lamp = picture.Lamps[i];
            scene.LampPlaces[i] = new Vector4(Vector3.Lerp(lamp.Before, lamp.Now, between), 1 / MathF.Max(lamp.Reach, 0.01f));
            scene.LampColors[i] = new Vector4(lamp.Color, 0);
        }
        return scene;
    }

    private static Vector3 Linear(Color color) => new(color.R * color.R, color.G * color.G, color.B * color.B);

    /// <summary>Sorts what is in the picture into the passes that draw it.</summary>
    private void Collect(CameraPicture picture, float between, in Matrix4x4 place)
    {
        _instances.Clear();
        _joints.Clear();
        _seeThrough.Clear();
        _alone.Clear();
        _solids.Clear();
        _grounds.Clear();
        _outlines.Clear();
        _solids.LooksDown = LooksDown(place, picture.Projection);
        _meshes.Begin(picture, between);
        var wetUpTo = picture.Level.HasSea ? (picture.Ground?.Sea ?? -0.7f) + WaterReach : float.NegativeInfinity;
        var eye = place.Translation;
        foreach (var mesh in CollectionsMarshal.AsSpan(picture.Meshes))
        {
            var device = _meshes.Find(mesh.Mesh);
            var options = (mesh.Joints is null ? 0 : ShaderOptions.Joints) | (mesh.Bounds.Min.Y < wetUpTo ? ShaderOptions.Water : 0);
            for (var i = 0; i < mesh.Slots.Count; i++)
            {
                var slot = mesh.Slots[i];
                if (slot.Material.Surface == Surface.Clear || slot.MainColor.A < 1 && slot.Material.Surface != Surface.Outline)
                    _seeThrough.Add(new SeeThrough(mesh, i, Vector3.DistanceSquared(mesh.Bounds.Center, eye)));
                else if (slot.Material.Surface == Surface.Outline)
                    _outlines.Add(device, device.Slots.Length - 1, options & ShaderOptions.Joints, _meshes.Describe(mesh, slot));
                else if (slot.Others is not null || !slot.Material.Values.IsEmpty)
                    _alone.Add((mesh, i, 0));
                else if (device.IsGround)
                    _grounds.Add(device, i, ShaderOptions.None, _meshes.Describe(mesh, slot));
                else
                    _solids.Add(device, i, options, _meshes.Describe(mesh, slot));
            }
        }
        foreach (var swarm in CollectionsMarshal.AsSpan(picture.Swarms))
        {
            if (swarm.Mesh is not null)
                AddSwarm(swarm, between);
            else
                _seeThrough.Add(new SeeThrough(swarm, 0, Vector3.DistanceSquared(swarm.Bounds.Center, eye)));
        }
        foreach (var sheet in CollectionsMarshal.AsSpan(picture.Sheets))
            _seeThrough.Add(new SeeThrough(sheet, 0, Vector3.DistanceSquared(sheet.Bounds.Center, eye)));
        foreach (var ribbon in CollectionsMarshal.AsSpan(picture.Ribbons))
            _seeThrough.Add(new SeeThrough(ribbon, 0, Vector3.DistanceSquared(ribbon.Bounds.Center, eye)));
        _solids.Pack();
        _grounds.Pack();
        _outlines.Pack();
        foreach (ref var item in CollectionsMarshal.AsSpan(_alone))
        {
            item.Copy = _instances.Count;
            _instances.Add(_meshes.Describe(item.Mesh, item.Mesh.Slots[item.Slot]));
        }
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

    /// <summary>Puts all see-through things and the canvases of the world in order, and their flat parts into the painter.</summary>
    private void BuildSeeThrough(CameraPicture picture, float between, in Matrix4x4 place, in SceneValues scene)
    {
        _seeThrough.Sort(SeeThrough.BackToFront);
        _sheets.Clear();
        _marks.Clear();
        var eye = new Vector3(scene.Eye.X, scene.Eye.Y, scene.Eye.Z);
        var (right, up) = (new Vector3(place.M11, place.M12, place.M13), new Vector3(place.M21, place.M22, place.M23));
        foreach (var (item, slot, _) in CollectionsMarshal.AsSpan(_seeThrough))
        {
            if (item is DrawnMesh mesh)
            {
                // Meshes stand in the instance buffer instead, one after the other.
                _marks.Add(_instances.Count);
                _instances.Add(_meshes.Describe(mesh, mesh.Slots[slot]));
                continue;
            }
            _marks.Add(_sheets.Mark());
            if (item is DrawnSheet sheet)
                _sheets.Add(sheet, sheet.At(between, picture.Tick));
            else if (item is DrawnRibbon ribbon)
                _sheets.AddRibbon(ribbon, eye);
            else if (item is DrawnSwarm swarm)
            {
                foreach (ref readonly var member in swarm.Members)
                    _sheets.AddSpot(member.Position - member.Step * (1 - between), right, up, member.Size / 2, member.Color);
            }
        }
        _marks.Add(_sheets.Mark());
        foreach (var canvas in CollectionsMarshal.AsSpan(picture.Canvases))
        {
            if (!canvas.IsInWorld)
                continue;
            var stand = canvas.At(between, picture.Tick);
            foreach (var sheet in CollectionsMarshal.AsSpan(canvas.Sheets))
                _sheets.Add(sheet, sheet.At(between, picture.Tick), stand);
        }
        _marks.Add(_sheets.Mark());
    }

    /// <summary>Draws lines around things: where the grown shape shows beyond the shape itself.</summary>
    private void DrawOutlines()
    {
        _gl.Enable(EnableCap.StencilTest);
        _gl.StencilFunc(StencilFunction.Always, 1, 0xff);
        _gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        _gl.ColorMask(false, false, false, false);
        _gl.DepthMask(false);
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(-1, -4);
        _outlines.Draw(_outlinePrograms, _markOutlined, ShaderOptions.None, asHull: true);
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _gl.ColorMask(true, true, true, true);
        _gl.DepthMask(true);
        _gl.StencilFunc(StencilFunction.Notequal, 1, 0xff);
        _gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        _outlines.Draw(_outlinePrograms, _drawOutline, ShaderOptions.None, asHull: true);
        _gl.Disable(EnableCap.StencilTest);
    }

    private void DrawSeeThrough(in Matrix4x4 view, ShaderOptions common)
    {
        var items = CollectionsMarshal.AsSpan(_seeThrough);
        for (var i = 0; i < items.Length;)
        {
            var end = i + 1;
            if (items[i].Item is DrawnMesh mesh)
            {
                // All parts of one thing together: only its outside is seen.
                while (end < items.Length && items[end].Item is DrawnMesh next && next.Slots == mesh.Slots)
                    end++;
                DrawClear(i, end, common);
            }
            else
            {
                while (end < items.Length && items[end].Item is not DrawnMesh)
                    end++;
                _sheets.Draw(_marks[i], end < items.Length ? FindMark(end) : _marks[^2], view);
            }
            i = end;
        }
        _sheets.Draw(_marks[^2], _marks[^1], view);
    }

    /// <summary>Where the flat things before a mesh end.</summary>
    private int FindMark(int item)
    {
        while (item < _seeThrough.Count && _seeThrough[item].Item is DrawnMesh)
            item++;
        return _marks[item];
    }

    private void DrawClear(int from, int to, ShaderOptions common)
    {
        _gl.Enable(EnableCap.CullFace);
        _gl.DepthMask(true);
        _gl.ColorMask(false, false, false, false);
        DrawClearMeshes(from, to, common);
        _gl.DepthMask(false);
        _gl.ColorMask(true, true, true, true);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        DrawClearMeshes(from, to, common);
        _gl.Disable(EnableCap.Blend);
    }

    private void DrawClearMeshes(int from, int to, ShaderOptions common)
    {
        for (var i = from; i < to; i++)
        {
            var mesh = (DrawnMesh)_seeThrough[i].Item;
            _prepare(UseFor(mesh, ShaderOptions.Clear | common));
            DrawOne(mesh, _seeThrough[i].Slot, _marks[i]);
        }
    }

    /// <summary>Draws a mesh that has values of its own beside its colours.</summary>
    private void DrawAlone(DrawnMesh mesh, int slot, int copy, ShaderOptions common, CameraPicture picture)
    {
        var program = UseFor(mesh, ShaderOptions.Own | common);
        _prepare(program);
        var look = mesh.Slots[slot];
        var lean = Find("_GrainAgentDirection", Vector4.Zero);
        program.Set("uGrass", lean with { W = Find("_GrassHeight", new Vector4(FullGrass)).X / FullGrass });
        program.Set("uFill", new Vector4(Find("_FillStart", Vector4.Zero).X, Find("_FillEnd", Vector4.Zero).X, Find("_FillState", Vector4.One).X, 0));
        program.Set("uFillColor", Find("_FillColor", Vector4.One));
        var count = picture.Globals.TryGetValue("_NumberOfGrassAgents", out var number) ? (int)number[0].X : 0;
        if (count > 0 && picture.Globals.TryGetValue("_Positions", out var places))
            program.Set("uWalkers", places.AsSpan(0, Math.Min(places.Length, MostWalkers)));
        program.Set("uWalkerCount", Math.Clamp(count, 0, MostWalkers));
        DrawOne(mesh, slot, copy);

        Vector4 Find(PropertyId property, Vector4 otherwise) =>
            look.Others is { } own && own.TryGet(property, out Vector4 value) || look.Material.Values.TryGet(property, out value) ? value : otherwise;
    }

    private ShaderProgram UseFor(DrawnMesh mesh, ShaderOptions options) => _solidPrograms.Use(
        options | (mesh.Joints is null ? 0 : ShaderOptions.Joints) | (_meshes.Find(mesh.Mesh).Sways ? ShaderOptions.Sway : 0), out _);

    private void DrawOne(DrawnMesh mesh, int slot, int copy)
    {
        var device = _meshes.Find(mesh.Mesh);
        var part = device.Slots[Math.Min(slot, device.Slots.Length - 1)];
        _gl.BindVertexArray(device.Surface);
        _gl.BindBuffer(BufferTargetARB.ArrayBuffer, _instances.Id);
        MeshBatches.Point(_gl, copy);
        _gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)part.Count, DrawElementsType.UnsignedInt, (void*)(part.Start * sizeof(uint)), 1);
        _log.Add(part.Count / 3);
    }

    private void SendScene(in SceneValues scene)
    {
        _gl.BindBuffer(BufferTargetARB.UniformBuffer, _scene);
        fixed (SceneValues* values = &scene)
            _gl.BufferData(BufferTargetARB.UniformBuffer, (nuint)sizeof(SceneValues), values, BufferUsageARB.StreamDraw);
        _gl.BindBufferBase(BufferTargetARB.UniformBuffer, ShaderProgram.SceneBinding, _scene);
    }
}
