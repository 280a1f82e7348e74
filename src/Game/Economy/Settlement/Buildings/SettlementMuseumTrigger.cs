namespace Tidemark.Game;

/// <summary>The museum, where the player gets blueprints of monuments for fossils.</summary>
public sealed class SettlementMuseumTrigger : SettlementBuildingTrigger
{
    [Authored] private List<MonumentLink> _monumentLinks = [];

    public IReadOnlyList<MonumentLink> MonumentLinks => _monumentLinks;

    /// <summary>A museum for a single monument is of no use once the player has put that together.</summary>
    protected override bool IsButtonAvailable => _monumentLinks is not [{ WasPutTogether: true }];

    public void ShowMonuments()
    {
        if (!UIScreenLayout.IsOpen<MonumentBlueprintScreen>())
            MonumentBlueprintScreen.Show(new MonumentBlueprintScreen.Parameters(_monumentLinks));
    }

    protected override void ShowScreen(SettlementControlButton.ControlType type)
    {
        if (type == SettlementControlButton.ControlType.Museum)
            ShowMonuments();
    }
}
