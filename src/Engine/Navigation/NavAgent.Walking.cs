using System.Numerics;

namespace Tidemark.Engine;

public sealed partial class NavAgent
{
    private const float CornerReach = 0.1f;
    private const float ArrivalReach = 0.03f;

    /// <summary>Seconds without coming nearer to the goal after which the agent counts as held up.</summary>
    private const float Patience = 0.7f;

    /// <summary>Metres. An agent that is held up so near to its goal waits; further away it slips through the others.</summary>
    private const float Queueing = 4;
    private const float RestTime = 1.2f;
    private const float SlipTime = 0.8f;

    /// <summary>Seconds between two checks whether the agent still sees the next corner of its path.</summary>
    private const float LookTime = 0.25f;

    /// <summary>Metres that a beach lies below its island, at most.</summary>
    private const float BeachDepth = 1;

    private readonly List<Vector3> _corners = new(16);
    private int _next;
    private int _seenGrid;
    private int _seenLands;
    private bool _isNew;
    private bool _isLed;
    private long _movedAt = -1;
    private float _nearest, _heldUp, _rests, _slips, _looks;
    private Vector3 _goal;                  // the destination of the last path

    internal override WalkerKind Walker => WalkerKind.Of(_areas, _radius) with { IsCareful = IsCareful };

    /// <summary>The agent's place during a step, written to its transform at the end.</summary>
    internal Vector3 Place { get; set; }

    /// <summary>The velocity that the agent wants: first as if it were alone, then bent around the others.</summary>
    internal Vector3 Wanted { get; set; }

    /// <summary>Whether this agent and the others avoid each other. While it slips through them they do not.</summary>
    internal bool IsPresent { get; private set; }

    internal bool IsWalking => HasPath && !IsStopped && _rests <= 0;

    /// <summary>Whether other agents may push this one aside. Nobody pushes an agent that is steered only with <see cref="Move"/>, as the hero is.</summary>
    internal bool Yields => !_isLed;

    private bool HasPath => _corners.Count > 0;

    /// <summary>Looks for the path again, since the level has a new grid.</summary>
    internal void ForgetGrid()
    {
        _isNew = true;
        if (HasPath || IsPathPending)
            SearchAnew();
    }

    internal override void Follow(Vector3 start, List<Vector3> corners, PathStatus status)
    {
        // A new path to the same goal brings the agent no nearer, so the time for which it was held up still counts.
        if (!HasPath || _goal != Destination)
            (_goal, _nearest, _heldUp) = (Destination, float.PositiveInfinity, 0);
        _corners.Clear();
        // An agent in a blocked place first leaves it.
        if (Vector3.DistanceSquared(Transform.Position, start) > CornerReach * CornerReach)
            _corners.Add(start);
        _corners.AddRange(corners);
        (_next, PathStatus, IsPathPending) = (0, status, IsQueued);
        (_rests, _looks) = (0, LookTime);
        _seenGrid = World.Navigation.Grid!.Version;
    }

    internal override void GiveUp()
    {
        _corners.Clear();
        (PathStatus, IsPathPending) = (PathStatus.Invalid, IsQueued);
    }

    internal void BeginStep(NavGrid grid)
    {
        Place = Transform.Position;
        if (_isNew)
            Settle(grid);
        if (_seenLands != grid.LandVersion)
            FollowBeach(grid);
        IsPresent = _slips <= 0 && grid.HasSurface(Place, Walker);
        Wanted = Vector3.Zero;
        _slips -= Clock.Step;
        _rests -= Clock.Step;
        if (HasPath && _seenGrid != grid.Version)
            LookAgain(grid);
        if (IsWalking)
            Plan(grid);
        else if (_movedAt != World.Clock.PhysicsFrame)
            Velocity = Vector3.Zero;
    }

    internal void Walk(NavGrid grid)
    {
        Velocity = Vectors.MoveTowards(Velocity, Wanted, _acceleration * Clock.Step);
        var rest = Flat(_corners[_next] - Place);
        var isThere = _next == _corners.Count - 1 && rest.Length() <= MathF.Max(ArrivalReach, Velocity.Length() * Clock.Step);
        var before = Place;
        Place = grid.Slide(Place, isThere ? rest : Velocity * Clock.Step, Walker);
        if (!isThere)
        {
            // An agent that slides along a wall is slower than it wants to be, so its velocity is taken from its real movement.
            Velocity = Flat(Place - before) / Clock.Step;
            return;
        }
        _corners.Clear();
        Velocity = Vector3.Zero;
    }

    internal void EndStep()
    {
        var place = Transform;
        if (Vector3.DistanceSquared(place.Position, Place) > 1e-10f)
            place.Position = Place;
        if (!IsWalking || Velocity.LengthSquared() < 0.04f)
            return;
        var forward = place.Forward;
        var (from, to) = (float.RadiansToDegrees(MathF.Atan2(forward.X, forward.Z)), float.RadiansToDegrees(MathF.Atan2(Velocity.X, Velocity.Z)));
        var turn = Numbers.DeltaAngle(from, to);
        if (MathF.Abs(turn) > 0.1f)
            place.Rotation = Vectors.Turn(0, from + Math.Clamp(turn, -_angularSpeed * Clock.Step, _angularSpeed * Clock.Step), 0);
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };

    /// <summary>Puts an agent that appears a little beside the walkable places onto them, or it would stand there for ever.</summary>
    private void Settle(NavGrid grid)
    {
        _isNew = false;
        if (!grid.HasSurface(Place, Walker) && grid.TryFind(Place, WarpReach, Walker, out var free))
            Place = free;
    }

    /// <summary>Keeps the agent on a beach whose height changes because the land beside it rises or sinks.</summary>
    private void FollowBeach(NavGrid grid)
    {
        _seenLands = grid.LandVersion;
        if (grid.LevelAt(Place, Walker) is var level && MathF.Abs(level - Place.Y) < BeachDepth)
            Place = Place with { Y = level };
    }

    /// <summary>Called after obstacles came or went: looks for another path if the present one is closed, or does not reach the goal.</summary>
    private void LookAgain(NavGrid grid)
    {
        _seenGrid = grid.Version;
        var isOpen = PathStatus == PathStatus.Complete;
        var from = Place;
        for (var i = _next; i < _corners.Count && isOpen; i++)
        {
            isOpen = grid.Sees(from, _corners[i], Walker);
            from = _corners[i];
        }
        if (!isOpen)
            SearchAnew();
    }

    private void Plan(NavGrid grid)
    {
        // A corner is left out when the agent already sees the next one.
        while (_next < _corners.Count - 1
            && (Flat(_corners[_next] - Place).LengthSquared() < CornerReach * CornerReach || grid.Sees(Place, _corners[_next + 1], Walker)))
            _next++;
        var way = Flat(_corners[_next] - Place);
        var distance = way.Length();
        if (distance == 0)
            return;
        var speed = _speed;
        if (_next == _corners.Count - 1)
            speed = MathF.Min(speed, MathF.Sqrt(2 * _acceleration * distance));
        // An agent is slow until it has turned towards its path, or it would run backwards.
        speed *= MathF.Max(0.25f, Vector3.Dot(Transform.Forward, way / distance));
        Wanted = way / distance * speed;
        WatchProgress();
        _looks -= Clock.Step;
        if (_looks > 0)
            return;
        _looks = LookTime;
        if (!grid.Sees(Place, _corners[_next], Walker))
            SearchAnew();
    }

    private void WatchProgress()
    {
        var rest = RestOfPath(Place);
        if (rest < _nearest - 0.05f)
        {
            (_nearest, _heldUp) = (rest, 0);
            return;
        }
        _heldUp += Clock.Step;
        if (_heldUp < Patience)
            return;
        (_nearest, _heldUp) = (float.PositiveInfinity, 0);
        if (rest < Queueing)
        {
            _rests = RestTime;
            return;
        }
        // Stuck far from the goal: the agent looks for another path and meanwhile slips through the others.
        _slips = SlipTime;
        SearchAnew();
    }

    private float RestOfPath(Vector3 from)
    {
        var length = 0f;
        for (var i = _next; i < _corners.Count; i++)
        {
            length += Flat(_corners[i] - from).Length();
            from = _corners[i];
        }
        return length;
    }
}
