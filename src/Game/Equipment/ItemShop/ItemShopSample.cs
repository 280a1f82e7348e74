namespace Tidemark.Game;

internal sealed class ItemShopSample : IScreenSample
{
    public void Open()
    {
        foreach (var (id, rarity, level) in (ReadOnlySpan<(string, ItemRarity, int)>)
            [("iron_sword", ItemRarity.Common, 1), ("leather_helmet", ItemRarity.Common, 2), ("wooden_shield", ItemRarity.Rare, 2), ("mantle_red", ItemRarity.Epic, 3), ("wooden_bow", ItemRarity.Common, 1)])
            GameSaveData.Current.CollectItem(new EquipmentItem(id, rarity, level), "", ignoreTutorial: true);
        ItemsShopScreen.Show();
    }
}
