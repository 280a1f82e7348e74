namespace Tidemark.Game;

/// <summary>The weapon rack of the daily shop.</summary>
public sealed class DailyShopTrigger : SettlementBuildingTrigger
{
    protected override void ShowScreen(SettlementControlButton.ControlType type)
    {
        if (type == SettlementControlButton.ControlType.DailyShop && !UIScreenLayout.IsOpen<DailyShopScreen>())
            DailyShopScreen.Show(new DailyShopScreen.Parameters(GameSaveData.Current.DailyShopItems), showTransitShadow: true);
    }
}
