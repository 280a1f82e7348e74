using System.Numerics;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests;

/// <summary>Quits the game at each tenth of a second after every kind of reward, comes back, and counts what the player has.</summary>
public sealed class OwedTests
{
    private const int Tenths = 50;
    private const string Lawn = """
        /Screen: { prefab: LevelScreen }
        /Camera: { prefab: LevelCamera }
        /Pools: { prefab: ResourcePools }
        /Weapons: { CharacterWeaponViewFactory: { weapon: WeaponView } }
        /Effects: { prefab: CustomVfxFactory }
        /Fights: { prefab: FightPools }
        /Level:
          Ground: Lawn
          Look: IslandDay
          NavSurface:
          Location: { navMeshSurfaces: ., playerCharacterSpawnPoint: ~/Arrival, levelMusic: ShoreAir }
        /Arrival: { position: 0 -4, PlayerCharacterSpawnPoint: { fixedPosition: true } }
        /Hero: { PlayerCharacterFactory: Hero }
        /Cart: { prefab: PackCart, position: 8 4, EntityId: cart, ResourcePackOfferHandler: Stone }
        """;

    private static readonly Dictionary<string, Action<PlayedLevel>> Rewards = new()
    {
        ["a chest, with its coins made more by a video"] = level => Drop(level, OfferResourceType.Chest),
        ["a bag of coins, made more by a video"] = level => Drop(level, OfferResourceType.Gold),
        ["a present of the home"] = level => Drop(level, OfferResourceType.HomeProductChest),
        ["a boss's treasure"] = _ => BossEnemyDropController.Instance!.DropTreasure(Vector3.Zero, "test"),
        ["a boss's chest"] = _ => BossEnemyDropController.Instance!.DropContents(Vector3.Zero, GameSettings.Instance.BossChestDropSpawnAmounts, dropInventory: true, "test"),
        ["a chest of a cave"] = level =>
        {
            var chest = level.World.Place<ResourceChestResourceAction>("CaveChest");
            chest.OnCollected();
            level.World.Destroy(chest.SceneObject);
        },
        ["the load of a cart"] = level => level.World.Find<ResourcePackOfferHandler>()!.GiveOffer(),
        ["the first piece of equipment"] = _ => FirstEquipment.TryDrop(Vector3.Zero, "test"),
        ["a pack of the store"] = level =>
        {
            foreach (var reward in (IReward[])[new CoinsReward(null, 333), new TicketsReward(null, 2), new ResourceReward(null, ResourceType.Burger, 12), new ItemReward(new EquipmentItem("iron_sword"))])
                reward.Give(level.Hero, "test");
        },
        ["a product that was watched for"] = level =>
        {
            level.Session.ShowStore("test", StoreScreen.SnappingResource.Coins);
            level.Run(1);
            var card = level.World.FindAll<StoreScreenProduct>().First(card => card.ProductId == "coins2");
            while (UIScreenLayout.FindScreen<StoreScreen>() is { IsClosing: false })
            {
                card.GetComponentInChildren<LoomButton>()!.Tap();
                level.Run(0.1f);
            }
        },
    };

    public static TheoryData<string> Kinds => [.. Rewards.Keys];

    [Theory]
    [MemberData(nameof(Kinds))]
    public void WhoQuitsAfterARewardFindsAllOfItOnce(string kind)
    {
        Dictionary<string, byte[]> files = [];
        using var level = new PlayedLevel("Lawn", content: ("Lawn.scene.yaml", Lawn), prepare: world => Prepare(world, files));
        level.Run(0.5f);
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        // A chest asks now whether it shall hold more.
        level.Save.ForcedChestMoneyXFactor = true;
        QuitAfter(Rewards[kind], level, files);
    }

    [Fact]
    public void WhoQuitsAfterAMissionFindsItsChestAndItsExperienceOnce()
    {
        Dictionary<string, byte[]> files = [];
        using var level = new PlayedLevel(prepare: world => Prepare(world, files));
        level.SkipTo("PurchaseHome");
        level.Walk(Key.Down, 0.1f);
        MissionsManager.Instance!.CurrentMission!.ForceComplete();
        level.Run(3);
        QuitAfter(static level => level.World.Ui.Click(level.World.Find<TaskCard>()!.SceneObject.Find("Reward")!.GetComponent<LoomButton>()!), level, files);
    }

    /// <summary>Stones that a full backpack refused on the island must not lie in the hero's house.</summary>
    [Fact]
    public void WhatAFullBackpackRefusesDoesNotFollowHim()
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 10, "test");
        Resource.CreateSet(ResourceType.Stone, level.Hero.Position, 3, ResourceBehaviourType.Owed, "test");
        Assert.All(level.Save.Debts, debt => Assert.Equal("", debt.Level));
        level.Run(3);
        Assert.Equal([(GameSaveData.LevelName, 3)], level.Save.Debts.Select(debt => (debt.Level, debt.Amount)));
    }

    [Fact]
    public void TheCoinsOfAChestFollowAHeroWhomATideStoneCarriesOff()
    {
        using var level = new PlayedLevel("Lawn", content: ("Lawn.scene.yaml", Lawn));
        level.Run(0.5f);
        var before = level.Save.GetMoney();
        Drop(level, OfferResourceType.Chest);
        level.Run(2);
        Reach(level);
        Assert.True(level.World.RunUntil(() => level.World.FindAll<Resource>().Count > 1, 5));
        level.Hero.GetComponent<NavAgent>()!.Warp(level.Hero.Position - 12 * Vector3.UnitZ);
        level.Hero.SceneObject.SetActive(false);
        level.Run(0.1f);
        level.Hero.SceneObject.SetActive(true);
        level.Run(3);
        Assert.Equal((before + GameSettings.Instance.ChestMoneyAmount, 0), (level.Save.GetMoney(), level.Save.Debts.Count));
    }

    /// <summary>Bamboo that has grown again can close the way to goods on the ground.</summary>
    [Fact]
    public void WhatHeCannotReachAnyMoreLiesBesideItsPlaceAndNotAtHisFeet()
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        var lost = level.Hero.Position + new Vector3(7, 0, -9);
        Assert.False(Nearest.CanWalkTo(lost));
        level.Save.Owe(new Debt { Goods = ResourceType.Wood, Amount = 2, Level = GameSaveData.LevelName, Place = lost });
        level.Restart();
        level.Run(2.5f);
        Assert.All(level.World.FindAll<Resource>().Where(static goods => goods.IsOwed), goods => Assert.InRange(Vector3.Distance(goods.Transform.Position, level.Hero.Position), 3, 12));
        Assert.Contains(level.World.FindAll<Resource>(), static goods => goods.IsOwed);
    }

    [Fact]
    public void WhatLiesInTwoPlacesLiesThereAlsoTheNextTime()
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 10, "test");
        var here = level.Hero.Position;
        foreach (var way in (ReadOnlySpan<float>)[-4, 4])
            Resource.CreateSet(ResourceType.Wood, here + way * Vector3.UnitX, 2, ResourceBehaviourType.Default, "test");
        level.Run(12);
        level.Restart();
        level.Run(4);
        var wood = level.World.FindAll<Resource>().Where(log => log.Type == ResourceType.Wood).ToList();
        Assert.Equal((2, 2), (wood.Count(log => log.Transform.Position.X < here.X), wood.Count(log => log.Transform.Position.X > here.X)));
    }

    [Fact]
    public void WhoGoesHomeBeforeHisWoodHasFollowedHimFindsItWhereItLay()
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        Resource.CreateSet(ResourceType.Wood, level.Hero.Position + 8 * Vector3.UnitX, 3, ResourceBehaviourType.Default, "test");
        level.Run(2);
        level.Game.CurrentLevelName = GameSaveData.HomeName;
        level.Game.RestartLevel(showTransition: true);
        level.Run(5);
        Assert.Equal((GameSaveData.HomeName, 0), (Location.Instance!.LevelName, level.World.FindAll<Resource>().Count));
        level.Game.CurrentLevelName = GameSaveData.LevelName;
        level.Game.RestartLevel(showTransition: true);
        level.Run(5);
        Assert.Equal(3, level.World.FindAll<Resource>().Count(log => log.Type == ResourceType.Wood));
    }

    [Fact]
    public void AChestOnAnIslandToWhichNoShipSailsAnyMoreFollowsHim()
    {
        using var level = new PlayedLevel("Lawn", content: ("Lawn.scene.yaml", Lawn));
        level.Save.Owe(new Debt { Chest = OfferResourceType.Chest, Level = GameSettings.Instance.PrincessIsland });
        foreach (var isPrincessFree in (ReadOnlySpan<bool>)[false, true])
        {
            level.Save.PrincessWasEscaped = isPrincessFree;
            level.Restart();
            level.Run(2);
            Assert.Equal(isPrincessFree, level.World.Find<OfferResource>() is not null);
        }
    }

    /// <summary>In Glow Hollow a fallen hero gets up between the lift and the sea, where there is little room for a chest.</summary>
    [Fact]
    public void ChestsFallOnDryGroundAndNeitherIntoAGateNorIntoEachOther()
    {
        using var level = new PlayedLevel(GameSaveData.UndergroundLevelName);
        for (var i = 0; i < 2; i++)
            level.Save.Owe(new Debt { Chest = OfferResourceType.Chest });
        level.Restart();
        level.Run(3);
        var chests = level.World.FindAll<OfferResource>().Select(offer => offer.Transform.Position).OrderBy(place => Vector3.Distance(place, level.Hero.Position)).Take(2).ToList();
        Assert.True(Vector3.Distance(chests[0], chests[1]) > 1);
        Assert.All(chests, chest =>
        {
            Assert.True(level.World.Navigation.TrySample(chest, 0.3f, ~NavMeshLayerMask.Water, out _));
            Assert.DoesNotContain(level.World.FindAll<LevelReloadTrigger>(), gate => Vector3.Distance(gate.Transform.Position, chest) < 3);
        });
    }

    [Fact]
    public void ChestsFallBesideWhereSomethingIsPaid()
    {
        using var level = new PlayedLevel("DistantIsland_49_Winter");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_W3")[0];
        var pad = site.Transform.Position;
        Assert.True(FromPad() > 2);
        level.Save.PurchaseProduct(site.Id);
        site.SceneObject.SetActive(false);
        Assert.True(FromPad() < 1);

        float FromPad() => Vector3.Distance(ChestPlace.Find(pad + Vector3.UnitX * 4.2f, -Vector3.UnitX), pad);
    }

    [Fact]
    public void OnACrowdedBeachAChestAtLeastKeepsOffThePads()
    {
        using var level = new PlayedLevel();
        level.SkipTo("See_All_Islands");
        var chest = ChestPlace.Find(new Vector3(23.3f, -0.3f, -1.9f), new Vector3(1.7f, 0, -3.7f));
        Assert.DoesNotContain(level.World.FindAll<IMat>(), mat => Vector3.Distance(mat.Transform.Position, chest) < 1.5f);
    }

    [Fact]
    public void NoChestFallsAcrossTheRiver()
    {
        using var level = new PlayedLevel("DistantIsland_51_Dead");
        level.Save.PurchaseProduct("Bridge_DeadPurchase");
        level.Restart();
        var shore = new Vector3(-2, 0, 17);
        var chest = ChestPlace.Find(shore, new Vector3(-0.5f, 0, -1));
        Assert.InRange(level.World.Navigation.MeasureWay(shore, chest, 0.5f, ~NavMeshLayerMask.Water), 2, 12);
    }

    [Fact]
    public void ChestsFallWhereNoLeavesHideThem()
    {
        using var level = new PlayedLevel("DistantIsland_49_Winter");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_W3")[0];
        var place = site.Transform.Position;
        level.Save.PurchaseProduct(site.Id);
        Assert.True(FromPlace() < 1);
        var tree = level.World.FindAll<BaseResourceEmitter>()[0].Transform;
        tree.Position = place + new Vector3(0.8f, 0, -1.8f);
        Assert.True(FromPlace() > 1);

        float FromPlace() => Vector3.Distance(ChestPlace.Find(place + Vector3.UnitX * 4.2f, -Vector3.UnitX), place);
    }

    /// <summary>A chest with a tool from the palm beside the workshop must not lie at its door: the screens of both would open.</summary>
    [Fact]
    public void NoChestJumpsOutBeforeADoor()
    {
        using var level = new PlayedLevel();
        level.Save.PurchaseProduct("HousePurchase");
        level.Restart();
        level.WakeUp();
        var door = level.World.Find<UpgradeScreenTrigger>()!.Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(door - 3.6f * Vector3.UnitX);
        var chest = OfferResource.Create(OfferResourceType.Tool, UpgradeType.Axe, level.Hero.Position + Vector3.UnitX, "test");
        level.Run(1);
        Assert.InRange(Vector3.Distance(chest.Transform.Position, door), 2, 9);
    }

    private static void Prepare(World world, Dictionary<string, byte[]> files)
    {
        GameTest.isSkipVideoAd = true;
        foreach (var (name, content) in files)
            File.WriteAllBytes(Path.Combine(world.Files.DataFolder, name), content);
    }

    /// <param name="files">The files that the next start of the game finds.</param>
    private static void QuitAfter(Action<PlayedLevel> reward, PlayedLevel level, Dictionary<string, byte[]> files)
    {
        var before = Count(level.Save);
        reward(level);
        var moments = new Dictionary<string, Dictionary<string, byte[]>>();
        for (var tenth = 0; tenth <= Tenths; tenth++)
        {
            Assert.True(GameSaveData.SaveSafely());
            level.World.Preferences.Flush();
            moments.TryAdd(Describe(level.Save), Directory.GetFiles(level.World.Files.DataFolder).ToDictionary(file => Path.GetFileName(file), File.ReadAllBytes));
            Reach(level);
            level.Run(0.1f);
        }
        TakeAll(level);
        var expected = Count(level.Save);
        Assert.NotEqual(before, expected);
        foreach (var (moment, saved) in moments)
        {
            foreach (var (name, content) in saved)
                files[name] = content;
            level.Restart(isKilled: true);
            TakeAll(level);
            Assert.Equal((moment, expected), (moment, Count(level.Save)));
        }
    }

    private static void Drop(PlayedLevel level, OfferResourceType kind) =>
        OfferResource.Create(Paymaster.OweChest(kind, level.Hero.Position + new Vector3(-3, 0, 2), "test"), level.Hero.Position + new Vector3(-3, 0, 2));

    private static void TakeAll(PlayedLevel level)
    {
        const float Calm = 2;
        var (calm, patience) = (0f, 300);
        while (calm < Calm && patience-- > 0)
        {
            calm = Reach(level) ? 0 : calm + 0.1f;
            level.Run(0.1f);
        }
        Assert.Empty(level.Save.Debts);
    }

    /// <summary>Takes the next reward, as a player would.</summary>
    /// <returns>Whether there was anything left to take.</returns>
    private static bool Reach(PlayedLevel level)
    {
        if (UIScreenLayout.FindScreen<BonusScreen>() is { } bonus)
            Press(bonus, "Panel/More");
        else if (UIScreenLayout.FindScreen<ChestOfferScreen>() is { } chest)
            Press(chest, "Panel/Offer/Video");
        else if (level.World.FindAll<OfferResource>().Find(chest => !chest.WasCollected && chest.IsOwed) is { } box)
            Go(box);
        else if (level.World.FindAll<Resource>().Find(goods => !goods.WasCollected && goods.IsOwed) is { } goods)
            Go(goods);
        else if (level.World.FindAll<InventoryResource>().Find(piece => !piece.WasCollected) is { } piece)
            Go(piece);
        else
            return level.Save.Debts.Count > 0;
        return true;

        void Go(Component find) => level.Hero.GetComponent<NavAgent>()!.Warp(find.Transform.Position with { Y = 0 });
        static void Press(Component screen, string button) => screen.SceneObject.Find(button)!.GetComponent<LoomButton>()!.Tap();
    }

    private static string Count(GameSaveData save) =>
        $"{string.Join(' ', Enum.GetValues<Currency>().Select(currency => $"{save.GetCurrency((int)currency)} {currency}"))}, "
        + $"{string.Join(' ', save.Backpack.GetResources().Where(pile => pile.Value > 0 && pile.Key != ResourceType.Wood).OrderBy(pile => pile.Key).Select(pile => $"{pile.Value} {pile.Key}"))}, "
        + $"{string.Join(' ', save.GetInventory().Select(item => item.ID).Order())}, {save.GetPurchasedHomeProducts().Count} pieces for the home, {save.XP} experience, "
        + $"{IapService.Instance.FindGiftData("coins2")?.WatchedTimes} videos";

    private static string Describe(GameSaveData save) =>
        $"{Count(save)}; owed {string.Join(' ', save.Debts.Select(debt => $"{debt.Amount} {debt.Goods} {debt.Item} {debt.Chest}"))}; {save.ChestFactorWasEarned}";

    [Fact]
    public void APromisedChestFallsWhereWhoHasRunOnSeesIt()
    {
        using var level = new PlayedLevel("Level");
        var gift = level.World.CreateObject("Gift").AddComponent<SpawnOfferResourceMissionAction>();
        gift.Promise();
        gift.Execute();
        level.Hero.GetComponent<NavAgent>()!.Warp(level.Hero.Position + 12 * Vector3.UnitX);
        Assert.True(level.World.RunUntil(() => level.World.FindAll<OfferResource>().Exists(chest => Vector3.Distance(chest.Transform.Position, level.Hero.Position) < 7), 10));
    }
}
