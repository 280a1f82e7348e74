using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The heights of a ground with all lands risen, in a grid, for those who ask many times a tick. Steps become short ramps.</summary>
internal sealed class GroundTable
{
    private const float Cell = 0.25f;

    /// <summary>Cells along the side of a block; most blocks are flat.</summary>
    private const int Block = 8;

    private readonly float[] _heights;
    private readonly ulong[] _lands;
    private readonly int _columns;
    private readonly Vector2 _corner;

    public GroundTable(Terrain terrain)
    {
        Bottom = terrain.Bottom;
        Lands = ["", .. terrain.Recipe.Lands.Keys];
        _columns = (int)(terrain.Recipe.Size / Cell) + 1;
        _corner = terrain.Recipe.Corner;
        _heights = new float[_columns * _columns];
        _lands = new ulong[_columns * _columns];
        var blocks = (_columns + Block - 1) / Block;
        Parallel.For(0, blocks, row =>
        {
            for (var column = 0; column < blocks; column++)
                FillBlock(terrain, row * Block, column * Block);
        });
        Highest = _heights.Max();
    }

    public float Bottom { get; }
    public float Highest { get; }

    /// <summary>The lands in the order of the bits that <see cref="LandsAt"/> gives.</summary>
    public string[] Lands { get; }

    public float HeightAt(float x, float z)
    {
        var (column, row) = ((x - _corner.X) / Cell, (z - _corner.Y) / Cell);
        if (column < 0 || row < 0 || column >= _columns - 1 || row >= _columns - 1)
            return Bottom;
        var first = (int)row * _columns + (int)column;
        var (east, north) = (column - (int)column, row - (int)row);
        return float.Lerp(float.Lerp(_heights[first], _heights[first + 1], east), float.Lerp(_heights[first + _columns], _heights[first + _columns + 1], east), north);
    }

    /// <summary>A bit for the land that the place belongs to, and for each neighbour whose beach reaches it.</summary>
    public ulong LandsAt(float x, float z)
    {
        var (column, row) = ((int)MathF.Round((x - _corner.X) / Cell), (int)MathF.Round((z - _corner.Y) / Cell));
        return column < 0 || row < 0 || column >= _columns || row >= _columns ? 1 : _lands[row * _columns + column];
    }

    private void FillBlock(Terrain terrain, int firstRow, int firstColumn)
    {
        var middle = PlaceOf(firstRow + Block / 2, firstColumn + Block / 2);
        var height = terrain.HeightAround(middle, Block * Cell * 0.7072f);
        // Nobody can tell the owner of a piece of open sea, so one for the block will do.
        var owner = height == Bottom ? Bit(terrain.Owner(middle)) : (ulong?)null;
        for (var row = firstRow; row < Math.Min(firstRow + Block, _columns); row++)
        {
            for (var column = firstColumn; column < Math.Min(firstColumn + Block, _columns); column++)
            {
                var place = PlaceOf(row, column);
                var here = _heights[row * _columns + column] = height ?? terrain.Height(place);
                _lands[row * _columns + column] = owner ?? FindLands(terrain, place, here);
            }
        }
    }

    private Vector2 PlaceOf(int row, int column) => new Vector2(column, row) * Cell + _corner;

    private ulong FindLands(Terrain terrain, Vector2 place, float height)
    {
        var lands = Bit(terrain.Owner(place));
        for (var land = 1; land < Lands.Length; land++)
        {
            if (terrain.IsOnBeach(Lands[land], place, height))
                lands |= 1UL << land;
        }
        return lands;
    }

    private ulong Bit(string owner) => 1UL << Math.Max(0, Array.IndexOf(Lands, owner));
}
