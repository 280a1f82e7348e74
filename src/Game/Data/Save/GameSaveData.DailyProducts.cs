using Newtonsoft.Json;

namespace Tidemark.Game;

// Products that the store sells for one day. They are switched off at present, see DailyProducts.
public sealed partial class GameSaveData
{
    [JsonProperty] private List<StoreScreenDailyProductDescriptor> _storeScreenDailyProducts = [];
    [JsonProperty] private List<StoreScreenDailyProductDescriptor> _previousStoreScreenDailyProducts = [];
    [JsonProperty] private DateTime _storeScreenDailyUpdateTime;
    [JsonProperty] private string _storeScreenDailyProductsTutorialId = "";
    [JsonProperty] private DateTime _storeScreenDailyRewardedUpdateTime;

    /// <summary>The flag says whether the store has products that the player has not seen yet. The resource is the first new product, or None.</summary>
    public event Action<ResourceType, bool>? StoreScreenDailyProductsUpdated;

    public IReadOnlyList<StoreScreenDailyProductDescriptor> StoreScreenDailyProducts => _storeScreenDailyProducts;
    public IReadOnlyList<StoreScreenDailyProductDescriptor> PreviousStoreScreenDailyProducts => _previousStoreScreenDailyProducts;
    [JsonProperty("_storeScreenHasNewDailyProducts")] public bool StoreScreenHasNewDailyProducts { get; private set; }

    /// <summary>The product that is paid with videos.</summary>
    [JsonProperty("_storeScreenRewardedDailyProduct")] public StoreScreenDailyProductDescriptor? StoreScreenRewardedDailyProduct { get; private set; }
    [JsonProperty("_previousStoreScreenRewardedDailyProduct")] public StoreScreenDailyProductDescriptor? PreviousStoreScreenRewardedDailyProduct { get; private set; }
    [JsonProperty("_storeScreenHasNewRewardedDailyProducts")] public bool StoreScreenHasNewRewardedDailyProduct { get; private set; }

    /// <summary>Whether it is time for new products: they change every day, and with every mission.</summary>
    public bool CanUpdateDailyProducts(string missionId) => missionId != _storeScreenDailyProductsTutorialId || IsDayOver(_storeScreenDailyUpdateTime);

    public void UpdateDailyProducts(string missionId, List<StoreScreenDailyProductDescriptor>? products)
    {
        if (products is not { Count: > 0 })
            return;
        (_previousStoreScreenDailyProducts, _storeScreenDailyProducts) = (_storeScreenDailyProducts, products);
        (_storeScreenDailyProductsTutorialId, _storeScreenDailyUpdateTime) = (missionId, Now);
        StoreScreenHasNewDailyProducts = true;
        StoreScreenDailyProductsUpdated?.Invoke(products[0].ResourceType, true);
    }

    public bool CanUpdateRewardedDailyProduct() => IsDayOver(_storeScreenDailyRewardedUpdateTime);

    public void UpdateRewardedDailyProduct()
    {
        var store = Settings.IapSettings;
        var (type, amount) = (ResourceType.Money, store.ShopMoneyCountForRewardedVideo);
        if (IsDungeonStoreResourceAvailable)
            (type, amount) = (ResourceType.Gold, Settings.GemPrice == 0 ? 0 : Math.Max(1, amount / Settings.GemPrice));
        PreviousStoreScreenRewardedDailyProduct = StoreScreenRewardedDailyProduct;
        StoreScreenRewardedDailyProduct = StoreScreenDailyProductDescriptor.Create(type, amount, ResourceType.Money, 0, store.ShopMoneyRewardedVideoCount);
        _storeScreenDailyRewardedUpdateTime = Now;
        StoreScreenHasNewRewardedDailyProduct = true;
        StoreScreenDailyProductsUpdated?.Invoke(ResourceType.None, true);
    }

    /// <summary>Notes that the player has seen the products.</summary>
    public void DoStoreScreenHasNoNewDailyProducts()
    {
        if (!StoreScreenHasNewDailyProducts && !StoreScreenHasNewRewardedDailyProduct)
            return;
        StoreScreenHasNewDailyProducts = StoreScreenHasNewRewardedDailyProduct = false;
        StoreScreenDailyProductsUpdated?.Invoke(ResourceType.None, false);
    }

    private static bool IsDayOver(DateTime since) => Cooldown.IsOver(since, TimeSpan.SecondsPerDay);
}
