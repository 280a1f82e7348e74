namespace Tidemark.Game;

internal sealed class HomeUpgradeSample : IScreenSample
{
    public void Open()
    {
        GameSaveData.Current.HomeLevel = 2;
        HomeUpgradeScreen.Show(new HomeUpgradeScreen.Input());
    }
}
