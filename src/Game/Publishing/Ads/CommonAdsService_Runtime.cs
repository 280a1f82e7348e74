namespace Tidemark.Game;

/// <summary>Shows adverts through modules. A kind of advert without a module is never shown.</summary>
public class CommonAdsService_Runtime(AdsServiceConfig? config) : CommonAdsService(config)
{
    private IInterstitialAdsServiceModule? _interstitialService;
    private IRewardedVideoAdsServiceModule? _rewardedVideoService;
    private IBannerAdsServiceModule? _bannerService;

    internal override void Run(IAppHost host)
    {
        _interstitialService = host.ServiceContainer.GetService<IInterstitialAdsServiceModule>();
        _rewardedVideoService = host.ServiceContainer.GetService<IRewardedVideoAdsServiceModule>();
        _bannerService = host.ServiceContainer.GetService<IBannerAdsServiceModule>();
    }

    protected override bool IsInterstitialAvailableImpl(string placement) => _interstitialService?.IsInterstitialAvailable(placement) == true;
    protected override void ShowInterstitialImpl(string placement, Action<IAdsImpressionResult>? callback) => _interstitialService?.ShowInterstitial(placement, callback);
    protected override bool IsRewardedVideoAvailableImpl(string placement) => _rewardedVideoService?.IsRewardedVideoAvailable(placement) == true;
    protected override void ShowRewardedVideoImpl(string placement, Action<IAdsImpressionResult>? callback) => _rewardedVideoService?.ShowRewardedVideo(placement, callback);
    protected override void ShowBannerImpl() => _bannerService?.ShowBanner();
    protected override void HideBannerImpl() => _bannerService?.HideBanner();
}
