namespace Tidemark.Game;

/// <summary>Asks a function whether a video may be offered at a placement.</summary>
public sealed class RewardedVideoAdsFilterFunc(Func<string, bool> predicate) : IRewardedVideoAdsFilter
{
    private readonly Func<string, bool> _predicate = predicate ?? throw new ArgumentNullException(nameof(predicate));

    public bool IsRewardedVideoAllowed(string placement) => _predicate(placement);
}
