namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private ShopSettings _shopSettings = new();

    /// <summary>The black market divides its prices by this number.</summary>
    public float BlackMarketFactor => _shopSettings.BlackMarketFactor;

    /// <summary>The store's daily products cost this many times the usual price.</summary>
    public float IapStoreFactor => _shopSettings.IapStoreFactor;

    /// <summary>What one piece of gold is worth in coins.</summary>
    public int GemPrice => _shopSettings.GemPrice;

    /// <summary>The resource with which <see cref="GetGemShopPrice"/> is paid.</summary>
    public ResourceType GemShopPriceResource => _shopSettings.GemShopPriceResource;

    public IReadOnlyList<ResourceExchangeRate> GetResourceExchangeRates() => _shopSettings.ResourceExchanges;
    public IReadOnlyList<GemsExchangeRate> GetGemsExchangeRates() => _shopSettings.GemsExchanges;
    public IReadOnlyList<ShellsExchangeRate> GetShellsExchangeRates() => _shopSettings.ShellsExchanges;

    public ResourceExchangeRate? GetResourceExchangeRate(ResourceType type) => _shopSettings.ResourceExchanges.Find(rate => rate.Type == type);

    public ResourceExchangeRate? GetStoreResourceExchangeRate(ResourceType type)
    {
        var rate = _shopSettings.StoreResourceExchanges.Find(rate => rate.Type == type) ?? GetResourceExchangeRate(type);
        var factor = _shopSettings.StoreResourceExchangeMultiplier;
        return rate is null || factor < 2 ? rate : ResourceExchangeRate.Create(rate.Type, rate.Count, rate.Price * factor);
    }

    public List<ResourceType> GetStoreResourceExchangeRateTypes() =>
        [.. _shopSettings.StoreResourceExchanges.Concat(_shopSettings.ResourceExchanges).Select(rate => rate.Type).Distinct()];

    public int GetGemShopPrice(ResourceType type) => _shopSettings.GemShopPrices.Find(price => price.Type == type)?.Count ?? 0;

    /// <summary>The resources that a mission needs in addition to the prices of its sites.</summary>
    public IReadOnlyList<ResourceSet> GetMissionResourceRequirements(string missionId) =>
        _shopSettings.MissionResourceRequirements.Find(mission => mission.MissionId == missionId)?.Requirements ?? [];

    private sealed class MissionResourceRequirement
    {
        [field: Authored(Names = typeof(MissionNames))] public string MissionId { get; private set; } = "";
        [field: Authored] public List<ResourceSet> Requirements { get; private set; } = [];
    }

    private sealed class ShopSettings
    {
        [field: Authored] public List<ResourceExchangeRate> ResourceExchanges { get; private set; } = [];
        [field: Authored] public List<ResourceExchangeRate> StoreResourceExchanges { get; private set; } = [];
        [field: Authored] public int StoreResourceExchangeMultiplier { get; private set; } = 1;
        [field: Authored] public List<GemsExchangeRate> GemsExchanges { get; private set; } = [];
        [field: Authored] public List<ShellsExchangeRate> ShellsExchanges { get; private set; } = [];
        [field: Authored] public float BlackMarketFactor { get; private set; } = 1.5f;
        [field: Authored] public float IapStoreFactor { get; private set; } = 1.5f;
        [field: Authored] public int GemPrice { get; private set; } = 50;
        [field: Authored] public List<ResourceSet> GemShopPrices { get; private set; } = [];
        [field: Authored] public ResourceType GemShopPriceResource { get; private set; } = ResourceType.Ticket;
        [field: Authored] public List<MissionResourceRequirement> MissionResourceRequirements { get; private set; } = [];
    }
}
