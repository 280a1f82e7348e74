namespace Tidemark.Game;

internal sealed class ItemInfoSample : IScreenSample
{
    public void Open() => ItemInfoScreen.Show(new ItemInfoScreen.Parameters(new EquipmentItem("golden_armor", ItemRarity.Epic, 4), LocalizationDynamicKeys.Instance?.EquipKey));
}
