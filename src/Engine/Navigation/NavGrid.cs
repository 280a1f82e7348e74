using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// The level seen from above in cells of a quarter metre, each with one height at most. Two rows at every border are empty, so that the
/// neighbours of a cell can be read without a check whether they exist.
/// </summary>
internal sealed partial class NavGrid(int minX, int minZ, int width, int depth, ISolidGround? ground)
{
    public const float Side = 0.25f;
    public const int Border = 2;

    /// <summary>The highest step that is walked without a jump: 0.4 m and a hair for rounding.</summary>
    public const float MostStep = 0.401f;

    /// <summary>The cover of a cell that is blocked altogether.</summary>
    private const int Full = 255;

    /// <summary>A cell with more cover is closed. The limit is low, so that a slim walker fits into every open cell.</summary>
    private const int MostCover = 64;

    public readonly int Width = width;
    public readonly int Depth = depth;

    /// <summary>The height of the ground, or of what stands on it, in each cell; negative infinity where there is nothing.</summary>
    public readonly float[] Heights = NewHeights(width * depth);

    /// <summary>The bit of the area that each cell belongs to; 0 for none.</summary>
    public readonly byte[] Areas = new byte[width * depth];

    /// <summary>How much of each cell is covered. The covers of several obstacles are added up, so that each can be taken away again.</summary>
    private readonly ushort[] _covers = new ushort[width * depth];

    /// <summary>How much of <see cref="_covers"/> is only thicket, which the hero can cut.</summary>
    private ushort[]? _thickets;

    /// <summary>How much of each cell is covered by loose things, such as chests. Only careful walkers go around them, so <see cref="_covers"/> leaves them out.</summary>
    private ushort[]? _loose;

    /// <summary>A number that rises when obstacles come or go.</summary>
    public int Version { get; private set; }

    public int Count => Heights.Length;

    /// <summary>Whether any thicket has ever stood on the grid.</summary>
    public bool HasThickets => _thickets is not null;

    /// <summary>Whether any loose thing has ever lain on the grid.</summary>
    public bool HasLoose => _loose is not null;

    /// <summary>The cell under a point; for a point outside the grid an empty cell at the border.</summary>
    public int CellAt(Vector3 point) => CellAt((int)MathF.Floor(point.X / Side), (int)MathF.Floor(point.Z / Side));

    public Vector3 CenterOf(int cell) => new((minX + cell % Width + 0.5f) * Side, Heights[cell], (minZ + cell / Width + 0.5f) * Side);

    public bool IsFree(int cell, in WalkerKind kind) => IsOpen(cell, kind) && (kind.Reach == 0 || HasRoom(cell, kind));

    /// <summary>Whether the step between two neighbouring cells is low enough to walk.</summary>
    public bool IsLevel(int from, int to) => MathF.Abs(Heights[from] - Heights[to]) <= MostStep;

    /// <summary>Whether a walker of the kind could stand at a point or right beside it, if no <see cref="NavObstacle"/> blocked the place.</summary>
    public bool HasSurface(Vector3 point, in WalkerKind kind)
    {
        var cell = CellAt(point);
        for (var row = cell - Width; row <= cell + Width; row += Width)
        {
            if (((Areas[row - 1] | Areas[row] | Areas[row + 1]) & kind.Areas) != 0)
                return true;
        }
        return false;
    }

    /// <summary>Whether a straight walk leads from one point to another. The first cell may be closed, as a walker may stand on its edge.</summary>
    public bool Sees(Vector3 from, Vector3 to, in WalkerKind kind)
    {
        var line = new GridLine(new Vector2(from.X, from.Z) / Side, new Vector2(to.X, to.Z) / Side);
        var last = CellAt(line.X, line.Z);
        while (line.MoveNext())
        {
            var next = CellAt(line.X, line.Z);
            if (!IsFree(next, kind) || !IsLevel(last, next))
                return false;
            last = next;
        }
        return true;
    }

    /// <summary>Puts an obstacle on the grid with 1, or takes it away again with -1.</summary>
    public void Block(in NavFootprint footprint, int by)
    {
        if (footprint.IsNone)
            return;
        Version++;
        if (footprint.Land is { } land)
        {
            BlockLand(land, by);
            return;
        }
        if (footprint.IsThicket)
            _thickets ??= new ushort[Count];
        if (footprint.IsLoose)
            _loose ??= new ushort[Count];
        var reach = new Vector2(footprint.Extent + WalkerKind.Slim + Side);
        var (low, high) = ((footprint.Center - reach) / Side, (footprint.Center + reach) / Side);
        var (east, north) = (Math.Min((int)high.X - minX, Width - 1), Math.Min((int)high.Y - minZ, Depth - 1));
        for (var z = Math.Max((int)MathF.Floor(low.Y) - minZ, 0); z <= north; z++)
        {
            for (var x = Math.Max((int)MathF.Floor(low.X) - minX, 0); x <= east; x++)
            {
                var (cell, middle) = (z * Width + x, new Vector2(minX + x + 0.5f, minZ + z + 0.5f) * Side);
                if ((footprint.Areas == ~0 || (Areas[cell] & footprint.Areas) != 0) && (!footprint.IsOnlyInAir || IsInAir(cell)))
                    Cover(footprint.IsLoose ? _loose! : _covers, cell, footprint.DistanceTo(middle), by, footprint.IsThicket);
            }
        }
    }

    /// <summary>Covers the part of a cell that is too close to a wall for a walker's shoulders. Thanks to partly covered cells, walkers slide along the wall smoothly.</summary>
    /// <param name="distance">From the middle of the cell to the wall.</param>
    public void Cover(int cell, float distance) => Cover(_covers, cell, distance, 1, false);

    private void Cover(ushort[] covers, int cell, float distance, int by, bool isThicket)
    {
        var part = by * (int)(Math.Clamp(0.5f - (distance - WalkerKind.Slim) / Side, 0, 1) * Full);
        covers[cell] = (ushort)(covers[cell] + part);
        if (isThicket)
            _thickets![cell] = (ushort)(_thickets[cell] + part);
    }

    private static float[] NewHeights(int count)
    {
        var heights = new float[count];
        Array.Fill(heights, float.NegativeInfinity);
        return heights;
    }

    private int CellAt(int x, int z) =>
        Math.Clamp(z - minZ, 1, Depth - 2) * Width + Math.Clamp(x - minX, 1, Width - 2);

    private bool HasRoom(int cell, in WalkerKind kind)
    {
        var (x, z, far) = (cell % Width, cell / Width, kind.Reach);
        if (x < far || z < far || x >= Width - far || z >= Depth - far)
            return false;
        // A ring of eight cells around the walker, as round as cells allow.
        var near = (far * 7 + 5) / 10;
        var (farRow, nearRow) = (far * Width, near * Width);
        return IsOpen(cell + far, kind) && IsOpen(cell - far, kind) && IsOpen(cell + farRow, kind) && IsOpen(cell - farRow, kind)
            && IsOpen(cell + nearRow + near, kind) && IsOpen(cell + nearRow - near, kind)
            && IsOpen(cell - nearRow + near, kind) && IsOpen(cell - nearRow - near, kind);
    }

    private bool IsOpen(int cell, in WalkerKind kind)
    {
        if ((Areas[cell] & kind.Areas) == 0)
            return false;
        var cover = CoverOf(cell, kind);
        return cover <= MostCover || (kind.Cuts && _thickets is not null && cover - _thickets[cell] <= MostCover);
    }

    private int CoverOf(int cell, in WalkerKind kind) => kind.IsCareful && _loose is not null ? _covers[cell] + _loose[cell] : _covers[cell];
}
