using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Tells how far a place is from the border of an area.</summary>
internal sealed class AreaField
{
    private const float Far = 1000;

    /// <summary>Metres. Each cell of this size knows the few shapes that can matter in it.</summary>
    private const float CellSize = 3;

    /// <summary>Metres that an area keeps from the border of the land in which it must stay.</summary>
    private const float Strand = 0.6f;

    private readonly GroundShape[] _shapes;
    private readonly GroundShape[] _holes;
    private readonly AreaField? _coast;

    /// <summary>The indexes of all shapes, then for each cell those of the shapes near it. <see cref="_starts"/> says where each cell begins.</summary>
    private readonly ushort[] _near;
    private readonly int[] _starts;

    private readonly int _columns;
    private readonly Vector2 _corner;
    private readonly float _blend;
    private readonly float _smoothness;
    private readonly float _wobble;
    private readonly float _grow;

    /// <summary>How much <see cref="At"/> can differ between two places that are a metre apart.</summary>
    public float Steepness { get; }

    /// <param name="coast">The land in which the area must stay, if any.</param>
    public AreaField(IEnumerable<GroundShape> shapes, GroundArea area, GroundRecipe ground, AreaField? coast = null)
    {
        (_shapes, _holes, _coast) = ([.. shapes], [.. area.Without], coast);
        (_blend, _wobble, _grow) = (MathF.Max(area.Blend, 1e-4f), area.Wobble / 2.5f, area.Grow);
        _smoothness = 0.25f / _blend;
        // The rough border is made of three waves, whose slopes add up to 3.6 at most.
        Steepness = MathF.Max(1 + 3.6f * _wobble, coast?.Steepness ?? 0);
        _corner = ground.Corner;
        _columns = Math.Max(1, (int)MathF.Ceiling(ground.Size / CellSize));
        _starts = new int[_columns * _columns + 1];
        var near = Enumerable.Range(0, _shapes.Length).Select(number => (ushort)number).ToList();
        for (var cell = 0; cell < _columns * _columns; cell++)
        {
            _starts[cell] = near.Count;
            AddNear(new Vector2(cell % _columns + 0.5f, cell / _columns + 0.5f) * CellSize + _corner, near);
        }
        _starts[^1] = near.Count;
        _near = [.. near];
    }

    /// <summary>Metres to the border, negative inside.</summary>
    public float At(Vector2 place)
    {
        var distance = Far;
        foreach (var number in ShapesFor(place))
        {
            var next = _shapes[number].Distance(place);
            // A smooth union: shapes flow into each other.
            var overlap = MathF.Max(_blend - MathF.Abs(distance - next), 0);
            distance = MathF.Min(distance, next) - overlap * overlap * _smoothness;
        }
        foreach (ref readonly var hole in _holes.AsSpan())
        {
            var beyond = -hole.Distance(place);
            var overlap = MathF.Max(_blend - MathF.Abs(distance - beyond), 0);
            distance = MathF.Max(distance, beyond) + overlap * overlap * _smoothness;
        }
        if (_wobble > 0)
        {
            distance += _wobble * (MathF.Sin(place.X * 0.9f - place.Y * 0.4f) + MathF.Sin(2 - place.Y * 1.1f - place.X * 0.5f)
                + 0.5f * MathF.Sin(place.X * 2.1f - place.Y * 1.7f));
        }
        distance -= _grow;
        return _coast is null ? distance : MathF.Max(distance, _coast.At(place) + Strand);
    }

    /// <summary>The direction straight out of the area, or away from the area for a place outside.</summary>
    public Vector2 Outward(Vector2 place)
    {
        const float Step = 0.05f;
        Vector2 x = new(Step, 0), z = new(0, Step);
        return Vectors.Direction(new Vector2(At(place + x) - At(place - x), At(place + z) - At(place - z)));
    }

    private ReadOnlySpan<ushort> ShapesFor(Vector2 place)
    {
        var cell = (place - _corner) / CellSize;
        var (column, row) = ((int)MathF.Floor(cell.X), (int)MathF.Floor(cell.Y));
        if ((uint)column >= (uint)_columns || (uint)row >= (uint)_columns)
            return _near.AsSpan(0, _shapes.Length);
        var number = row * _columns + column;
        return _near.AsSpan(_starts[number].._starts[number + 1]);
    }

    /// <summary>Adds the shapes that can matter somewhere in the cell around a place.</summary>
    private void AddNear(Vector2 middle, List<ushort> near)
    {
        const float Diagonal = CellSize * 1.4143f;
        var nearest = Far;
        foreach (ref readonly var shape in _shapes.AsSpan())
            nearest = MathF.Min(nearest, shape.Distance(middle));
        for (var number = 0; number < _shapes.Length; number++)
        {
            if (_shapes[number].Distance(middle) <= nearest + Diagonal + 2 * _blend)
                near.Add((ushort)number);
        }
    }
}
