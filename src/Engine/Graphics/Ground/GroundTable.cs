using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The heights of a ground in a grid, for one set of risen lands.</summary>
internal sealed class GroundTable : ISolidGround
{
    private const float Cell = NavGrid.Side;

    /// <summary>Cells along the side of a block. Most blocks are flat, so one height serves all their cells.</summary>
    private const int Block = 8;
    private const float BlockRadius = Block * Cell * 0.7072f;

    /// <summary>Further than so many metres from sunken land, the ground is the same as with all lands risen.</summary>
    private const float Settled = 7;

    /// <summary>
    /// People climb steps of up to Climb metres. Unless there is a cliff, a point of the grid that lies up to Bank metres below the next
    /// one is raised, so that they can climb there, too.
    /// </summary>
    private const float Climb = 0.4f, Bank = 0.7f;

    private readonly float[] _heights;
    private readonly bool[] _isLand;
    private readonly float[] _footing;
    private readonly int _columns;

    /// <summary>The south-western point of the grid. All points lie in the middles of <see cref="NavGrid"/> cells.</summary>
    private readonly Vector2 _corner;

    /// <param name="whole">The table with all lands risen. Its values are taken over where no sunken land is near.</param>
    public GroundTable(Terrain terrain, GroundTable? whole = null)
    {
        Bottom = terrain.Bottom;
        _columns = (int)(terrain.Recipe.Size / Cell) + 1;
        _corner = new Vector2(MathF.Floor(terrain.Recipe.Corner.X / Cell) + 0.5f, MathF.Floor(terrain.Recipe.Corner.Y / Cell) + 0.5f) * Cell;
        _heights = (float[]?)whole?._heights.Clone() ?? new float[_columns * _columns];
        _isLand = (bool[]?)whole?._isLand.Clone() ?? new bool[_columns * _columns];
        _footing = (float[]?)whole?._footing.Clone() ?? new float[_columns * _columns];
        var blocks = (_columns + Block - 1) / Block;
        Parallel.For(0, blocks, row =>
        {
            for (var column = 0; column < blocks; column++)
            {
                if (whole is null || terrain.SunkenLand(PlaceOf(row * Block + Block / 2, column * Block + Block / 2)) < Settled)
                    FillBlock(terrain, row * Block, column * Block);
            }
        });
        if (terrain.Recipe.Lands.Count > 0)
            RaiseFootOfBanks();
        Bounds = new Bounds(new Vector3(_corner.X, Bottom, _corner.Y), new Vector3(_corner.X, _heights.Max(), _corner.Y) + new Vector3(1, 0, 1) * (_columns - 1) * Cell);
    }

    public float Bottom { get; }
    public Bounds Bounds { get; }

    public float HeightAt(float x, float z)
    {
        var (column, row) = ((x - _corner.X) / Cell, (z - _corner.Y) / Cell);
        if (column < 0 || row < 0 || column >= _columns - 1 || row >= _columns - 1)
            return Bottom;
        var first = (int)row * _columns + (int)column;
        var (east, north) = (column - (int)column, row - (int)row);
        return float.Lerp(float.Lerp(_heights[first], _heights[first + 1], east), float.Lerp(_heights[first + _columns], _heights[first + _columns + 1], east), north);
    }

    public float SurfaceAt(float x, float z) => HeightAt(x, z);

    public bool IsLand(float x, float z) => Find(x, z) is { } cell && _isLand[cell];

    public float FootingAt(float x, float z) => Find(x, z) is { } cell ? _footing[cell] : 0;

    private void FillBlock(Terrain terrain, int firstRow, int firstColumn)
    {
        var middle = PlaceOf(firstRow + Block / 2, firstColumn + Block / 2);
        var (height, hasRoom) = (terrain.HeightAround(middle, BlockRadius), terrain.HasRoomAround(middle, BlockRadius));
        for (var row = firstRow; row < Math.Min(firstRow + Block, _columns); row++)
        {
            for (var column = firstColumn; column < Math.Min(firstColumn + Block, _columns); column++)
            {
                var (cell, place) = (row * _columns + column, PlaceOf(row, column));
                _heights[cell] = height ?? terrain.Height(place);
                _isLand[cell] = hasRoom ?? terrain.IsLand(place);
                _footing[cell] = hasRoom is { } same ? same ? 1 : 0 : Math.Clamp(0.5f + terrain.Room(place) / Cell, 0, 1);
            }
        }
    }

    /// <summary>Raises the sand below banks that are a little too high to climb, or they would part a beach from its island.</summary>
    private void RaiseFootOfBanks()
    {
        for (var cell = _columns; cell < _heights.Length - _columns; cell++)
        {
            if (_footing[cell] == 0)
                continue;
            var foot = _heights[cell];
            foreach (var next in (ReadOnlySpan<int>)[cell + 1, cell - 1, cell + _columns, cell - _columns])
            {
                if (_footing[next] > 0 && _heights[next] - foot is > Climb and < Bank)
                    _heights[cell] = MathF.Max(_heights[cell], _heights[next] - Climb);
            }
        }
    }

    private int? Find(float x, float z)
    {
        var (column, row) = ((int)MathF.Round((x - _corner.X) / Cell), (int)MathF.Round((z - _corner.Y) / Cell));
        return column >= 0 && row >= 0 && column < _columns && row < _columns ? row * _columns + column : null;
    }

    private Vector2 PlaceOf(int row, int column) => new Vector2(column, row) * Cell + _corner;
}
