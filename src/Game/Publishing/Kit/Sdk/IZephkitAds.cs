namespace Tidemark.Game;

/// <summary>The adverts of the publisher's kit. Each callback runs once.</summary>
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
