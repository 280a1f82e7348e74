using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Counts the videos that the player watches for the products of the store.</summary>
public sealed class MyGameDatasManager : Singleton<MyGameDatasManager>
{
    // How many videos the player watches to be rid of adverts, or for a subscription. The settings have the numbers for other products.
    private const int NoAdsVideos = 5;
    private const int WeekVideos = 3;
    private const int MonthVideos = 6;
    private const int YearVideos = 10;

    private const float RetryTime = 3;                  // seconds

    private static IapService Service => IapService.Instance;

    /// <inheritdoc cref="IapService.GetGiftDataById"/>
    public WatchVideo? GetGiftDataById(string id) => Service.GetGiftDataById(id);

    /// <inheritdoc cref="IapService.GetVideoNameById"/>
    public string GetVideoNameById(string id) => Service.GetVideoNameById(id);

    /// <inheritdoc cref="IapService.SetGiftDataById"/>
    public bool SetGiftDataById(string id) => Service.SetGiftDataById(id);

    /// <inheritdoc cref="IapService.ResetGiftDataById"/>
    public void ResetGiftDataById(string id) => Service.ResetGiftDataById(id);

    /// <summary>To be called when the player was given a product. The videos for it are forgotten only once it is saved, so that a crash costs him nothing.</summary>
    public void Settle(string id)
    {
        if (Service.GetGiftDataById(id) is not { } video)
            return;
        video.IsOnItsWay = true;
        GameSaveData.Current.WatchedProductWasGiven(video.GiftName, video.GetTime);
        if (!Finish(id))
            StartRoutine(SettleLater(id));
    }

    /// <summary>Called when the save is loaded. Finishes <see cref="Settle"/>, in case the game ended in the middle of it.</summary>
    public static void ForgetGiven()
    {
        foreach (var product in GetSold(GameSettings.Instance.IAPStoreSettings).Select(video => video.GiftName))
        {
            if (Service.FindGiftData(product) is { Geted: true } video && GameSaveData.Current.WasWatchedProductGiven(product, video.GetTime))
                Service.ResetGiftDataById(product);
        }
    }

    protected override void OnStarted() => Service.AddMissing(GetSold(GameSettings.Instance.IAPStoreSettings));

    private static IEnumerator<Wait> SettleLater(string id)
    {
        do
            yield return Wait.Seconds(RetryTime);
        while (!Finish(id));
    }

    /// <returns>False while the disk refuses the save.</returns>
    private static bool Finish(string id)
    {
        if (!GameSaveData.SaveSafely())
            return false;
        // While the disk refused the save, the player may have watched a video for the next product of this kind.
        // IsOnItsWay is false then, and the new video must still count.
        if (Service.GetGiftDataById(id) is { IsOnItsWay: true })
            Service.ResetGiftDataById(id);
        return true;
    }

    private static IEnumerable<WatchVideo> GetSold(IAPStoreSettings store) =>
    [
        .. store.Bundles.Select(bundle => Make(bundle.BundleType.ToString(), bundle.NeedVideoTimes, AD.AdNames.add_energy_mfzs)),
        .. store.OfferResources.Select(offer => Make(offer.ProductId, offer.NeedVideoTimes, AD.AdNames.add_energy_mfzs)),
        .. store.Scrolls.Select(pack => Make(pack.ProductId, pack.NeedVideoTimes, AD.AdNames.shop_mfzs)),
        .. store.Coins.Select(pack => Make(pack.ProductId, pack.NeedVideoTimes, AD.AdNames.coin_mfzs)),
        .. store.Golds.Select(pack => Make(pack.ProductId, pack.NeedVideoTimes, AD.AdNames.item_mfzs)),
        .. store.SO.Select(pack => Make(pack.ProductId, pack.NeedVideoTimes, AD.AdNames.shop_mfzs)),
        Make(IapProductIds.NoAds, NoAdsVideos, AD.AdNames.shop_mfzs),
        Make(IapProductIds.NoAds2, NoAdsVideos, AD.AdNames.shop_mfzs),
        Make(IapProductIds.VipWeek, WeekVideos, AD.AdNames.shop_mfzs),
        Make(IapProductIds.VipMonth, MonthVideos, AD.AdNames.shop_mfzs),
        Make(IapProductIds.VipYear, YearVideos, AD.AdNames.shop_mfzs),
    ];

    private static WatchVideo Make(string product, int videos, string name) => new() { GiftName = product.ToUpperInvariant(), TargetTimes = videos, VideoName = name };
}
