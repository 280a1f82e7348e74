namespace Tidemark.Game;

internal sealed class UpgradeHomeSample : IScreenSample
{
    public void Open() => UpgradeHomeScreen.Show();
}
