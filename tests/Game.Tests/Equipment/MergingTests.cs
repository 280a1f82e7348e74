namespace Tidemark.Game.Tests;

public sealed class MergingTests
{
    private const string Sword = "iron_sword";

    private static PlayedIsland Own(int scrolls, params (string Id, ItemRarity Rarity, int Level)[] items)
    {
        var island = new PlayedIsland("");
        LoneScene.Prepare();
        island.World.CreateObject("Values").AddComponent<GameplayData>().Initialize();
        foreach (var (id, rarity, level) in items)
            island.Save.CollectItem(new EquipmentItem(id, rarity, level), "test", ignoreTutorial: true);
        island.Save.SetCurrency((int)Currency.Scroll, scrolls, "test");
        // The better pieces take a gem as well.
        island.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Emerald, 1, "test");
        island.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Crystal, 1, "test");
        return island;
    }

    private static ItemsUpgradeScreen Open(PlayedIsland island)
    {
        ItemsUpgradeScreen.Show(new ItemsUpgradeScreen.Input());
        island.Run(0.5f);
        return UIScreenLayout.FindScreen<ItemsUpgradeScreen>()!;
    }

    private static void Press(PlayedIsland island, ItemsUpgradeScreen screen, string button)
    {
        island.World.Ui.Click(screen.SceneObject.Find("Panel/Content/" + button)!.GetComponent<LoomButton>()!);
        island.Run(2);         // the new piece stands alone for a while
    }

    private static string List(PlayedIsland island) => string.Join(' ', island.Save.GetInventory().Select(item => $"{item.ID}:{item.Rarity}:{item.Level}"));

    private static InventoryEquipmentItemCard? Result(ItemsUpgradeScreen screen) =>
        screen.SceneObject.Find("Panel/Content/Slots/Result/Card")!.GetComponent<InventoryEquipmentItemCard>() is { SceneObject.IsActive: true } card ? card : null;

    [Fact]
    public void ThreeEqualPiecesBecomeABetterOneThatTheHeroGoesOnWearing()
    {
        using var island = Own(5, (Sword, ItemRarity.Common, 3), (Sword, ItemRarity.Common, 4), (Sword, ItemRarity.Common, 4), (Sword, ItemRarity.Common, 1), ("health_bottle", ItemRarity.Common, 1));
        island.Save.EquipItem(island.Save.GetInventory()[2]);
        var screen = Open(island);
        Press(island, screen, "Merge");
        Assert.Equal("iron_sword:Rare:3 iron_sword:Common:1 health_bottle:Common:1", List(island));
        Assert.Equal((ItemRarity.Rare, 3), (island.Save.GetEquippedItem(EquipmentItemType.Weapon)!.Rarity, island.Save.GetCurrency((int)Currency.Scroll)));

        // What is left over cannot be merged, and takes nothing.
        Press(island, screen, "Merge");
        Assert.Equal(3, island.Save.GetCurrency((int)Currency.Scroll));
    }

    [Fact]
    public void TheNewPieceJoinsTheOthersOfItsKind()
    {
        using var island = Own(7, (Sword, ItemRarity.Common, 1), (Sword, ItemRarity.Rare, 2), (Sword, ItemRarity.Common, 1), (Sword, ItemRarity.Rare, 6), (Sword, ItemRarity.Common, 1));
        var screen = Open(island);
        Press(island, screen, "Merge");
        Assert.Equal(ItemRarity.Epic, Result(screen)!.Item!.Rarity);
        Assert.False(screen.SceneObject.Find("Panel/Content/Slots/Next")!.IsActive);
        Press(island, screen, "Merge");
        Assert.Equal("iron_sword:Epic:3", List(island));
    }

    [Fact]
    public void WhatCannotBeBetteredLeavesTheAnvilEmpty()
    {
        using var island = Own(100, (Sword, ItemRarity.Epic, 1), (Sword, ItemRarity.Epic, 1), (Sword, ItemRarity.Epic, 1));
        var screen = Open(island);
        Press(island, screen, "Merge");
        Assert.Equal("iron_sword:Legendary:1", List(island));
        Assert.Null(Result(screen));
        Assert.True(screen.SceneObject.Find("Panel/Content/Slots/Nothing")!.IsActive);
    }

    [Fact]
    public void WhoCannotPayKeepsHisPieces()
    {
        using var island = Own(1, (Sword, ItemRarity.Common, 1), (Sword, ItemRarity.Common, 1), (Sword, ItemRarity.Common, 1));
        Press(island, Open(island), "Merge");
        Assert.Equal((3, 1), (island.Save.GetInventory().Count, island.Save.GetCurrency((int)Currency.Scroll)));
    }
}
