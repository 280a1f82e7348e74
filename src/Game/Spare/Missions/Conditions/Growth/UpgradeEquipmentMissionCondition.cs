namespace Tidemark.Game;

/// <summary>Asks for a piece of equipment to be made better.</summary>
public sealed class UpgradeEquipmentMissionCondition : MissionCondition
{
    public override Transform? GetCameraFocus(Transform? defaultTarget) => GetCameraFocusByName("Armory") ?? defaultTarget;

    protected override void OnInitialize()
    {
        Save.EquipmentWasUpgraded += OnEquipmentWasUpgraded;
        if (Save.GetUpgradedItems().Count > 0)
            ForceComplete();
    }

    protected override void OnDeInitialize() => Save.EquipmentWasUpgraded -= OnEquipmentWasUpgraded;

    private void OnEquipmentWasUpgraded(EquipmentItem item) => ForceComplete();
}
