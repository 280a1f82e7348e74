namespace Tidemark.Game;

internal sealed class StoreSample : IScreenSample
{
    public void Open() => StoreScreen.Show(new StoreScreen.Parameters());
}
