using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// Shows somebody whom the player leads which way to take. It looks for a path only when the goal is another one, when he has
/// left the last path, or when something has come or gone.
/// </summary>
public sealed class NavGuide : PathSeeker
{
    private const float Stray = 1;                          // metres that he or the goal may go, also back from a corner, before another search

    private readonly List<Vector3> _corners = new(16);
    private NavAgent _walker = null!;
    private int _next;
    private float _closest;                                 // that he has come to the next corner
    private Vector3 _searchedAt;
    private Vector3 _askedAt;
    private int _seenGrid;

    /// <summary>Others never cut. Where nothing can be cut he is like them, and the queue need not look twice what is joined.</summary>
    internal override WalkerKind Walker => World.Navigation.Grid is { HasThickets: true } ? _walker.Walker with { Cuts = true } : _walker.Walker;

    /// <summary>Where he has to go first on his way to the goal; the goal itself when he can go straight there, or while no way is known.</summary>
    /// <param name="ahead">Metres along the way to that place at least: a step aside around a stump is not the way.</param>
    public Vector3 FindNext(Vector3 goal, float ahead = 0)
    {
        if (World.Navigation.Grid is not { } grid)
            return goal;
        var place = Transform.Position;
        while (_next < _corners.Count - 1 && grid.Sees(place, _corners[_next + 1], Walker))
            (_next, _closest) = (_next + 1, float.PositiveInfinity);
        // Nobody asked on his way here, which may have led him past the corner.
        if (Vector3.Distance(place, _askedAt) > Stray)
            _closest = 0;
        _askedAt = place;
        var isOther = Vector3.Distance(goal, Destination) > Stray;
        // A tree that he has felled may have been what the last way led around.
        if (!IsPathPending && (isOther || grid.Version != _seenGrid || Vector3.Distance(place, _searchedAt) > Stray && !IsOnPath(grid, place)))
        {
            (Destination, _searchedAt, _seenGrid) = (goal, place, grid.Version);
            SearchAnew();
        }
        if (_next >= _corners.Count - 1)
            return goal;
        var next = _next;
        for (; next < _corners.Count - 1 && Vector3.Distance(place, _corners[next]) is var length && length < ahead; next++)
            (place, ahead) = (_corners[next], ahead - length);
        return next == _next ? _corners[next] : Vectors.MoveTowards(place, _corners[next], ahead);
    }

    internal override void Follow(Vector3 start, List<Vector3> corners, PathStatus status)
    {
        _corners.Clear();
        _corners.AddRange(corners);
        (_next, _closest, IsPathPending) = (0, float.PositiveInfinity, false);
    }

    internal override void GiveUp()
    {
        _corners.Clear();
        IsPathPending = false;
    }

    protected internal override void OnCreated() => _walker = GetComponent<NavAgent>()!;

    protected internal override void OnDisabled() => GiveUp();

    private bool IsOnPath(NavGrid grid, Vector3 place)
    {
        if (_next >= _corners.Count || !grid.Sees(place, _corners[_next], Walker))
            return false;
        var left = Vector3.Distance(place, _corners[_next]);
        _closest = Math.Min(_closest, left);
        return _next == _corners.Count - 1 || left < _closest + Stray;
    }
}
