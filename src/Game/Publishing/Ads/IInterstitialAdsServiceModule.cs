namespace Tidemark.Game;

/// <summary>Shows adverts that interrupt the game.</summary>
public interface IInterstitialAdsServiceModule
{
    bool IsInterstitialAvailable(string placement);
    void ShowInterstitial(string placement, Action<IAdsImpressionResult>? callback);
}
