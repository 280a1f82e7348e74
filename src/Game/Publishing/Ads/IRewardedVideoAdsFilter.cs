namespace Tidemark.Game;

/// <summary>Says whether a video may be offered now.</summary>
public interface IRewardedVideoAdsFilter
{
    bool IsRewardedVideoAllowed(string placement);
}
