using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds paths in the order in which they were asked for, with a limited amount of work in each step.</summary>
internal sealed class PathQueue
{
    /// <summary>The most cells that searches look at in a step. They are counted, not timed, so that a path takes as many steps on every machine.</summary>
    private const int CellsPerStep = 5000;

    /// <summary>After so many cells it is worth a check whether the goal can be reached at all.</summary>
    private const int LongSearch = 3000;

    /// <summary>An agent that stands up to so many metres away from free ground still gets a path.</summary>
    private const float Astray = 8;

    private readonly Queue<PathSeeker> _waiting = new();
    private readonly PathSearch _search = new();
    private readonly NavRegions _regions = new();
    private readonly List<Vector3> _corners = [];
    private PathSeeker? _seeker;
    private NavGrid _grid = null!;
    private WalkerKind _kind;
    private Vector3 _start, _goal;
    private bool _isPartial;

    public void Ask(PathSeeker seeker)
    {
        if (seeker.IsQueued)
            return;
        seeker.IsQueued = true;
        _waiting.Enqueue(seeker);
    }

    /// <summary>Lets go of agents that were destroyed with their level.</summary>
    public void ForgetGone()
    {
        for (var left = _waiting.Count; left > 0; left--)
        {
            if (_waiting.Dequeue() is var seeker && seeker.IsAlive())
                _waiting.Enqueue(seeker);
        }
        if (!_seeker.IsAlive())
            _seeker = null;
    }

    public void Step(NavGrid grid)
    {
        if (grid != _grid && _seeker is not null)
        {
            Ask(_seeker);
            _seeker = null;
        }
        _grid = grid;
        var cells = CellsPerStep;
        while (cells > 0 && (_seeker is not null || _waiting.Count > 0))
        {
            if (_seeker is null)
                Begin(_waiting.Dequeue(), ref cells);
            else if (_search.Run(ref cells))
                End();
            else if (_search.Looked > LongSearch && !_regions.Knows(grid, _kind))
                Reconsider();
        }
    }

    private void Begin(PathSeeker seeker, ref int cells)
    {
        seeker.IsQueued = false;
        if (!seeker.IsActiveAndEnabled || !seeker.IsPathPending)
            return;
        cells--;
        _kind = seeker.Walker;
        if (!_grid.TryFind(seeker.Transform.Position, Astray, _kind, out _start) || !_grid.TryFind(seeker.Destination, float.PositiveInfinity, _kind, out _goal))
        {
            seeker.GiveUp();
            return;
        }
        _seeker = seeker;
        _isPartial = Vector2.Distance(new Vector2(_goal.X, _goal.Z), new Vector2(seeker.Destination.X, seeker.Destination.Z)) > NavGrid.Side;
        if (_regions.Knows(_grid, _kind))
            StayInReach();
        if (_grid.Sees(_start, _goal, _kind))
            Answer();
        else
            _search.Begin(_grid, _grid.CellAt(_start), _grid.CellAt(_goal), _kind);
    }

    /// <summary>Checks whether a long search can succeed. If not, it begins anew with a goal that can be reached.</summary>
    private void Reconsider()
    {
        _regions.Find(_grid, _kind);
        if (StayInReach())
            _search.Begin(_grid, _grid.CellAt(_start), _grid.CellAt(_goal), _kind);
    }

    /// <summary>If the agent cannot reach its goal, the nearest place that it can reach becomes the goal.</summary>
    private bool StayInReach()
    {
        var home = _grid.CellAt(_start);
        if (_regions.AreJoined(home, _grid.CellAt(_goal)))
            return false;
        _grid.TryFind(_seeker!.Destination, float.PositiveInfinity, _kind, out _goal, _regions, home);
        return _isPartial = true;
    }

    private void End()
    {
        if (!_search.HasArrived)
            (_goal, _isPartial) = (_grid.CenterOf(_search.Nearest), true);
        _corners.Clear();
        _search.Trace(_start, _goal, _corners);
        Tell();
    }

    private void Answer()
    {
        _corners.Clear();
        _corners.Add(_goal);
        Tell();
    }

    private void Tell()
    {
        if (_seeker is { IsActiveAndEnabled: true, IsPathPending: true })
            _seeker.Follow(_start, _corners, _isPartial ? PathStatus.Partial : PathStatus.Complete);
        _seeker = null;
    }
}
