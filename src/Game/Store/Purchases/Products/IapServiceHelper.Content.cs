namespace Tidemark.Game;

// Hands over products. The goods of a purchase mostly come from the card that sells it, and not from here.
public static partial class IapServiceHelper
{
    public const string RestorePurchasesPlacement = "IAPStoreRestorePurchase";
    public const string UncompleteTransactionsPlacement = "IAPStoreUncompleteTransaction";

    private static GameSaveData Save => GameSaveData.Current;

    /// <summary>Hands over a product. An error is only logged, so that the caller can go on.</summary>
    public static void OpenProductContentSafety(string? productId, IapOperationType operation)
    {
        try
        {
            OpenProductContent(productId, operation);
        }
        catch (Exception error)
        {
            Log.Warning($"Failed to open content of in-app product with id '{productId}'{error}");
        }
    }

    public static void OpenProductContent(string? productId, IapOperationType operation)
    {
        if (!string.IsNullOrWhiteSpace(productId))
        {
            if (Settings.IsProductRemoveAds(productId) && !Zephkit.Current.Core.IsPremium)
            {
                Zephkit.Current.Core.GrantPremium();
                AdsService.Instance?.HideBanner();
            }
            if (operation != IapOperationType.Restore)
                TryRenewSubscription(productId);
            if (operation == IapOperationType.UncompletedTransaction)
                GiveGoods(productId);
            if (operation != IapOperationType.Purchase && IapProductIds.IsRemoveAds(productId))
                GiveNoAdsRewards(operation == IapOperationType.Restore ? RestorePurchasesPlacement : UncompleteTransactionsPlacement);
            NotePurchase(productId);
        }
        if (operation == IapOperationType.Purchase)
            CloudSavesHelper.UploadSave(CloudSaveTriggers.PurchaseIap, Settings.CloudSaveSettings.PurchaseIapDelaySeconds, null);
        Log.Info($"Content unlocked for product '{productId}'");
    }

    /// <summary>Puts goods into the backpack, however full it is.</summary>
    public static void ForceAddResources(ResourceType resourceType, int amount, string placement) =>
        Save.GetStorage(ResourceStorage.PlayerStorageName).AddResource(resourceType, amount, placement, force: true);

    private static void GiveGoods(string productId)
    {
        var store = Settings.IAPStoreSettings;
        GiveMoney(store.Coins, productId, RewardType.Coins, ResourceType.Money);
        GiveMoney(store.Tickets, productId, RewardType.Tiket, ResourceType.Ticket);
        GiveMoney(store.Golds.Concat(store.OfferGolds), productId, RewardType.Gold, ResourceType.Gold);
        GiveMoney(store.Scrolls, productId, RewardType.Scroll, ResourceType.Scroll);
        GiveMoney(store.SO, productId, RewardType.Tiket, ResourceType.Ticket);
        foreach (var reward in store.GetOfferResourcesSettings(productId)?.Rewards ?? [])
            ForceAddResources(reward.ResourceType, reward.Amount, UncompleteTransactionsPlacement);
        foreach (var reward in store.GetBundleSettingsByID(productId)?.Rewards ?? [])
        {
            if (reward.RewardType == RewardType.Resource)
                ForceAddResources(reward.ResourceType, reward.Amount, UncompleteTransactionsPlacement);
            else if (reward is { RewardType: RewardType.Bag, Id: { } item })
                Save.CollectItem(new EquipmentItem(item, ItemRarity.Common, 1), UncompleteTransactionsPlacement, ignoreTutorial: true);
        }
    }

    private static void GiveMoney(IEnumerable<IAPStoreCoinSettings> packs, string productId, RewardType kind, ResourceType money)
    {
        if (packs.FirstOrDefault(pack => pack.ProductId == productId) is { Reward: var reward } && reward.RewardType == kind)
            ForceAddResources(money, reward.Amount, UncompleteTransactionsPlacement);
    }

    /// <summary>Gives the presents that come with a game without adverts, once in each save.</summary>
    private static void GiveNoAdsRewards(string placement)
    {
        if (Save.NoAdsTicketsWasAdded)
            return;
        foreach (var reward in Settings.IAPStoreSettings.NoAdsRewards)
            ForceAddResources(reward.ResourceType, reward.Amount, placement);
        Save.NoAdsTicketsWasAdded = true;
    }

    private static void NotePurchase(string productId)
    {
        if (IapProductIds.BundleTypeByIapProductId(productId) is var bundle and > IAPStoreBundleType.StarterPack)
            Save.StoreBundleWasPurchased(bundle);
        if (productId is IapProductIds.Gold0 or IapProductIds.Gold1 or IapProductIds.Gold2 or IapProductIds.Gold3)
            Save.StoreGoldWasPurchased(productId);
    }
}
