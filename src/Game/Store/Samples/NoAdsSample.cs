namespace Tidemark.Game;

internal sealed class NoAdsSample : IScreenSample
{
    public void Open() => NoAdsScreen.Show(new NoAdsScreen.Params(ShowNoAds: true, Duration: 10, IapProductIds.NoAds));
}
