namespace Tidemark.Game;

/// <summary>The kit's adverts. What closes an advert is called once for each that was shown.</summary>
public interface IZephkitAds
{
    /// <summary>The second of the run from which on a banner can be shown.</summary>
    double BannerReadyTime { get; }

    bool IsInterstitialAvailable(string placement);
    void ShowInterstitial(string placement, Action closed);

    bool IsRewardedAvailable(string placement);

    /// <param name="placement">Where in the game it stands.</param>
    /// <param name="closed">Gets whether it was watched to its end.</param>
    void ShowRewarded(string placement, Action<bool> closed);

    void ShowBanner();
    void HideBanner();
}
