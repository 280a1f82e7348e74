namespace Tidemark.Game;

/// <summary>Leaves the answer to a function of the placement.</summary>
public sealed class InterstitialAdsFilterFunc(Func<string, bool> predicate) : IInterstitialAdsFilter
{
    private readonly Func<string, bool> _predicate = predicate ?? throw new ArgumentNullException(nameof(predicate));

    public bool IsInterstitialAllowed(string placement) => _predicate(placement);
}
