namespace Tidemark.Game;

/// <summary>The shelf at which a new choice of equipment lies every day.</summary>
public sealed class DailyShopTrigger : SettlementBuildingTrigger
{
    protected override void ShowScreen(SettlementControlButton.ControlType type)
    {
        if (type == SettlementControlButton.ControlType.DailyShop && !UIScreenLayout.IsOpen<DailyShopScreen>())
            DailyShopScreen.Show(new DailyShopScreen.Parameters(GameSaveData.Current.DailyShopItems), showTransitShadow: true);
    }
}
