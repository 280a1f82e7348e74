namespace Tidemark.Game;

/// <summary>Adverts by placement: a short text that says where in the game they stand.</summary>
public interface IAdsService
{
    event Action<IAdsImpressionResult>? InterstitialImpressionCompleted;
    event Action<IAdsImpressionResult>? RewardedVideoImpressionCompleted;

    bool IsInterstitialAvailable(string placement);
    void ShowInterstitial(string placement, Action<IAdsImpressionResult>? callback);

    bool IsRewardedVideoAvailable(string placement);
    void ShowRewardedVideo(string placement, Action<IAdsImpressionResult>? callback);

    void ShowBanner();
    void HideBanner();
}
