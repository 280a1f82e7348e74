using Tidemark.Game.Edition;

namespace Tidemark.Game;

/// <summary>Lets the game show the adverts of the publisher's kit.</summary>
public sealed class ZephkitAdsServiceModule : IInterstitialAdsServiceModule, IRewardedVideoAdsServiceModule, IBannerAdsServiceModule
{
    private WaitCondition? _deferredBannerShow;

    private static IZephkitAds Kit => Zephkit.Current.Ads;

    private static bool CanShowBanner =>
        ZephkitApp.Configuration is not { AutoBannerTimeouts: true } || World.Current.Clock.UnscaledTime > Kit.BannerReadyTime;

    public bool IsInterstitialAvailable(string placement) => placement != "" && Kit.IsInterstitialAvailable(placement);

    public void ShowInterstitial(string placement, Action<IAdsImpressionResult>? callback) =>
        Kit.ShowInterstitial(placement, () => callback?.Invoke(new AdsImpressionResult(isWatched: true)));

    public bool IsRewardedVideoAvailable(string placement) => placement != "" && Kit.IsRewardedAvailable(placement);

    public void ShowRewardedVideo(string placement, Action<IAdsImpressionResult>? callback) =>
        Kit.ShowRewarded(placement, isWatched => callback?.Invoke(new AdsImpressionResult(isWatched)));

    /// <summary>Shows the banner as soon as the kit allows it.</summary>
    public void ShowBanner()
    {
        if (CanShowBanner)
            Kit.ShowBanner();
        else if (_deferredBannerShow is not { isDone: false })
            _deferredBannerShow = GameTimer.inst.WaitUtil(() => CanShowBanner, Kit.ShowBanner);
    }

    public void HideBanner()
    {
        GameTimer.inst.RemoveWaitUtil(_deferredBannerShow);
        _deferredBannerShow = null;
        Kit.HideBanner();
    }
}
