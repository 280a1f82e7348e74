namespace Tidemark.Game;

/// <summary>How far a collector reaches for pickups.</summary>
public sealed class ResourceTrigger : BehaviourTargetedTrigger<IBaseResource, ResourceCollector>;
