using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The way around a thing that stops the hero, although the player only wants him to go straight on.</summary>
internal sealed class Detour
{
    /// <summary>A way is looked for up to so many cells to each side of the hero.</summary>
    private const int Reach = 24;
    private const int Row = 2 * Reach + 1;
    private const int Home = Reach * Row + Reach;

    private const float Behind = 0.75f;             // metres ahead at which the way may end at the earliest: there the hero is past the thing
    private const float Aside = 0.3f;               // metres beside the hero's straight line at which the way may end
    private const float Slant = 0.4f;               // metres more than Aside for each metre ahead, unless the hero wants to stop at a goal
    private const float LengthPerMetre = 3;         // metres of the way for each metre ahead; the player does not mean a longer one
    private const float Extra = 1.8f;
    private const float Longest = 12;               // metres of the way at most, however wide the thing is
    private const float Arrival = 0.12f;

    /// <summary>Up to so many cells from the hero the way may lead over places that are too narrow for a path. He may have slid there, such as between two rocks.</summary>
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

    /// <summary>Looks for a way to where the hero would be if the thing were not there.</summary>
    /// <param name="straight">The way that the hero would go.</param>
    /// <param name="isToGoal">Whether the hero wants to stop at the end of this way. Else only its direction counts.</param>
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
            if (ahead >= Behind && ahead <= farthest && MathF.Abs(way.X * direction.Z - way.Z * direction.X) <= Aside + ahead * slant && _lengths[place] * NavGrid.Side <= MathF.Min(ahead * LengthPerMetre + Extra, Longest))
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
                // The player does not want to go back. So the way leads back only as far as it takes to leave a narrow gap.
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
