namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ResourceCollectorSettings _resourceCollectorSettings = new();

    /// <summary>Workers that come with a building of the main island.</summary>
    public IReadOnlyList<StaticResourceCollectorContainer> StaticResourceCollectors => _resourceCollectorSettings.StaticResourceCollectors;

    public AIResourceCollectorSettings? GetResourceCollectorSettings(AIResourceCollectorType type) =>
        _resourceCollectorSettings.AiResourceCollectorSettings.Find(worker => worker.ResourceCollectorType == type);

    /// <summary>How much a worker brings while the player is away.</summary>
    public sealed class AIResourceCollectorSettings
    {
        [field: Authored] public AIResourceCollectorType ResourceCollectorType { get; private set; }
        [field: Authored] public float ResourcesPerMinute { get; private set; } = 60;
    }

    public sealed class StaticResourceCollectorContainer
    {
        /// <summary>The product with whose purchase the worker comes.</summary>
        [field: Authored(Names = typeof(EntityNames))] public string HolderId { get; private set; } = "";

        [field: Authored] public ResourceCollectorContainer Container { get; private set; }
    }

    private sealed class ResourceCollectorSettings
    {
        [field: Authored] public List<AIResourceCollectorSettings> AiResourceCollectorSettings { get; private set; } = [];
        [field: Authored] public List<StaticResourceCollectorContainer> StaticResourceCollectors { get; private set; } = [];
    }
}
