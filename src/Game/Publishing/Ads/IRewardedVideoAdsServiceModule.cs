namespace Tidemark.Game;

/// <summary>Shows videos that the player watches for a reward.</summary>
public interface IRewardedVideoAdsServiceModule
{
    bool IsRewardedVideoAvailable(string placement);
    void ShowRewardedVideo(string placement, Action<IAdsImpressionResult>? callback);
}
