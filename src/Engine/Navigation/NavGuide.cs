using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Finds the way that the compass shows to the hero. If the detour is small, the way leads around water and around loose things, such as chests.</summary>
public sealed class NavGuide : PathSeeker
{
    private const float Stray = 1;                          // metres that the hero may stray or the goal may move before a new search
    private const float ObstacleDistance = 1.5f;            // metres ahead of the hero; a thing farther off does not stand before him yet
    private const float Lookahead = 5;                      // metres along the path from the hero to the place that he is shown, while the next corner is far away
    private const float CornerLookahead = 1;                // metres along the path from the hero to the place that he is shown, once he stands at the corner
    private const float Hairpin = 135;                      // degrees
    private const float Better = 1.5f;                      // metres by which a new path must be shorter to replace one that is still open
    private const float Foothold = 1;                       // metres; in the middle of a burning field no free ground is this near, so the hero is shown the shortest path

    [Authored] private NavAreaMask _rather = new(~0);
    [Authored] private float _detour = 4;                   // metres by which a path may be longer if it avoids loose things and keeps to the areas of Rather

    private readonly List<Vector3> _corners = new(16);
    private readonly List<Vector3> _shortest = new(16);     // the shortest path, kept while one that avoids loose things is looked for
    private NavAgent _walker = null!;
    private int _next;
    private float _closest;                                 // metres from the hero to the next corner when he was nearest to it
    private Vector3 _searchedAt;
    private Vector3 _askedAt;
    private int _seenGrid;
    private float _breadth;                                 // metres that the hero has to go aside around the thing before him
    private bool _isSparing;                                // whether the present search avoids loose things
    private bool _isSpared;                                 // whether the present path avoids loose things

    internal override WalkerKind Walker => GetKind(_isSparing);

    /// <summary>The bits of the areas that the path keeps to if that is only a small detour.</summary>
    public int Rather { get => _rather; set => _rather = new NavAreaMask(value); }

    /// <summary>Whether the hero stands before something wide, and the compass leads him around its corner.</summary>
    public bool IsRounding { get; private set; }

    /// <summary>Where the hero has to go first on his way to the goal; the goal itself on the last stretch of the path, or while no path is known.</summary>
    /// <param name="ahead">Metres. Nearer corners are left out, so that a step aside around a stump is not shown as the way.</param>
    /// <param name="aside">Metres. If a thing sends the hero further aside, he is led around its corner.</param>
    public Vector3 FindNext(Vector3 goal, float ahead = 0, float aside = float.PositiveInfinity)
    {
        if (World.Navigation.Grid is not { } grid)
            return goal;
        var place = Transform.Position;
        while (_next < _corners.Count - 1 && grid.Sees(place, _corners[_next + 1], GetKind(_isSpared)))
            (_next, _closest) = (_next + 1, float.PositiveInfinity);
        // The guide was not asked for a while, so the hero may have passed the corner unnoticed.
        if (Vector3.Distance(place, _askedAt) > Stray)
            _closest = 0;
        _askedAt = place;
        var isOther = Vector3.Distance(goal, Destination) > Stray;
        // The last path may have led around a tree that the hero has felled since.
        if (!IsPathPending && (isOther || grid.Version != _seenGrid || Vector3.Distance(place, _searchedAt) > Stray && !IsOnPath(grid, place)))
        {
            (Destination, _searchedAt, _seenGrid, _isSparing) = (goal, place, grid.Version, false);
            SearchAnew();
        }
        if (_next >= _corners.Count - 1)
        {
            IsRounding = false;
            return goal;
        }
        var end = GoAlong(place, ahead, out var next);
        if (next == _next)
            return _corners[next];
        if (float.IsInfinity(aside))
            return end;
        // The hero is led around the corner until he sees past it. If that ended earlier, the compass would point him at the wall again.
        var isBefore = !grid.Sees(place, IsRounding ? end : Vectors.MoveTowards(place, end, ObstacleDistance), GetKind(_isSpared));
        for (var passed = _next; isBefore && !IsRounding && passed < next; passed++)
        {
            _breadth = Vector3.Distance(_corners[passed], Vectors.ClosestOnLine(_corners[passed], place, end));
            IsRounding = _breadth > aside;
        }
        IsRounding &= isBefore && _breadth > aside;
        return IsRounding ? FindTurn(grid, place) : end;
    }

    internal override void Follow(Vector3 start, List<Vector3> corners, PathStatus status)
    {
        if (!_isSparing)
        {
            _shortest.Clear();
            _shortest.AddRange(corners);
            _isSparing = status != PathStatus.Invalid && CanBeSpared();
            if (_isSparing)
                SearchAnew();
            else
                Take(_shortest, isSpared: false);
        }
        else if (EndsLike(corners, _shortest) && Measure(corners) < Measure(_shortest) + _detour)
        {
            Take(corners, isSpared: true);
        }
        else
        {
            Take(_shortest, isSpared: false);
        }
    }

    internal override void GiveUp()
    {
        _corners.Clear();
        IsPathPending = false;
    }

    protected internal override void OnCreated() => _walker = GetComponent<NavAgent>()!;

    protected internal override void OnDisabled() => GiveUp();

    /// <summary>The place on the path that lies so many metres ahead.</summary>
    /// <param name="next">The index of the corner that comes after that place.</param>
    private Vector3 GoAlong(Vector3 place, float ahead, out int next)
    {
        for (next = _next; next < _corners.Count - 1 && Vector3.Distance(place, _corners[next]) is var length && length < ahead; next++)
            (place, ahead) = (_corners[next], ahead - length);
        return Vectors.MoveTowards(place, _corners[next], ahead);
    }

    /// <summary>Mostly a place on the path behind the next corner. If the hero were shown the corner itself, he would run past the turn.</summary>
    private Vector3 FindTurn(NavGrid grid, Vector3 place)
    {
        var corner = _corners[_next];
        var near = Vector3.Distance(place, corner);
        var turn = GoAlong(place, Math.Clamp(2 * near, CornerLookahead, Lookahead), out var next);
        var (way, onward) = (Vectors.Direction(corner - place), turn - corner);
        if (next == _next || Vectors.IsWithin(way, onward, Hairpin))
            return turn;
        // Behind a fence the path may lead back. The hero is then shown a place beside the corner, or he would run at the fence.
        return grid.Sees(place, turn, GetKind(_isSpared)) ? GoAlong(place, 2 * near + CornerLookahead, out _) : turn - way * Vector3.Dot(onward, way);
    }

    private bool IsOnPath(NavGrid grid, Vector3 place)
    {
        if (_next >= _corners.Count || !grid.Sees(place, _corners[_next], GetKind(_isSpared)))
            return false;
        var left = Vector3.Distance(place, _corners[_next]);
        _closest = Math.Min(_closest, left);
        return _next == _corners.Count - 1 || left < _closest + Stray;
    }

    /// <summary>How the hero walks: he can cut his way through thickets. On a level without thickets <c>Cuts</c> stays off, or <see cref="PathQueue"/> would search the level for one more kind of walker.</summary>
    private WalkerKind GetKind(bool isCareful)
    {
        var kind = _walker.Walker;
        return kind with { Areas = isCareful ? kind.Areas & _rather : kind.Areas, Cuts = World.Navigation.Grid is { HasThickets: true }, IsCareful = isCareful };
    }

    private void Take(List<Vector3> corners, bool isSpared)
    {
        (_closest, IsPathPending, _isSpared) = (float.PositiveInfinity, false, isSpared);
        if (IsAsGood(corners))
            return;
        _corners.Clear();
        _corners.AddRange(corners);
        _next = 0;
    }

    /// <summary>Whether the last path is still open and hardly longer than the new one. It then stays, so that the compass does not jump between equally good paths.</summary>
    private bool IsAsGood(List<Vector3> corners)
    {
        if (!EndsLike(_corners, corners) || Measure(_corners, _next) > Measure(corners) + Better)
            return false;
        var place = Transform.Position;
        for (var i = _next; i < _corners.Count; i++)
        {
            if (!World.Navigation.Grid!.Sees(place, _corners[i], GetKind(_isSpared)))
                return false;
            place = _corners[i];
        }
        return true;
    }

    /// <summary>Whether the shortest path crosses something that careful walkers avoid, and the hero is near ground that is free for them.</summary>
    private bool CanBeSpared()
    {
        if (World.Navigation.Grid is not { } grid || !(grid.HasLoose || (_walker.Areas & ~_rather) != 0) || !grid.TryFind(Transform.Position, Foothold, GetKind(isCareful: true), out var place))
            return false;
        foreach (var corner in _shortest)
        {
            if (!grid.Sees(place, corner, GetKind(isCareful: true)))
                return true;
            place = corner;
        }
        return false;
    }

    // Whether both paths end at the same place. That need not be the goal: both may end at a wall that the hero is to break.
    private static bool EndsLike(List<Vector3> corners, List<Vector3> others) =>
        corners.Count > 0 && others.Count > 0 && Vector3.Distance(corners[^1], others[^1]) < Stray;

    private float Measure(List<Vector3> corners, int next = 0)
    {
        var (place, length) = (Transform.Position, 0f);
        for (; next < corners.Count; next++)
            (place, length) = (corners[next], length + Vector3.Distance(place, corners[next]));
        return length;
    }
}
