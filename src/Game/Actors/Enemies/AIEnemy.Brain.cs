using System.Numerics;

namespace Tidemark.Game;

// How an enemy decides what to do.
public sealed partial class AIEnemy
{
    private const float NearDistance = 1;           // metres
    private const float StepAside = 0.5f;           // metres that the target may move before the enemy looks for a new way
    private const float PushSpeed = 4;              // metres a second
    private const float PushTime = 0.25f;           // seconds

    private readonly Queue<Vector3> _threatPoints = [];

    private Vector3 _initialPoint;
    private Routine? _push;

    /// <summary>Raised with the place of an opponent, so that other enemies can join the fight.</summary>
    public event Action<AIEnemy, Vector3>? Alarmed;

    /// <summary>Whether the enemy fights, or goes to look for an opponent.</summary>
    public bool IsBusy => IsFighting || IsAlive && HasThreats;

    /// <summary>Whether the enemy has an opponent whom it can strike or run at.</summary>
    public bool IsFighting => IsAlive && HasVisibleTargets;

    private bool HasThreats => _threatPoints.Count > 0;
    private bool HasVisibleTargets => HasTargetsToAttack || FindPrey() is not null;
    private bool HasTargetsToAttack => _attack.Targets.Count > 0;
    private bool SuperAttackActive => _superAttackBehavior is { Active: true };

    /// <summary>Sends the enemy to look at a place.</summary>
    public void AddThreatPoint(Vector3 position) => _threatPoints.Enqueue(position);

    /// <summary>Goes to one storage after another, then to the mines. At each the enemy waits until it is empty.</summary>
    public IEnumerator<Wait> LootStorages()
    {
        _attack.CanAttack = false;
        foreach (var storage in AIStorage.GetInstances().ToArray())
            yield return Wait.For(Loot(storage));
        foreach (var mine in AIResourceMine.GetInstances().ToArray())
            yield return Wait.For(Loot(mine));
        yield return Wait.Frame;
    }

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        _initialPoint = Transform.Position;
        StayOnOwnGround();
        while (true)
        {
            yield return Wait.For(Conditional(CanIdle, MoveToInitialPoint));
            yield return Wait.For(Conditional(CanInspectThreat, InspectThreat));
            yield return Wait.For(Conditional(CanFollowTarget, FollowTarget));
            // An attack that cannot be broken off goes on even when the victim has left.
            if (_attack.DontBreakAttack)
            {
                if (!CanAttackTarget())
                {
                    MakeRoom();
                    yield return Wait.Frame;
                    continue;
                }
                yield return Wait.For(AttackTarget());
                while (_attack.IsAttackActive())
                    yield return Wait.Frame;
            }
            else
            {
                yield return Wait.For(Conditional(CanAttackTarget, AttackTarget));
            }
            yield return Wait.Frame;
        }
    }

    protected override void OnAttacked(DamageSource? attacker)
    {
        if (attacker.IsAlive())
        {
            AddThreatPoint(attacker.Transform.Position);
            LeaveOwnGround(attacker.Transform.Position);
            Alarmed?.Invoke(this, attacker.Transform.Position);
        }
        if (GameSettings.Instance.AttackedEnemyPushOff && SceneObject.IsActiveInHierarchy)
        {
            _push?.Stop();
            _push = StartRoutine(AttackedRoutine(attacker));
        }
        base.OnAttacked(attacker);
    }

    private bool CanIdle() => HasIdleState && !HasThreats && !HasVisibleTargets && !SuperAttackActive;
    private bool CanInspectThreat() => HasThreats && !HasVisibleTargets && !SuperAttackActive;
    private bool CanFollowTarget() => HasVisibleTargets && !HasTargetsToAttack && !SuperAttackActive;
    private bool CanAttackTarget() => HasTargetsToAttack && !SuperAttackActive;

    private IEnumerator<Wait> MoveToInitialPoint()
    {
        _attack.CanAttack = false;
        yield return Wait.For(MoveTowards(_initialPoint));
        StayOnOwnGround();
    }

    private IEnumerator<Wait> InspectThreat()
    {
        _attack.CanAttack = false;
        // A place is forgotten only when the enemy has looked at it, or the enemy would turn back at once.
        while (_threatPoints.TryPeek(out var point))
        {
            yield return Wait.For(MoveTowards(point));
            _threatPoints.Dequeue();
        }
    }

    private IEnumerator<Wait> FollowTarget()
    {
        Triggered = true;
        _attack.CanAttack = false;
        // Where the target stood at the last search for a way. A search in every tick would be slow.
        Vector3? seen = null;
        while (FindPrey() is { } target)
        {
            while (target.IsAlive() && Vector3.Distance(target.Transform.Position, Transform.Position) > NearDistance)
            {
                var place = target.Transform.Position;
                if (seen is not { } known || Vector3.Distance(place, known) > StepAside)
                {
                    SetDestination(place);
                    seen = place;
                    Alarmed?.Invoke(this, place);
                }
                yield return Wait.Frame;
            }
            yield return Wait.Frame;
        }
    }

    private IEnumerator<Wait> AttackTarget()
    {
        Triggered = true;
        _attack.CanAttack = true;
        SetDestination(FindStand());
        while (HasTargetsToAttack)
        {
            MakeRoom();
            yield return Wait.Frame;
        }
    }

    /// <summary>Throws the enemy back after a blow. Meanwhile the enemy does nothing else.</summary>
    private IEnumerator<Wait> AttackedRoutine(DamageSource? attacker)
    {
        Triggered = true;
        _attack.CanAttack = false;
        StopBehaviourRoutine();
        var direction = attacker.IsAlive() ? Vectors.Direction((Transform.Position - attacker.Transform.Position) with { Y = 0 }) : -Transform.Forward;
        for (var time = 0f; time < PushTime;)
        {
            time += World.Clock.DeltaTime;
            NavMeshAgent.Move(direction * World.Clock.DeltaTime * PushSpeed);
            yield return Wait.Frame;
        }
        _attack.CanAttack = true;
        RestartBehaviourRoutine();
    }

    private IEnumerator<Wait> Loot<T>(AIBaseStorage<T> storage) where T : AIBaseStorage<T>
    {
        if (!storage.IsAlive() || !storage.ContainsResources)
            yield break;
        yield return Wait.For(MoveTo(storage));
        while (storage.IsAlive() && storage.ContainsResources)
            yield return Wait.Frame;
    }
}
