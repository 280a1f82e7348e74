using Newtonsoft.Json;

namespace Tidemark.Game;

// What the store offers the player, and what he has got from it.
public sealed partial class GameSaveData
{
    [JsonProperty] private bool _isStoreAvailable;
    [JsonProperty] private HashSet<IAPStoreBundleType> _storeAvailableBundles = [];
    [JsonProperty] private HashSet<IAPStoreBundleType> _storePurchasesdBundles = [];
    [JsonProperty] private HashSet<string> _storePurchasesdGolds = [];
    [JsonProperty] private List<string> _storePurchasesFullList = [];
    [JsonProperty] private List<ResourceOfferPurchaseTime>? _resourceOfferPurchaseTimes;
    [JsonProperty] private DateTime _iapOfferTime;
    [JsonProperty] private Dictionary<string, int> _watchedProducts = [];

    private int _storeScreenRewardStep = -1;

    public event Action? StoreBecomeAvailable;
    public event Action<IAPStoreBundleType>? StoreBundleWasPurchase;
    public event Action<string>? StoreGemsWasPurchased;
    public event Action? ExtendedBagCapacityChanged;

    [JsonProperty("_storeTutorialWasShown")] public bool StoreTutorialWasShown { get; set; }
    [JsonProperty("_noAdsTicketsWasAdded")] public bool NoAdsTicketsWasAdded { get; set; }
    [JsonProperty("_noAdsForceAfterRateAppWasShown")] public bool NoAdsForceAfterRateAppWasShown { get; set; }

    // The offer that opened for a while when a mission began.
    [JsonProperty("_iapOfferType")] public string? IapOfferType { get; set; }
    [JsonProperty("_iapMissionId")] public string? IapMissionId { get; set; }
    public DateTime IapOfferTime { get => _iapOfferTime; set => _iapOfferTime = value.ToUniversalTime(); }

    [JsonProperty("_goldOfferStartTime")] public DateTime GemsOfferStartTime { get; set; }
    [JsonProperty("_lastStoreScreenItemsTime")] public DateTime LastStoreScreenItemsTime { get; set; }
    [JsonProperty("_lastStoreScreenPetsTime")] public DateTime LastStoreScreenPetsTime { get; set; }
    [JsonProperty("_lastStoreScreenBagsTime")] public DateTime LastStoreScreenBagsTime { get; set; }

    public bool IsStoreAvailable
    {
        get => _isStoreAvailable;
        set
        {
            if (_isStoreAvailable == value)
                return;
            _isStoreAvailable = value;
            if (value)
                StoreBecomeAvailable?.Invoke();
        }
    }

    /// <summary>The store's packs can grow after certain missions. This is how many of these missions the player has done.</summary>
    public int StoreScreenRewardStep
    {
        get
        {
            if (_storeScreenRewardStep < 0)
                RecalculateStoreScreenRewardStep();
            return _storeScreenRewardStep;
        }
    }

    public IReadOnlyList<ResourceOfferPurchaseTime> ResourceOfferPurchaseTimes => _resourceOfferPurchaseTimes ??= [];

    public void RecalculateStoreScreenRewardStep() => _storeScreenRewardStep = Settings.IAPStoreSettings.RewardStepMissions.Count(WasTutorialCompleted);

    public bool IsStoreBundleTypeAvailable(IAPStoreBundleType type) => _storeAvailableBundles.Contains(type) || Settings.IapSettings.IapStoreShowAllPacks;

    public void StoreBundleBecomeAvailable(IAPStoreBundleType type)
    {
        if (type != IAPStoreBundleType.None)
            _storeAvailableBundles.Add(type);
    }

    public bool IsStoreBundleTypeWasPurchased(IAPStoreBundleType type) => _storePurchasesdBundles.Contains(type);

    public void StoreBundleWasPurchased(IAPStoreBundleType type)
    {
        if (Settings.IapSettings.IapStorePackOneUseEnable || Settings.IapSettings.IapStorePackOneUseForced.Contains(type))
            _storePurchasesdBundles.Add(type);
        var id = IapProductIds.IapProductIdByBundleType(type);
        // If the HUD still offers this pack, and the pack can be bought only once, the offer ends.
        if (IsStoreBundleTypeWasPurchased(type) && id.Equals(IapOfferType, StringComparison.OrdinalIgnoreCase))
            IapOfferType = "";
        UpdateIAPResourceOfferTime(type);
        StoreBundleWasPurchase?.Invoke(type);
        StorePurchaseAdded(id);
    }

    public bool IsStoreGoldWasPurchased(string productId) => !string.IsNullOrWhiteSpace(productId) && _storePurchasesdGolds.Contains(productId);

    public void StoreGoldWasPurchased(string productId)
    {
        if (string.IsNullOrWhiteSpace(productId))
            return;
        _storePurchasesdGolds.Add(productId);
        StorePurchaseAdded(productId);
        StoreGemsWasPurchased?.Invoke(productId);
    }

    /// <summary>Notes that the player has got a product for watching videos, so that a crash cannot give it to him twice.</summary>
    /// <param name="product">The product's id in capitals.</param>
    /// <param name="time">When the player watched the last of the videos, in seconds since 1970.</param>
    public void WatchedProductWasGiven(string product, int time) => _watchedProducts[product] = time;

    public bool WasWatchedProductGiven(string product, int time) => _watchedProducts.TryGetValue(product, out var last) && last == time;

    /// <summary>Notes a purchase that may make the backpack larger.</summary>
    public void StorePurchaseAdded(string productId)
    {
        if (_storePurchasesFullList.Contains(productId) && !Settings.IapSettings.BagExtensionEveryPurchaseEnable)
            return;
        _storePurchasesFullList.Add(productId);
        ExtendedBagCapacityChanged?.Invoke();
    }

    /// <summary>When an offer with a cooldown was last bought.</summary>
    public DateTime? TryGetResourceOfferPurchaseTime(string productId) =>
        ResourceOfferPurchaseTimes.Find(offer => offer.OfferName == productId) is { IsEmpty: false } found ? found.LastPurchaseTime : null;

    public void SetResourceOfferCooldown(string productId)
    {
        if (Settings.IAPStoreSettings.GetOfferResourcesSettings(productId) is not { CooldownSec: > 0 })
            return;
        ResetOfferPurchaseTime(productId);
        (_resourceOfferPurchaseTimes ??= []).Add(new ResourceOfferPurchaseTime(productId));
    }

    public void ResetOfferPurchaseTime(string productId) => _resourceOfferPurchaseTimes?.RemoveAll(offer => offer.OfferName == productId);
    public void ResetOfferCooldowns() => _resourceOfferPurchaseTimes?.Clear();
}
