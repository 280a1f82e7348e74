using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// The shadows of the sun. The map shows the ground as the sun sees it and is made of tiles that stay in place: while the
/// camera moves, only the tiles that come into sight are drawn, and what stands still is not drawn again. What moves is drawn
/// over a copy of that in every picture.
/// </summary>
internal sealed unsafe class ShadowMap : IDisposable
{
    private const int TileSize = 128;               // texels
    private const float Top = 30;                   // metres above the sea's zero that still cast shadows
    private const float Depth = 36;
    private const float HighestGround = 5;          // metres up to which shadows are seen
    private const float LowestGround = -1;
    private const float Farthest = 90;
    private const float Overhang = 7;               // metres that a moving shadow may reach out of sight without coming in again at the other side
    private const int SettleTicks = 30;

    private readonly GL _gl;
    private readonly Graveyard _graveyard;
    private readonly ProgramSet _casters;
    private readonly ShaderProgram _restore;
    private readonly StreamBuffer<MeshInstance> _stillInstances;
    private readonly StreamBuffer<Vector2> _restored;
    private readonly uint _restoredArray;
    private readonly MeshBatches _still, _moving;
    private readonly Action<ShaderProgram> _prepare;
    private readonly List<KnownMesh> _kept = [];
    private readonly List<Rect> _movingNow = [];
    private readonly List<PixelArea> _toRestore = [];
    private readonly uint _stillMap, _stillTarget, _map, _target;

    private Tile[] _tiles = [];
    private int _columns, _rows;
    private float _texel;                           // metres
    private Vector2 _slant;
    private Rect _area;
    private Vector4 _part;
    private long _pictures;

    /// <param name="kind">The first of two numbers for its <see cref="MeshBatches"/>.</param>
    public ShadowMap(GL gl, DrawLog log, Graveyard graveyard, ShaderText texts, StreamBuffer<MeshInstance> instances, int kind)
    {
        (_gl, _graveyard) = (gl, graveyard);
        _casters = new ProgramSet(gl, texts, "caster.vert", "nothing.frag");
        _restore = new ShaderProgram(gl, texts, "restore.vert", "restore.frag");
        _restore.Use();
        _restore.Set("uStillMap", Units.StillShadow);
        _stillInstances = new StreamBuffer<MeshInstance>(gl, BufferTargetARB.ArrayBuffer);
        _still = new MeshBatches(gl, log, _stillInstances, kind);
        _moving = new MeshBatches(gl, log, instances, kind + 1);
        _restored = new StreamBuffer<Vector2>(gl, BufferTargetARB.ArrayBuffer);
        _restoredArray = gl.GenVertexArray();
        gl.BindVertexArray(_restoredArray);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _restored.Id);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 8, null);
        _prepare = program =>
        {
            program.Set("uJoints", Units.Joints);
            program.Set("uPart", _part);
        };
        (_stillMap, _stillTarget) = Create(isCompared: false);
        (_map, _target) = Create(isCompared: true);
    }

    /// <summary>Metres that a texel covers at best, and tiles that there may be.</summary>
    public float FinestTexel { get; set; } = 0.025f;
    public int MostTiles { get; set; } = 16 * 16;

    /// <summary>Whether crowns cast shadows that sway with them; they are drawn anew in every picture then.</summary>
    public bool Sways { get; set; }

    /// <summary>Finds the ground that the camera sees and what has changed on it, and tells the shaders where to look.</summary>
    /// <param name="place">From the camera's space into the world.</param>
    public void Aim(CameraPicture picture, in Matrix4x4 place, Vector3 sunFrom, ref SceneValues scene)
    {
        _pictures++;
        var slant = new Vector2(sunFrom.X, sunFrom.Z) / MathF.Max(sunFrom.Y, 0.2f);
        if (slant != _slant)
        {
            _slant = slant;
            _texel = 0;
        }
        _still.LooksDown = _moving.LooksDown = sunFrom.Y > MeshInstance.LeastFall;
        _area = SeenGround(place, picture.Projection);
        ChooseSize(_area.Size);
        scene.ShadowSlant = new Vector4(_slant, Top, 1 / Depth);
        scene.HazeRange.Z = Farthest;
        var whole = new Vector2(_columns, _rows) * TileSize;
        scene.ShadowScale = new Vector4(Vector2.One / (whole * _texel), 1 / whole.X, 1 / whole.Y);
    }

    /// <summary>Sorts out what stands still and collects what moves.</summary>
    public void Collect(CameraPicture picture, MeshShelf meshes)
    {
        _moving.Clear();
        foreach (var area in _movingNow)
            AddRestored(area);
        _movingNow.Clear();
        var casters = picture.Casters;
        for (var i = 0; i < casters.Count; i++)
        {
            var mesh = casters[i];
            if (!mesh.CastsShadow || (picture.Layers & 1 << mesh.Layer) == 0 || mesh.Slots[0].Material.Surface is not (Surface.Solid or Surface.Flat))
                continue;
            var caster = KnownMesh.Of(mesh);
            caster.CastIn = _pictures;
            if (StandsStill(caster, picture.Tick, meshes))
                Keep(caster);
            else
                AddMoving(caster, meshes);
        }
        for (var i = _kept.Count - 1; i >= 0; i--)
        {
            if (_kept[i].CastIn == _pictures && _kept[i].IsKept)
                continue;
            _kept[i].IsKept = false;
            MarkChanged(_kept[i].Ground);
            _kept[i] = _kept[^1];
            _kept.RemoveAt(_kept.Count - 1);
        }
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
        DrawChangedTiles(meshes);
        Restore();
        if (_movingNow.Count > 0)
        {
            _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
            _gl.Viewport(0, 0, (uint)(_columns * TileSize), (uint)(_rows * TileSize));
            var size = new Vector2(_columns, _rows) * TileSize * _texel;
            _part = new Vector4(2 / size.X, 2 / size.Y, -1, -1);
            _moving.Draw(_casters, _prepare, ShaderOptions.None, asHull: true);
        }
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _gl.Disable(EnableCap.DepthClamp);
    }

    public void Bind()
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + Units.Shadow);
        _gl.BindTexture(TextureTarget.Texture2D, _map);
    }

    public void Dispose()
    {
        _casters.Dispose();
        _restore.Dispose();
        _stillInstances.Dispose();
        _restored.Dispose();
        _gl.DeleteVertexArray(_restoredArray);
        _gl.DeleteFramebuffer(_stillTarget);
        _gl.DeleteFramebuffer(_target);
        _gl.DeleteTexture(_stillMap);
        _gl.DeleteTexture(_map);
    }

    private bool StandsStill(KnownMesh caster, long tick, MeshShelf meshes)
    {
        var mesh = caster.Mesh;
        if (mesh.Joints is not null || (Sways && meshes.Find(mesh.Mesh).Sways))
            return false;
        if (caster.MovedAt != mesh.MovedAt)
        {
            caster.MovedAt = mesh.MovedAt;
            caster.SettlesAt = mesh.MovedAt + SettleTicks;
        }
        return tick >= caster.SettlesAt;
    }

    private void Keep(KnownMesh caster)
    {
        if (caster.IsKept && caster.Shape == caster.Mesh.Mesh)
            return;
        if (caster.IsKept)
            MarkChanged(caster.Ground);
        else
            _kept.Add(caster);
        (caster.IsKept, caster.Shape, caster.Ground) = (true, caster.Mesh.Mesh, Shadow(caster.Mesh.Bounds));
        MarkChanged(caster.Ground);
    }

    private void AddMoving(KnownMesh caster, MeshShelf meshes)
    {
        caster.IsKept = false;
        var ground = Shadow(caster.Mesh.Bounds);
        if (!ground.Overlaps(_area))
            return;
        _movingNow.Add(ground);
        var copy = meshes.Describe(caster.Mesh, caster.Mesh.Slots[0]);
        var device = meshes.Find(caster.Mesh.Mesh);
        var options = caster.Mesh.Joints is null ? ShaderOptions.None : ShaderOptions.Joints;
        // The map repeats itself: a shadow over its edge goes on at the other side.
        var size = new Vector2(_columns, _rows) * TileSize * _texel;
        for (var x = MathF.Floor(ground.Min.X / size.X); x <= MathF.Floor(ground.Max.X / size.X); x++)
        {
            for (var z = MathF.Floor(ground.Min.Y / size.Y); z <= MathF.Floor(ground.Max.Y / size.Y); z++)
            {
                var shifted = copy;
                shifted.Row0.W -= x * size.X;
                shifted.Row2.W -= z * size.Y;
                _moving.Add(device, device.Slots.Length - 1, options, shifted);
            }
        }
    }

    private void DrawChangedTiles(MeshShelf meshes)
    {
        var tile = TileSize * _texel;
        var (left, right) = ((int)MathF.Floor(_area.Min.X / tile), (int)MathF.Floor(_area.Max.X / tile));
        var (bottom, top) = ((int)MathF.Floor(_area.Min.Y / tile), (int)MathF.Floor(_area.Max.Y / tile));
        for (var z = bottom; z <= top; z++)
        {
            for (var x = left; x <= right; x++)
            {
                if (!NeedsDrawing(x, z))
                    continue;
                // The largest block of such tiles from here, up to where the map repeats itself.
                var (width, height) = (1, 1);
                while (x + width <= right && Wrap(x + width, _columns) != 0 && NeedsDrawing(x + width, z))
                    width++;
                while (z + height <= top && Wrap(z + height, _rows) != 0 && RowNeedsDrawing(x, z + height, width))
                    height++;
                DrawTiles(x, z, width, height, meshes);
            }
        }
    }

    private void DrawTiles(int x, int z, int width, int height, MeshShelf meshes)
    {
        var tile = TileSize * _texel;
        var ground = Rect.FromSize(new Vector2(x, z) * tile, new Vector2(width, height) * tile);
        _still.Clear();
        foreach (var caster in _kept)
        {
            if (!caster.Ground.Overlaps(ground))
                continue;
            var device = meshes.Find(caster.Shape);
            _still.Add(device, device.Slots.Length - 1, ShaderOptions.None, meshes.Describe(caster.Mesh, caster.Mesh.Slots[0]));
        }
        _stillInstances.Clear();
        _still.Pack();
        _stillInstances.Send();

        var area = new PixelArea(Wrap(x, _columns) * TileSize, Wrap(z, _rows) * TileSize, width * TileSize, height * TileSize);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _stillTarget);
        _gl.Viewport(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        _gl.Enable(EnableCap.ScissorTest);
        _gl.Scissor(area.X, area.Y, (uint)area.Width, (uint)area.Height);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        _gl.Disable(EnableCap.ScissorTest);
        _part = new Vector4(2 / ground.Width, 2 / ground.Height, -2 * ground.Center.X / ground.Width, -2 * ground.Center.Y / ground.Height);
        _still.Draw(_casters, _prepare, ShaderOptions.None, asHull: true);
        _toRestore.Add(area);
        for (var row = z; row < z + height; row++)
        {
            for (var column = x; column < x + width; column++)
                _tiles[Wrap(row, _rows) * _columns + Wrap(column, _columns)] = new Tile(column, row, true);
        }
    }

    /// <summary>Copies what stands still over changed parts of the map that is looked at.</summary>
    private void Restore()
    {
        if (_toRestore.Count == 0)
            return;
        _restored.Clear();
        var scale = new Vector2(2) / (new Vector2(_columns, _rows) * TileSize);
        foreach (var area in _toRestore)
        {
            var min = new Vector2(area.X, area.Y) * scale - Vector2.One;
            var max = new Vector2(area.X + area.Width, area.Y + area.Height) * scale - Vector2.One;
            var corners = _restored.Add(6);
            (corners[0], corners[1], corners[2]) = (min, new Vector2(min.X, max.Y), max);
            (corners[3], corners[4], corners[5]) = (min, max, new Vector2(max.X, min.Y));
        }
        _toRestore.Clear();
        _restored.Send();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        _gl.Viewport(0, 0, (uint)(_columns * TileSize), (uint)(_rows * TileSize));
        _gl.ActiveTexture(TextureUnit.Texture0 + Units.StillShadow);
        _gl.BindTexture(TextureTarget.Texture2D, _stillMap);
        _gl.DepthFunc(DepthFunction.Always);
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _restore.Use();
        _gl.BindVertexArray(_restoredArray);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)_restored.Count);
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.DepthFunc(DepthFunction.Lequal);
    }

    /// <summary>Remembers the part of the map that a moving shadow has spoilt.</summary>
    private void AddRestored(Rect ground)
    {
        var (mapWidth, mapHeight) = (_columns * TileSize, _rows * TileSize);
        var (left, bottom) = ((int)MathF.Floor(ground.Min.X / _texel) - 1, (int)MathF.Floor(ground.Min.Y / _texel) - 1);
        var (right, top) = (Math.Min((int)MathF.Ceiling(ground.Max.X / _texel) + 1, left + mapWidth), Math.Min((int)MathF.Ceiling(ground.Max.Y / _texel) + 1, bottom + mapHeight));
        for (var y = bottom; y < top;)
        {
            var height = Math.Min(top - y, mapHeight - Wrap(y, mapHeight));
            for (var x = left; x < right;)
            {
                var width = Math.Min(right - x, mapWidth - Wrap(x, mapWidth));
                _toRestore.Add(new PixelArea(Wrap(x, mapWidth), Wrap(y, mapHeight), width, height));
                x += width;
            }
            y += height;
        }
    }

    private void MarkChanged(Rect ground)
    {
        var tile = TileSize * _texel;
        ground = ground.Intersect(new Rect(_area.Min - new Vector2(3 * tile), _area.Max + new Vector2(3 * tile)));
        if (ground.Width <= 0 || ground.Height <= 0)
            return;
        for (var z = (int)MathF.Floor(ground.Min.Y / tile); z <= (int)MathF.Floor(ground.Max.Y / tile); z++)
        {
            for (var x = (int)MathF.Floor(ground.Min.X / tile); x <= (int)MathF.Floor(ground.Max.X / tile); x++)
                _tiles[Wrap(z, _rows) * _columns + Wrap(x, _columns)] = default;
        }
    }

    private bool NeedsDrawing(int x, int z) => _tiles[Wrap(z, _rows) * _columns + Wrap(x, _columns)] != new Tile(x, z, true);

    private bool RowNeedsDrawing(int x, int z, int width)
    {
        for (var i = 0; i < width; i++)
        {
            if (!NeedsDrawing(x + i, z))
                return false;
        }
        return true;
    }

    /// <summary>The ground that the camera sees, moved along the light as the map has it.</summary>
    private Rect SeenGround(in Matrix4x4 place, in Matrix4x4 projection)
    {
        Vector2 min = new(float.MaxValue), max = new(float.MinValue);
        for (var corner = 0; corner < 4; corner++)
        {
            var ahead = new Vector3(((corner & 1) * 2 - 1) / projection.M11, ((corner & 2) - 1) / projection.M22, 1);
            var isFlat = projection.M44 == 1;
            var from = isFlat ? Vector3.Transform(ahead with { Z = 0 }, place) : place.Translation;
            var direction = Vector3.TransformNormal(isFlat ? Vector3.UnitZ : ahead, place);
            foreach (var height in (ReadOnlySpan<float>)[LowestGround, HighestGround])
            {
                var length = direction.Y < -0.001f ? Math.Clamp((height - from.Y) / direction.Y, 0, Farthest) : Farthest;
                var point = from + direction * length;
                var ground = new Vector2(point.X, point.Z) - height * _slant;
                (min, max) = (Vector2.Min(min, ground), Vector2.Max(max, ground));
            }
        }
        return new Rect(min, max);
    }

    /// <summary>The ground that a shadow covers.</summary>
    private Rect Shadow(in Bounds bounds)
    {
        var (low, high) = (bounds.Min.Y * _slant, bounds.Max.Y * _slant);
        return new Rect(
            new Vector2(bounds.Min.X, bounds.Min.Z) - Vector2.Max(low, high),
            new Vector2(bounds.Max.X, bounds.Max.Z) - Vector2.Min(low, high));
    }

    /// <summary>Makes the map as fine as it may be, and keeps it while that is nearly right: a new size draws everything anew.</summary>
    private void ChooseSize(Vector2 ground)
    {
        var best = FinestTexel;
        while (TilesFor(ground, best) is var (width, height) && width * height > MostTiles)
            best *= 1.2f;
        if (_texel >= best && _texel <= best * 1.5f && TilesFor(ground, _texel) is var (columns, rows) && columns <= _columns + 1 && rows <= _rows + 1)
            return;
        _texel = best;
        (_columns, _rows) = TilesFor(ground, best);
        _tiles = new Tile[_columns * _rows];
        _toRestore.Clear();
        _movingNow.Clear();
        foreach (var caster in _kept)
            caster.Ground = Shadow(caster.Mesh.Bounds);
        foreach (var map in (ReadOnlySpan<uint>)[_stillMap, _map])
        {
            _gl.BindTexture(TextureTarget.Texture2D, map);
            _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent16, (uint)(_columns * TileSize), (uint)(_rows * TileSize), 0,
                PixelFormat.DepthComponent, PixelType.UnsignedShort, null);
        }
    }

    private static (int Columns, int Rows) TilesFor(Vector2 ground, float texel) =>
        ((int)MathF.Ceiling((ground.X + Overhang) / (TileSize * texel)) + 1, (int)MathF.Ceiling((ground.Y + Overhang) / (TileSize * texel)) + 1);

    private static int Wrap(int value, int size) => (value % size + size) % size;

    private (uint Map, uint Target) Create(bool isCompared)
    {
        var map = _gl.GenTexture();
        _gl.BindTexture(TextureTarget.Texture2D, map);
        _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent16, TileSize, TileSize, 0, PixelFormat.DepthComponent, PixelType.UnsignedShort, null);
        var filter = isCompared ? (int)TextureMinFilter.Linear : (int)TextureMinFilter.Nearest;
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        if (isCompared)
        {
            _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
            _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
        }
        var target = _gl.GenFramebuffer();
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, target);
        _gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, map, 0);
        _gl.DrawBuffer(DrawBufferMode.None);
        _gl.ReadBuffer(ReadBufferMode.None);
        return (map, target);
    }

    /// <summary>What a tile of the map holds.</summary>
    private readonly record struct Tile(int X, int Z, bool IsDrawn);
}
