namespace Tidemark.Game;

internal sealed class ToolOfferSample : IScreenSample
{
    public void Open() => OfferScreen.Show(new OfferScreen.Parameters(UpgradeType.Pickaxe, Time: 2));
}
