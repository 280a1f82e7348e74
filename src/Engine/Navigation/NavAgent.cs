using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Walks its object over the places that a <see cref="NavSurface"/> offers: by itself to a destination, or led by <see cref="Move"/>.</summary>
public sealed partial class NavAgent : Component
{
    /// <summary>How far from the wanted place the nearest free one may be.</summary>
    private const float WarpReach = 2;

    /// <summary>Who is led for so many steps and gets nowhere may be shut in.</summary>
    private const int StepsOnTheSpot = 40;

    [Authored(IsMain = true)] private float _speed = 3.5f;
    [Authored] private float _acceleration = 16;
    [Authored] private float _angularSpeed = 540;
    [Authored] private float _radius = 0.3f;
    [Authored] private NavAreaMask _areas = new(1);
    [Authored] private int _priority = 50;

    private Vector3 _spot;
    private int _stepsOnTheSpot;

    /// <summary>Metres a second.</summary>
    public float Speed { get => _speed; set => _speed = value; }

    public float Acceleration { get => _acceleration; set => _acceleration = value; }

    /// <summary>Degrees a second.</summary>
    public float AngularSpeed { get => _angularSpeed; set => _angularSpeed = value; }

    /// <summary>How much room it takes among others. Wide ones also keep away from edges.</summary>
    public float Radius { get => _radius; set => _radius = value; }

    /// <summary>A bit for each of the <see cref="NavAreas"/> that it may enter.</summary>
    public int Areas { get => _areas; set => _areas = new NavAreaMask(value); }

    /// <summary>From 0 to 99; the lower number goes first.</summary>
    public int Priority { get => Math.Clamp(_priority, 0, 99); set => _priority = value; }

    /// <summary>Whether it is on and stands where its areas are.</summary>
    public bool IsOnMesh => IsActiveAndEnabled && World.Navigation.Grid is { } grid && grid.HasSurface(Transform.Position, Walker);

    /// <summary>Holds it where it is; its path waits.</summary>
    public bool IsStopped { get; set; }

    /// <summary>A path was asked for and is not found yet. Until then it goes on with the last one.</summary>
    public bool IsPathPending { get; private set; }

    /// <summary>How it moves at present, in metres a second.</summary>
    public Vector3 Velocity { get; private set; }

    /// <summary>Where it was sent last.</summary>
    public Vector3 Destination { get; private set; }

    public PathStatus PathStatus { get; private set; }

    /// <summary>Metres along the path: 0 without one, without end while it is being looked for.</summary>
    public float RemainingDistance => IsPathPending ? float.PositiveInfinity : RestOfPath(Transform.Position);

    /// <summary>Sends it to the reachable place that is nearest to the point. False when it does not stand where it could walk.</summary>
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

    /// <summary>Forgets where it was going.</summary>
    public void ResetPath()
    {
        _corners.Clear();
        IsPathPending = false;
        PathStatus = PathStatus.Complete;
        Destination = Transform.Position;
    }

    /// <summary>Shifts it at once. It slides along edges, stays in its areas and follows the ground.</summary>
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

    /// <summary>Puts it somewhere else, also while it is off: to the nearest free place close by, else exactly there.</summary>
    public void Warp(Vector3 point)
    {
        Transform.Position = World.Navigation.Grid is { } grid && grid.TryFind(point, WarpReach, Walker, out var free) ? free : point;
        Velocity = Vector3.Zero;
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
        ResetPath();
        (Velocity, IsStopped, _isLed) = (Vector3.Zero, false, false);
    }
}
