using System.Numerics;

namespace Tidemark.Game;

/// <summary>A bird that flies from perch to perch.</summary>
public sealed class Bird : AIEntity<Bird, BirdType>
{
    private const float StartHealth = 75;

    private static readonly int Fly = Animator.Id("Fly");
    private static readonly int Sit = Animator.Id("Idle");

    [Authored] private ResourceType _resourceType = ResourceType.None;
    [Authored] private Animator _animator = null!;
    [Authored] private AIAnimalThreatTrigger _warningTrigger = null!;
    [Authored] private SceneObject? _trail;                 // makes a hero nearby take up his bow; off while the bird flies
    [Authored] private float _speed = 1;                    // metres a second
    [Authored] private float _arc;                          // height of a flight's arc, as a share of its distance

    private readonly Queue<DamageSource?> _threats = [];

    private BirdPoint? _currentPoint;
    private Routine? _behaviourRoutine;

    public bool HasVisibleEnemies => _warningTrigger.Targets.Count > 0;

    public static Bird Create(BirdType type, BirdPoint point)
    {
        var bird = BirdFactory.Instance.Create(type);
        bird.Initialize(point);
        return bird;
    }

    public void Initialize(BirdPoint point)
    {
        Transform.Position = point.Transform.Position;
        SetCurrentPoint(point);
        _animator.SetTrigger(Sit);
        RestartBehaviourRoutine();
        Health?.SetParameters(StartHealth, 0);
    }

    public void RestartBehaviourRoutine()
    {
        _behaviourRoutine?.Stop();
        StopInternalRoutines();
        _behaviourRoutine = StartRoutine(BehaviourRoutine());
    }

    public override Vector3 GetTargetPoint(Transform source) => Transform.Position + 0.5f * Vectors.Direction(Transform.Position - source.Position);

    protected override void OnDisabled()
    {
        base.OnDisabled();
        SetCurrentPoint(null);
        _threats.Clear();
    }

    protected override void OnAttacked(DamageSource? attacker)
    {
        base.OnAttacked(attacker);
        _threats.Enqueue(attacker);
    }

    protected override void OnKilled(DamageSource? attacker, bool respawnAtNearestPoint)
    {
        base.OnKilled(attacker, respawnAtNearestPoint);
        if (_resourceType != ResourceType.None)
            Resource.CreateSet(_resourceType, Transform.Position, (int)(GameplayData.Instance?.HuntTool.Value ?? 0), ResourceBehaviourType.ToHero, "bird");
        Destroy();
    }

    private IEnumerator<Wait> BehaviourRoutine()
    {
        yield return Wait.Frame;
        while (true)
        {
            yield return Wait.For(Conditional(CanIdle, Idle));
            yield return Wait.For(FlyToNextPointRoutine());
            _threats.TryDequeue(out _);
            yield return Wait.Frame;
        }
    }

    private bool CanIdle() => !HasVisibleEnemies && _threats.Count == 0;

    private IEnumerator<Wait> Idle()
    {
        while (_threats.Count == 0)
        {
            _trail?.SetActive(true);
            yield return Wait.Seconds((World.Random.Value() + 1) * 3);
            yield return Wait.For(FlyToNextPointRoutine());
        }
    }

    private IEnumerator<Wait> FlyToNextPointRoutine()
    {
        if (Helpers.GetRandomValid(BirdPoint.GetInstances(), point => point != _currentPoint && point.IsFree) is not { } next)
            yield break;
        var (from, to) = (Transform.Position, next.Transform.Position);
        SetCurrentPoint(next);
        _trail?.SetActive(false);
        _animator.SetTrigger(Fly);
        Transform.LookAlong((to - from) with { Y = 0 }, Vector3.UnitY);
        var distance = Vector3.Distance(from, to);
        for (var share = 0f; share < 1;)
        {
            share = distance > 0 ? Math.Min(1, share + World.Clock.DeltaTime * _speed / distance) : 1;
            Transform.Position = Vector3.Lerp(from, to, share) + Vector3.UnitY * (4 * share * (1 - share) * _arc * distance);
            yield return Wait.Frame;
        }
        _animator.SetTrigger(Sit);
    }

    // A perch is taken as soon as a bird leaves for it.
    private void SetCurrentPoint(BirdPoint? point)
    {
        _currentPoint?.CurrentBird = null;
        _currentPoint = point;
        _currentPoint?.CurrentBird = this;
    }
}
