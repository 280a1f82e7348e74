using System.Numerics;

namespace Tidemark.Game;

/// <summary>A creature that walks about by itself.</summary>
public abstract partial class AICharacter<TEntity, TType> : AIEntity<TEntity, TType> where TEntity : AICharacter<TEntity, TType>
{
    [Authored] private CharacterAnimator _animator = null!;
    [Authored] private NavAgent? _navMeshAgent;                     // if null, found on this object
    [Authored] private EntityId? _entityId;
    [Authored] private VisibilityTrigger? _visibilityTrigger;       // while the character is out of sight, the pace of its legs is not updated

    private Routine? _behaviourInternalRoutine;
    private Routine? _positionFix;
    private bool _initialized;

    public CharacterAnimator Animator => _animator;
    public NavAgent NavMeshAgent => _navMeshAgent ??= GetComponent<NavAgent>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no NavAgent to walk with.");
    public virtual EntityId EntityId => _entityId ??= GetComponent<EntityId>() ?? throw new InvalidOperationException($"'{SceneObject.Path}' has no EntityId.");

    /// <summary>Where <see cref="Initialize(Vector3, Quaternion)"/> has put the character.</summary>
    public Vector3 InitialPosition { get; private set; }

    /// <summary>Whether the character is smaller or larger than usual.</summary>
    public bool Scaled => MathF.Abs(Transform.Scale.LengthSquared() - 3) > 0.001f;

    /// <summary>Whether the character goes around a chest that lies in its way. Enemies walk through it.</summary>
    protected virtual bool IsCareful => true;

    /// <summary>Half a metre behind the character, as seen from the source.</summary>
    public override Vector3 GetTargetPoint(Transform source) => Transform.Position + 0.5f * Vectors.Direction(Transform.Position - source.Position);

    /// <summary>Puts the character at a place, or beside the hero if he stands there.</summary>
    public virtual void Initialize(Vector3 position, Quaternion rotation)
    {
        _initialized = true;
        position = BesideHero.FindPlace(position, NavMeshAgent.Radius, NavMeshAgent.Areas);
        Transform.Position = position;
        Transform.Rotation = rotation;
        NavMeshAgent.Warp(position);
        InitialPosition = Transform.Position;
        if (Scaled && _positionFix is not { IsRunning: true })
            _positionFix = StartRoutine(FixPosition());
    }

    public void Initialize(Vector3 position, Quaternion rotation, string entityId)
    {
        Initialize(position, rotation);
        EntityId.SetId(entityId);
    }

    public void RestartBehaviourRoutine()
    {
        StopBehaviourRoutine();
        _behaviourInternalRoutine = StartRoutine(Think());
    }

    public void StopBehaviourRoutine()
    {
        if (_behaviourInternalRoutine is null)
            return;
        _behaviourInternalRoutine.Stop();
        _behaviourInternalRoutine = null;
        StopInternalRoutines();
    }

    /// <summary>What the character does by itself.</summary>
    protected abstract IEnumerator<Wait> BehaviourRoutine();

    protected override void OnCreated()
    {
        base.OnCreated();
        NavMeshAgent.IsCareful = IsCareful;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (!_initialized)
            Initialize(Transform.Position, Transform.Rotation);
        RestartBehaviourRoutine();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        StopBehaviourRoutine();
        _initialized = false;
    }

    protected override void OnPhysicsStep()
    {
        if (_visibilityTrigger is not { Visible: false })
            UpdateAnimationSpeed();
    }

    protected virtual void UpdateAnimationSpeed() =>
        _animator.SetDirection(NavMeshAgent.Speed > 0 ? NavMeshAgent.Velocity / NavMeshAgent.Speed : Vector3.Zero);

    private IEnumerator<Wait> Think()
    {
        // Waits, as a character from a pool is put into its place only after it is switched on.
        do
            yield return Wait.Frame;
        while (!IsOnNavMesh);
        yield return Wait.For(BehaviourRoutine());
    }

    // Puts the character onto walkable ground once it has its full size.
    private IEnumerator<Wait> FixPosition()
    {
        while (Scaled)
            yield return Wait.Frame;
        if (World.Navigation.TrySample(Transform.Position, SampleSize, NavMeshLayerMask.Walkable, out var point))
            NavMeshAgent.Warp(point);
    }
}
