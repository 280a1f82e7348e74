using System.Diagnostics.CodeAnalysis;

namespace Tidemark.Engine;

/// <summary>
/// A piece of behaviour or data on a <see cref="SceneObject"/>. The world calls the <c>On…</c> methods; a component is
/// <em>on</em> while it is enabled and its object and all ancestors are active.
/// </summary>
public abstract class Component : EngineObject
{
    internal readonly ComponentType Kind;
    internal SceneObject? Owner;
    internal ComponentState State;
    internal StepSlots Slots = StepSlots.None;

    /// <summary>Components that entered the world earlier have lower numbers.</summary>
    internal long Serial;
    internal int IndexSlot = -1;
    internal List<Routine>? Routines;
    private bool _enabled = true;

    protected Component() => Kind = ComponentType.Of(GetType());

    public SceneObject SceneObject => Owner ?? throw new InvalidOperationException($"{GetType().Name} is not attached to a scene object.");
    public Transform Transform => SceneObject.Transform;
    public World World => SceneObject.World;

    [AllowNull]
    public sealed override string Name
    {
        get => Owner?.Name ?? GetType().Name;
        set => SceneObject.Name = value;
    }

    /// <summary>The component's own switch. Its object may still be switched off.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            Owner?.Scene?.World.Life.Reconcile(this);
        }
    }

    /// <summary>True from just before <see cref="OnEnabled"/> until just before <see cref="OnDisabled"/>.</summary>
    public bool IsActiveAndEnabled => Is(ComponentState.On);

    public T? GetComponent<T>() where T : class => SceneObject.GetComponent<T>();
    public bool TryGetComponent<T>([NotNullWhen(true)] out T? component) where T : class => SceneObject.TryGetComponent(out component);
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentInChildren<T>(includeInactive);
    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentsInChildren<T>(includeInactive);
    public T? GetComponentInParent<T>(bool includeInactive = false) where T : class => SceneObject.GetComponentInParent<T>(includeInactive);

    /// <summary>Starts a routine, which runs to its first wait before this returns. It ends at the latest when the object becomes inactive or the component is destroyed.</summary>
    public Routine StartRoutine(IEnumerator<Wait> steps) => World.Routines.Start(this, steps);

    /// <summary>Ends a routine; null and a routine that has ended are ignored.</summary>
    public void StopRoutine(Routine? routine) => routine?.Stop();

    public void StopAllRoutines()
    {
        while (Routines is { Count: > 0 } routines)
            routines[^1].Stop();
    }

    /// <summary>Called once, as soon as the object is active, even if the component is disabled.</summary>
    protected internal virtual void OnCreated() { }

    /// <summary>Called each time the component comes on.</summary>
    protected internal virtual void OnEnabled() { }

    /// <summary>Called once, before the first physics step or update.</summary>
    protected internal virtual void OnStarted() { }

    protected internal virtual void OnPhysicsStep() { }
    protected internal virtual void OnUpdate() { }

    /// <summary>Called after all updates and animations: the place for components that follow others.</summary>
    protected internal virtual void OnLateUpdate() { }

    protected internal virtual void OnTriggerEnter(Collider other) { }

    /// <summary>Called in every physics step between entering and leaving.</summary>
    protected internal virtual void OnTriggerStay(Collider other) { }

    protected internal virtual void OnTriggerExit(Collider other) { }

    /// <summary>Called when the object has hit a collider, if the physics simulation moves the object. For the ground, <paramref name="other"/> is null.</summary>
    protected internal virtual void OnCollisionEnter(Collider? other) { }

    /// <summary>Called each time the component stops being on, also right before it is destroyed.</summary>
    protected internal virtual void OnDisabled() { }

    /// <summary>Called once, at the end, if <see cref="OnCreated"/> had run.</summary>
    protected internal virtual void OnDestroyed() { }

    /// <summary>Called when the window was hidden or came back, and before the world is disposed. Disabled components are called, too.</summary>
    protected internal virtual void OnApplicationPause(bool paused) { }

    protected internal virtual void OnApplicationFocus(bool focused) { }

    /// <summary>Called before the world is disposed, while everything still exists.</summary>
    protected internal virtual void OnApplicationQuit() { }

    /// <summary>A copy gets only the authored values. Just before they are copied, a component can write its present state into them here.</summary>
    internal virtual void PrepareCopy() { }

    internal bool Is(ComponentState state) => (State & state) != 0;
}
