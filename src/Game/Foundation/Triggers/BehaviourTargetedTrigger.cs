namespace Tidemark.Game;

/// <summary>An area whose visitors are handled by another component.</summary>
public abstract class BehaviourTargetedTrigger<TBehaviour, TTarget> : BehaviourTrigger<TBehaviour>, ITriggerTarget
    where TBehaviour : class
    where TTarget : BehaviourTriggerTarget<TBehaviour>
{
    [Authored(IsMain = true)] private TTarget _target = null!;

    public event Action<ITriggerTarget>? Disabled;

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Disabled?.Invoke(this);
    }

    protected override bool IsValid(TBehaviour target) => _target.IsValidTarget(target);
    protected override void OnBeginInteraction(TBehaviour target) => _target.OnBeginInteraction(target);
    protected override void OnEndInteraction(TBehaviour target) => _target.OnEndInteraction(target);
}
