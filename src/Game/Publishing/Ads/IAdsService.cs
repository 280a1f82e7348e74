namespace Tidemark.Game;

/// <summary>Shows adverts. A placement is a short text that says for which place of the game an advert is.</summary>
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
