using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Sees to it that every product can be had for videos, and knows how many the player has watched.</summary>
public sealed class MyGameDatasManager : Singleton<MyGameDatasManager>
{
    // No advert of the game is worth more than a few of these.
    private const int NoAdsVideos = 5;
    private const int WeekVideos = 5;
    private const int MonthVideos = 12;
    private const int YearVideos = 30;

    private const float FlightTime = 3;                 // seconds until goods that burst out are in the backpack

    private readonly HashSet<string> _onTheirWay = [];

    private static IapService Service => IapService.Instance;

    /// <inheritdoc cref="IapService.GetGiftDataById"/>
    public WatchVideo? GetGiftDataById(string id) => Service.GetGiftDataById(id);

    /// <inheritdoc cref="IapService.GetVideoNameById"/>
    public string GetVideoNameById(string id) => Service.GetVideoNameById(id);

    /// <inheritdoc cref="IapService.SetGiftDataById"/>
    public bool SetGiftDataById(string id) => Service.SetGiftDataById(id);

    /// <inheritdoc cref="IapService.ResetGiftDataById"/>
    public void ResetGiftDataById(string id) => Service.ResetGiftDataById(id);

    /// <summary>
    /// The player is being given a product. Its count begins anew as soon as the save holds what he got: should the game die before,
    /// he can take it again.
    /// </summary>
    public void Settle(string id)
    {
        if (Service.GetGiftDataById(id) is not { } video || !_onTheirWay.Add(id))
            return;
        video.IsOnItsWay = true;
        StartRoutine(SettleLater(id));
    }

    protected override void OnStarted() => Service.AddMissing(GetSold(GameSettings.Instance.IAPStoreSettings));

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
            SettleAll();
    }

    protected override void OnApplicationQuit() => SettleAll();

    private void SettleAll()
    {
        foreach (var id in _onTheirWay.ToArray())
            Finish(id);
    }

    private IEnumerator<Wait> SettleLater(string id)
    {
        do
            yield return Wait.Seconds(FlightTime);
        while (!Finish(id));
    }

    /// <returns>False while the disk refuses the save.</returns>
    private bool Finish(string id)
    {
        if (!_onTheirWay.Contains(id))
            return true;
        if (!GameSaveData.SaveSafely())
            return false;
        _onTheirWay.Remove(id);
        // He may have begun to watch for the next one.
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
