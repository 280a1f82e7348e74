namespace Tidemark.Game;

/// <summary>Leaves the answer to a function.</summary>
public sealed class BannerAdsFilterFunc(Func<bool> predicate) : IBannerAdsFilter
{
    private readonly Func<bool> _predicate = predicate ?? throw new ArgumentNullException(nameof(predicate));

    public bool IsBannerAllowed() => _predicate();
}
