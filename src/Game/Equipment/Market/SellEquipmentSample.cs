namespace Tidemark.Game;

internal sealed class SellEquipmentSample : IScreenSample
{
    public void Open()
    {
        foreach (var id in (ReadOnlySpan<string>)["golden_sword", "steel_shield_02", "steel_helmet"])
            GameSaveData.Current.CollectItem(new EquipmentItem(id, ItemRarity.Rare, 3), "", ignoreTutorial: true);
        SellEquipmentScreen.Show();
    }
}
