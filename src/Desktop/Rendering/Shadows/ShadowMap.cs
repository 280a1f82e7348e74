using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// The shadows of the sun. The map shows the ground as the sun sees it. What stands still is drawn once, when its tile comes
/// into sight, and kept; what moves is drawn over a copy of that in every picture.
/// </summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    private const float Top = 30;                   // metres above the sea's zero that still cast shadows
    private const float Depth = 36;
    private const int SettleTicks = 30;             // until something that moved counts as standing still
    private const int SmallSettleTicks = 300;       // most goods are picked up before that
    private const float Small = 1.5f;               // metres from corner to corner
    private const int Fluent = 15;                  // ticks between pictures that seem to move

    private readonly GL _gl;
    private readonly ProgramSet _casters;
    private readonly StreamBuffer<MeshInstance> _stillInstances;
    private readonly MeshBatches _still, _moving;
    private readonly ShadowTarget _kept, _shown;
    private readonly ShadowCopier _copier;
    private readonly ShadowTiles _tiles = new();
    private readonly Action<ShaderProgram> _prepare;
    private readonly List<KnownMesh> _standing = [];
    private readonly List<KnownMesh> _come = [];
    private readonly List<Rect> _movingGround = [];
    private readonly List<ShadowPart> _spoilt = [];
    private ShadowSlant _slant;
    private Vector4 _part;
    private Rect _drawnGround;
    private long _pictures;
    private long _tick;
    private bool _isFluent;                         // not for icons, nor for pictures of a film

    /// <param name="kind">The first of two numbers for its <see cref="MeshBatches"/>.</param>
    public ShadowMap(GL gl, DrawLog log, ShaderText texts, ProgramSet casters, StreamBuffer<MeshInstance> instances, int kind)
    {
        _gl = gl;
        _casters = casters;
        _copier = new ShadowCopier(gl, texts);
        _stillInstances = new StreamBuffer<MeshInstance>(gl, BufferTargetARB.ArrayBuffer);
        _still = new MeshBatches(gl, log, _stillInstances, kind, asHull: true) { Sees = bounds => _slant.Cast(bounds).Overlaps(_drawnGround) };
        _moving = new MeshBatches(gl, log, instances, kind + 1, asHull: true);
        _kept = new ShadowTarget(gl, isCompared: false);
        _shown = new ShadowTarget(gl, isCompared: true);
        _prepare = program => program.Set("uPart", _part);
    }

    /// <summary>Finds the ground that the camera sees, and tells the shaders where to look.</summary>
    /// <param name="place">From the camera's space into the world.</param>
    public void Aim(CameraPicture picture, in Matrix4x4 place, in PictureQuality quality, ref SceneValues scene)
    {
        _pictures++;
        if (picture.Tick != _tick)
            (_isFluent, _tick) = (picture.Tick - _tick is > 0 and <= Fluent, picture.Tick);
        var slant = ShadowSlant.From(new Vector3(scene.SunFrom.X, scene.SunFrom.Y, scene.SunFrom.Z));
        if (slant != _slant)
            _tiles.Forget();
        _slant = slant;
        _still.LooksDown = _moving.LooksDown = scene.SunFrom.Y > MeshInstance.LeastFall;
        _still.Viewer = _moving.Viewer = scene.SunFrom with { W = 0 };
        if (_tiles.Aim(slant.See(place, picture.Projection), quality.ShadowTexel, quality.ShadowTiles))
            BeginAnew();
        scene.ShadowSlant = new Vector4(slant.Shift, Top, 1 / Depth);
        scene.HazeRange.Z = ShadowSlant.Farthest;
        scene.ShadowFrom = new Vector4(_tiles.Origin, 0, 0);
        scene.ShadowScale = new Vector4(Vector2.One / _tiles.Size, 1f / _tiles.Width, 1f / _tiles.Height);
    }

    /// <summary>Sorts out what stands still and collects what moves.</summary>
    /// <param name="sways">Whether crowns cast shadows that sway with them; they are drawn anew in every picture then.</param>
    public void Collect(CameraPicture picture, in Frustum sight, MeshShelf meshes, bool sways)
    {
        _moving.Clear();
        foreach (var ground in _movingGround)
            _tiles.Locate(ground, _spoilt);
        _movingGround.Clear();
        var casters = picture.Casters;
        for (var i = 0; i < casters.Count; i++)
        {
            var mesh = casters[i];
            if (!mesh.CastsShadow || mesh.Mesh.Indices.Length == 0 || (picture.Layers & 1 << mesh.Layer) == 0
                || mesh.Slots[0].Material.Surface is not (Surface.Solid or Surface.Flat))
            {
                continue;
            }
            var known = KnownMesh.Of(mesh);
            known.CastIn = _pictures;
            if (mesh is { Joints: null, Lift: null, RisesWithWave: false } && !(sways && meshes.Find(mesh.Mesh).HasSwayingShadow) && HasSettled(known, picture.Tick))
                Keep(known);
            else
                AddMoving(known, sight, meshes);
        }
        ForgetGone();
        _moving.Pack();
    }

    /// <summary>Brings the map up to date. The copies of what moves must have been sent.</summary>
    public void Draw(MeshShelf meshes)
    {
        _gl.Enable(EnableCap.DepthTest);
        _gl.DepthMask(true);
        _gl.DepthFunc(DepthFunction.Lequal);
        _gl.Disable(EnableCap.CullFace);
        _gl.Disable(EnableCap.Blend);
        _gl.Enable(EnableCap.DepthClamp);
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.PolygonOffset(1.5f, 4);
        if (_come.Count > 0)
            DrawCome(meshes);
        var isReady = true;
        while (_tiles.TryTakeMissing(out var part))
        {
            DrawTiles(part, meshes);
            isReady = false;
        }
        // What can wait must not all fall into one picture, if the next ones come soon.
        while ((isReady || !_isFluent) && _tiles.TryTakeNext(out var next))
        {
            DrawTiles(next, meshes);
            isReady = false;
        }
        _shown.Bind(new PixelArea(0, 0, _tiles.Width, _tiles.Height));
        _copier.Copy(_kept, _spoilt, new Vector2(_tiles.Width, _tiles.Height));
        _spoilt.Clear();
        var scale = Vector2.One * 2 / _tiles.Size;
        _part = new Vector4(scale, -1 - scale.X * _tiles.Origin.X, -1 - scale.Y * _tiles.Origin.Y);
        _moving.Draw(_casters, _prepare, ShaderOptions.None);
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _gl.Disable(EnableCap.DepthClamp);
    }

    public void Bind() => _shown.BindMap(Units.Shadow);

    public void Dispose()
    {
        _copier.Dispose();
        _still.Dispose();
        _moving.Dispose();
        _stillInstances.Dispose();
        _kept.Dispose();
        _shown.Dispose();
    }

    private static bool HasSettled(KnownMesh known, long tick)
    {
        var movedAt = known.Mesh.MovedAt;
        if (known.MovedAt != movedAt)
            (known.MovedAt, known.SettlesAt) = (movedAt, movedAt + (known.Mesh.Bounds.Size.Length() < Small ? SmallSettleTicks : SettleTicks));
        return tick >= known.SettlesAt;
    }

    private void BeginAnew()
    {
        _spoilt.Clear();
        _movingGround.Clear();
        _come.Clear();
        foreach (var known in _standing)
            known.Ground = _slant.Cast(known.Mesh.Bounds);
        _kept.Resize(_tiles.Width, _tiles.Height);
        _shown.Resize(_tiles.Width, _tiles.Height);
    }

    private void Keep(KnownMesh known)
    {
        // It may have moved and come to rest between two pictures.
        if (known.IsKept && known.Shape == known.Mesh.Mesh && known.KeptFrom == known.Mesh.MovedAt)
            return;
        if (known.IsKept)
            _tiles.MarkLeft(known.Ground);
        else
            _standing.Add(known);
        (known.IsKept, known.KeptFrom) = (true, known.Mesh.MovedAt);
        (known.Shape, known.Ground) = (known.Mesh.Mesh, _slant.Cast(known.Mesh.Bounds));
        if (_tiles.MarkCome(known.Ground))
            _come.Add(known);
    }

    private void ForgetGone()
    {
        for (var i = _standing.Count - 1; i >= 0; i--)
        {
            var known = _standing[i];
            if (known.CastIn == _pictures && known.IsKept)
                continue;
            known.IsKept = false;
            _tiles.MarkLeft(known.Ground);
            _standing[i] = _standing[^1];
            _standing.RemoveAt(_standing.Count - 1);
        }
    }

    private void AddMoving(KnownMesh known, in Frustum sight, MeshShelf meshes)
    {
        known.IsKept = false;
        var ground = _slant.Cast(known.Mesh.Bounds);
        if (!ground.Overlaps(_tiles.Area) || !_slant.FallsInto(sight, known.Mesh.Bounds))
            return;
        _movingGround.Add(ground);
        var copy = meshes.Describe(known.Mesh, known.Mesh.Slots[0]);
        var device = meshes.Find(known.Mesh.Mesh);
        var options = known.Mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        // A shadow over the edge of the map goes on at its other side.
        var (size, origin) = (_tiles.Size, _tiles.Origin);
        var (first, last) = ((ground.Min - origin) / size, (ground.Max - origin) / size);
        for (var x = MathF.Floor(first.X); x <= MathF.Floor(last.X); x++)
        {
            for (var z = MathF.Floor(first.Y); z <= MathF.Floor(last.Y); z++)
            {
                if (!Rect.FromSize(origin + new Vector2(x, z) * size, size).Intersect(ground).Overlaps(_tiles.Area))
                    continue;
                var shifted = copy;
                shifted.Row0.W -= x * size.X;
                shifted.Row2.W -= z * size.Y;
                _moving.Add(device, device.Slots.Length - 1, options, shifted);
            }
        }
    }

    /// <summary>Draws what has come to stand somewhere over the shadows that are there already.</summary>
    private void DrawCome(MeshShelf meshes)
    {
        var ground = _come[0].Ground;
        foreach (var known in CollectionsMarshal.AsSpan(_come))
            ground = new Rect(Vector2.Min(ground.Min, known.Ground.Min), Vector2.Max(ground.Max, known.Ground.Max));
        var first = _spoilt.Count;
        _tiles.LocateShown(ground, _spoilt);
        for (var i = first; i < _spoilt.Count; i++)
        {
            _kept.Bind(_spoilt[i].Pixels);
            DrawStill(_come, _spoilt[i].Ground, meshes);
        }
        _come.Clear();
    }

    private void DrawTiles(in ShadowPart part, MeshShelf meshes)
    {
        _kept.Bind(part.Pixels);
        _kept.Clear(part.Pixels);
        DrawStill(_standing, part.Ground, meshes);
        _spoilt.Add(part);
    }

    private void DrawStill(List<KnownMesh> things, Rect ground, MeshShelf meshes)
    {
        _drawnGround = ground;
        _still.Clear();
        foreach (var known in CollectionsMarshal.AsSpan(things))
        {
            if (!known.Ground.Overlaps(ground))
                continue;
            var device = meshes.Find(known.Shape);
            _still.Add(device, device.Slots.Length - 1, ShaderOptions.None, meshes.Describe(known.Mesh, known.Mesh.Slots[0]));
        }
        _stillInstances.Clear();
        _still.Pack();
        _stillInstances.Send();
        _part = new Vector4(2 / ground.Width, 2 / ground.Height, -2 * ground.Center.X / ground.Width, -2 * ground.Center.Y / ground.Height);
        _still.Draw(_casters, _prepare, ShaderOptions.None);
    }
}
