namespace Tidemark.Game;

/// <summary>Asks a function whether a banner may be shown.</summary>
public sealed class BannerAdsFilterFunc(Func<bool> predicate) : IBannerAdsFilter
{
    private readonly Func<bool> _predicate = predicate ?? throw new ArgumentNullException(nameof(predicate));

    public bool IsBannerAllowed() => _predicate();
}
