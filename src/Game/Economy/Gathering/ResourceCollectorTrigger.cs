namespace Tidemark.Game;

/// <summary>An area that waits for collectors, mostly for the hero.</summary>
public abstract class ResourceCollectorTrigger : BehaviourTrigger<ResourceCollector>, IResourceHolder
{
    [Authored(Names = typeof(CollectorNames))] private string _allowCollectorMask = "Player";      // the ids of the collectors that the area notices, in one text
    [Authored] private Transform? _pose;                            // where goods fly from and to; if null, this object

    public virtual Transform GetPose(ResourceType type) => _pose ?? Transform;

    protected override bool IsValid(ResourceCollector target) => _allowCollectorMask.Contains(target.Id, StringComparison.Ordinal);
}
