using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The heights of a ground with all lands risen, in a grid, for those who ask many times a tick. Steps become short ramps.</summary>
internal sealed class GroundTable
{
    private const float Cell = 0.25f;

    private readonly float[] _heights;
    private readonly byte[] _owners;
    private readonly int _columns;
    private readonly float _half;

    public GroundTable(Terrain terrain)
    {
        Bottom = terrain.Bottom;
        Owners = ["", .. terrain.Recipe.Lands.Keys];
        _columns = (int)(terrain.Recipe.Size / Cell) + 1;
        _half = terrain.Recipe.Size / 2;
        _heights = new float[_columns * _columns];
        _owners = new byte[_columns * _columns];
        Parallel.For(0, _columns, row =>
        {
            for (var column = 0; column < _columns; column++)
            {
                var place = new Vector2(column, row) * Cell - new Vector2(_half);
                _heights[row * _columns + column] = terrain.Height(place);
                _owners[row * _columns + column] = (byte)Math.Max(0, Array.IndexOf(Owners, terrain.Owner(place)));
            }
        });
        Highest = _heights.Max();
    }

    public float Bottom { get; }
    public float Highest { get; }

    /// <summary>The lands by the numbers that <see cref="OwnerAt"/> gives.</summary>
    public string[] Owners { get; }

    public float HeightAt(float x, float z)
    {
        var (column, row) = ((x + _half) / Cell, (z + _half) / Cell);
        if (column < 0 || row < 0 || column >= _columns - 1 || row >= _columns - 1)
            return Bottom;
        var first = (int)row * _columns + (int)column;
        var (east, north) = (column - (int)column, row - (int)row);
        return float.Lerp(float.Lerp(_heights[first], _heights[first + 1], east), float.Lerp(_heights[first + _columns], _heights[first + _columns + 1], east), north);
    }

    /// <summary>The number of the land that the place belongs to.</summary>
    public int OwnerAt(float x, float z)
    {
        var (column, row) = ((int)MathF.Round((x + _half) / Cell), (int)MathF.Round((z + _half) / Cell));
        return column < 0 || row < 0 || column >= _columns || row >= _columns ? 0 : _owners[row * _columns + column];
    }
}
