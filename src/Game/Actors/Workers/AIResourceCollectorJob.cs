namespace Tidemark.Game;

/// <summary>What a job takes: its goods, its tool, and how its people look.</summary>
public sealed class AIResourceCollectorJob
{
    [Authored] private ResourceType _resourceType = ResourceType.None;      // what the job always brings, when content names nothing

    [field: Authored(IsMain = true)] public AIResourceCollectorType Type { get; private set; }
    [field: Authored] public UpgradeType Tool { get; private set; } = UpgradeType.None;
    [field: Authored] public ModelRecipe Look { get; private set; } = null!;

    public ResourceType ResourceType => _resourceType == ResourceType.None ? AIResourceCollector.GetResourceTypeForCollector(Type) : _resourceType;
}
