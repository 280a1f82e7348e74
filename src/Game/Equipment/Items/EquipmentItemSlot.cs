namespace Tidemark.Game;

/// <summary>Shows what the hero wears at one place, such as on his head.</summary>
public sealed class EquipmentItemSlot : EquipmentItemCardBase
{
    [Authored(IsMain = true)] private EquipmentItemType _equipmentType = EquipmentItemType.None;
    [Authored] private Image? _equipmentIcon;

    public EquipmentItemType EquipmentType => _equipmentType;
    public bool IsEquipmentCard => _equipmentType != EquipmentItemType.None;

    public override void Initialize(EquipmentItem? item)
    {
        base.Initialize(item);
        _equipmentIcon?.SceneObject.SetActive(IsEquipmentCard && item is null);
    }
}
