namespace Tidemark.Game;

/// <summary>The area in which pickups are collected, one at a time.</summary>
public sealed class ResourceMonoTrigger : BehaviourTargetedTrigger<IBaseResource, ResourceCollector>
{
    protected override bool IsValid(IBaseResource target) => (Targets.Count == 0 || Targets.Contains(target)) && base.IsValid(target);
}
