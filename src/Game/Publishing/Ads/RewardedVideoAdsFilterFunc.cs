namespace Tidemark.Game;

/// <summary>Leaves the answer to a function of the placement.</summary>
public sealed class RewardedVideoAdsFilterFunc(Func<string, bool> predicate) : IRewardedVideoAdsFilter
{
    private readonly Func<string, bool> _predicate = predicate ?? throw new ArgumentNullException(nameof(predicate));

    public bool IsRewardedVideoAllowed(string placement) => _predicate(placement);
}
