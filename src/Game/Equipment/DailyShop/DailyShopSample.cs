namespace Tidemark.Game;

internal sealed class DailyShopSample : IScreenSample
{
    public void Open() => DailyShopScreen.Show(new DailyShopScreen.Parameters(GameSaveData.Current.DailyShopItems));
}
