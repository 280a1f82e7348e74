namespace Tidemark.Game;

/// <summary>Asks the player to get a blueprint from the laboratory or the museum.</summary>
public sealed class CollectBlueprintMissionCondition : MissionCondition
{
    [Authored(IsMain = true, Names = typeof(ProductNames))] private string _blueprint = "";
    [Authored] private bool _isMuseumBlueprint;


    public string Blueprint => _blueprint;

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (_isMuseumBlueprint
            ? FindDoor<MonumentBlueprintScreenTrigger>(GetCameraFocusByName("SettlementMuseum"))
            : FindDoor<ResearchLabScreenTrigger>(GetCameraFocusByName("SettlementResearchLab"))) ?? defaultTarget;

    protected override void OnInitialize()
    {
        if (WasPerformed)
            return;
        Check(_blueprint);
        Save.BlueprintPurchased += Check;
    }

    protected override void OnDeInitialize() => Save.BlueprintPurchased -= Check;

    private void Check(string blueprint)
    {
        if (blueprint == _blueprint)
            CurrentValue = Save.IsProductBlueprintPurchased(blueprint) ? 1 : 0;
    }
}
