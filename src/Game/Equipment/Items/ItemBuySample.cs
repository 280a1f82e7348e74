namespace Tidemark.Game;

internal sealed class ItemBuySample : IScreenSample
{
    public void Open() => ItemBuyScreen.Show(new ItemBuyScreen.Parameters(new EquipmentItem("steel_shield_03", ItemRarity.Rare, 2), IsAvailable: true, ResourceType.Gold, 220));
}
