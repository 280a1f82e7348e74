using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>Divides the ground into tiles, and gives each tile in sight a place in the shadow map. When the camera moves on, new tiles get the places of old ones.</summary>
internal sealed class ShadowTiles
{
    /// <summary>Texels along each side of a tile.</summary>
    public const int Side = 128;

    /// <summary>During play, up to this many of the tiles that can wait are drawn in a picture.</summary>
    public const int Portion = 8;

    /// <summary>Columns and rows that the map has beyond the ground in sight, so that the next tiles can be drawn before they are seen.</summary>
    private const int Spare = 2;

    private Tile[] _tiles = [];
    private int _columns, _rows;
    private int _firstColumn, _firstRow;            // the tile that was at the corner of the map when it was last begun anew
    private Vector2 _way;

    /// <summary>Metres that a texel covers.</summary>
    public float Texel { get; private set; }

    /// <summary>The ground in sight.</summary>
    public Rect Area { get; private set; }

    /// <summary>The ground in sight, widened to whole tiles.</summary>
    public Rect Shown => new(new Vector2(TileAt(Area.Min.X), TileAt(Area.Min.Y)) * TileSize, new Vector2(TileAt(Area.Max.X) + 1, TileAt(Area.Max.Y) + 1) * TileSize);

    public int Count => _tiles.Length;
    public int Width => _columns * Side;
    public int Height => _rows * Side;

    /// <summary>Metres of ground that the whole map covers.</summary>
    public Vector2 Size => new Vector2(Width, Height) * Texel;

    /// <summary>The ground that was at the corner of the map when the map was last begun anew. Ground one <see cref="Size"/> further on lies at the same place of the map.</summary>
    public Vector2 Origin => new Vector2(_firstColumn, _firstRow) * TileSize;

    private float TileSize => Side * Texel;

    /// <summary>Moves the map to other ground, and changes the size of its texels if it no longer suits.</summary>
    /// <param name="finest">Metres that a texel of a new map covers at least.</param>
    /// <returns>Whether everything must be drawn anew.</returns>
    public bool Aim(Rect area, float finest, int most)
    {
        _way = area.Center - Area.Center;
        Area = area;
        var best = finest;
        while (Measure(best) is var (width, height) && width * height > most)
            best *= 1.2f;
        // If the ground in sight has grown by up to one tile, the spare tiles are enough.
        var (columns, rows) = Measure(Texel > 0 ? Texel : best);
        // A map with texels smaller than the best size may stay, unless it has too many tiles.
        var isFine = Texel >= best || Texel > 0 && _tiles.Length <= most;
        if (isFine && Texel <= best * 1.5f && columns <= _columns + 1 && rows <= _rows + 1)
            return false;
        Texel = best;
        (columns, rows) = Measure(best);
        // Changing the size of the map takes long, so the larger size is kept for a camera that moves back and forth.
        var larger = (Columns: Math.Max(columns, _columns), Rows: Math.Max(rows, _rows));
        (_columns, _rows) = larger.Columns * larger.Rows <= most * 5 / 4 ? larger : (columns, rows);
        (_columns, _rows) = (Uneven(_columns), Uneven(_rows));
        _tiles = new Tile[_columns * _rows];
        // The map begins at the ground in sight. So, until the camera moves on, nothing there lies across the map's edge, where it would have to be drawn twice.
        (_firstColumn, _firstRow) = (TileAt(area.Min.X), TileAt(area.Min.Y));
        return true;

        (int Columns, int Rows) Measure(float texel) =>
            ((int)MathF.Ceiling(area.Width / (Side * texel)) + Spare, (int)MathF.Ceiling(area.Height / (Side * texel)) + Spare);
    }

    /// <summary>Lets everything be drawn anew.</summary>
    public void Forget() => Texel = 0;

    /// <summary>Notes that a thing has left this ground. Tiles in sight keep its shadow until <see cref="TryTakeNext"/> comes to them.</summary>
    public void MarkLeft(Rect ground) => Mark(ground, TileState.Outdated);

    /// <summary>Notes that a thing has come to this ground, and tells whether its shadow must be drawn now.</summary>
    public bool MarkCome(Rect ground) => Mark(ground, TileState.Drawn);

    /// <summary>The next block of tiles in sight that are missing; it counts as drawn from now on.</summary>
    /// <param name="most">How many tiles the block may have.</param>
    public bool TryTakeMissing(out ShadowPart part, int most = int.MaxValue) =>
        TryTake(TileState.Missing, most, TileAt(Area.Min.X), TileAt(Area.Min.Y), TileAt(Area.Max.X), TileAt(Area.Max.Y), out part);

    /// <summary>A block of tiles that can wait: outdated ones, and those that may soon come into sight.</summary>
    public bool TryTakeNext(out ShadowPart part, int most = Portion)
    {
        var (left, bottom, right, top) = (TileAt(Area.Min.X), TileAt(Area.Min.Y), TileAt(Area.Max.X), TileAt(Area.Max.Y));
        if (right - left + 1 < _columns)
            (left, right) = (_way.X < 0 ? left - 1 : left, _way.X > 0 ? right + 1 : right);
        if (top - bottom + 1 < _rows)
            (bottom, top) = (_way.Y < 0 ? bottom - 1 : bottom, _way.Y > 0 ? top + 1 : top);
        return TryTake(TileState.Outdated, most, left, bottom, right, top, out part);
    }

    /// <summary>Adds the parts of the map that show a piece of ground. There are several if the ground crosses the edge of the map.</summary>
    public void Locate(Rect ground, List<ShadowPart> parts)
    {
        ground = new Rect(ground.Min - Origin, ground.Max - Origin);
        var (left, bottom) = ((int)MathF.Floor(ground.Min.X / Texel) - 1, (int)MathF.Floor(ground.Min.Y / Texel) - 1);
        var right = Math.Min((int)MathF.Ceiling(ground.Max.X / Texel) + 1, left + Width);
        var top = Math.Min((int)MathF.Ceiling(ground.Max.Y / Texel) + 1, bottom + Height);
        for (var y = bottom; y < top;)
        {
            var height = Math.Min(top - y, Height - Wrap(y, Height));
            for (var x = left; x < right;)
            {
                var width = Math.Min(right - x, Width - Wrap(x, Width));
                var pixels = new PixelArea(Wrap(x, Width), Wrap(y, Height), width, height);
                parts.Add(new ShadowPart(pixels, Rect.FromSize(Origin + new Vector2(x, y) * Texel, new Vector2(width, height) * Texel)));
                x += width;
            }
            y += height;
        }
    }

    /// <summary>Adds the parts of the map that show a piece of ground, without those out of sight.</summary>
    public void LocateShown(Rect ground, List<ShadowPart> parts)
    {
        // Locate adds a texel on each side, which must stay within the tiles in sight.
        var edge = new Vector2(1.01f * Texel);
        Locate(ground.Intersect(new Rect(Shown.Min + edge, Shown.Max - edge)), parts);
    }

    /// <param name="best">Tiles in a better state than this are left out.</param>
    private bool TryTake(TileState best, int most, int left, int bottom, int right, int top, out ShadowPart part)
    {
        for (var z = bottom; z <= top; z++)
        {
            for (var x = left; x <= right; x++)
            {
                if (StateOf(x, z) > best)
                    continue;
                // The block grows from this tile, but not over the edge of the map.
                var (width, height) = (1, 1);
                while (width < most && x + width <= right && ColumnOf(x + width) != 0 && StateOf(x + width, z) <= best)
                    width++;
                while (height < most / width && z + height <= top && RowOf(z + height) != 0 && IsRow(best, x, z + height, width))
                    height++;
                Take(x, z, width, height);
                var pixels = new PixelArea(ColumnOf(x) * Side, RowOf(z) * Side, width * Side, height * Side);
                part = new ShadowPart(pixels, Rect.FromSize(new Vector2(x, z) * TileSize, new Vector2(width, height) * TileSize));
                return true;
            }
        }
        part = default;
        return false;
    }

    /// <summary>Lowers the state of this ground's tiles to the given one. Tiles out of sight become missing.</summary>
    /// <returns>Whether any of these tiles is in sight and not missing.</returns>
    private bool Mark(Rect ground, TileState best)
    {
        var (shown, isShown) = (Shown, false);
        ground = ground.Intersect(new Rect(shown.Min - Size, shown.Max + Size));
        if (ground.Width <= 0 || ground.Height <= 0)
            return false;
        for (var z = TileAt(ground.Min.Y); z <= TileAt(ground.Max.Y); z++)
        {
            for (var x = TileAt(ground.Min.X); x <= TileAt(ground.Max.X); x++)
            {
                var state = StateOf(x, z);
                if (state == TileState.Missing)
                    continue;
                var isInSight = shown.Contains(new Vector2(x + 0.5f, z + 0.5f) * TileSize);
                At(x, z) = new Tile(x, z, !isInSight ? TileState.Missing : state < best ? state : best);
                isShown |= isInSight;
            }
        }
        return isShown;
    }

    /// <summary>Avoids powers of two. Without a graphics card, such textures would need other shaders.</summary>
    private static int Uneven(int tiles) => BitOperations.IsPow2(tiles) ? tiles + 1 : tiles;

    private static int Wrap(int value, int size) => (value % size + size) % size;

    private int ColumnOf(int x) => Wrap(x - _firstColumn, _columns);
    private int RowOf(int z) => Wrap(z - _firstRow, _rows);

    private int TileAt(float place) => (int)MathF.Floor(place / TileSize);

    private ref Tile At(int x, int z) => ref _tiles[RowOf(z) * _columns + ColumnOf(x)];

    private TileState StateOf(int x, int z) => At(x, z) is var tile && (tile.X, tile.Z) == (x, z) ? tile.State : TileState.Missing;

    private bool IsRow(TileState best, int x, int z, int width)
    {
        for (var i = 0; i < width; i++)
        {
            if (StateOf(x + i, z) > best)
                return false;
        }
        return true;
    }

    private void Take(int x, int z, int width, int height)
    {
        for (var row = z; row < z + height; row++)
        {
            for (var column = x; column < x + width; column++)
                At(column, row) = new Tile(column, row, TileState.Drawn);
        }
    }

    /// <summary>The ground that a tile of the map shows, and its state.</summary>
    private readonly record struct Tile(int X, int Z, TileState State);
}
