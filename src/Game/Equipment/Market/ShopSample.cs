namespace Tidemark.Game;

internal sealed class ShopSample : IScreenSample
{
    public void Open() => ShopScreen.Show(new ShopScreen.Parameters());
}
