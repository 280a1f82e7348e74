namespace Tidemark.Game;

internal sealed class ResourceOfferSample : IScreenSample
{
    public void Open() =>
        ResourceOfferScreen.Show(new ResourceOfferScreen.Parameters(GameSettings.Instance.IAPStoreSettings.GetOfferResourcesSettings("funnyfarmoffersale")!, "sample"));
}
