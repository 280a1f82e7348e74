namespace Tidemark.Game;

/// <summary>A job of the workers: what they gather, with which tool, and how they look.</summary>
public sealed class AIResourceCollectorJob
{
    [Authored] private ResourceType _resourceType = ResourceType.None;      // what the worker gathers while the player watches; if None, the same as while the player is away

    [field: Authored(IsMain = true)] public AIResourceCollectorType Type { get; private set; }
    [field: Authored] public UpgradeType Tool { get; private set; } = UpgradeType.None;
    [field: Authored] public ModelRecipe Look { get; private set; } = null!;

    public ResourceType ResourceType => _resourceType == ResourceType.None ? AIResourceCollector.GetResourceTypeForCollector(Type) : _resourceType;
}
