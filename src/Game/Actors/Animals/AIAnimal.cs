using System.Numerics;

namespace Tidemark.Game;

/// <summary>A wild animal. It can be hunted.</summary>
public sealed class AIAnimal : AIBaseAnimal
{
    private const float FlightDistance = 3;                 // metres
    private const float StuckPeriod = 0.5f;                 // seconds
    private const float StuckDistance = 0.1f;
    private const float WayAround = 5;

    [Authored] private ResourceType _resourceForHunt = ResourceType.None;

    private readonly Queue<DamageSource> _threats = [];

    private Routine? _stuckCheck;

    /// <summary>The goods that a hunter gets from the animal.</summary>
    public ResourceType ResourceForHunt => _resourceForHunt;

    public static AIAnimal Create(AIAnimalType type, Vector3 position, Quaternion rotation)
    {
        var animal = (AIAnimal)AIAnimalFactory.Instance.Create(type);
        animal.Initialize(position, rotation);
        return animal;
    }

    public override void Initialize(Vector3 position, Quaternion rotation)
    {
        base.Initialize(position, rotation);
        _threats.Clear();
        Health?.SetParameters(Descriptor.Health, 0);
        if (_stuckCheck is not { IsRunning: true })
            _stuckCheck = StartRoutine(WatchSteps());
    }

    protected override void OnAttacked(DamageSource? attacker)
    {
        base.OnAttacked(attacker);
        if (attacker is not null)
            _threats.Enqueue(attacker);
    }

    protected override void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        base.OnKilled(attacker, respawnAtNearestPoint);
        if (_resourceForHunt != ResourceType.None)
            Resource.CreateSet(_resourceForHunt, Transform.Position, (int)(GameplayData.Instance?.HuntTool.Value ?? 0), ResourceBehaviourType.ToHero, "animal_hunt");
        Destroy();
    }

    protected override IEnumerator<Wait> BehaviourRoutine()
    {
        yield return Wait.Frame;
        while (true)
        {
            yield return Wait.For(Conditional(CanIdle, Idle));
            yield return Wait.For(RunAway());
            yield return Wait.For(RunAwayFromThreat());
            yield return Wait.Frame;
        }
    }

    private bool CanIdle() => !HasVisibleEnemies && _threats.Count == 0;

    private IEnumerator<Wait> Idle()
    {
        SetSpeed(Descriptor.WalkingSpeed);
        var middle = Transform.Position;
        while (_threats.Count == 0)
        {
            yield return Wait.For(MoveTowards(FindStroll(middle)));
            yield return Rest();
        }
    }

    private IEnumerator<Wait> RunAway()
    {
        SetSpeed(Descriptor.RuningSpeed);
        while (_threats.TryDequeue(out var attacker))
        {
            if (attacker.IsAlive())
                yield return Wait.For(MoveTowards(Transform.Position + FlightDistance * Vectors.Direction(Transform.Position - attacker.Transform.Position)));
        }
    }

    /// <summary>Lets an animal that is stuck try a way around what stops it.</summary>
    private IEnumerator<Wait> WatchSteps()
    {
        while (true)
        {
            var position = Transform.Position;
            yield return Wait.Seconds(StuckPeriod);
            if (!IsMoving || Vector3.Distance(position, Transform.Position) >= StuckDistance)
                continue;
            var way = Vectors.Direction((LastDestination - Transform.Position) with { Y = 0 }) * WayAround;
            var side = World.Random.Value() < 0.5f ? new Vector3(way.Z, 0, -way.X) : new Vector3(-way.Z, 0, way.X);
            StartRoutine(MoveTowards(Transform.Position + side));
        }
    }
}
