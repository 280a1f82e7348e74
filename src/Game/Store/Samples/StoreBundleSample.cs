namespace Tidemark.Game;

internal sealed class StoreBundleSample : IScreenSample
{
    public void Open() =>
        StoreBundleScreen.Show(new StoreBundleScreen.Parameters(GameSettings.Instance.IAPStoreSettings.GetBundleSettings(IAPStoreBundleType.MinerPackSale)!, "sample"));
}
