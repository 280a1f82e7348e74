namespace Tidemark.Game;

/// <summary>The advert service of a game without adverts.</summary>
public sealed class CommonAdsService_Stub(AdsServiceConfig? config = null) : CommonAdsService(config)
{
    protected override bool IsInterstitialAvailableImpl(string placement) => false;
    protected override void ShowInterstitialImpl(string placement, Action<IAdsImpressionResult>? callback) { }
    protected override bool IsRewardedVideoAvailableImpl(string placement) => false;
    protected override void ShowRewardedVideoImpl(string placement, Action<IAdsImpressionResult>? callback) { }
    protected override void ShowBannerImpl() { }
    protected override void HideBannerImpl() { }
}
