using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What the save does beyond remembering, with the settings that players get.</summary>
public sealed class GameSaveTests : IDisposable
{
    private readonly World _world = new(GameContent.Shared, startUtc: new DateTime(2030, 1, 1));
    private readonly Listener _around = new();

    public GameSaveTests()
    {
        GameSaveData.Install();
        GameSurroundings.Current = _around;
    }

    private static GameSaveData Save => GameSaveData.Current;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void TheWalletStopsAtWhatANumberCanHold()
    {
        var heard = new List<(int, int, int, string)>();
        Save.CurrencyChanged += (index, value, difference, placement) => heard.Add((index, value, difference, placement));
        Save.SetCurrency(5, 10, "gift");
        Save.SetMoney(int.MaxValue - 5, "gift");
        Assert.Equal(int.MaxValue, Save.ChangeMoney(100, "sale"));
        Assert.Equal([(5, 10, 10, "gift"), (0, int.MaxValue - 5, int.MaxValue - 5, "gift"), (0, int.MaxValue, 5, "sale")], heard);
        Assert.Equal((false, 5, 0), (Save.SetCurrency(-1, 1, ""), Save.ChangeCurrency(-1, 5, ""), Save.GetCurrency(-1)));
    }

    [Fact]
    public void TheFirstStoneOpensTheLargerMarket()
    {
        var opened = 0;
        Save.MultiConverterEnabled += () => opened++;
        Save.AddResource("PlayerStorage", ResourceType.Wood, 5, "test");
        Save.AddResource("PlayerStorage", ResourceType.ShellConch, 5, "test");
        Save.AddResource("Sawmill", ResourceType.Stone, 5, "test");
        Assert.Equal(0, opened);
        Save.AddResource("PlayerStorage", ResourceType.Stone, 5, "test");
        Save.AddResource("PlayerStorage", ResourceType.Stone, 5, "test");
        Assert.Equal(1, opened);

        Save.AddResource("PlayerStorage", ResourceType.Gold, 3, "test");
        Assert.Equal((3, 3), (Save.GetCurrency((int)Currency.Gold), Save.GetResource("PlayerStorage", ResourceType.Gold)));
    }

    [Fact]
    public void ALevelStoneKeepsExperienceForLater()
    {
        Save.XP = 100;
        Save.LockXPProduct = "XPLock1";
        Save.XP += 50;
        Assert.Equal((100, true), (Save.XP, Save.XPLocked));
        Save.PurchaseProduct("XPLock1Purchase");
        Save.XP += 20;
        Assert.Equal((170, 3), (Save.XP, Save.XPLevel));

        // A save may name a stone that this version does not have.
        Save.LockXPProduct = "XPLock99";
        Save.XP += 5;
        Assert.Equal((175, false), (Save.XP, Save.XPLocked));

        Save.CurrentTutorial = "Build_House";
        Assert.Null(Save.LockXPProduct);
    }

    [Fact]
    public void AMissionIsDoneOnce()
    {
        var heard = new List<string>();
        Save.TutorialCompleted += heard.Add;
        for (var i = 1; i <= 15; i++)
        {
            Assert.False(_world.Files.Exists("gamesave.json"));
            Save.TutorialWasCompleted($"Mission_{i}");
            Save.TutorialWasCompleted("Mission_1");
        }
        // The fifteenth is worth a save of its own.
        Assert.Equal((15, true), (heard.Count, _world.Files.Exists("gamesave.json")));
    }

    [Fact]
    public void CountingBeginsAnewWithTheNextMissionOfItsKind()
    {
        Save.KillEnemiesTutorial = "Kill_1";
        Save.AddEnemyKilled(AIEnemyType.Slime);
        Save.KillEnemiesTutorial = "";
        Save.AddEnemyKilled(AIEnemyType.Slime);
        Save.KillEnemiesTutorial = "Kill_1";
        Assert.Equal((1, 2, 1), (Save.TutorialKillEnemiesCounter, Save.GetEnemyKilledCount(AIEnemyType.Slime), Save.KilledEnemyCount));
        Save.KillEnemiesTutorial = "Kill_2";
        Assert.Equal(0, Save.TutorialKillEnemiesCounter);

        Save.TutorialCompleteTripCounter++;
        Save.TutorialMakeTripID = "Trip_1";
        Assert.Equal(1, Save.TutorialCompleteTripCounter);
        Save.TutorialMakeTripID = "";
        Assert.Equal(0, Save.TutorialCompleteTripCounter);
    }

    [Fact]
    public void EquipmentBoostsTheHeroAndTellsWhoeverListens()
    {
        var (sword, better) = (new EquipmentItem("iron_sword", ItemRarity.Common, 1), new EquipmentItem("steel_sword", ItemRarity.Common, 1));
        Save.CollectItem(sword, "test");
        Save.CollectItem(better, "test");
        Assert.Equal((0, 10, 2), (Save.FirstEquippedItemTutorialStep, Save.FirstSwordTutorialStep, Save.NewCollectedItemsCount));

        var recalculated = 0;
        Save.SubscribeBoostRecalculationEvent(StatType.AttackPowerBonus, () => recalculated++);
        Save.EquipItem(sword);
        Save.EquipItem(better);
        Assert.Equal(2, recalculated);
        // The sum counts as a common item of level 1, which adds a hundredth twice.
        Assert.Equal(20 + 10 * 1.01f * 1.01f, Save.ApplyBoostStats(StatType.AttackPowerBonus, 20), 3);

        Save.AddProductBoost("MusicalKey_Monument");
        Assert.Equal(1 + 0.2f * 1.01f * 1.01f, Save.ApplyBoostStats(StatType.DropChance, 1), 3);

        using var log = new LogCapture();
        Save.EquipItem(new EquipmentItem("moonstone", ItemRarity.Common, 1));
        Assert.Equal("steel_sword", Save.GetEquippedItem(EquipmentItemType.Weapon)?.ID);
        Assert.Null(Save.GetEquippedItem(EquipmentItemType.Helmet));
        Assert.Single(log.Errors);
    }

    [Fact]
    public void AllCavesComeOnceBeforeOneComesAgain()
    {
        Assert.Equal("Cave_01_Roots", Save.GetNextCave("gate"));
        foreach (var cave in GameSettings.Instance.FirstCaves)
            Save.CompleteOneOfFirstCaves(cave);
        Save.RedPortalStoneWasFound = true;

        // The first one came already, the other six follow in any order.
        var seen = new HashSet<string> { "Cave_01_Roots" };
        for (var i = 0; i < 6; i++)
        {
            var cave = Save.GetNextCave("gate");
            Save.SetCaveGate("gate", cave);
            Assert.Equal(cave, Save.GetNextCave("gate"));
            Assert.True(Save.IsCaveGateUsed("gate"));
            Save.ClearCaveGate(cave);
            seen.Add(cave);
        }
        Assert.Equal(GameSettings.Instance.Caves.Order(), seen.Order());
    }

    [Fact]
    public void AHardCaveStaysBehindItsGate()
    {
        Save.SetCaveGate("gate", "Cave_12_Throne");
        Save.SetCaveGate("old gate", "Cave_That_Was_Given_Up");
        Assert.Equal((true, false), (Save.IsCaveGateUsed("gate"), Save.IsCaveGateUsed("old gate")));
    }

    [Fact]
    public void CavesLeadBackToTheLastIsland()
    {
        Assert.Equal("Intro_1_IslandCaveEntering", Save.CurrentLocation);
        Save.CurrentLocation = "Level";
        _around.Reports.Clear();
        Save.CurrentLocation = "Princess_Island";
        Save.CurrentLocation = "Cave_01_Roots";
        Assert.Equal(("Princess_Island", true), (Save.LastIslandLocation, Save.LocationWasVisited("Princess_Island")));
        Assert.Equal(new Vector3(1, 0, 2), Save.GetCurrentPosition(new Vector3(1, 0, 2), isFixed: false));
        Assert.Equal(new Vector3(1, 0, 2), Save.GetCurrentPosition(Vector3.Zero, isFixed: false));
        Save.IntroWasPassed = true;
        Save.ResetCurrentIslandPosition();
        Assert.Equal("Princess_Island", Save.CurrentLocation);
        Assert.Equal(["start Princess_Island", "start Cave_01_Roots", "end Princess_Island", "start Princess_Island", "end Cave_01_Roots"], _around.Reports);
        Assert.Equal(("主岛", "", VavazovoEmblemType.Emblem_0), (Save.GetIslandName("Level"), Save.GetIslandName("Princess_Island"), Save.GetIslandFlagData("Level")!.FlagEmblemType));
    }

    [Fact]
    public void FurnitureIsShownBoughtAndPlaced()
    {
        var bed = Save.GetNextShopPlaceProduct("bed_place");
        Assert.Equal("Tropical_Bed_Brown", bed);
        Save.PurchaseHomeProduct(bed);
        Save.PurchaseHomeProduct(bed);
        Assert.Equal((10, 1, ""), (Save.XP, Save.NewPurchasedHomeProductsCount, Save.GetNextShopPlaceProduct("bed_place")));
        _world.Clock.SkipCalendar(TimeSpan.FromHours(4));
        Assert.NotEqual("", Save.GetNextShopPlaceProduct("bed_place"));

        Save.PlacedHomeProduct(bed);
        Save.PlacedHomeProduct("Vintage_Carpet_Round");
        Assert.Equal(10, Save.HomeXp);
        Assert.Equal("Floor_Planks", Save.GetRoom(HomeRoomType.DefaultRoom).Floor);
    }

    [Fact]
    public void TheDailyShopChangesAtTheSameHourEachDay()
    {
        Assert.Single(Save.DailyShopItems);
        var next = Save.NextDailyShopUpdateTime;
        _world.Clock.SkipCalendar(TimeSpan.FromDays(3.5));
        Assert.Equal(2, Save.DailyShopItems.Count);
        Assert.Equal(2, Save.DailyShopItems.Count);
        Assert.Equal(next.AddDays(3), Save.NextDailyShopUpdateTime);
    }

    [Fact]
    public void TheItemShopOffersSomethingBetterForWhatThePlayerHas()
    {
        var offers = GameSettings.Instance.GetInventoryItemsForShop();
        Assert.Equal([1, 1, 1, 1, 1], offers.Select(TierOf));
        Assert.Equal(offers.Select(item => item.ID), GameSettings.Instance.GetInventoryItemsForShop().Select(item => item.ID));
        Save.CollectItem(offers[0], "shop");
        Assert.Equal([2, 1, 1, 1, 1], GameSettings.Instance.GetInventoryItemsForShop().Select(TierOf));

        static int TierOf(EquipmentItem item) => GameSettings.Instance.GetEquipmentItemEconomyDescriptor(item.ID)!.Tier;
    }

    [Fact]
    public void TheItemShopHasNewWaresEveryDayAndNothingThatEverybodyStartsWith()
    {
        var seen = new List<string>();
        for (var day = 0; day < 12; day++)
        {
            var today = GameSettings.Instance.GetInventoryItemsForShop();
            seen.AddRange(today.Select(item => item.ID));
            _world.Clock.SkipCalendar(TimeSpan.FromHours(23));
            Assert.Equal(today.Select(item => item.ID), GameSettings.Instance.GetInventoryItemsForShop().Select(item => item.ID));
            _world.Clock.SkipCalendar(TimeSpan.FromHours(1));
        }
        Assert.DoesNotContain(seen, EquipmentManager.ExcludedShopItems.Contains);
        Assert.True(seen.Distinct().Count() > 5);
    }

    [Fact]
    public void FoesStayNearTheHeroesLevel()
    {
        Save.SetPlayerXP(GameSettings.Instance.GetXPForPlayerLevel(9));
        Assert.Equal(10, Save.PlayerXPLevel);
        Save.EnemyLevelIndex = 20;
        Assert.Equal(12, Save.EnemyLevelIndex);
        Save.EnemyLevelIndex = 2;
        Assert.Equal(6, Save.EnemyLevelIndex);
    }

    [Fact]
    public void TheBackpackGrowsWithEverythingThatMakesItLarger()
    {
        Save.NewPlayerBackpackGetSkinCount = 4;
        Assert.Equal(0, Save.CalculateFullBackpackBonus());
        Save.PlayerCharacterBackpack = BackpackType.Panda;
        Assert.Equal(30 + 30 + 30 + 50, Save.CalculateFullBackpackBonus());
        _around.IsSubscriber = true;
        Assert.Equal(140 + GameSettings.Instance.AdditionalBackpackSize, Save.CalculateFullBackpackBonus());
        Assert.Equal((365 * 24 * 3600f, 8f), (GameSettings.Instance.PetOfferTime, GameSettings.Instance.GetPetSpeed(CharacterPetType.Pig)));
    }

    [Fact]
    public void AnUpgradeTellsItsListenersAlsoAfterTheSettingsHaveChanged()
    {
        var axe = GameSettings.Instance.GetUpgradeDescriptor(UpgradeType.Axe);
        var heard = 0;
        axe.UpgradeApplied += () => heard++;
        Save.UnlockUpgrade(UpgradeType.Axe);
        Save.AddLevel(UpgradeType.Pickaxe);
        Assert.Equal((1, 1, 50), (heard, axe.CurrentLevel, axe.GetNextLevelPrice()));

        GameSettings.Instance.ReapplyUpgradeDescriptorInstances();
        Save.AddLevel(UpgradeType.Axe);
        Assert.Equal((3, 2), (heard, axe.CurrentLevel));
    }

    [Fact]
    public void TheStatisticsGetTheirKeysInOrder()
    {
        Save.AddResource("PlayerStorage", ResourceType.Wood, 5, "test");
        Assert.StartsWith("""{"level":1,"island_level":1,"player_level":1,"home_level":1,"soft_currency":0,"hard_currency":0,"ra_Wood":5,"ul_PlayerPower":1,""", Save.GetGameContext());
        Assert.Equal("""{"kills":3,"time":12.5}""", Save.GetDungeonContext("Cave_01_Roots", 8, 3, 12.5f));
        Assert.Equal("{}", Save.GetDungeonContext("Cave_01_Roots", 8, 3, 0));
    }

    private sealed class Listener : GameSurroundings
    {
        public List<string> Reports { get; } = [];
        public bool IsSubscriber { get; set; }
        public override bool HasAnySubscription => IsSubscriber;

        public override void TrackExtraLevelStarted(string location) => Reports.Add("start " + location);
        public override void TrackExtraLevelCompleted(string location) => Reports.Add("end " + location);
        public override void FillWithNewDailyShopItems(List<DailyShopItem> items, bool tryPredefined) => items.Add(new DailyShopItem(new EquipmentItem("iron_sword"), false));
        public override void UpdateDailyShopItems(List<DailyShopItem> items) => items.Add(new DailyShopItem(new EquipmentItem("steel_sword"), false));
    }
}
