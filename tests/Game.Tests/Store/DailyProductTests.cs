namespace Tidemark.Game.Tests.Store;

public sealed class DailyProductTests
{
    private const string Scene = """
        /Island: { IslandMissionsSet: { resourceReceivers: ~/*, missionLevelOverride: Level } }
        /House: { prefab: HouseSite }
        /Yard: { prefab: TrainingYardSite, position: 20 0 0 }
        /Session: { GameSession: }
        """;

    [Theory]
    [InlineData(1, 1)]
    [InlineData(99, 100)]
    [InlineData(123, 200)]
    [InlineData(1000, 1000)]
    [InlineData(4321, 5000)]
    [InlineData(int.MaxValue, int.MaxValue)]
    public void OnlyTheFirstFigureOfAnAmountCounts(int amount, int expected) => Assert.Equal(expected, DailyProductsCalculator.RoundUp(amount));

    [Theory]
    [InlineData("", false, "Wood 500 Money 750, Stone 300 Money 900")]                  // each worth the least price
    [InlineData("", true, "Wood 500 Gold 15, Stone 300 Gold 18")]
    [InlineData("""{"_levelDailyMissionSet":{"_priceOrder":[2,3]}}""", false, "Stone 33 Money 100, Wood 100 Money 150")]
    [InlineData("""{"_shopSettings":{"_gemPrice":0}}""", true, "Wood 30 Gold 1, Stone 20 Gold 1")]      // nothing is free
    public void TheStoreSellsWhatTheMissionNeeds(string settings, bool hasCaves, string expected)
    {
        using var island = new PlayedIsland(Scene);
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{"_levelDailyMissionSet":{"_enabled":true}}""");      // no shelf shows them yet
        if (settings != "")
            RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, settings);
        (island.Save.IsStoreAvailable, island.Save.IsDungeonStoreResourceAvailable) = (true, hasCaves);
        island.Get<GameSession>("Session").UpdateStoreScreenDailyProducts("Kill_Turtles_1");
        Assert.Equal(expected, string.Join(", ", island.Save.StoreScreenDailyProducts.Select(product =>
            $"{product.ResourceType} {product.ResourceAmount} {product.PriceResourceType} {product.PriceResourceAmount}")));
        Assert.True(island.Save.StoreScreenHasNewDailyProducts);
    }
}
