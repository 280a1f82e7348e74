namespace Tidemark.Game;

/// <summary>A reach that takes one pickup at a time.</summary>
public sealed class ResourceMonoTrigger : BehaviourTargetedTrigger<IBaseResource, ResourceCollector>
{
    protected override bool IsValid(IBaseResource target) => (Targets.Count == 0 || Targets.Contains(target)) && base.IsValid(target);
}
