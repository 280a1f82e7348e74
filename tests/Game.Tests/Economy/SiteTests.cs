using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class SiteTests
{
    private const string House = "/House: { prefab: HouseSite }\n/Island: { IslandMissionsSet: { resourceReceivers: ~/* } }\n";

    [Fact]
    public void ASiteIsPaidOnceAndItsBuildingStaysForEver()
    {
        using var island = new PlayedIsland(House);
        var (site, opened) = (island.Get<LimitedResourceReceiver>("House/Pad"), 0);
        site.Full += () => opened++;
        island.Carry(ResourceType.Wood, 20);
        island.WalkTo(0, -3.1f);
        island.Run(0.8f);
        Assert.InRange(island.Bag(ResourceType.Wood), 12, 15);
        Assert.False(island.Get<Transform>("House/Building").SceneObject.IsActive);
        island.Run(2);
        Assert.Equal((1, 5, 30), (opened, island.Bag(ResourceType.Wood), island.Save.XP));
        Assert.True(site.JustPurchased);

        using var later = new PlayedIsland(House, island.Leave());
        Assert.True(later.Get<Transform>("House/Building").SceneObject.IsActive);
        later.WalkTo(0, -3.1f);
        later.Run(2);
        Assert.Equal((5, 30), (later.Bag(ResourceType.Wood), later.Save.XP));
    }

    [Fact]
    public void GoodsFlyIntoTheSiteAndOnlyANewBuildingLeaps()
    {
        using var island = new PlayedIsland(House);
        var (site, look) = (island.Get<LimitedResourceReceiver>("House/Pad"), island.Get<Transform>("House/Building/Look"));
        island.Carry(ResourceType.Wood, 20);
        island.WalkTo(0, -3.1f);
        Assert.True(island.World.RunUntil(() => island.World.FindAll<ResourceView>().Exists(log => log.Transform.Position.Z > -0.5f), 2));
        Assert.True(island.World.RunUntil(() => site.JustPurchased, 3));
        island.Run(0.2f);
        Assert.NotEqual(Vector3.One, look.LocalScale);
        island.Run(1);
        Assert.Equal(Vector3.One, look.LocalScale);

        using var later = new PlayedIsland(House, island.Leave());
        Assert.Equal(Vector3.One, later.Get<Transform>("House/Building/Look").LocalScale);
    }

    [Fact]
    public void LargePricesAreSoonPaid()
    {
        using var island = new PlayedIsland("/Pad: { prefab: SitePad, EntityId: Bridge, LimitedResourceReceiver: { productId: Bridge_Hunt } }");
        island.Carry(ResourceType.Wood, 60);
        island.WalkTo(0, 0);
        island.Run(1.7f);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void WhoFellsATreeBesideASiteKeepsHisWoodAsLongAsHeWorksAndPaysTheRest()
    {
        using var island = new PlayedIsland("/Mine: { prefab: IronMineSite }\n/Palm: { prefab: Palm, position: 1.5 -3.1 }");
        island.Carry(ResourceType.Wood, 8);
        island.Carry(ResourceType.Stone, 2);
        island.WalkTo(0, -3.1f);
        island.Run(2);
        Assert.InRange(island.Bag(ResourceType.Wood), 8, 100);
        Assert.Equal(0, island.Bag(ResourceType.Stone));
        island.Run(14);
        Assert.True(island.Get<LimitedResourceReceiver>("Mine/Pad").ResourceStorage.GetResource(ResourceType.Wood) > 0);
    }

    [Fact]
    public void NothingIsTakenFromWhoHasOnlyFoughtThere()
    {
        using var island = new PlayedIsland(House);
        island.Carry(ResourceType.Wood, 8);
        island.WalkTo(0, -3.1f);
        for (var blow = 0; blow < 5; blow++)
        {
            island.Hero.NoteFight();
            island.Run(2);
        }
        Assert.Equal(8, island.Bag(ResourceType.Wood));
        // Who stays there afterwards means to pay.
        island.Run(3);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void WhoStandsWhereASiteAppearsMayReadItFirst()
    {
        using var island = new PlayedIsland(House);
        var pad = island.Get<LimitedResourceReceiver>("House/Pad").SceneObject;
        island.Carry(ResourceType.Wood, 8);
        pad.SetActive(false);
        island.WalkTo(0, -3.1f);
        island.Run(1);
        pad.SetActive(true);
        island.Run(2);
        Assert.Equal(8, island.Bag(ResourceType.Wood));
        island.Run(3);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
    }

    [Theory]
    [InlineData("/Site: { prefab: HouseSite }\n", ResourceType.Wood)]
    [InlineData("/Site: { prefab: StoneFactorySite }\n", ResourceType.Stone)]           // its blueprint is bought at that window
    public void NothingRisesBehindAWindowAndItGoesOnWhenThatCloses(string scene, ResourceType goods)
    {
        using var island = new PlayedIsland(scene);
        LoneScene.Prepare();
        var site = island.Get<LimitedResourceReceiver>("Site/Pad");
        var place = site.Transform.Position;
        island.WalkTo(place.X, place.Z);
        InventoryScreen.Show();
        island.Run(0.5f);
        foreach (var part in site.ResourceSets)
            island.Carry(part.Type, part.Count);
        island.Save.PurchaseBlueprintProduct(site.ProductId);
        var carried = island.Bag(goods);
        island.Run(6);
        Assert.Equal((carried, false), (island.Bag(goods), island.Save.IsProductBlueprintUsed(site.ProductId)));
        UIScreenLayout.FindScreen<InventoryScreen>()!.Close();
        Assert.True(island.World.RunUntil(() => site.JustPurchased, 8));
    }

    [Fact]
    public void WalkingThroughPaysNothingAndWhatWasPaidStays()
    {
        using var island = new PlayedIsland(House);
        island.Carry(ResourceType.Wood, 8);
        for (var z = -5f; z < -1; z += 0.05f)
            island.WalkTo(0, z);
        Assert.Equal(8, island.Bag(ResourceType.Wood));
        island.WalkTo(0, -3.1f);
        island.Run(3);
        Assert.Equal(0, island.Bag(ResourceType.Wood));

        using var later = new PlayedIsland(House, island.Leave());
        var site = later.Get<LimitedResourceReceiver>("House/Pad");
        Assert.Equal(7, site.GetLeftAmount(ResourceType.Wood));
        Assert.Equal("8/15", later.Get<Text>("House/Pad/Price/PriceTagComparable/Bar/Value").Value);
        Assert.Equal(8 / 15f, later.Get<BarFill>("House/Pad/Price/PriceTagComparable/Bar/Fill").Amount);
    }

    [Fact]
    public void WhoPaysFinishesOneSiteFirstAndIsFreeWhenItGoes()
    {
        using var island = new PlayedIsland("""
            /First: { prefab: SitePad, EntityId: First, LimitedResourceReceiver: { productId: Bridge_Hunt } }
            /Second: { prefab: SitePad, EntityId: Second, LimitedResourceReceiver: { productId: House } }
            """);
        var (first, second) = (island.Get<LimitedResourceReceiver>("First"), island.Get<LimitedResourceReceiver>("Second"));
        island.Carry(ResourceType.Wood, 250);
        island.Carry(ResourceType.WoodenPlank, 20);
        island.WalkTo(0, 0);
        island.Run(0.5f);
        Assert.True(first.ResourceStorage.GetResourcesTotal() > 0 && second.ResourceStorage.GetResourcesTotal() == 0);

        first.SceneObject.SetActive(false);
        island.Run(3);
        Assert.True(second.IsFull);
        first.SceneObject.SetActive(true);
        var paid = first.ResourceStorage.GetResourcesTotal();
        island.Run(4);
        // He may need the rest for what comes next.
        Assert.Equal(paid, first.ResourceStorage.GetResourcesTotal());
        island.Run(8);
        Assert.True(first.IsFull);
        Assert.Equal(250 - 60 - 15, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void ABuildingTellsWhatItIsGoodForAndCountsAsNoLand()
    {
        using var island = new PlayedIsland("/Stall: { prefab: MarketSite }");
        LoneScene.Prepare();
        island.Get<LimitedResourceReceiver>("Stall/Pad").Unlock();
        island.WalkTo(0, -3.1f);
        island.Run(2);
        Assert.Equal(LocalizationService.Instance.GetLocalizedString("market_done_key"), Assert.Single(MessageFactory.Instance.ActiveProducts).GetComponentInChildren<Text>()!.Value);
        Assert.Equal(0, island.World.Preferences.GetInt("jiesuotudi"));
    }

    [Fact]
    public void TheSignOfAMissingBlueprintGoesForGoodWhenItWasBrought()
    {
        const string scene = "/Bricks: { prefab: StoneFactorySite }";
        using var island = new PlayedIsland(scene);
        var sign = Assert.Single(BlueprintLockIndicatorFactory.Instance.ActiveProducts);
        Assert.Same(island.Get<Canvas>("Bricks/Pad/Lock").Transform, sign.Transform.Parent);
        var padlock = sign.SceneObject.Find("Lock")!;
        Assert.True(padlock.IsActive);
        island.Save.PurchaseBlueprintProduct("StoneFactory");
        Assert.False(padlock.IsActive);                     // he only has to come
        island.WalkTo(0, -3.1f);
        island.Run(0.3f);
        // It also goes when he does not wait for it.
        island.WalkTo(0, -20);
        island.Run(2);
        Assert.False(sign.SceneObject.IsActive);
        using var later = new PlayedIsland(scene, island.Leave());
        Assert.Empty(BlueprintLockIndicatorFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void LandOpensAfterWhatItBuildsOnAndKeepsItsTreesInMind()
    {
        const string scene = """
            /Island: { IslandMissionsSet: { resourceReceivers: ~/* } }
            /One: { prefab: LandCell, /Pad: { position: -8 0 0, EntityId: Cell_01Purchase, LimitedResourceReceiver: { productId: Cell_01 } } }
            /Two: { prefab: LandCell, /Pad: { position: 8 0 0, EntityId: Cell_06Purchase, LimitedResourceReceiver: { productId: Cell_06 } }, /Land: { /Palm: { prefab: Palm, position: 8 0 9 } } }
            """;
        using var island = new PlayedIsland(scene);
        island.Carry(ResourceType.Wood, 54);
        island.Carry(ResourceType.Stone, 26);
        island.WalkTo(8, 0);
        island.Run(2);
        Assert.Equal(54, island.Bag(ResourceType.Wood));
        island.WalkTo(-8, 0);
        island.Run(2);
        // Beside the ring he only learns the price, unless he waits there.
        var left = island.Bag(ResourceType.Wood);
        island.WalkTo(9.5f, 0);
        island.Run(1.8f);
        Assert.Equal((left, true), (island.Bag(ResourceType.Wood), left > 0));
        island.Run(1.5f);
        Assert.True(island.Bag(ResourceType.Wood) < left);
        island.WalkTo(8, 0);
        island.Run(4);
        Assert.Equal((0, 0, 20), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Stone), island.Save.XP));
        Assert.Equal(2, island.World.Preferences.GetInt("jiesuotudi"));
        var palm = island.Get<ResourceEmitter>("Two/Land/Palm");
        Assert.Equal(new Vector3(8, 0, 9), palm.Transform.Position);

        island.WalkTo(8, 7.5f);
        island.Run(1);
        Assert.Equal(50, palm.Health);
        using var later = new PlayedIsland(scene, island.Leave());
        Assert.Equal(50, later.Get<ResourceEmitter>("Two/Land/Palm").Health);
    }

    [Fact]
    public void TheNextChartCostsMoreAndIsSoldOnlyWhenTheKeeperIsReady()
    {
        using var island = new PlayedIsland("""
            /Keeper:
              prefab: SitePad
              remove: LimitedResourceReceiver
              EntityId: Map
              EndlessResourceReceiver: { productId: Map, canvas: /Price, counterType: Simple }
            """);
        var keeper = island.Get<EndlessResourceReceiver>("Keeper");
        var sold = 0;
        keeper.Full += () => sold++;
        island.Carry(ResourceType.Wood, 500);
        island.Carry(ResourceType.Stone, 500);
        island.WalkTo(0, 0);
        island.Run(3);
        island.WalkTo(0, -9);
        island.WalkTo(0, 0);
        island.Run(3);
        Assert.Equal((1, 440), (sold, island.Bag(ResourceType.Wood)));

        keeper.MarkPurchased();
        keeper.ResetState();
        Assert.Equal(75, keeper.GetCount(ResourceType.Wood));
        island.WalkTo(0, -9);
        island.WalkTo(0, 0);
        island.Run(3);
        Assert.Equal((2, 365), (sold, island.Bag(ResourceType.Wood)));
    }

    /// <summary>Palms may grow back beside a site for ever, and each blow brings one more log.</summary>
    [Fact]
    public void WhoHasFelledATreeBesideASitePaysNothingOfItAtOnceButSoonIfHeStays()
    {
        using var island = new PlayedIsland("/Pad: { prefab: SitePad, EntityId: Hut, LimitedResourceReceiver: { productId: House } }\n/Palm: { prefab: Palm, position: 0 0 1.2 }");
        var site = island.Get<LimitedResourceReceiver>("Pad");
        island.WalkTo(0, 0);
        island.Run(2.8f);
        Assert.True(island.Bag(ResourceType.Wood) > 0);
        Assert.Equal(0, site.ResourceStorage.GetResourcesTotal());
        island.Run(3);
        Assert.True(site.ResourceStorage.GetResourcesTotal() > 0);
    }

    /// <summary>The hero works on the edge of a ring, and the wood that he has for the land does not come from there.</summary>
    [Fact]
    public void WhoHasOnlyWorkedBesideLandSoonPaysTheRestForIt()
    {
        using var island = new PlayedIsland("/Land: { prefab: SitePad, position: 0 0 1.6, EntityId: Cell_X, LimitedResourceReceiver: { productId: House } }\n/Rock: { prefab: Rock, position: 1.3 0 1.3 }");
        var land = island.Get<LimitedResourceReceiver>("Land");
        island.Carry(ResourceType.Wood, 15);
        island.Hero.SetPower(UpgradeType.Pickaxe, 1);
        island.WalkTo(0, 0);
        island.Run(3);
        Assert.True(island.Bag(ResourceType.Stone) > 0);
        island.Hero.SetPower(UpgradeType.Pickaxe, 0);
        Assert.False(land.IsFull);
        island.Run(5);
        Assert.True(land.IsFull);
    }

    [Fact]
    public void AFieldIsSownAnewOnceAllIsHarvested()
    {
        const string scene = """
            /Field:
              UnlockableByResource: { resourceReceiver: /Pad, object: /Crops, placeholder: /Soil }
              GrowEmitter: { resourceEmitters: [/Crops/A, /Crops/B], unlockableByResource: . }
              /Pad: { prefab: SitePad, position: 0 0 -8, EntityId: Field, LimitedResourceReceiver: { productId: House } }
              /Soil:
              /Crops:
                /A: { prefab: PumpkinPatch, position: -3 0 0, ResourceEmitter: { resourceReceiver: ../../Pad, disableSelfRevive: true } }
                /B: { prefab: PumpkinPatch, position: 3 0 0, ResourceEmitter: { resourceReceiver: ../../Pad, disableSelfRevive: true } }
            """;
        using var island = new PlayedIsland(scene);
        var site = island.Get<LimitedResourceReceiver>("Field/Pad");
        island.Carry(ResourceType.Wood, 30);
        island.WalkTo(0, -8);
        island.Run(3);
        var crop = island.Get<ResourceEmitter>("Field/Crops/A");
        Assert.Equal((true, 0f), (site.IsFull, crop.Health));
        island.Run(5);
        Assert.Equal(50, crop.Health);

        island.WalkTo(-3, -1);
        island.Run(2.5f);
        Assert.True(site.IsFull);
        island.WalkTo(3, -1);
        island.Run(2.5f);
        Assert.Equal((false, 4), (site.IsFull, island.Bag(ResourceType.Vegetable)));
        island.WalkTo(0, -8);
        island.Run(9);
        Assert.Equal((0, 50f), (island.Bag(ResourceType.Wood), crop.Health));
    }
}
