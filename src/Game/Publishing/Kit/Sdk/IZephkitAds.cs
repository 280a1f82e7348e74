namespace Tidemark.Game;

/// <summary>The kit's adverts. The callback of each advert runs once, when the advert is closed.</summary>
public interface IZephkitAds
{
    /// <summary>Seconds from the start of the game until a banner may be shown.</summary>
    double BannerReadyTime { get; }

    bool IsInterstitialAvailable(string placement);
    void ShowInterstitial(string placement, Action closed);

    bool IsRewardedAvailable(string placement);

    /// <param name="placement">Where in the game the video is offered.</param>
    /// <param name="closed">Called with whether the video was watched to its end.</param>
    void ShowRewarded(string placement, Action<bool> closed);

    void ShowBanner();
    void HideBanner();
}
