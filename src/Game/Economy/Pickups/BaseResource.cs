using System.Numerics;

namespace Tidemark.Game;

/// <summary>
/// A pickup from a pool: it jumps out, rests, and flies to who takes it. What it then gives is the matter of <see cref="OnCollected"/>.
/// </summary>
public abstract class BaseResource<T> : TypedFactoryProduct<T>, IBaseResource, ITriggerTarget
{
    /// <summary>Metres to a hero who stands a few steps away, and takes what he wants from there.</summary>
    protected const float StrideReach = 5.5f;

    private const float FlightTime = 0.2f;          // seconds, like all times here
    private const float ShrinkTime = 0.3f;
    private const float LyingHeight = 0.2f;         // metres that a still one floats over the ground
    private const float LookTime = 1;               // seconds from look to look whether he lacks it
    private const float LastChance = 1;             // seconds for who shall take it after all
    private const float Patience = 60;              // for who needs it but has to make room first

    [Authored] private ResourceBehaviour? _resourceBehaviour;
    [Authored] private ResourceBehaviour? _alternativeResourceBehaviour;
    [Authored] private Transform _meshRoot = null!;                      // what is seen, for hops
    [Authored] private BaseResourceCollectAction? _customCollectAction;
    [Authored] private bool _dontWaste;

    private bool _readyToCollect;
    private bool _isNeverWasted;
    private Routine? _initializeRoutine;
    private Routine? _hideRoutine;
    private Debt? _debt;

    /// <summary>Somebody takes it. Forgotten when the pickup is used again.</summary>
    public event Action? Collected;

    public event Action<ITriggerTarget>? Disabled;

    public bool WasCollected { get; private set; }
    public string Placement { get; set; } = "";
    public Transform MeshRoot => _meshRoot;

    public virtual bool IsReadyToCollect() => _readyToCollect;

    /// <summary>For pickups that wait until somebody allows it.</summary>
    public void SetReadyToCollect() => _readyToCollect = true;

    public virtual bool DontWaste(ResourceCollector collector) => _isNeverWasted;

    public virtual void Collect(Transform target)
    {
        Settle(Units);
        Collected?.Invoke();
        FlyTo(target);
    }

    /// <summary>It is gone when it arrives, and nobody else can take it.</summary>
    protected void FlyTo(Transform target)
    {
        WasCollected = true;
        StopRoutine(_initializeRoutine);
        // Who takes it in the last moment gets it whole.
        StopRoutine(_hideRoutine);
        StartRoutine(CollectRoutine(target, FlightTime));
    }

    /// <summary>Who was about to take it does not want it.</summary>
    protected void PutBack() => WasCollected = false;

    /// <summary>The save keeps it for the player.</summary>
    public bool IsOwed => _debt is not null;

    /// <summary>The player has earned it, and it stands for that record of the save. It never goes by itself.</summary>
    internal void StandFor(Debt debt)
    {
        _debt = debt;
        StopRoutine(_hideRoutine);
    }

    /// <summary>Both are parts of the same record.</summary>
    protected bool IsOwedWith(BaseResource<T> other) => _debt is not null && _debt == other._debt;

    /// <summary>It comes to him in whatever level he goes to.</summary>
    protected bool FollowsHim => _debt is { Level: "" };

    /// <summary>The record of what he has earned is replaced by one of the place where it lies.</summary>
    protected void StayHere(Debt place)
    {
        if (_debt is not null)
            GameSaveData.Current.Settle(_debt, Units);
        StandFor(place);
    }

    /// <summary>Lets it shrink away after so many seconds.</summary>
    public void HideAndDestroy(float delay) => _hideRoutine = StartRoutine(HideAndDestroyRoutine(delay));

    /// <summary>
    /// He need not touch what he has earned: a chest opens from further away than he reaches behind it, and he may go on before all has
    /// come down.
    /// </summary>
    protected void FlyToHero()
    {
        if (Location.Instance?.PlayerCharacter is { ResourceCollector: var hero } && Vector3.Distance(hero.Transform.Position, Transform.Position) < StrideReach && DontWaste(hero))
            hero.ForceCollectResource(this, ignoreRules: true);
    }

    /// <summary>He may stand a few steps away and lack it.</summary>
    protected virtual void FlyToWhoLacksIt() { }

    /// <summary>Others like it may lie around, and nobody takes them.</summary>
    protected virtual void HeapUp() { }

    /// <summary>Its time is over, but somebody may still take it.</summary>
    /// <param name="isLate">He had no room then, and may have made it for something else.</param>
    protected virtual bool FollowsWhoLeftIt(bool isLate) => false;

    /// <summary>Nobody has taken it in time, but it is not lost: from now on it waits there.</summary>
    protected virtual bool StaysForHim() => false;

    /// <summary>He may want it once he has room.</summary>
    protected virtual bool IsAskedFor => false;

    /// <summary>It will be gone soon.</summary>
    protected bool IsVanishing => _hideRoutine is { IsRunning: true };

    /// <summary>How much of a debt is settled when it is taken.</summary>
    protected virtual int Units => 1;

    protected override void OnDisabled() => Disabled?.Invoke(this);

    /// <summary>He has so much of it.</summary>
    protected virtual void Settle(int units)
    {
        if (_debt is not null)
            GameSaveData.Current.Settle(_debt, units);
    }

    /// <summary>How it is taken, if not by a plain flight.</summary>
    protected virtual BaseResourceCollectAction? FindCollectAction() => _customCollectAction;

    /// <summary>It has arrived.</summary>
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
