namespace Tidemark.Game;

/// <summary>An area that waits for those who gather, usually the player.</summary>
public abstract class ResourceCollectorTrigger : BehaviourTrigger<ResourceCollector>, IResourceHolder
{
    [Authored] private string _allowCollectorMask = "Player";      // the ids that count, in one text

    public virtual Transform GetPose(ResourceType type) => Transform;

    protected override bool IsValid(ResourceCollector target) => _allowCollectorMask.Contains(target.Id, StringComparison.Ordinal);
}
