using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Looks for the shortest way over the cells of a grid. A long search can be spread over several ticks.</summary>
internal sealed class PathSearch
{
    private const float Diagonal = 1.41421356f;

    /// <summary>The weight of the A* heuristic. Above 1 the search is quicker, but the path may be longer by that factor.</summary>
    private const float Haste = 1.03f;
    private const int Pulls = 2;
    private const float FinestPull = 0.1f;

    private readonly PriorityQueue<int, float> _open = new();
    private readonly List<int> _turns = [];
    private NavGrid _grid = null!;
    private WalkerKind _kind;
    private int _start, _goal, _goalX, _goalZ, _run;
    private float _nearestDistance;

    private Node[] _nodes = [];

    /// <summary>Cells looked at since the search began.</summary>
    public int Looked { get; private set; }

    /// <summary>The length of the way to <see cref="Nearest"/>, in widths of a cell.</summary>
    public float Length => _nodes[Nearest].Length;

    public bool HasArrived => Nearest == _goal;

    /// <summary>The cell reached so far that is nearest to the goal.</summary>
    public int Nearest { get; private set; }

    public void Begin(NavGrid grid, int start, int goal, in WalkerKind kind)
    {
        if (_nodes.Length != grid.Count)
            (_nodes, _run) = (new Node[grid.Count], 0);
        (_grid, _start, _goal, _kind) = (grid, start, goal, kind);
        (_goalX, _goalZ) = (goal % grid.Width, goal / grid.Width);
        (Looked, _nearestDistance, Nearest) = (0, float.PositiveInfinity, start);
        _run++;
        _open.Clear();
        Reach(start, start, start % grid.Width, start / grid.Width, 0);
    }

    /// <summary>Lets the way also start at free cells around a place. Call this after <see cref="Begin"/>, and only to measure: <see cref="Trace"/> needs a single start.</summary>
    public void BeginAround(Vector3 place, float radius)
    {
        var reach = (int)(radius / NavGrid.Side);
        for (var z = -reach; z <= reach; z++)
        {
            for (var x = -reach; x <= reach; x++)
            {
                var cell = _grid.CellAt(place + new Vector3(x, 0, z) * NavGrid.Side);
                if (x * x + z * z <= reach * reach && _grid.IsFree(cell, _kind) && _grid.IsLevel(cell, _start))
                    Reach(cell, cell, cell % _grid.Width, cell / _grid.Width, 0);
            }
        }
    }

    /// <summary>Goes on with the search, and returns whether it is over.</summary>
    /// <param name="cells">How many cells the search may still look at. It counts this down.</param>
    public bool Run(ref int cells)
    {
        while (cells > 0)
        {
            if (Nearest == _goal || !_open.TryDequeue(out var cell, out _))
                return true;
            ref var node = ref _nodes[cell];
            if (node.IsClosed)
                continue;
            node.IsClosed = true;
            cells--;
            Looked++;
            Spread(cell);
        }
        return false;
    }

    /// <summary>The path to <see cref="Nearest"/>, cut down to its corners.</summary>
    public void Trace(Vector3 start, Vector3 end, List<Vector3> corners)
    {
        // Only cells where the path turns can be corners.
        _turns.Clear();
        for (int cell = Nearest, step = 0; cell != _start; cell = _nodes[cell].Previous)
        {
            var next = cell - _nodes[cell].Previous;
            if (next != step && cell != Nearest)
                _turns.Add(cell);
            step = next;
        }

        // A turn is left out if the next one can be seen from the last corner.
        var from = start;
        for (var i = _turns.Count - 1; i >= 0; i--)
        {
            var next = i > 0 ? _grid.CenterOf(_turns[i - 1]) : end;
            if (_grid.Sees(from, next, _kind))
                continue;
            from = _grid.CenterOf(_turns[i]);
            corners.Add(from);
        }
        corners.Add(end);
        for (var round = 0; round < Pulls; round++)
            Pull(start, corners);
    }

    /// <summary>Pulls the path tight like a string: each corner slides on along the path for as long as the one before sees it.</summary>
    private void Pull(Vector3 start, List<Vector3> corners)
    {
        var before = start;
        for (var i = 0; i < corners.Count - 1; i++)
        {
            var (corner, onward) = (corners[i], corners[i + 1] - corners[i]);
            if (_grid.Sees(before, corners[i + 1], _kind))
            {
                corners.RemoveAt(i--);
                continue;
            }
            var (share, step) = (0f, 0.5f);
            for (var length = onward.Length(); step * length > FinestPull; step /= 2)
            {
                if (_grid.Sees(before, corner + onward * (share + step), _kind))
                    share += step;
            }
            corners[i] = before = corner + onward * share;
        }
    }

    private void Spread(int cell)
    {
        var (row, length) = (_grid.Width, _nodes[cell].Length);
        var (x, z) = (cell % row, cell / row);
        bool east = Step(cell, cell + 1, x + 1, z, length + 1), west = Step(cell, cell - 1, x - 1, z, length + 1);
        bool north = Step(cell, cell + row, x, z + 1, length + 1), south = Step(cell, cell - row, x, z - 1, length + 1);
        // A diagonal step needs both neighbours free, as nobody squeezes past a corner.
        if (north && east)
            Step(cell, cell + row + 1, x + 1, z + 1, length + Diagonal);
        if (north && west)
            Step(cell, cell + row - 1, x - 1, z + 1, length + Diagonal);
        if (south && east)
            Step(cell, cell - row + 1, x + 1, z - 1, length + Diagonal);
        if (south && west)
            Step(cell, cell - row - 1, x - 1, z - 1, length + Diagonal);
    }

    private bool Step(int from, int to, int x, int z, float length)
    {
        if (!_grid.IsFree(to, _kind) || !_grid.IsLevel(from, to))
            return false;
        ref var node = ref _nodes[to];
        if (node.Run != _run || (!node.IsClosed && length < node.Length - 1e-4f))
            Reach(to, from, x, z, length);
        return true;
    }

    private void Reach(int cell, int from, int x, int z, float length)
    {
        _nodes[cell] = new Node(_run, from, length, false);
        var (apartX, apartZ) = (Math.Abs(x - _goalX), Math.Abs(z - _goalZ));
        var rest = Math.Max(apartX, apartZ) + (Diagonal - 1) * Math.Min(apartX, apartZ);
        if (rest < _nearestDistance)
            (_nearestDistance, Nearest) = (rest, cell);
        _open.Enqueue(cell, length + rest * Haste);
    }

    /// <param name="Run">The number of the search that reached the cell. For a later search the cell is new.</param>
    private record struct Node(int Run, int Previous, float Length, bool IsClosed);
}
