namespace Tidemark.Game;

/// <summary>The filters that allow or forbid adverts. Without a filter adverts are allowed, but banners are not.</summary>
public sealed class AdsServiceConfig
{
    public IInterstitialAdsFilter? InterstitialFilter { get; set; }
    public IInterstitialImpressionsHandler? InterstitialImpressionsHandler { get; set; }
    public IRewardedVideoAdsFilter? RewardedVideoFilter { get; set; }
    public IBannerAdsFilter? BannerFilter { get; set; }
}
