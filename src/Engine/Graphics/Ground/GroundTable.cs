using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The heights of a ground with all lands risen, in a grid, for those who ask many times a tick. Steps become short ramps.</summary>
internal sealed class GroundTable
{
    private const float Cell = 0.25f;

    /// <summary>Cells along the side of a block; most blocks are flat.</summary>
    private const int Block = 8;

    private readonly float[] _heights;
    private readonly byte[] _owners;
    private readonly int _columns;
    private readonly Vector2 _corner;

    public GroundTable(Terrain terrain)
    {
        Bottom = terrain.Bottom;
        Owners = ["", .. terrain.Recipe.Lands.Keys];
        _columns = (int)(terrain.Recipe.Size / Cell) + 1;
        _corner = terrain.Recipe.Corner;
        _heights = new float[_columns * _columns];
        _owners = new byte[_columns * _columns];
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

    /// <summary>The lands by the numbers that <see cref="OwnerAt"/> gives.</summary>
    public string[] Owners { get; }

    public float HeightAt(float x, float z)
    {
        var (column, row) = ((x - _corner.X) / Cell, (z - _corner.Y) / Cell);
        if (column < 0 || row < 0 || column >= _columns - 1 || row >= _columns - 1)
            return Bottom;
        var first = (int)row * _columns + (int)column;
        var (east, north) = (column - (int)column, row - (int)row);
        return float.Lerp(float.Lerp(_heights[first], _heights[first + 1], east), float.Lerp(_heights[first + _columns], _heights[first + _columns + 1], east), north);
    }

    /// <summary>The number of the land that the place belongs to.</summary>
    public int OwnerAt(float x, float z)
    {
        var (column, row) = ((int)MathF.Round((x - _corner.X) / Cell), (int)MathF.Round((z - _corner.Y) / Cell));
        return column < 0 || row < 0 || column >= _columns || row >= _columns ? 0 : _owners[row * _columns + column];
    }

    private void FillBlock(Terrain terrain, int firstRow, int firstColumn)
    {
        var middle = PlaceOf(firstRow + Block / 2, firstColumn + Block / 2);
        var height = terrain.HeightAround(middle, Block * Cell * 0.7072f);
        // Nobody can tell the owner of a piece of open sea, so one for the block will do.
        var owner = height == Bottom ? Number(terrain.Owner(middle)) : (byte?)null;
        for (var row = firstRow; row < Math.Min(firstRow + Block, _columns); row++)
        {
            for (var column = firstColumn; column < Math.Min(firstColumn + Block, _columns); column++)
            {
                var place = PlaceOf(row, column);
                _heights[row * _columns + column] = height ?? terrain.Height(place);
                _owners[row * _columns + column] = owner ?? Number(terrain.Owner(place));
            }
        }
    }

    private Vector2 PlaceOf(int row, int column) => new Vector2(column, row) * Cell + _corner;

    private byte Number(string owner) => (byte)Math.Max(0, Array.IndexOf(Owners, owner));
}
