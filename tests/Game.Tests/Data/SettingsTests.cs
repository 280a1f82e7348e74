using System.Globalization;

namespace Tidemark.Game.Tests;

/// <summary>The sums of the settings, on small tables of their own.</summary>
public sealed class SettingsTests : IDisposable
{
    private const string Content = """
        xpSettings:
          levelProgressDescriptor: [0, 50, 75]
          playerProgressDescriptor: [0, 10, 0]
          homeXpConverters: [{ price: 100, xp: 5 }, { price: 500, xp: 20 }]
          xpForUpgrade: [0, 5, 10]
        upgradeSettings:
          islandUpgradeTypes:
            - { islandNames: Level, types: Axe }
            - { islandNames: DistantIslands, types: Pickaxe }
          upgradeEconomyDescriptors:
            - { upgradeType: Axe, valueProgression: { initialValue: 10, valueToAdd: 5 }, priceProgression: { initialValue: 30, valueToMul: 1.8 } }
            - { upgradeType: Pickaxe, valueProgression: { initialValue: 10, valueToAdd: 5, fixedSequence: [1, 2] }, priceProgression: 15 }
        priceDescriptors:
          - { id: Soup, price: [5 Fish2, 3 Fish, 0 Wood, 2 Stone, 9 Stone] }
          - { id: Stew, price: [3 Fish, 5 Fish2] }
        productSettings:
          priceOverrideDescriptors: { id: Stew, price: 1 Wood }
          endlessPriceDescriptors:
            id: Map
            price: 10 Wood
            priceProgress: [{ progress: 5 Wood }, { progress: 8 Wood }]
            endlessProgress: true
            endlessAdditionalProgress: 20 Wood
            endlessMultiplierProgress: 3 Wood
        inventorySettings:
          itemsRarityBoosts: [1, 2]
          inventoryItemEconomyDescriptors: { id: sword, type: Weapon, priceToBuy: 100, boosts: [{ boostType: AttackPowerBonus, valueToAdd: 3 }, { boostType: DropChance, valueToMul: 1.5 }] }
        enemySettings:
          enemyUpgradeDescriptor: { healthIncrementPower: 1.5 }
          enemies: { type: Slime, health: 50, damage: 3 }
        resourceOfferSettings:
          resourcePackOfferCongifs: { type: Wood, resourceOfferAmount: [10, 5] }
        iapSettings: { globalMoneyPriceSale: 5 }
        homeSettings:
          homePartEconomyDescriptors: { id: bed, price: 999 }
          homeUpgradePrices: [1000]
          roomDescriptors: { type: LeftRoom, requiredLevel: 2 }
        """;

    private readonly World _world = Start();

    private static GameSettings Settings => GameSettings.Instance;

    public void Dispose() => _world.Dispose();

    [Theory]
    [InlineData(-1, 0)]
    [InlineData(0, 1)]
    [InlineData(49, 1)]
    [InlineData(50, 2)]
    [InlineData(125, 3)]
    [InlineData(200, 4)]
    public void ExperienceMakesLevels(int xp, int level) => Assert.Equal(level, Settings.GetLevelForXP(xp));

    [Fact]
    public void LevelsEndWhereATableSaysNoMore()
    {
        Assert.Equal((1, 2, 2), (Settings.GetPlayerLevelForXP(9), Settings.GetPlayerLevelForXP(10), Settings.GetPlayerLevelForXP(int.MaxValue)));
        Assert.Equal((1, 0), (Settings.GetLevelForHomeXP(1000), Settings.GetLevelForHomeXP(-1)));
        Assert.Equal((0, 50, 125, 200), (Settings.GetXPForLevel(0), Settings.GetXPForLevel(1), Settings.GetXPForLevel(2), Settings.GetXPForLevel(3)));
        Assert.Equal((11, 12, 2300), (Settings.GetOldLevelForXP(2149), Settings.GetOldLevelForXP(2150), Settings.GetXPForOldLevel(12)));
        Assert.Equal((5, 5, 20), (Settings.GetHomeXPValueByPrice(100), Settings.GetHomeXPValueByPrice(300), Settings.GetHomeXPValueByPrice(600)));
        Assert.Equal((0, 10), (Settings.GetXPForToolLevel(-3), Settings.GetXPForToolLevel(9)));
    }

    [Fact]
    public void UpgradesGrowEvenlyOrByTheirList()
    {
        var axe = Settings.GetUpgradeEconomyDescriptor(UpgradeType.Axe)!;
        Assert.Equal([0, 10, 15, 20], Enumerable.Range(0, 4).Select(axe.GetValue));
        Assert.Equal([0, 30, 50, 90, 170, 310, 560], Enumerable.Range(0, 7).Select(axe.GetPrice));
        var pickaxe = Settings.GetUpgradeEconomyDescriptor(UpgradeType.Pickaxe)!;
        Assert.Equal([10, 11, 13, 15], Enumerable.Range(1, 4).Select(pickaxe.GetValue));
        Assert.Equal(10, pickaxe.GetPrice(1));
        Assert.Equal(UpgradeType.Pickaxe, Assert.Single(Settings.GetUpgradeTypes("DistantIsland_46_Fishing")));
        Assert.Equal((100, 120), (Settings.GetUpgradeScreenMoneyReward(9), Settings.GetUpgradeScreenMoneyReward(25)));
    }

    [Fact]
    public void PricesNameEachResourceOnceAndNoFishThatIsGone()
    {
        Assert.Equal("5 Fish, 2 Stone", Write(Settings.GetProductPrice("Soup")));
        Assert.Equal("3 Fish, 5 Fish2", Write(Settings.GetProductPrice("Stew", useOverride: false)));
        Assert.Equal("1 Wood", Write(Settings.GetProductPrice("Stew")));
        Assert.Empty(Settings.GetProductPrice("Nothing"));
        Assert.Equal([10, 15, 18, 30, 33], Enumerable.Range(-1, 5).Select(level => Settings.GetEndlessProductPrice("Map", level)[0].Count));
        Assert.Equal("10 Gold", Write([Settings.GetBlueprintPrice(3)]));
    }

    [Fact]
    public void ItemsGrowWithRarityAndLevel()
    {
        var sword = Settings.GetEquipmentItemEconomyDescriptor("sword")!;
        // A sale of 5 percent counts once for the buyer and twice for the seller.
        Assert.Equal((95, 104, 59), (sword.GetBuyPrice(ItemRarity.Common, 1), sword.GetBuyPrice(ItemRarity.Common, 11), sword.GetSellPrice(ItemRarity.Common, 11)));
        var (add, multiply) = (sword.Boosts[0], sword.Boosts[1]);
        Assert.Equal(("3.0", "6.6"), (Write(add.GetBonusValue()), Write(add.GetBonusValue(ItemRarity.Rare, 10))));
        Assert.Equal(0.505f, multiply.GetMultiplier(), 4);
        Assert.Equal(("3", "6", "6.6"), (add.ToRoundedString(), add.ToRoundedString(ItemRarity.Rare), add.ToRoundedString(ItemRarity.Rare, 10)));
        Assert.Equal(("50%", "52.5%"), (multiply.ToRoundedString(), multiply.ToRoundedString(level: 5)));
        Assert.Equal((949, 950, -1), (Settings.GetHomePartEconomyDescriptor("bed")!.Price, Settings.GetHomeUpgradePrice(0), Settings.GetHomeUpgradePrice(1)));
    }

    [Fact]
    public void FoesGrowWithTheirLevel()
    {
        GameSaveData.Install();
        RemoteConfigUtils.ApplyRemoteConfig(Settings, """{"_enemySettings":{"_enemyPlayerLevelDelta":-1}}""");
        GameSaveData.Current.EnemyLevelIndex = 4;
        var slime = Settings.GetEnemyDescriptor(AIEnemyType.Slime)!;
        Assert.Equal((130, 23), (slime.GetHealth(), slime.GetDamage()));
        Assert.Equal(2, new EnemyUpgradeDescriptor().CalculatePower(0.625f, 1));
    }

    [Fact]
    public void SmallTablesAnswerBeyondTheirEnds()
    {
        var offer = Settings.GetResourcePackOfferConfig(ResourceType.Wood)!;
        Assert.Equal([0, 10, 15, 20], Enumerable.Range(-1, 4).Select(offer.GetResourceOfferAmount));
        Assert.Equal((false, true, 6f), (Settings.IsRoomAwailable(HomeRoomType.LeftRoom, 1), Settings.IsRoomForPurchase(HomeRoomType.LeftRoom, 1), Settings.GetRoomSize(HomeRoomType.LeftRoom, 2).X));
        Assert.Equal(10f, Settings.GetRoomSize(HomeRoomType.LeftRoom, 3).X);
        Assert.Equal((IAPStoreBundleType.GemsPack3, IAPStoreBundleType.None), (Settings.IAPStoreSettings.IAPStoreBundleTypeByID("gemspack3"), Settings.IAPStoreSettings.IAPStoreBundleTypeByID("")));
    }

    private static string Write(IEnumerable<GameSettings.ResourceSet> price) => string.Join(", ", price.Select(part => $"{part.Count} {part.Type}"));
    private static string Write(float value) => GameSettings.Boost.FormatValue(value, CultureInfo.InvariantCulture);

    private static World Start()
    {
        var content = new ContentLibrary(typeof(GameSettings).Assembly);
        content.AddText("GameSettings.settings.yaml", Content);
        return new World(content);
    }
}
