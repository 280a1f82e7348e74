using System.Numerics;

namespace Tidemark.Game;

// Where it stands in a fight.
public sealed partial class AIEnemy
{
    private const float SwordReach = 1.9f;          // from one body to the other
    private const float Elbowroom = 0.9f;           // between its own room and whom it fights
    private const float BodyDepth = 0.3f;           // so far his blow goes into whom it reaches

    private float Room => NavMeshAgent.Radius + Elbowroom;
    private bool HasOwnGround => NavMeshAgent.Areas == NavMeshLayerMask.EnemyGround;
    private Func<CharacterHealth, bool> IsPrey => field ??= target => CanComeNear(target.Transform.Position);

    /// <summary>Where somebody who runs at a victim has to stop, so that the two can be told apart.</summary>
    public Vector3 FindPlaceBefore(Component target) => FindPlaceBefore(target, Room);

    /// <summary>Nobody whom it could not strike from its ground: it would stand before him, and neither of them would do anything.</summary>
    private CharacterHealth? FindPrey() => Helpers.GetNearestValid(Transform, _visibleEnemyTriggerTarget.Targets, IsPrey);

    private bool CanComeNear(Vector3 place) => !HasOwnGround || NavMeshAgent.FitsNear(place, _descriptor!.AttackRadius + BodyDepth);

    /// <summary>Some reach further than a sword does. From there they would strike somebody who stands ready, and never be struck.</summary>
    private Vector3 FindStand() =>
        _isBoss || _attack is not CharacterMeleeAttack || Helpers.GetNearest(Transform, _attack.Targets) is not { } target
            ? Transform.Position
            : FindPlaceBefore(target, SwordReach);

    private Vector3 FindPlaceBefore(Component target, float distance)
    {
        var way = (target.Transform.Position - Transform.Position) with { Y = 0 };
        return Transform.Position + way * MathF.Max(1 - distance / way.Length(), 0);
    }

    /// <summary>Who walks up to it shall stand before it, not in it: there nobody could tell the two apart.</summary>
    private void MakeRoom()
    {
        if (NavMeshAgent.Speed == 0 || Helpers.GetNearest(Transform, _attack.Targets) is not { } target)
            return;
        var (here, victim) = (Transform.Position, target.Transform.Position);
        var way = (here - victim) with { Y = 0 };
        var isOnItsWayOut = NavMeshAgent.RemainingDistance > 0 && Vector3.Distance(CurrentDestination, victim) > Room - StepAside;
        if (way.Length() >= Room || isOnItsWayOut)
            return;
        way = way == Vector3.Zero ? -Transform.Forward : Vectors.Direction(way);
        var step = NavMeshAgent.Speed * World.Clock.DeltaTime;
        NavMeshAgent.Move(way * step);
        // With its back to a wall it goes around him.
        if (Vector3.Distance(Transform.Position, here) < step / 2)
            SetDestination(victim + new Vector3(way.Z, 0, -way.X) * Room);
    }

    /// <summary>A boss whose place has ground of its own keeps to that; else he would follow the hero through the whole cave.</summary>
    private void StayOnOwnGround()
    {
        if (_isBoss && World.Navigation.TrySample(Transform.Position, NearDistance, NavMeshLayerMask.EnemyGround, out _))
            NavMeshAgent.Areas = NavMeshLayerMask.EnemyGround;
    }

    /// <summary>Who strikes him from where he cannot be reached from that ground draws him out; else he would take every blow without an answer.</summary>
    private void LeaveOwnGround(Vector3 attacker)
    {
        var isHeld = CanFollowTarget() && NavMeshAgent.RemainingDistance < StepAside;
        if (!HasOwnGround || HasTargetsToAttack || CanComeNear(attacker) && !isHeld)
            return;
        NavMeshAgent.Areas = NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround;
        SetDestination(attacker);
    }
}
