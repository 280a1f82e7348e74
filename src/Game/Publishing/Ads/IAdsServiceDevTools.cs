namespace Tidemark.Game;

/// <summary>Lets developers pretend that adverts were shown and watched.</summary>
public interface IAdsServiceDevTools
{
    bool SimulateInterstitialImpressions { get; set; }
    bool SimulateRewardedVideoImpressions { get; set; }
    bool SimulateBannerImpressions { get; set; }
}
