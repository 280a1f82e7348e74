namespace Tidemark.Game;

/// <summary>The mat of the daily shop.</summary>
public sealed class DailyShopScreenTrigger : ScreenTrigger<DailyShopScreen, DailyShopScreen.Parameters>
{
    protected override DailyShopScreen.Parameters Parameters => new(GameSaveData.Current.DailyShopItems);
}
