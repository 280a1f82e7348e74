using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds paths for agents in the order in which they asked, with the same amount of work in every step at most.</summary>
internal sealed class PathQueue
{
    /// <summary>Counted, not timed, so that every run is the same. It takes about a millisecond.</summary>
    private const int CellsPerStep = 5000;

    /// <summary>After so many cells it is worth asking whether the goal can be reached at all.</summary>
    private const int LongSearch = 3000;
    private const int CellsPerRegionCell = 16;

    /// <summary>How far from free ground an agent may have got.</summary>
    private const float Astray = 8;

    private readonly Queue<NavAgent> _waiting = new();
    private readonly PathSearch _search = new();
    private readonly NavRegions _regions = new();
    private readonly List<Vector3> _corners = [];
    private NavAgent? _agent;
    private NavGrid _grid = null!;
    private WalkerKind _kind;
    private Vector3 _start, _goal;
    private bool _isPartial;

    public void Ask(NavAgent agent)
    {
        if (agent.IsQueued)
            return;
        agent.IsQueued = true;
        _waiting.Enqueue(agent);
    }

    /// <summary>Lets go of those who left with their level while nobody was walking.</summary>
    public void ForgetGone()
    {
        for (var left = _waiting.Count; left > 0; left--)
        {
            if (_waiting.Dequeue() is var agent && agent.IsAlive())
                _waiting.Enqueue(agent);
        }
        if (!_agent.IsAlive())
            _agent = null;
    }

    public void Step(NavGrid grid)
    {
        if (grid != _grid && _agent is not null)
        {
            Ask(_agent);
            _agent = null;
        }
        _grid = grid;
        var cells = CellsPerStep;
        while (cells > 0 && (_agent is not null || _waiting.Count > 0))
        {
            if (_agent is null)
                Begin(_waiting.Dequeue(), ref cells);
            else if (_search.Run(ref cells))
                End();
            else if (_search.Looked > LongSearch && !_regions.Knows(grid, _kind))
                Reconsider(ref cells);
        }
    }

    private void Begin(NavAgent agent, ref int cells)
    {
        agent.IsQueued = false;
        if (!agent.IsActiveAndEnabled || !agent.IsPathPending)
            return;
        cells--;
        _kind = agent.Walker;
        if (!_grid.TryFind(agent.Transform.Position, Astray, _kind, out _start) || !_grid.TryFind(agent.Destination, float.PositiveInfinity, _kind, out _goal))
        {
            agent.GiveUp();
            return;
        }
        _agent = agent;
        _isPartial = Vector2.Distance(new Vector2(_goal.X, _goal.Z), new Vector2(agent.Destination.X, agent.Destination.Z)) > NavGrid.Side;
        if (_regions.Knows(_grid, _kind))
            StayInReach();
        if (_grid.Sees(_start, _goal, _kind))
            Answer();
        else
            _search.Begin(_grid, _grid.CellAt(_start), _grid.CellAt(_goal), _kind);
    }

    /// <summary>Looks whether a long search can succeed, and begins it anew when it cannot.</summary>
    private void Reconsider(ref int cells)
    {
        _regions.Find(_grid, _kind);
        cells -= _grid.Count / CellsPerRegionCell;
        if (StayInReach())
            _search.Begin(_grid, _grid.CellAt(_start), _grid.CellAt(_goal), _kind);
    }

    /// <summary>Exchanges a goal that is cut off for the nearest one that is not.</summary>
    private bool StayInReach()
    {
        var home = _grid.CellAt(_start);
        if (_regions.AreJoined(home, _grid.CellAt(_goal)))
            return false;
        _grid.TryFind(_agent!.Destination, float.PositiveInfinity, _kind, out _goal, _regions, home);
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
        if (_agent is { IsActiveAndEnabled: true, IsPathPending: true })
            _agent.Follow(_start, _corners, _isPartial ? PathStatus.Partial : PathStatus.Complete);
        _agent = null;
    }
}
