namespace Tidemark.Game;

internal sealed class BonusSample : IScreenSample
{
    public void Open() => BonusScreen.Show(new BonusScreen.Parameters(XFactor: 3, Coins: 45));
}
