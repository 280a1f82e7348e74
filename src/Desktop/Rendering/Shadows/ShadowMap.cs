using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>The shadows that the sun casts. Shadows of things that stand still are kept; shadows of moving things are drawn anew in each picture.</summary>
internal sealed partial class ShadowMap : IDisposable
{
    private const float Top = 30;                   // metres above height 0 at which the depths of the map begin
    private const float Depth = 36;
    private const int Pause = 15;                   // ticks without a picture, after which the kept shadows may be out of date
    private const int FirstPictures = 12;           // after a pause, the work is spread over this many pictures

    private readonly GL _gl;
    private readonly ProgramSet _casters;
    private readonly StreamBuffer<MeshInstance> _instances;
    private readonly MeshBatches _batches;
    private readonly ShadowTarget _kept, _shown;
    private readonly ShadowCopier _copier;
    private readonly ShadowTiles _tiles = new();
    private readonly Action<ShaderProgram> _prepare;
    private readonly List<KnownMesh> _standing = [];
    private readonly List<KnownMesh> _come = [];
    private readonly List<ShadowPart> _spoilt = [];
    private ShadowSlant _slant;
    private Vector4 _part;
    private Rect _drawnGround;
    private long _pictures;
    private long _tick;
    private bool _isFluent;                         // whether the next picture follows at once, as in the window
    private int _first;                             // how many of the first pictures are still to come

    /// <param name="kind">The number of the pass that draws the shadows, see <see cref="MeshBatches"/>.</param>
    public ShadowMap(GL gl, DrawLog log, ShadowCopier copier, ProgramSet casters, int kind)
    {
        _gl = gl;
        (_casters, _copier) = (casters, copier);
        _instances = new StreamBuffer<MeshInstance>(gl, BufferTargetARB.ArrayBuffer);
        _batches = new MeshBatches(gl, log, _instances, kind, asHull: true) { Sees = bounds => _slant.Cast(bounds).Overlaps(_drawnGround) };
        _kept = new ShadowTarget(gl, isCompared: false);
        _shown = new ShadowTarget(gl, isCompared: true);
        _prepare = program => program.Set("uPart", _part);
    }

    /// <summary>Moves the map to the ground that the camera sees, and tells the shaders where that is.</summary>
    /// <param name="place">The matrix from the camera's space into the world.</param>
    public void Aim(CameraPicture picture, in Matrix4x4 place, in PictureQuality quality, ref SceneValues scene)
    {
        _pictures++;
        _isFluent = quality.IsFluent;
        var slant = ShadowSlant.From(new Vector3(scene.SunFrom.X, scene.SunFrom.Y, scene.SunFrom.Z));
        if (slant != _slant)
            _tiles.Forget();
        _slant = slant;
        _batches.LooksDown = scene.SunFrom.Y > MeshInstance.LeastFall;
        _batches.Viewer = scene.SunFrom with { W = 0 };
        if (_tiles.Aim(slant.See(place, picture.Projection), quality.ShadowTexel, quality.ShadowTiles))
            BeginAnew();
        if (_isFluent && picture.Tick - _tick is < 0 or > Pause)
            _first = FirstPictures;
        _tick = picture.Tick;
        scene.ShadowSlant = new Vector4(slant.Shift, Top, 1 / Depth);
        scene.HazeRange.Z = ShadowSlant.Farthest;
        scene.ShadowFrom = new Vector4(_tiles.Origin, 0, 0);
        scene.ShadowScale = new Vector4(Vector2.One / _tiles.Size, 1f / _tiles.Width, 1f / _tiles.Height);
    }

    /// <summary>Keeps the shadows of things that stand still, and collects the things that move.</summary>
    /// <param name="sways">Whether the shadows of treetops sway with them.</param>
    public void Collect(CameraPicture picture, in Frustum sight, MeshShelf meshes, bool sways)
    {
        foreach (var caster in CollectionsMarshal.AsSpan(_moving))
            _tiles.Locate(caster.Ground, _spoilt);
        _moving.Clear();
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
    }

    /// <summary>Brings the map up to date. The joints of moving things must have been sent.</summary>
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
        // In the window, tiles that can wait are spread over several pictures.
        var isCalm = _isFluent && _first == 0;
        // After a pause, something such as the splash still covers the first pictures. So even missing tiles need not all be drawn at once.
        var most = _isFluent && _first > 1 ? _tiles.Count / FirstPictures : int.MaxValue;
        var isReady = true;
        while (most > 0 && _tiles.TryTakeMissing(out var part, most))
        {
            DrawTiles(part, meshes);
            (isReady, most) = (false, most - part.Tiles);
        }
        while (most > 0 && (isReady || !isCalm) && _tiles.TryTakeNext(out var next, isCalm ? ShadowTiles.Portion : most))
        {
            DrawTiles(next, meshes);
            (isReady, most) = (false, most - next.Tiles);
        }
        _first = Math.Max(_first - 1, 0);
        _shown.Bind(new PixelArea(0, 0, _tiles.Width, _tiles.Height));
        _copier.Copy(_kept, _spoilt, new Vector2(_tiles.Width, _tiles.Height));
        _spoilt.Clear();
        DrawMoving();
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _gl.Disable(EnableCap.DepthClamp);
    }

    public void Bind() => _shown.BindMap(Units.Shadow);

    public void Dispose()
    {
        _batches.Dispose();
        _instances.Dispose();
        _kept.Dispose();
        _shown.Dispose();
    }

    private static MeshInstance Describe(KnownMesh known, MeshShelf meshes)
    {
        var copy = meshes.Describe(known.Mesh, known.Mesh.Slots[0]);
        copy.Lower(Grass.HeightOf(known.Mesh.Slots[0]));
        return copy;
    }

    private void BeginAnew()
    {
        _spoilt.Clear();
        _moving.Clear();
        _come.Clear();
        foreach (var known in _standing)
            known.Ground = _slant.Cast(known.Mesh.Bounds);
        _kept.Resize(_tiles.Width, _tiles.Height);
        _shown.Resize(_tiles.Width, _tiles.Height);
    }

    /// <summary>Starts a new collection of things whose shadows fall on a piece of ground.</summary>
    private void Begin(Rect ground)
    {
        _drawnGround = ground;
        _batches.Clear();
    }

    /// <summary>Draws the collected things into the bound part of the map, which shows a piece of ground.</summary>
    private void DrawBatches(Rect ground)
    {
        if (_batches.IsEmpty)
            return;
        _instances.Clear();
        _batches.Pack();
        _instances.Send();
        _part = new Vector4(2 / ground.Width, 2 / ground.Height, -2 * ground.Center.X / ground.Width, -2 * ground.Center.Y / ground.Height);
        _batches.Draw(_casters, _prepare, ShaderOptions.None);
    }
}
