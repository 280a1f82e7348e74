namespace Tidemark.Game;

/// <summary>Asks for a piece of equipment to be made better.</summary>
public sealed class UpgradeEquipmentMissionCondition : MissionCondition
{
    private GameSaveData? _save;

    public override Transform? GetCameraFocus(Transform? defaultTarget) => GetCameraFocusByName("Armory") ?? defaultTarget;

    protected override void OnInitialize()
    {
        _save = Save;
        _save.EquipmentWasUpgraded += OnEquipmentWasUpgraded;
        if (_save.GetUpgradedItems().Count > 0)
            ForceComplete();
    }

    protected override void OnDeInitialize()
    {
        _save?.EquipmentWasUpgraded -= OnEquipmentWasUpgraded;
        _save = null;
    }

    private void OnEquipmentWasUpgraded(EquipmentItem item) => ForceComplete();
}
