namespace Tidemark.Game;

/// <summary>Handles the visitors of a <see cref="BehaviourTargetedTrigger{TBehaviour, TTarget}"/>.</summary>
public abstract class BehaviourTriggerTarget<T> : Component, ITriggerTarget where T : class
{
    public event Action<ITriggerTarget>? Disabled;

    public abstract bool IsValidTarget(T target);
    public abstract void OnBeginInteraction(T target);
    public abstract void OnEndInteraction(T target);

    /// <summary>Takes this object out of all areas. They do not notice when its collider is switched off.</summary>
    public void LeaveAreas() => Disabled?.Invoke(this);

    protected override void OnDisabled() => LeaveAreas();
}
