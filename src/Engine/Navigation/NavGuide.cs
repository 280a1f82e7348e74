using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// Shows somebody whom the player leads which way to take. It looks for a path only when the goal is another one, when he has
/// left the last path, or when something has come or gone, and keeps the last one while that is as good. What the careful go around it spares him, too, for a small detour, and so
/// it keeps him out of areas that he can enter but seldom has in mind, such as water.
/// </summary>
public sealed class NavGuide : PathSeeker
{
    private const float Stray = 1;                          // metres that he or the goal may go, also back from a corner, before another search
    private const float Before = 1.5f;                      // metres to what he stands before
    private const float Run = 5;                            // metres in a second, after which he looks at his way again
    private const float AtCorner = 1;                       // metres that he is shown at least there
    private const float Hairpin = 135;                      // degrees
    private const float Better = 1.5f;                      // metres that another way has to spare him, more than a search may be wrong on a long one
    private const float Foothold = 1;                       // so near he has to be to where the careful walk; else he is in the middle of it already

    [Authored] private NavAreaMask _rather = new(~0);
    [Authored] private float _detour = 4;                   // metres that this may cost him

    private readonly List<Vector3> _corners = new(16);
    private readonly List<Vector3> _shortest = new(16);     // kept while a way is sought that spares him something
    private NavAgent _walker = null!;
    private int _next;
    private float _closest;                                 // that he has come to the next corner
    private Vector3 _searchedAt;
    private Vector3 _askedAt;
    private int _seenGrid;
    private bool _isSparing;                                // the present search
    private bool _isSpared;                                 // on the present path

    internal override WalkerKind Walker => GetKind(_isSparing);

    /// <summary>The bits of the areas in which he stays if that is not far around.</summary>
    public int Rather { get => _rather; set => _rather = new NavAreaMask(value); }

    /// <summary>Whether he was shown the corner of something wide that he stood before, and does not see past it yet.</summary>
    public bool IsRounding { get; private set; }

    /// <summary>Where he has to go first on his way to the goal; the goal itself when he can go straight there, or while no way is known.</summary>
    /// <param name="ahead">Metres along the way to that place at least: a step aside around a stump is not the way.</param>
    /// <param name="aside">Metres that such a step may take. Who stands before something wider, such as a house, is shown its corner.</param>
    public Vector3 FindNext(Vector3 goal, float ahead = 0, float aside = float.PositiveInfinity)
    {
        if (World.Navigation.Grid is not { } grid)
            return goal;
        var place = Transform.Position;
        while (_next < _corners.Count - 1 && grid.Sees(place, _corners[_next + 1], GetKind(_isSpared)))
            (_next, _closest) = (_next + 1, float.PositiveInfinity);
        // Nobody asked on his way here, which may have led him past the corner.
        if (Vector3.Distance(place, _askedAt) > Stray)
            _closest = 0;
        _askedAt = place;
        var isOther = Vector3.Distance(goal, Destination) > Stray;
        // A tree that he has felled may have been what the last way led around.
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
        // Until he sees past the corner, or each step towards it would send him back to the wall.
        var isBefore = !grid.Sees(place, IsRounding ? end : Vectors.MoveTowards(place, end, Before), GetKind(_isSpared));
        for (var passed = _next; isBefore && !IsRounding && passed < next; passed++)
            IsRounding = Vector3.Distance(_corners[passed], Vectors.ClosestOnLine(_corners[passed], place, end)) > aside;
        IsRounding &= isBefore;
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

    /// <summary>A place on the path.</summary>
    /// <param name="next">The corner that comes after it.</param>
    private Vector3 GoAlong(Vector3 place, float ahead, out int next)
    {
        for (next = _next; next < _corners.Count - 1 && Vector3.Distance(place, _corners[next]) is var length && length < ahead; next++)
            (place, ahead) = (_corners[next], ahead - length);
        return Vectors.MoveTowards(place, _corners[next], ahead);
    }

    /// <summary>
    /// The next corner, or when that is near a place as far behind it on the way: he slides along the wall into a gap that he would
    /// run past if he were shown only the corner.
    /// </summary>
    private Vector3 FindTurn(NavGrid grid, Vector3 place)
    {
        var corner = _corners[_next];
        var near = Vector3.Distance(place, corner);
        var turn = GoAlong(place, Math.Clamp(2 * near, AtCorner, Run), out _);
        var (way, onward) = (Vectors.Direction(corner - place), turn - corner);
        if (Vectors.IsWithin(way, onward, Hairpin))
            return turn;
        // He is past the corner already, or the way leads back behind a fence, and he would be shown that.
        return grid.Sees(place, turn, GetKind(_isSpared)) ? GoAlong(place, 2 * near + AtCorner, out _) : turn - way * Vector3.Dot(onward, way);
    }

    private bool IsOnPath(NavGrid grid, Vector3 place)
    {
        if (_next >= _corners.Count || !grid.Sees(place, _corners[_next], GetKind(_isSpared)))
            return false;
        var left = Vector3.Distance(place, _corners[_next]);
        _closest = Math.Min(_closest, left);
        return _next == _corners.Count - 1 || left < _closest + Stray;
    }

    /// <summary>Others never cut. Where nothing can be cut he is like them, and the queue need not look twice what is joined.</summary>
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

    /// <summary>Whether the last path still leads there, and hardly farther around. Of two ways that are almost as long he would be shown now one, now the other.</summary>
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

    /// <summary>The shortest way leads over what the careful go around, and he can do so, too.</summary>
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

    // A wall that he means to break ends both.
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
