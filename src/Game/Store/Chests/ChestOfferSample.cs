namespace Tidemark.Game;

internal sealed class ChestOfferSample : IScreenSample
{
    public void Open() => ChestOfferScreen.Show(new ChestOfferScreen.Parameters(XFactor: 3, Coins: 50));
}
