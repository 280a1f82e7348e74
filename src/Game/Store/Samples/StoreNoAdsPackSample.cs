namespace Tidemark.Game;

internal sealed class StoreNoAdsPackSample : IScreenSample
{
    public void Open() => StoreNoAdsPackScreen.Show(new StoreNoAdsPackScreen.Parameters());
}
