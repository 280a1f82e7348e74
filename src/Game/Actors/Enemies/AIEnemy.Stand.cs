using System.Numerics;

namespace Tidemark.Game;

// Where an enemy stands in a fight.
public sealed partial class AIEnemy
{
    private const float SwordReach = 1.9f;          // metres from the middle of the hero to the middle of an enemy whom his sword surely reaches
    private const float Elbowroom = 0.9f;           // metres from the enemy's side to the middle of its opponent
    private const float BodyDepth = 0.3f;           // metres from the middle of a victim to its side, where a blow already hits

    private float Room => NavMeshAgent.Radius + Elbowroom;
    private bool HasOwnGround => NavMeshAgent.Areas == NavMeshLayerMask.EnemyGround;
    private Func<CharacterHealth, bool> IsPrey => field ??= target => CanComeNear(target.Transform.Position);

    /// <summary>Where the enemy has to stop when it runs at a victim, so that the player can tell the two apart.</summary>
    public Vector3 FindPlaceBefore(Component target) => FindPlaceBefore(target, Room);

    /// <summary>The nearest opponent whom the enemy can strike from its ground.</summary>
    private CharacterHealth? FindPrey() => Helpers.GetNearestValid(Transform, _visibleEnemyTriggerTarget.Targets, IsPrey);

    private bool CanComeNear(Vector3 place) => !HasOwnGround || NavMeshAgent.FitsNear(place, _descriptor!.AttackRadius + BodyDepth);

    /// <summary>Where the enemy goes to strike: so near that the hero can strike back. Bosses and shooters stay where they are.</summary>
    private Vector3 FindStand() =>
        _isBoss || _attack is not CharacterMeleeAttack || Helpers.GetNearest(Transform, _attack.Targets) is not { } target
            ? Transform.Position
            : FindPlaceBefore(target, SwordReach);

    private Vector3 FindPlaceBefore(Component target, float distance)
    {
        var way = (target.Transform.Position - Transform.Position) with { Y = 0 };
        return Transform.Position + way * MathF.Max(1 - distance / way.Length(), 0);
    }

    /// <summary>Lets the enemy step back when an opponent comes so close that the player could not tell the two apart.</summary>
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
        // With its back to a wall the enemy goes around its opponent.
        if (Vector3.Distance(Transform.Position, here) < step / 2)
            SetDestination(victim + new Vector3(way.Z, 0, -way.X) * Room);
    }

    /// <summary>Keeps a boss on his own ground, or he would follow the hero through the whole cave.</summary>
    private void StayOnOwnGround()
    {
        if (_isBoss && World.Navigation.TrySample(Transform.Position, NearDistance, NavMeshLayerMask.EnemyGround, out _))
            NavMeshAgent.Areas = NavMeshLayerMask.EnemyGround;
    }

    /// <summary>Lets a boss leave his ground for an attacker whom he cannot reach from there.</summary>
    private void LeaveOwnGround(Vector3 attacker)
    {
        var isHeld = CanFollowTarget() && NavMeshAgent.RemainingDistance < StepAside;
        if (!HasOwnGround || HasTargetsToAttack || CanComeNear(attacker) && !isHeld)
            return;
        NavMeshAgent.Areas = NavMeshLayerMask.Walkable | NavMeshLayerMask.EnemyGround;
        SetDestination(attacker);
    }
}
