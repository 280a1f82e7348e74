namespace Tidemark.Game;

internal sealed class HeroSample : IScreenSample
{
    public void Open()
    {
        var save = GameSaveData.Current;
        World.Current.CreateObject("Values").AddComponent<GameplayData>().Initialize();
        foreach (var (id, rarity, level) in (ReadOnlySpan<(string, ItemRarity, int)>)
            [("iron_sword", ItemRarity.Rare, 3), ("steel_helmet", ItemRarity.Common, 2), ("leather_armor", ItemRarity.Common, 1), ("mantle_red", ItemRarity.Epic, 4), ("wooden_shield", ItemRarity.Common, 1)])
        {
            var item = new EquipmentItem(id, rarity, level);
            save.CollectItem(item, "", ignoreTutorial: true);
            save.EquipItem(item);
        }
        save.ClearNewCollectedItems();
        foreach (var (id, rarity, level) in (ReadOnlySpan<(string, ItemRarity, int)>)
            [("golden_sword", ItemRarity.Legendary, 5), ("wooden_bow", ItemRarity.Common, 1), ("steel_shield_01", ItemRarity.Rare, 2), ("leather_helmet", ItemRarity.Common, 1), ("lucky_shell", ItemRarity.Common, 1), ("iron_armor", ItemRarity.Epic, 3)])
            save.CollectItem(new EquipmentItem(id, rarity, level), "", ignoreTutorial: true);
        HeroScreen.Show(new HeroScreen.Parameters());
    }
}
