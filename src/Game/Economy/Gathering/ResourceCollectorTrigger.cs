namespace Tidemark.Game;

/// <summary>An area that waits for collectors, mostly for the hero.</summary>
public abstract class ResourceCollectorTrigger : BehaviourTrigger<ResourceCollector>, IResourceHolder
{
    [Authored(Names = typeof(CollectorNames))] private string _allowCollectorMask = "Player";      // the ids of the collectors that the area notices, in one text
    [Authored] private Transform? _pose;                            // where goods fly from and to; if null, this object

    /// <summary>When the area was switched on, on the clock of the game.</summary>
    public double AppearedAt { get; private set; }

    public virtual Transform GetPose(ResourceType type) => _pose ?? Transform;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        AppearedAt = World.Clock.Time;
    }

    protected override bool IsValid(ResourceCollector target) => _allowCollectorMask.Contains(target.Id, StringComparison.Ordinal);
}
