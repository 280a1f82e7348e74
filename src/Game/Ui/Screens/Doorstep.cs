using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// The ground before something that opens by itself, and how long the hero has to stand still there until he means it. If he only touches the
/// ground with a shoulder, he must also look at the place, or be led there, and have no other business. When the player has just closed what
/// opened, it opens again only in the middle, unless the arrow leads here: the hero may be on his way out.
/// </summary>
public sealed class Doorstep(Component place)
{
    private const float TouchPause = 0.8f;              // seconds for a hero who only touches the ground
    private const float PushPause = 1.5f;               // seconds while the player still pulls the stick: the hero may only be held up on his way past
    private const float ServedTime = 5;                 // seconds in which the player still knows what he has closed
    private const float Middle = 1.4f;                  // metres to the place itself
    private const float GoalReach = 1.5f;               // metres from the place to where the arrow points
    private const float Edge = 0.05f;                   // metres around the area that count as inside

    private readonly Collider _area = place.GetComponent<Collider>()!;
    private double _closedAt = double.NegativeInfinity;
    private bool _wasServed;

    public bool IsGoal => LeadsTo(place);

    private static bool IsPulling => Joystick.Instance is { } stick && stick.Direction != Vector2.Zero;

    /// <summary>Whether the arrow points there, and the player has had time to read why.</summary>
    public static bool LeadsTo(Component place) => Eye.IsFree(MomentRank.Claim)
        && World.Current.Find<HintArrowFactory>()?.ActiveProducts is [var arrow, ..] && Vector3.Distance(arrow.Goal, place.Transform.Position) < GoalReach;

    /// <summary>Whether the hero stands on the ground of a place, and does not only touch it.</summary>
    public static bool IsOn(ResourceCollector visitor, Component place) => place.GetComponent<Collider>() is not { } area || GetWay(visitor, area).Length() < Edge;

    /// <summary>Called when the hero comes.</summary>
    public void Enter() => _wasServed = World.Current.Clock.Time < _closedAt + ServedTime;

    /// <summary>Called when the player has closed what opened, and did not just go away.</summary>
    public void NoteClosed() => (_closedAt, _wasServed) = (World.Current.Clock.Time, true);

    /// <summary>Seconds that the hero has to stand still; without end if he wants something else there.</summary>
    public float GetPause(ResourceCollector visitor)
    {
        var way = GetWay(visitor, _area);
        var (isInside, isGoal) = (way.Length() < Edge, IsGoal);
        var isServed = _wasServed && !isGoal;
        if (isServed && !(isInside && ((place.Transform.Position - visitor.Transform.Position) with { Y = 0 }).Length() < Middle))
            return float.PositiveInfinity;
        if (isInside)
            return IsPulling ? PushPause : isServed ? Intent.Waiting : Intent.Stopped;
        var isMeant = isGoal || !visitor.HasFoughtHere && visitor.Faces(way);
        return isMeant && !IsPulling && !visitor.IsGathering && Doings.Current.Business == Business.Roam ? TouchPause : float.PositiveInfinity;
    }

    /// <summary>The way to the ground of this place. None if the player has closed what opened there since the hero came, or just before.</summary>
    public Vector3? FindWay(ResourceCollector visitor) =>
        World.Current.Clock.Time - visitor.StandTime > _closedAt + ServedTime ? GetWay(visitor, _area) : null;

    /// <summary>The way to the ground of a place; zero when the hero stands on it.</summary>
    public static Vector3 GetWay(ResourceCollector visitor, Collider area)
    {
        var shin = visitor.Transform.Position + new Vector3(0, 0.5f, 0);
        return (area.ClosestPoint(shin) - shin) with { Y = 0 };
    }
}
