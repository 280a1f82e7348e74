namespace Tidemark.Game;

/// <summary>The filters that allow or forbid adverts. Without a filter all adverts are allowed, except banners.</summary>
public sealed class AdsServiceConfig
{
    public IInterstitialAdsFilter? InterstitialFilter { get; set; }
    public IInterstitialImpressionsHandler? InterstitialImpressionsHandler { get; set; }
    public IRewardedVideoAdsFilter? RewardedVideoFilter { get; set; }
    public IBannerAdsFilter? BannerFilter { get; set; }
}
