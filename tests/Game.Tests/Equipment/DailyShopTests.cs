namespace Tidemark.Game.Tests;

public sealed class DailyShopTests
{
    private static World Start()
    {
        var world = new World(GameContent.Shared, new DateTime(2030, 1, 1));
        TestWorld.BeginSave();
        return world;
    }

    [Fact]
    public void TheFirstDayIsPlannedAndTheNextOneDiffers()
    {
        using var world = Start();
        var save = GameSaveData.Current;
        Assert.Equal(["iron_sword", "wooden_shield", "mantle_green", "iron_helmet", "leather_armor", "lucky_shell"], save.DailyShopItems.Select(offer => offer.Item.ID));
        Assert.All(save.DailyShopItems, offer => Assert.False(offer.Item.IsNew || offer.IsSold));
        var first = save.DailyShopItems.ToList();
        world.Clock.SkipCalendar(TimeSpan.FromHours(25));
        Assert.Equal(6, save.DailyShopItems.Count);
        Assert.Contains(save.DailyShopItems, offer => !first.Exists(old => old.Item.IsTheSame(offer.Item)));
    }

    [Fact]
    public void AClockThatWasSetBackDoesNotCloseTheShop()
    {
        using var world = Start();
        var save = GameSaveData.Current;
        world.Clock.SkipCalendar(TimeSpan.FromDays(40));
        Assert.NotEmpty(save.DailyShopItems);
        world.Clock.SkipCalendar(TimeSpan.FromDays(-39.75));
        Assert.NotEmpty(save.DailyShopItems);
        Assert.Equal(new DateTime(2030, 1, 2), save.NextDailyShopUpdateTime);
    }

    [Fact]
    public void WhoOwnsEverythingIsOfferedItAgain()
    {
        using var world = Start();
        var save = GameSaveData.Current;
        foreach (var item in GameSettings.Instance.InventoryItemEconomyDescriptors)
            save.CollectItem(new EquipmentItem(item.Id, ItemRarity.Epic, 7), "test");
        var offers = new List<DailyShopItem>();
        for (var day = 0; day < 50; day++)
        {
            EquipmentManager.FillWithNewDailyShopItems(offers, tryPredefined: false);
            Assert.Equal([EquipmentItemType.Weapon, EquipmentItemType.Shield, EquipmentItemType.Cape, EquipmentItemType.Helmet, EquipmentItemType.Armor, EquipmentItemType.Artifact],
                offers.Select(offer => GameSettings.Instance.GetInventoryItemType(offer.Item.ID)));
            Assert.All(offers, offer => Assert.DoesNotContain(offer.Item.ID, EquipmentManager.ExcludedShopItems));
        }
    }

    [Fact]
    public void APieceThatIsWornComesBackABitBetter()
    {
        using var world = Start();
        var save = GameSaveData.Current;
        // With two of four known, half of the remaining ones are better, and luck may bring the worn one again.
        foreach (var id in (string[])["steel_helmet", "leather_helmet"])
            save.CollectItem(new EquipmentItem(id, ItemRarity.Rare, 3), "test");
        save.EquipItem(save.GetItemFromInventory("steel_helmet", ItemRarity.Rare)!);
        var offers = new List<DailyShopItem>();
        var again = new List<EquipmentItem>();
        for (var day = 0; day < 200; day++)
        {
            EquipmentManager.FillWithNewDailyShopItems(offers, tryPredefined: false);
            again.AddRange(offers.Select(offer => offer.Item).Where(item => item.ID == "steel_helmet"));
        }
        Assert.NotEmpty(again);
        Assert.All(again, item => Assert.Equal(4, item.Level));
        Assert.Equal([ItemRarity.Common, ItemRarity.Rare], again.Select(item => item.Rarity).Distinct().Order());
    }

    [Fact]
    public void WhatMattersMostIsTheFight()
    {
        using var world = Start();
        List<GameSettings.Boost> boosts = [new(StatType.FisherBonus), new(StatType.AttackCriticalChance), new(StatType.HealthBonus)];
        Assert.Equal(StatType.HealthBonus, boosts.GetMostValuableBoost()!.Stat);
        Assert.Equal(StatType.FisherBonus, boosts[..1].GetMostValuableBoost()!.Stat);
        Assert.Null(boosts[..0].GetMostValuableBoost());
    }
}
