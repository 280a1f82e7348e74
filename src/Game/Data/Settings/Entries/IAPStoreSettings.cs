namespace Tidemark.Game;

/// <summary>What the store sells, by its sections.</summary>
public sealed class IAPStoreSettings
{
    [Authored] private List<IAPStoreBundleSettings> _bundles = [];
    [Authored] private List<IAPStoreCoinSettings> _coins = [];
    [Authored] private List<IAPStoreCoinSettings> _tickets = [];
    [Authored] private List<IAPStoreCoinSettings> _golds = [];
    [Authored] private List<IAPStoreCoinSettings> _scrolls = [];
    [Authored] private List<IAPStoreCoinSettings> _offerGolds = [];
    [Authored] private List<IAPResourceOfferSettings> _offerResources = [];
    [Authored] private List<StoreScreenRewardSettings> _noAdsRewards = [];
    [Authored(Names = typeof(MissionNames))] private List<string> _rewardStepMissions = [];
    [Authored] private List<IAPStoreCoinSettings> _so = [];

    public IReadOnlyList<IAPStoreBundleSettings> Bundles => _bundles;
    public IReadOnlyList<IAPStoreCoinSettings> Coins => _coins;

    /// <summary>Packs of tickets that the store does not show. It sells those in <see cref="SO"/>.</summary>
    public IReadOnlyList<IAPStoreCoinSettings> Tickets => _tickets;

    public IReadOnlyList<IAPStoreCoinSettings> Golds => _golds;
    public IReadOnlyList<IAPStoreCoinSettings> Scrolls => _scrolls;

    /// <summary>The packs of gold that the gold trader can advertise. How many videos they cost is read from <see cref="Golds"/>.</summary>
    public IReadOnlyList<IAPStoreCoinSettings> OfferGolds => _offerGolds;

    public IReadOnlyList<IAPResourceOfferSettings> OfferResources => _offerResources;

    /// <summary>The presents that come with the purchase that ends all adverts.</summary>
    public IReadOnlyList<StoreScreenRewardSettings> NoAdsRewards => _noAdsRewards;

    /// <summary>Each time the player completes one of these missions, the packs of coins, tickets, gold and scrolls can become larger.</summary>
    public IReadOnlyList<string> RewardStepMissions => _rewardStepMissions;

    /// <summary>The special offers of tickets.</summary>
    public IReadOnlyList<IAPStoreCoinSettings> SO => _so;

    public IAPStoreBundleSettings? GetBundleSettings(IAPStoreBundleType type) =>
        type == IAPStoreBundleType.None ? null : _bundles.Find(bundle => bundle.BundleType == type);

    public IAPStoreBundleSettings? GetBundleSettingsByID(string? productId) => GetBundleSettings(IAPStoreBundleTypeByID(productId));
    public IAPStoreBundleType IAPStoreBundleTypeByID(string? productId) => IapProductIds.BundleTypeByIapProductId(productId);

    public IAPStoreCoinSettings? GetOfferGemsSettings(string? goldId) =>
        string.IsNullOrWhiteSpace(goldId) ? null : _offerGolds.Find(offer => offer.ProductId == goldId);

    public IAPResourceOfferSettings? GetOfferResourcesSettings(string? id) =>
        string.IsNullOrWhiteSpace(id) ? null : _offerResources.Find(offer => offer.ProductId == id);

    /// <summary>The discount of an offer in percent.</summary>
    public int GetSaleValue(string? id) => GetOfferResourcesSettings(id)?.SaleValue ?? GetBundleSettingsByID(id)?.SaleValue ?? 0;
}
