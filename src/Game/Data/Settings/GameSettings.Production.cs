namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ResourceFactoryAndMineSettings _resourceFactoryAndMineSettings = new();

    /// <summary>The storages of the gem mines, for the reminder that gems are ready.</summary>
    public IReadOnlyList<ResourceMineDescriptor> SpecialMineFactories => _resourceFactoryAndMineSettings.SpecialMineFactories;

    public SpecialMineSettings? GetSpecialMineSettings(ResourceType type) => _resourceFactoryAndMineSettings.SpecialMineSettings.Find(mine => mine.ResourceType == type);

    public IReadOnlyList<ResourceMineSettings> GetResourceMineSettings() => _resourceFactoryAndMineSettings.ResourceMineSettings;

    /// <param name="type">What the mine or factory produces.</param>
    public ResourceMineSettings? GetResourceMineSettings(ResourceType type) => _resourceFactoryAndMineSettings.ResourceMineSettings.Find(mine => mine.ResourceType == type);

    /// <summary>Whether the player has the upgrade for mines of this gem. A mine that he has built does not count.</summary>
    public bool IsResourceMineUnlocked(ResourceType type)
    {
        var upgrade = type switch
        {
            ResourceType.Sapphire => UpgradeType.SapphireMines,
            ResourceType.Emerald => UpgradeType.EmeraldMines,
            ResourceType.Ruby => UpgradeType.RubyMines,
            ResourceType.Crystal => UpgradeType.CrystalMines,
            _ => UpgradeType.None,
        };
        return upgrade != UpgradeType.None && GetUpgradeDescriptor(upgrade).CurrentLevel > 0;
    }

    /// <summary>How fast a mine or factory works.</summary>
    public sealed class ResourceMineSettings
    {
        [field: Authored] public ResourceType ResourceType { get; init; }
        [field: Authored] public float ResourcesPerMinute { get; init; } = 60;

        /// <summary>Pieces of each raw material that go into one batch of products.</summary>
        [field: Authored] public int FromCount { get; init; } = 2;
    }

    /// <summary>The levels of a gem mine; the first entry of each list is the mine before any improvement.</summary>
    public sealed class SpecialMineSettings
    {
        [field: Authored] public ResourceType ResourceType { get; private set; }

        /// <summary>Gems that the mine makes in one step.</summary>
        [field: Authored] public List<SpecialMineUpgradeSettings> ProductionLevels { get; private set; } = [];

        /// <summary>Hours that one step takes.</summary>
        [field: Authored] public List<SpecialMineUpgradeSettings> SpeedLevels { get; private set; } = [];

        /// <summary>Gems for which the mine has room.</summary>
        [field: Authored] public List<SpecialMineUpgradeSettings> CapacityLevels { get; private set; } = [];
    }

    public sealed class SpecialMineUpgradeSettings
    {
        [field: Authored] public float Value { get; private set; }
        [field: Authored] public ResourceSet Price { get; private set; } = new();
    }

    public sealed class ResourceMineDescriptor
    {
        [field: Authored] public ResourceType ResourceType { get; private set; }
        [field: Authored(Names = typeof(EntityNames))] public string StorageId { get; private set; } = "";
    }

    private sealed class ResourceFactoryAndMineSettings
    {
        [field: Authored] public List<ResourceMineSettings> ResourceMineSettings { get; private set; } = [];
        [field: Authored] public List<SpecialMineSettings> SpecialMineSettings { get; private set; } = [];
        [field: Authored] public List<ResourceMineDescriptor> SpecialMineFactories { get; private set; } = [];
    }
}
