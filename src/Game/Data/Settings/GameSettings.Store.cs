using Newtonsoft.Json;

namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private IAPSettings _iapSettings = new();

    public IAPSettings IapSettings => _iapSettings;
    public IAPStoreSettings IAPStoreSettings => _iapSettings.IAPStoreSettings;

    /// <summary>The factor of a running sale on equipment, furniture and the levels of the home.</summary>
    public float GlobalSaleFactor => (100 - Math.Clamp(_iapSettings.GlobalMoneyPriceSale, 0, 95)) / 100f;

    public bool IsProductRemoveAds(string productId) => _iapSettings.RemoveAdsProductIds.Contains(productId);
    public bool IsProductExtendsBagCapacity(string productId) => _iapSettings.BagExtendCapacityProductIds.Contains(productId);
    public bool IsStorePackDisabledInScreen(IAPStoreBundleType bundle) => _iapSettings.IapStorePackDisabledInScreen.Contains(bundle);

    public StoreIAPResourceVisualConfig? GetStoreResourceVisualConfig(ResourceType type) =>
        _iapSettings.IAPResourceVisualConfigs.Find(visual => visual.ResourceType == type);

    public IReadOnlyList<ResourceSpecialOfferVisualConfig> GetResourceSpecialOfferList() => _iapSettings.ResourceSpecialOfferVisualConfigs;

    public ResourceSpecialOfferColor GetResourceSpecialOfferColor(string productId) =>
        _iapSettings.ResourceSpecialOfferVisualConfigs.Find(offer => offer.ProductId == productId)?.Color ?? ResourceSpecialOfferColor.Blue;

    public BundleOfferConfig? GetBundleOfferConfigForMission(string missionId) => _iapSettings.BundleOfferConfigs.Find(offer => offer.MissionID == missionId);
    public IapOfferConfig? GetIapOfferConfigForMission(string missionId) => _iapSettings.IapOfferConfigs.Find(offer => offer.MissionID == missionId);

    public sealed class ResourceSpecialOfferVisualConfig
    {
        [field: Authored(Names = typeof(StoreProductNames))] public string ProductId { get; private set; } = "";
        [field: Authored] public ResourceSpecialOfferColor Color { get; private set; }
    }

    public sealed class StoreIAPResourceVisualConfig
    {
        [field: Authored] public ResourceType ResourceType { get; private set; } = ResourceType.None;
        [field: Authored] public Sprite? Icon { get; private set; }
    }

    public sealed class IAPStoreIdOverride
    {
        [field: Authored] public string BaseIdSuffix { get; private set; } = "";
        [field: Authored] public string OverrideIdSuffix { get; private set; } = "";
    }

    public sealed class IAPSettings
    {
        [Authored(Names = typeof(StoreProductNames))] private string _iAPStoreGoldId = "";
        [Authored] private int _goldOfferTime = 480;
        [Authored] private int _goldOfferPeriod = 720;
        [Authored] private float _iapResourceOfferCooldown = 600;

        /// <summary>The discount on equipment, furniture and the levels of the home, in percent.</summary>
        [field: Authored] public int GlobalMoneyPriceSale { get; private set; }

        [field: Authored] public bool IapStoreAvailable { get; private set; } = true;
        [field: Authored] public bool IapStoreShowAllPacks { get; private set; }

        /// <summary>Whether the player can buy each bundle only once. Bundles of gems can always be bought again.</summary>
        [field: Authored] public bool IapStorePackOneUseEnable { get; private set; } = true;

        /// <summary>Bundles that the player can buy only once, even if he can buy others again.</summary>
        [field: Authored] public List<IAPStoreBundleType> IapStorePackOneUseForced { get; private set; } = [];

        [field: Authored] public List<IAPStoreBundleType> IapStorePackDisabledInScreen { get; private set; } = [];
        [field: Authored(Names = typeof(StoreProductNames))] public List<string> RemoveAdsProductIds { get; private set; } = [];
        [field: Authored(Names = typeof(StoreProductNames))] public List<string> BagExtendCapacityProductIds { get; private set; } = [];

        /// <summary>Whether a product that makes the backpack larger does so at each purchase, not only at the first.</summary>
        [field: Authored] public bool BagExtensionEveryPurchaseEnable { get; private set; } = true;

        [field: Authored] public int BagExtendCapacityValue { get; private set; }
        [field: Authored, JsonIgnore] public List<StoreIAPResourceVisualConfig> IAPResourceVisualConfigs { get; private set; } = [];
        [field: Authored] public IAPStoreSettings IAPStoreSettings { get; private set; } = new();

        /// <summary>The product id of the gold that a trader advertises.</summary>
        public string IAPStoreGemsId => _iAPStoreGoldId;

        [field: Authored] public int IAPStoreGoldOfferSale { get; private set; } = 60;
        [field: Authored] public bool IsNoAdsAvailable { get; private set; } = true;
        [field: Authored] public bool StoreNoAdsAvailable { get; private set; } = true;
        [field: Authored] public bool IsNoAdsAvailableWithActiveVip { get; private set; }

        /// <summary>Whether "noads2" is sold instead of "noads".</summary>
        [field: Authored] public bool UseNoAds2 { get; private set; }

        [field: Authored] public bool IsNoAdsBlockStoreTickets { get; private set; }
        [field: Authored] public bool IsNoAdsForceAfterRateApp { get; private set; } = true;
        [field: Authored] public float IsNoAdsForceAfterRateAppDelay { get; private set; } = 1;            // seconds
        [field: Authored] public int NoAdsForceAfterInterstitialNumber { get; private set; } = 2;
        [field: Authored] public List<BundleOfferConfig> BundleOfferConfigs { get; private set; } = [];
        [field: Authored] public List<IapOfferConfig> IapOfferConfigs { get; private set; } = [];
        [field: Authored(Names = typeof(StoreProductNames))] public List<string> IapOfferDisabledInScreen { get; private set; } = [];
        [field: Authored(Names = typeof(StoreProductNames))] public string DefaultOffer { get; private set; } = "winteroffer";

        /// <summary>Minutes for which the gold trader stays.</summary>
        public int GemsOfferTime => _goldOfferTime;

        /// <summary>Minutes for which the gold trader is away.</summary>
        public int GemsOfferPeriod => _goldOfferPeriod;

        [field: Authored] public bool GemsHudOfferEnabled { get; private set; } = true;
        [field: Authored] public bool FountainOfferEnabled { get; private set; } = true;

        /// <summary>Seconds for which a trader with <c>isFountainOffer</c> rests after the player has seen his offer.</summary>
        [field: Authored] public float FountainOfferCooldown { get; private set; } = 600;

        /// <summary>Seconds until a bundle that the player has bought is sold again, if he can buy it more than once.</summary>
        public float IAPResourceOfferCooldown => _iapResourceOfferCooldown;

        /// <summary>The goods that can be daily products of the store, in their usual order.</summary>
        [field: Authored] public List<ResourceType> ShopResourceOrder { get; private set; } = [];

        [field: Authored] public List<ResourceSpecialOfferVisualConfig> ResourceSpecialOfferVisualConfigs { get; private set; } = [];
        [field: Authored] public int ShopMoneyCountForRewardedVideo { get; private set; } = 100;
        [field: Authored] public int ShopMoneyRewardedVideoCount { get; private set; } = 2;
        [field: Authored(Names = typeof(MissionNames))] public string AllDailySlotsAfterMission { get; private set; } = "CompleteCave_1";

        // The store shows each of the three gem bundles from the start of one mission until the start of another.
        [field: Authored(Names = typeof(MissionNames))] public string GemsStoreBundleAfterMissionStart { get; private set; } = "Unlock_Level_Progress_1";
        [field: Authored(Names = typeof(MissionNames))] public string GemsStoreBundleAfterMissionStart2 { get; private set; } = "Unlock_Level_Progress_2";
        [field: Authored(Names = typeof(MissionNames))] public string GemsStoreBundleAfterMissionStart3 { get; private set; } = "Unlock_Level_Progress_3";
        [field: Authored(Names = typeof(MissionNames))] public string GemsStoreBundleToMissionStart { get; private set; } = "";
        [field: Authored(Names = typeof(MissionNames))] public string GemsStoreBundleToMissionStart2 { get; private set; } = "";
        [field: Authored(Names = typeof(MissionNames))] public string GemsStoreBundleToMissionStart3 { get; private set; } = "";

        [field: Authored] public List<IAPStoreIdOverride> IapStoreIdOverrides { get; private set; } = [];

        // The publisher may still set these two values, but no code reads them.
        [field: Authored] public bool AutoShowTicketsStore { get; private set; } = true;
        [field: Authored] public float AutoShowTicketsStoreDelay { get; private set; } = 1;

        [field: Authored] public bool ShowStarterPackInStoreImmediately { get; private set; } = true;

        /// <summary>The end of the name by which the app stores know a product; null if that is the product's own id.</summary>
        public string? GetStoreIdOverrideSuffix(string baseIdSuffix) => IapStoreIdOverrides.Find(other => other.BaseIdSuffix == baseIdSuffix)?.OverrideIdSuffix;

        public bool IsOfferDisabledInScreen(string offerId) => IapOfferDisabledInScreen.Contains(offerId);
    }
}
