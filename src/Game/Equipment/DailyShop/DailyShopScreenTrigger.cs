namespace Tidemark.Game;

/// <summary>The mat before the shelf of today's equipment.</summary>
public sealed class DailyShopScreenTrigger : ScreenTrigger<DailyShopScreen, DailyShopScreen.Parameters>
{
    protected override DailyShopScreen.Parameters Parameters => new(GameSaveData.Current.DailyShopItems);
}
