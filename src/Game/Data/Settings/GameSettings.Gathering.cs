namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ResourceEmitterParameters _resourceEmitterParameters = new();

    /// <summary>Whether the plants of a field that was just bought have to grow first.</summary>
    public bool GrowOnEnableForPurchase => _resourceEmitterParameters.GrowOnEnableForPurchase;

    /// <summary>Seconds until a field that was just bought has grown. If this is 0, the field takes its usual time.</summary>
    public float FirstGrowTime => _resourceEmitterParameters.FirstGrowTime;

    public CommonResourceEmitterSettings GetCommonResourceEmitterSettings() => _resourceEmitterParameters.CommonResourceEmitterSettings;
    public IReadOnlyList<ResourceEmitterSettings> GetResourceEmitterSettings() => _resourceEmitterParameters.ResourceEmitterSettings;

    public ResourceEmitterSettings? GetResourceEmitterSettings(ResourceType type) =>
        _resourceEmitterParameters.ResourceEmitterSettings.Find(emitter => emitter.ResourceType == type);

    public FishResourceSet? GetFishCountSettings(FishResourceType type) => _resourceEmitterParameters.FishCountSettings.Find(fish => fish.Type == type);

    /// <summary>How good a fisher the hero must be to catch the fish.</summary>
    public int GetFishLevel(FishResourceType type) => GetFish(type)?.Level ?? 0;

    /// <summary>Seconds that it takes to catch the fish.</summary>
    public float GetFishCatchTime(FishResourceType type) => GetFish(type)?.CatchTime ?? 1;

    private FishResourceDescriptor? GetFish(FishResourceType type) => _resourceEmitterParameters.FishSettings.Find(fish => fish.Type == type);

    /// <summary>What is the same for all trees, rocks and crops.</summary>
    public sealed class CommonResourceEmitterSettings
    {
        /// <summary>How many metres the hero or a worker reaches to the front.</summary>
        [field: Authored] public float MaxCollectorDistance { get; private set; } = 2;

        /// <summary>How many metres the hero or a worker reaches to all sides.</summary>
        [field: Authored] public float MinCollectorDistance { get; private set; } = 0.5f;

        [field: Authored] public float GoldenResourceChance { get; private set; } = 0.05f;
    }

    private sealed class FishResourceDescriptor
    {
        [field: Authored] public FishResourceType Type { get; private set; }
        [field: Authored] public int Level { get; private set; }
        [field: Authored] public float CatchTime { get; private set; } = 1;
    }

    private sealed class ResourceEmitterParameters
    {
        [field: Authored] public CommonResourceEmitterSettings CommonResourceEmitterSettings { get; private set; } = new();
        [field: Authored] public List<ResourceEmitterSettings> ResourceEmitterSettings { get; private set; } = [];
        [field: Authored] public List<FishResourceSet> FishCountSettings { get; private set; } = [];
        [field: Authored] public bool GrowOnEnableForPurchase { get; private set; } = true;
        [field: Authored] public float FirstGrowTime { get; private set; } = 10;
        [field: Authored] public List<FishResourceDescriptor> FishSettings { get; private set; } = [];
    }
}
