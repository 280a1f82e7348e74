namespace Tidemark.Game.Tests;

public sealed class RemoteConfigTests
{
    private const string Content = """
        startingMoney: 50
        xpSettings: { missionXP: 30, dungeonXP: 40, levelProgressDescriptor: [0, 10, 20] }
        inventorySettings: { inventoryItemEconomyDescriptors: [{ id: hat, type: Helmet }] }
        priceDescriptors: [{ id: House, price: 15 Wood, xp: 30 }, { id: Ship }]
        """;

    [Fact]
    public void ATextChangesWhatItNamesAndNothingElse()
    {
        using var world = Start();
        Assert.Equal(EquipmentItemType.Helmet, GameSettings.Instance.GetInventoryItemType("hat"));
        Apply("""
            {"_xpSettings":{"_missionXP":35,"_levelProgressDescriptor":[0,5]},
             "_inventorySettings":{"_inventoryItemEconomyDescriptors":[{"_id":"sword","_type":"Weapon","_boosts":[{"_boostType":18,"_valueToAdd":4}]}]},
             "_priceDescriptors":{"_list":[{"_id":"House","_price":[null,{"_type":"Stone","_count":7}]}]},
             "_homeSettings":{"_defaultRoomSize":{"x":8,"y":4,"z":8}},
             "_startingMoney":null,"_fogOfWar":false}
            """);
        var settings = GameSettings.Instance;
        Assert.Equal((35, 40, 3), (settings.MissionXP, settings.DungeonXP, settings.GetLevelForXP(10)));
        Assert.Equal(EquipmentItemType.Weapon, settings.GetInventoryItemType("sword"));
        Assert.Equal((1, 0, 7), (settings.PriceDescriptors.Count, settings.GetXPForProduct("House"), settings.GetProductPrice("House")[0].Count));
        Assert.Equal((50, false, 8), (settings.StartingMoney, settings.FogOfWar, settings.GetRoomSize(HomeRoomType.DefaultRoom, 0).X));

        using var other = Start();
        Assert.Equal(30, GameSettings.Instance.MissionXP);
    }

    [Theory]
    [InlineData("""{"_startingMoney":60,"_xpSettings":{"_missionXP":"many","_dungeonXP":1}}""", 60, "_xpSettings._missionXP")]
    [InlineData("""{"_startingMoney":60,"_xpSettings":[1]}""", 60, "_xpSettings")]
    [InlineData("""{"_startingMoney":60,"_xpSettings":{""", 60, "_xpSettings")]
    [InlineData("""{"_startingMoney":60,"_priceDescriptors":{"_list":[{"_id":"House","_price":[{"_type":"Stoon","_count":7}]}]},"_xpSettings":{"_missionXP":1}}""", 60, "Stoon")]
    [InlineData("""[1, 2]""", 50, "")]
    [InlineData("""<html>""", 50, "")]
    public void AFaultStopsTheTextAndIsNamed(string text, int money, string path)
    {
        using var world = Start();
        using var log = new LogCapture();
        Apply(text);
        Assert.Equal((money, 30, 40), (GameSettings.Instance.StartingMoney, GameSettings.Instance.MissionXP, GameSettings.Instance.DungeonXP));
        Assert.Equal("Failed to apply remote config. See details below.", log.Errors.First());
        Assert.Contains(path, log.Errors.Last());
        Assert.Equal(ResourceType.Wood, Assert.Single(GameSettings.Instance.GetProductPrice("House")).Type);
    }

    [Fact]
    public void WhatIsNotForTheNetStaysOutOfReach()
    {
        using var world = Start();
        using var log = new LogCapture();
        Apply("""{"_isDevelopmentBuild":true,"GodMode":true,"StartingMoney":9,"_startingMony":9,"_resourceViewSettings":{"_resourceDescriptions":[]}}""");
        Assert.Equal((false, 50), (GameSettings.Instance.IsDevelopmentBuild, GameSettings.Instance.StartingMoney));
        Assert.Empty(log.Errors);
        Assert.Equal(5, log.Warnings.Count());
    }

    private static void Apply(string text) => RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, text);

    private static World Start()
    {
        var content = new ContentLibrary(typeof(GameSettings).Assembly);
        content.AddText("GameSettings.settings.yaml", Content);
        return new World(content);
    }
}
