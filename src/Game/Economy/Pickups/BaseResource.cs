using System.Numerics;

namespace Tidemark.Game;

/// <summary>A pickup, which lies on the ground and flies to whoever takes it.</summary>
public abstract class BaseResource<T> : TypedFactoryProduct<T>, IBaseResource, ITriggerTarget
{
    private const float FlightTime = 0.2f;          // seconds, like all times here
    private const float ShrinkTime = 0.3f;
    private const float LyingHeight = 0.2f;         // metres that a pickup with the flag Static floats above its place
    private const float LookTime = 1;               // seconds between two checks whether the hero gets the pickup
    private const float LastChance = 1;             // seconds between two attempts to fly to the hero
    private const float Patience = 60;              // seconds that a pickup stays longer if the hero may want it

    [Authored] private ResourceBehaviour? _resourceBehaviour;
    [Authored] private ResourceBehaviour? _alternativeResourceBehaviour;
    [Authored] private Transform _meshRoot = null!;                      // the visible part, which hops
    [Authored] private BaseResourceCollectAction? _customCollectAction;
    [Authored] private bool _dontWaste;

    private bool _readyToCollect;
    private bool _isNeverWasted;
    private Routine? _initializeRoutine;
    private Routine? _hideRoutine;
    private Debt? _debt;

    /// <summary>Raised when somebody takes the pickup. The pool forgets the listeners when it hands the pickup out again.</summary>
    public event Action? Collected;

    public event Action<ITriggerTarget>? Disabled;

    public bool WasCollected { get; private set; }
    public string Placement { get; set; } = "";
    public Transform MeshRoot => _meshRoot;

    public virtual bool IsReadyToCollect() => _readyToCollect;

    /// <summary>Lets the pickup be taken from now on, such as the chest of a boss who has fallen.</summary>
    public void SetReadyToCollect() => _readyToCollect = true;

    public virtual bool DontWaste(ResourceCollector collector) => _isNeverWasted;

    public virtual void Collect(Transform target)
    {
        Settle(Units);
        Collected?.Invoke();
        FlyTo(target);
    }

    /// <summary>Lets the pickup go to this target, so that nobody else can take it.</summary>
    protected void FlyTo(Transform target)
    {
        WasCollected = true;
        StopRoutine(_initializeRoutine);
        // A pickup that is taken while it already shrinks away must not vanish on its flight.
        StopRoutine(_hideRoutine);
        StartRoutine(CollectRoutine(target, FlightTime));
    }

    /// <summary>Lets the pickup be taken again, such as a chest whose offer the player has refused.</summary>
    protected void PutBack() => WasCollected = false;

    /// <summary>Whether the save keeps this pickup for the player until he takes it.</summary>
    public bool IsOwed => _debt is not null;

    /// <summary>Ties the pickup to a debt in the save: the player has earned it, so it no longer vanishes by itself.</summary>
    internal void StandFor(Debt debt)
    {
        _debt = debt;
        StopRoutine(_hideRoutine);
    }

    /// <summary>Whether both pickups are parts of the same debt.</summary>
    protected bool IsOwedWith(BaseResource<T> other) => _debt is not null && _debt == other._debt;

    /// <summary>Whether the pickup follows the player to other levels.</summary>
    protected bool FollowsHim => _debt is { Level: "" };

    /// <summary>Ties the pickup to this debt instead of an older one.</summary>
    protected void StayHere(Debt place)
    {
        if (_debt is not null)
            GameSaveData.Current.Settle(_debt, Units);
        StandFor(place);
    }

    /// <summary>Lets the pickup vanish after a delay in seconds, unless it then goes to the hero or waits for him.</summary>
    public void HideAndDestroy(float delay) => _hideRoutine = StartRoutine(HideAndDestroyRoutine(delay));

    /// <summary>Sends the pickup to the hero once he has room, wherever he is. It may lie where he cannot fetch it.</summary>
    protected void FollowHero() => StartRoutine(FollowRoutine());

    /// <summary>Sends the pickup to a hero who needs it and stands a few steps away.</summary>
    protected virtual void FlyToWhoLacksIt() { }

    /// <summary>Joins this pickup with others of its kind, so that they do not litter the ground.</summary>
    protected virtual void HeapUp() { }

    /// <summary>Called when the time of the pickup is over. True if the pickup flies to the hero after all.</summary>
    /// <param name="isLate">Whether an earlier attempt has failed.</param>
    protected virtual bool FollowsWhoLeftIt(bool isLate) => false;

    /// <summary>Called when the pickup would vanish. True if it waits for the hero instead.</summary>
    protected virtual bool StaysForHim() => false;

    /// <summary>Whether the hero may want the pickup once he has room.</summary>
    protected virtual bool IsAskedFor => false;

    /// <summary>Whether the pickup lies there only for a time.</summary>
    protected bool IsVanishing => _hideRoutine is { IsRunning: true };

    /// <summary>How much of the debt is settled when the pickup is taken.</summary>
    protected virtual int Units => 1;

    protected override void OnDisabled() => Disabled?.Invoke(this);

    /// <summary>Takes so many units off the debt, if the save owes the player this pickup.</summary>
    protected virtual void Settle(int units)
    {
        if (_debt is not null)
            GameSaveData.Current.Settle(_debt, units);
    }

    /// <summary>The way in which the pickup is taken, if not by a plain flight.</summary>
    protected virtual BaseResourceCollectAction? FindCollectAction() => _customCollectAction;

    /// <summary>Called when the taker gets the pickup.</summary>
    protected virtual void OnCollected(Transform target) { }

    protected virtual void Initialize(Vector3 position, ResourceBehaviourType behaviour, string placement)
    {
        Placement = placement;
        (Collected, _debt) = (null, null);
        _readyToCollect = false;
        WasCollected = false;
        _isNeverWasted = _dontWaste || behaviour.HasFlag(ResourceBehaviourType.DontWaste);
        Transform.Position = position;
        Transform.LocalScale = new Vector3(behaviour.HasFlag(ResourceBehaviourType.DownScaled) ? GameSettings.Instance.ResourceDownScale : 1);
        _meshRoot.LocalPosition = Vector3.Zero;
        if (behaviour.HasFlag(ResourceBehaviourType.Static))
        {
            Transform.Position = position + Vector3.UnitY * LyingHeight;
            _readyToCollect = true;
        }
        else
        {
            var drop = behaviour.HasFlag(ResourceBehaviourType.AlternativeBehavior) && _alternativeResourceBehaviour is not null ? _alternativeResourceBehaviour : _resourceBehaviour;
            var canBeTaken = !behaviour.HasFlag(ResourceBehaviourType.DontCollect);
            var hero = behaviour.HasFlag(ResourceBehaviourType.ToHero) ? Location.Instance?.PlayerCharacter : null;
            _initializeRoutine = drop?.Initialize(position, isReady => _readyToCollect = isReady && canBeTaken, hero?.Transform.Position);
        }
        if (Location.RemoveObjectStrokes)
            Helpers.RemoveRendererStrokes(GetComponentsInChildren<Renderer>(includeInactive: true));
    }

    private IEnumerator<Wait> FollowRoutine()
    {
        do
        {
            if (Location.Instance?.PlayerCharacter is { ResourceCollector: var hero } && DontWaste(hero))
                hero.ForceCollectResource(this, ignoreRules: true);
            yield return Wait.Seconds(LookTime);
        }
        while (FollowsHim && !WasCollected);
    }

    private IEnumerator<Wait> CollectRoutine(Transform target, float time)
    {
        if (FindCollectAction() is { } action)
        {
            yield return Wait.For(action.Collect(target, time, OnCollected, Destroy));
            yield break;
        }
        var start = Transform.Position;
        for (var share = 0f; share < 1;)
        {
            yield return Wait.Frame;
            if (!target.IsAlive())
                break;
            share += World.Clock.DeltaTime / time;
            Transform.Position = Vector3.Lerp(start, target.Position + Vector3.UnitY, Math.Min(share, 1));
        }
        OnCollected(target);
        Destroy();
    }

    private IEnumerator<Wait> HideAndDestroyRoutine(float delay)
    {
        for (var left = delay; left > 0; left -= LookTime)
        {
            yield return Wait.Seconds(Math.Min(left, LookTime));
            FlyToWhoLacksIt();
            HeapUp();
        }
        var follows = FollowsWhoLeftIt(isLate: false);
        for (var time = 0f; !follows && IsAskedFor && time < Patience; time += LastChance)
        {
            yield return Wait.Seconds(LastChance);
            follows = FollowsWhoLeftIt(isLate: true);
        }
        if (follows)
            yield return Wait.Seconds(LastChance);
        if (StaysForHim())
            yield break;
        for (var share = 0f; share < 1; share += World.Clock.DeltaTime / ShrinkTime)
        {
            Transform.LocalScale = new Vector3(1 - share);
            yield return Wait.Frame;
        }
        Destroy();
    }
}
