namespace Tidemark.Game;

/// <summary>The library, where the player buys improvements of the gem mines.</summary>
public sealed class SettlementLibraryTrigger : SettlementBuildingTrigger
{
    protected override void ShowScreen(SettlementControlButton.ControlType type)
    {
        if (type == SettlementControlButton.ControlType.Library)
            GemsMineUpgradeScreen.Show();
    }

    protected override bool IsButtonProcessingAvailable(SettlementControlButton.ControlType type) =>
        type != SettlementControlButton.ControlType.Library || !UIScreenLayout.IsOpen<GemsMineUpgradeScreen>();
}
