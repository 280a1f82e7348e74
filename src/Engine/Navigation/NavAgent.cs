using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Walks its object over a <see cref="NavSurface"/>: by itself to a destination, or led by <see cref="Move"/>.</summary>
public sealed partial class NavAgent : PathSeeker
{
    /// <summary>Metres around the wanted place in which a free place is looked for.</summary>
    private const float WarpReach = 2;

    /// <summary>Physics steps on the same spot after which a way out is looked for, as the agent may be shut in.</summary>
    private const int StepsOnTheSpot = 40;

    /// <summary>Steps without getting further after which the hero may walk around what stops him.</summary>
    private const int StepsUntilDetour = 36;

    /// <summary>Steps after which the hero walks around a small ornament that stops him. Nobody wants to stand there.</summary>
    private const int StepsBeforeOrnament = 5;

    /// <summary>If the hero gets less far than this share of a step, a thing holds him.</summary>
    private const float Held = 0.2f;

    /// <summary>Two directions count as the same heading when the cosine between them is at least this.</summary>
    private const float SameHeading = 0.9f;
    private const float Elbowroom = 0.6f;

    /// <summary>Metres that the hero may step aside to get past a corner.</summary>
    private const float Brush = 0.4f;

    /// <summary>Like <see cref="Brush"/>, but for a house or a fence, and only after <see cref="StepsUntilBypass"/> steps.</summary>
    private const float Bypass = 0.75f;
    private const int StepsUntilBypass = 9;
    private const float PastCorner = 0.6f;
    private const float Tolerance = 0.05f;

    /// <summary>Metres that the hero must get ahead before he may step aside for the next corner.</summary>
    private const float Headway = 0.2f;

    [Authored(IsMain = true)] private float _speed = 3.5f;
    [Authored] private float _acceleration = 16;
    [Authored] private float _angularSpeed = 540;
    [Authored] private float _radius = 0.3f;
    [Authored] private NavAreaMask _areas = new(1);
    [Authored] private int _priority = 50;

    private Vector3 _spot;
    private int _stepsOnTheSpot;
    private Vector3 _heading;
    private int _heldSteps;
    private float _ahead, _aside;                           // how far the hero has come along his heading, and how far he has stepped aside since he last got ahead
    private Detour? _detour;

    /// <summary>Metres a second.</summary>
    public float Speed { get => _speed; set => _speed = value; }

    public float Acceleration { get => _acceleration; set => _acceleration = value; }

    /// <summary>Degrees a second.</summary>
    public float AngularSpeed { get => _angularSpeed; set => _angularSpeed = value; }

    /// <summary>Metres from the agent's middle to its side.</summary>
    public float Radius { get => _radius; set => _radius = value; }

    /// <summary>A bit for each of the <see cref="NavAreas"/> that the agent may enter.</summary>
    public int Areas { get => _areas; set => _areas = new NavAreaMask(value); }

    /// <summary>From 0 to 99; a lower number has the right of way.</summary>
    public int Priority { get => Math.Clamp(_priority, 0, 99); set => _priority = value; }

    /// <summary>Whether the agent is switched on, and stands in its areas or at their edge.</summary>
    public bool IsOnMesh => IsActiveAndEnabled && World.Navigation.Grid is { } grid && grid.HasSurface(Transform.Position, Walker);

    /// <summary>Whether the agent also goes around things that only lie about, such as a chest.</summary>
    public bool IsCareful { get; set; }

    /// <summary>Lets the agent stand still and keep its path. <see cref="Move"/> shifts it all the same.</summary>
    public bool IsStopped { get; set; }

    /// <summary>Metres a second.</summary>
    public Vector3 Velocity { get; private set; }

    public PathStatus PathStatus { get; private set; }

    /// <summary>Metres that are left along the path: 0 without a path, endless while one is being looked for.</summary>
    public float RemainingDistance => IsPathPending ? float.PositiveInfinity : RestOfPath(Transform.Position);

    /// <summary>Whether the hero walks around a thing that held him, and not where the player steers.</summary>
    public bool IsOnDetour => _detour is { IsOn: true };

    /// <summary>Whether the agent's areas have room for it within a distance of the point.</summary>
    public bool FitsNear(Vector3 point, float distance) => World.Navigation.Grid is { } grid && grid.TryFind(point, distance, Walker, out _);

    /// <summary>Finds the nearest place in the agent's areas within the radius. There is room for a slim agent, 0.3 metres from its middle to its side.</summary>
    public bool TrySample(Vector3 near, float radius, out Vector3 point)
    {
        point = near;
        return World.Navigation.Grid is { } grid && grid.TryFind(near, radius, WalkerKind.Of(_areas) with { IsCareful = IsCareful }, out point);
    }

    /// <summary>Whether an obstacle has come up where the agent stands.</summary>
    /// <param name="way">From the agent to the nearest free place.</param>
    public bool IsInObstacle(out Vector3 way)
    {
        way = Vector3.Zero;
        return IsOnMesh && World.Navigation.Grid!.IsInObstacle(Transform.Position, Walker, out way);
    }

    /// <summary>Sends the agent to the reachable place that is nearest to the point. False when it is off, or stands where it cannot walk.</summary>
    public bool SetDestination(Vector3 point)
    {
        if (!IsOnMesh)
            return false;
        _isLed = false;
        var isOnItsWay = HasPath && PathStatus == PathStatus.Complete && !IsPathPending;
        if (isOnItsWay && point == Destination)
            return true;
        Destination = point;
        SearchAnew();
        return true;
    }

    /// <summary>Forgets the path and the destination.</summary>
    public void ResetPath()
    {
        _corners.Clear();
        IsPathPending = false;
        PathStatus = PathStatus.Complete;
        Destination = Transform.Position;
    }

    /// <summary>Shifts the agent at once. It slides along edges, stays in its areas and follows the ground.</summary>
    public void Move(Vector3 offset)
    {
        if (!IsOnMesh)
            return;
        var before = Transform.Position;
        var after = World.Navigation.Grid!.Slide(before, offset, Walker);
        if (Vector3.DistanceSquared(after, _spot) > NavGrid.Nook * NavGrid.Nook)
            (_spot, _stepsOnTheSpot) = (after, 0);
        else if (++_stepsOnTheSpot % StepsOnTheSpot == 0 && World.Navigation.TryLeaveNook(after, Walker, out var exit))
            after = exit;
        Transform.Position = after;
        Velocity = (after - before) / Clock.Step;
        (_isLed, _movedAt) = (!HasPath, World.Clock.PhysicsFrame);
    }

    /// <summary>
    /// Like <see cref="Move"/>, for the hero whom the player steers: he slips past corners, and walks around some things that stop him.
    /// Before a tree or a rock he mostly stays, as he may want to work there.
    /// </summary>
    /// <param name="goal">Where the game wants the player to go. On the way there the hero also walks around trees and houses.</param>
    public void Lead(Vector3 offset, Vector3? goal = null)
    {
        var (direction, length) = (Vectors.Direction(offset), offset.Length());
        if (Vector3.Dot(direction, _heading) < SameHeading || !IsOnMesh)
        {
            (_heading, _heldSteps, _ahead) = (direction, 0, float.NegativeInfinity);
            _detour?.End();
        }
        var (before, grid) = (Transform.Position, World.Navigation.Grid);
        if (_detour is { IsOn: true } detour)
        {
            Move(detour.Next(grid!, before, length, Walker));
            if (Vector3.Distance(before, Transform.Position) < length * Held)
                detour.End();
            return;
        }
        Move(offset);
        if (Vector3.Dot(Transform.Position, _heading) is var ahead && ahead > _ahead + Headway)
            (_ahead, _aside, _heldSteps) = (ahead, 0, 0);
        if (_aside < Bypass && IsHeld() && ((_aside < Brush && TryFindWayPast(grid!, direction, Brush, out var aside))
            || (_heldSteps >= StepsUntilBypass && World.Navigation.IsWallAt(Transform.Position + direction * Elbowroom) && TryFindWayPast(grid!, direction, Bypass, out aside))))
        {
            _aside += length;
            Move(aside * length);
            return;
        }
        // A hero who sways between two things also needs a way around, though nothing holds him.
        var straight = goal is { } end ? (end - Transform.Position) with { Y = 0 } : Vector3.Zero;
        var isToGoal = Vector3.Dot(Vectors.Direction(straight), direction) > SameHeading;
        if ((++_heldSteps % StepsUntilDetour == 0 && (IsCornered(grid!, direction) || (IsHeld() && (isToGoal || World.Navigation.IsTowerAt(Transform.Position + direction * Elbowroom)))))
            || (_heldSteps % StepsBeforeOrnament == 0 && IsHeld() && World.Navigation.IsOrnamentAt(Transform.Position + direction * Elbowroom)))
            (_detour ??= new Detour()).Find(grid!, Transform.Position, isToGoal ? straight : direction, isToGoal, Walker);

        bool IsHeld() => Vector3.Dot(Transform.Position - before, direction) < length * Held;
    }

    /// <summary>Puts the agent to the nearest free place close to the point, or to the point itself when none is free. This works also while the agent is off.</summary>
    public void Warp(Vector3 point)
    {
        Transform.Position = World.Navigation.Grid is { } grid && grid.TryFind(point, WarpReach, Walker, out var free) ? free : point;
        Velocity = Vector3.Zero;
        _detour?.End();
        ResetPath();
    }

    protected internal override void OnEnabled()
    {
        Destination = Transform.Position;
        _isNew = true;
        World.Navigation.Add(this);
    }

    protected internal override void OnDisabled()
    {
        World.Navigation.Remove(this);
        // When the agent is switched on again, it may stand at another place, such as after a trip in a boat.
        _detour?.End();
        ResetPath();
        (Velocity, IsStopped, _isLed) = (Vector3.Zero, false, false);
    }

    /// <param name="aside">The direction of the side on which the way ahead is free.</param>
    private bool TryFindWayPast(NavGrid grid, Vector3 direction, float reach, out Vector3 aside)
    {
        aside = new Vector3(direction.Z, 0, -direction.X);
        if (LeadsPast(aside))
            return true;
        aside = -aside;
        return LeadsPast(aside);

        // The place past the corner must be reachable, not a nook behind a gap.
        bool LeadsPast(Vector3 side) => IsFree(Transform.Position, side * reach, out var beside) && IsFree(beside, direction * PastCorner, out var beyond)
            && World.Navigation.CanReach(Transform.Position, beyond, Tolerance, Areas);

        // Whether the hero gets all the way there without being pushed aside.
        bool IsFree(Vector3 from, Vector3 way, out Vector3 end)
        {
            end = grid.Slide(from, way, Walker);
            return ((end - from - way) with { Y = 0 }).LengthSquared() < Tolerance * Tolerance;
        }
    }

    /// <summary>Whether something also stands at one of the hero's sides, or he has slid into a gap. At a plain wall the player finds the way himself.</summary>
    private bool IsCornered(NavGrid grid, Vector3 direction)
    {
        var (place, aside) = (Transform.Position, new Vector3(direction.Z, 0, -direction.X) * Elbowroom);
        var (right, left) = (grid.Slide(place, aside, Walker) - place, grid.Slide(place, -aside, Walker) - place);
        return IsBlocked(right, aside) || IsBlocked(left, -aside) || (LeadsBack(right) && LeadsBack(left));

        bool IsBlocked(Vector3 step, Vector3 way) => Vector3.Dot(step, way) < SameHeading * Elbowroom * Elbowroom;
        bool LeadsBack(Vector3 step) => Vector3.Dot(step, direction) < -Tolerance;
    }
}
