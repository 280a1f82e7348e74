namespace Tidemark.Game;

/// <summary>Asks a function whether an advert may be shown at a placement.</summary>
public sealed class InterstitialAdsFilterFunc(Func<string, bool> predicate) : IInterstitialAdsFilter
{
    private readonly Func<string, bool> _predicate = predicate ?? throw new ArgumentNullException(nameof(predicate));

    public bool IsInterstitialAllowed(string placement) => _predicate(placement);
}
