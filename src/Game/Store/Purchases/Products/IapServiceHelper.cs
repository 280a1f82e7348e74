namespace Tidemark.Game;

/// <summary>Sells the game's products and hands them over.</summary>
public static partial class IapServiceHelper
{
    private const string Amazon = "com.quillcrest.tidemark4amazon.iap.";
    private const string OtherStores = "com.tide.mark.iap.";

    private static GameSettings Settings => GameSettings.Instance;

    public static void Configure(EngineIapConfig config)
    {
        var service = IapService.Instance;
        service.PurchaseProductComplete += OnCompleteUnfinishedTransaction;
        foreach (var id in IapProductIds.All)
            Declare(config, id);
        config.Journal = new SavedPurchases();
        service.PurchaseProductIntended += AnalyticsHelper.TrackPurchaseProductIntention;
        service.PurchaseProductComplete += AnalyticsHelper.TrackPurchaseProductComplete;
        service.PurchaseProductComplete += OnPurchaseProductComplete;
    }

    /// <summary>Buys a product for real money, and hands it over.</summary>
    public static void PurchaseProduct(string productId, Action<PurchaseProductResult>? callback) => IapService.Instance.PurchaseProduct(productId, result =>
    {
        if (result.IsSucceeded)
            OpenProductContentSafety(productId, IapOperationType.Purchase);
        callback?.Invoke(result);
    });

    /// <summary>Hands over again what the player owns for ever.</summary>
    public static void RestorePurchases(Action<RestorePurchasesResult>? callback) => IapService.Instance.RestorePurchases(result =>
    {
        if (result.IsSucceeded)
        {
            foreach (var product in result.Products)
                OpenProductContentSafety(product.Id, IapOperationType.Restore);
        }
        callback?.Invoke(result);
    });

    private static void Declare(EngineIapConfig config, string id)
    {
        var name = id;
        if (IapProductIds.IsRemoveAds(id))
            Log.Info($"Product '{id}' is not consumable and cannot be overridden.");
        else
            name = Settings.IapSettings.GetStoreIdOverrideSuffix(id) ?? id;
        config.AddProduct(id, IapProductIds.IsRemoveAds(id) ? ProductType.NonConsumable : ProductType.Consumable)
            .AddAmazonStoreId($"{Amazon}{name}.tdmazon")
            .AddGooglePlayStoreId(OtherStores + name)
            .AddAppleAppStoreStoreId(OtherStores + name);
    }

    // After a reinstall, the store may report purchases that the player got long ago.
    // A new save ignores them. A deferred purchase still counts: the player made it in this run, and its payment has just arrived.
    private static void OnCompleteUnfinishedTransaction(PurchaseProductResult result)
    {
        if (result is not { IsUnfinishedTransaction: true, IsSucceeded: true } || GameSaveData.Current.IsFirstLaunch && !result.WasDeferred)
            return;
        Log.Info($"[DEBUG] Process unfinished transaction. Product id = '{result.ProductId}'");
        OpenProductContentSafety(result.ProductId, IapOperationType.UncompletedTransaction);
    }

    private static void OnPurchaseProductComplete(PurchaseProductResult result)
    {
        if (!result.IsSucceeded)
            return;
        var (save, cloud) = (GameSaveData.Current, Settings.CloudSaveSettings);
        // Offers the sign-in after the first purchase: from then on the player has something to lose.
        if (cloud is { IsEnabled: true, ShowLoginAfterFirstIAP: true } && !save.IsCloudSaveActivated && save.TotalSuccessfulIAPs == 0)
            GameManager.Instance?.StartRoutine(OfferLogin(cloud.FirstIAPLoginPopupDelay));
        save.TrackSuccessfulIAP(result.ProductId);
    }

    private static IEnumerator<Wait> OfferLogin(float delay)
    {
        yield return Wait.Seconds(delay);
        yield return Wait.For(QuietMoment.Await());
        SocialLoginScreen.Show();
    }
}
