using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The way by which the hero walks around a thing that stops him, while the player steers straight on.</summary>
internal sealed class Detour
{
    /// <summary>Cells to each side of the hero in which a way is looked for.</summary>
    private const int Reach = 24;
    private const int Row = 2 * Reach + 1;
    private const int Home = Reach * Row + Reach;

    private const float LeastAhead = 0.75f;         // metres; the way ends at least so far ahead of the hero
    private const float Aside = 0.3f;               // metres that the end of the way may lie beside the hero's straight line
    private const float Slant = 0.4f;               // metres that are added to Aside for each metre ahead, unless the hero walks to a goal
    private const float LengthPerMetre = 3;         // metres of way that are allowed for each metre ahead
    private const float Extra = 1.8f;               // metres added to the allowed length of the way
    private const float Longest = 12;               // metres that the way may be long at most
    private const float Arrival = 0.12f;

    /// <summary>Cells around the hero in which even narrow gaps count as open, since he may have slid into one.</summary>
    private const int Nook = 3;
    private const float Diagonal = 1.41421356f;

    private static readonly (int X, int Z)[] Steps = [(1, 0), (-1, 0), (0, 1), (0, -1), (1, 1), (1, -1), (-1, 1), (-1, -1)];

    private readonly float[] _lengths = new float[Row * Row];
    private readonly int[] _previous = new int[Row * Row];
    private readonly Queue<int> _open = new();

    /// <summary>The places on the way, from its end back to the hero.</summary>
    private readonly List<Vector3> _way = [];

    public bool IsOn => _way.Count > 0;

    public void End() => _way.Clear();

    /// <summary>Looks for a way to the far side of the thing that stops the hero.</summary>
    /// <param name="straight">The direction in which the player steers, or the straight way to a goal.</param>
    /// <param name="isToGoal">Whether <paramref name="straight"/> ends at a goal. Else only its direction counts.</param>
    public void Find(NavGrid grid, Vector3 from, Vector3 straight, bool isToGoal, in WalkerKind kind)
    {
        Find(grid, from, straight, isToGoal, nook: 0, kind);
        if (!IsOn)
            Find(grid, from, straight, isToGoal, Nook, kind);
    }

    /// <summary>The next step on the way. The hero cuts corners where the ground in between is free.</summary>
    public Vector3 Next(NavGrid grid, Vector3 place, float length, in WalkerKind kind)
    {
        while (_way.Count > 1 && grid.Sees(place, _way[^2], kind))
            _way.RemoveAt(_way.Count - 1);
        var way = (_way[^1] - place) with { Y = 0 };
        if (way.Length() < MathF.Max(Arrival, length))
            _way.RemoveAt(_way.Count - 1);
        return Vectors.Direction(way) * MathF.Min(length, way.Length());
    }

    private void Find(NavGrid grid, Vector3 from, Vector3 straight, bool isToGoal, int nook, in WalkerKind kind)
    {
        var direction = Vectors.Direction(straight);
        Spread(grid, from, direction, nook, kind);
        var (farthest, slant) = (isToGoal ? straight.Length() : float.PositiveInfinity, isToGoal ? 0 : Slant);
        var (goal, least) = (-1, float.PositiveInfinity);
        for (var place = 0; place < _lengths.Length; place++)
        {
            if (_lengths[place] >= least)
                continue;
            var way = grid.CenterOf(CellOf(grid, from, place)) - from;
            var ahead = way.X * direction.X + way.Z * direction.Z;
            if (ahead >= LeastAhead && ahead <= farthest && MathF.Abs(way.X * direction.Z - way.Z * direction.X) <= Aside + ahead * slant && _lengths[place] * NavGrid.Side <= MathF.Min(ahead * LengthPerMetre + Extra, Longest))
                (goal, least) = (place, _lengths[place]);
        }
        _way.Clear();
        for (; goal >= 0 && goal != Home; goal = _previous[goal])
            _way.Add(grid.CenterOf(CellOf(grid, from, goal)));
    }

    private static int CellOf(NavGrid grid, Vector3 from, int place) => grid.CellAt(from) + (place / Row - Reach) * grid.Width + place % Row - Reach;

    private void Spread(NavGrid grid, Vector3 from, Vector3 direction, int nook, in WalkerKind kind)
    {
        Array.Fill(_lengths, float.PositiveInfinity);
        _lengths[Home] = 0;
        _open.Enqueue(Home);
        while (_open.TryDequeue(out var place))
        {
            var cell = CellOf(grid, from, place);
            foreach (var (x, z) in Steps)
            {
                if (Math.Abs(place % Row - Reach + x) > Reach || Math.Abs(place / Row - Reach + z) > Reach)
                    continue;
                var (next, length) = (place + z * Row + x, _lengths[place] + (x != 0 && z != 0 ? Diagonal : 1));
                if (length >= _lengths[next])
                    continue;
                var there = cell + z * grid.Width + x;
                // The player wants to go ahead. The way may lead back only as far as the hero needs to get out of a gap.
                if (Vector3.Dot(grid.CenterOf(there) - from, direction) < -Nook * NavGrid.Side)
                    continue;
                var isOpen = IsOpen(cell, there, kind) && IsOpen(cell, cell + x, kind) && IsOpen(cell, cell + z * grid.Width, kind);
                if (!isOpen && !(IsNear(next) && Slides(place == Home ? from : grid.CenterOf(cell), grid.CenterOf(there), kind)))
                    continue;
                (_lengths[next], _previous[next]) = (length, place);
                _open.Enqueue(next);
            }
        }

        bool IsOpen(int here, int there, in WalkerKind walker) => here == there || (grid.IsFree(there, walker) && grid.IsLevel(here, there));
        bool IsNear(int place) => Math.Abs(place % Row - Reach) <= nook && Math.Abs(place / Row - Reach) <= nook;
        bool Slides(Vector3 start, Vector3 end, in WalkerKind walker) => ((grid.Slide(start, end - start, walker) - end) with { Y = 0 }).LengthSquared() < Arrival * Arrival;
    }
}
