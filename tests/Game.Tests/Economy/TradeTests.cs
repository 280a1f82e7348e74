namespace Tidemark.Game.Tests;

public sealed class TradeTests
{
    private const string Area = "layer: PlayerTrigger, SphereCollider: { isTrigger: true }";

    [Fact]
    public void AStoreTakesWhatItHasRoomForAndGivesItBack()
    {
        using var island = new PlayedIsland($$"""
            /In: { {{Area}}, EntityId: Store, ResourceStorage:, ResourceReceiver: }
            /Out: { {{Area}}, position: 10 0 0, ResourceSender: { resourceStorage: ~/In } }
            """);
        var store = island.Get<ResourceStorage>("In");
        store.SetResourceLimit(12);
        island.Carry(ResourceType.Wood, 8);
        island.Carry(ResourceType.Stone, 9);
        island.WalkTo(0, 0);
        island.Run(3);
        Assert.Equal((12, 5), (store.GetResourcesTotal(), island.Bag(ResourceType.Wood) + island.Bag(ResourceType.Stone)));

        var visits = 0;
        island.Get<ResourceSender>("Out").EndSendInteraction += () => visits++;
        island.WalkTo(10, 0);
        island.Run(3);
        island.WalkTo(20, 0);
        Assert.Equal((0, 1), (store.GetResourcesTotal(), visits));
    }

    [Fact]
    public void TheStallBuysWoodUntilThePlayerHasFoundMore()
    {
        using var island = new PlayedIsland($"/Stall: {{ {Area}, ResourceConverter: }}");
        var sold = 0;
        island.Get<ResourceConverter>("Stall").ResourceSold += (_, count) => sold += count;
        island.Carry(ResourceType.Wood, 12);
        var money = island.Bag(ResourceType.Money);
        island.WalkTo(0, 0);
        island.Run(3);
        Assert.Equal((0, 12, 12), (island.Bag(ResourceType.Wood), sold, island.Bag(ResourceType.Money) - money));
        // What flies to him while he stands there, too.
        island.Carry(ResourceType.Wood, 3);
        island.Run(2);
        Assert.Equal(15, sold);
        // No gift comes up by itself meanwhile.
        Assert.True(Doings.Current.IsAtStore);

        island.Carry(ResourceType.Stone, 1);
        island.Carry(ResourceType.Wood, 5);
        island.WalkTo(0, -9);
        island.WalkTo(0, 0);
        island.Run(2);
        Assert.Equal(5, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void ANewStallBuysNothingBeforeTheHeroHasSeenWhatItIs()
    {
        using var island = new PlayedIsland($"/Stall: {{ {Area}, ResourceConverter: }}");
        var stall = island.Get<ResourceConverter>("Stall").SceneObject;
        island.Carry(ResourceType.Wood, 4);
        stall.SetActive(false);
        island.WalkTo(0, 0);
        island.Run(1);
        stall.SetActive(true);
        island.Run(2);
        Assert.Equal(4, island.Bag(ResourceType.Wood));
        island.Run(2);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void ANewMillTakesNothingFromItsBuilderBeforeHeMoves()
    {
        using var island = new PlayedIsland($"/Intake: {{ {Area}, EntityId: Store, ResourceStorage:, ResourceReceiver: }}");
        island.Carry(ResourceType.Wood, 4);
        island.Get<ResourceReceiver>("Intake").SceneObject.SetActive(false);
        island.WalkTo(0, 0);
        island.Run(1);
        island.Hero.NoteBuilt();
        island.Get<ResourceReceiver>("Intake").SceneObject.SetActive(true);
        island.Run(6);
        Assert.Equal(4, island.Bag(ResourceType.Wood));
        island.WalkTo(0.1f, 0);
        island.Run(1);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void APriceButtonTakesThePriceOrTellsWhatIsMissing()
    {
        using var island = new PlayedIsland("""
            /Shop: { Canvas:, UiInput:, /Buy: { prefab: Button, Box: { anchor: Center, size: 300 100 }, ResourceButtonModule: { priceText: /Label, priceIcon: /Icon }, /Icon: { Image: { isTarget: false } } } }
            """);
        var price = island.Get<ResourceButtonModule>("Shop/Buy");
        var (bought, missing) = (0, 0);
        price.SuccessPurchase += () => bought++;
        price.NotEnough += amount => missing = amount;
        island.Carry(ResourceType.Stone, 7);
        price.Initialize(ResourceType.Stone, 10, "test");
        island.Run(IPrice.DoublePress);
        island.World.Ui.Click(price.Button!);
        Assert.Equal((0, 3, 7), (bought, missing, island.Bag(ResourceType.Stone)));
        island.Carry(ResourceType.Stone, 3);
        island.World.Ui.Click(price.Button!);
        Assert.Equal((1, 0), (bought, island.Bag(ResourceType.Stone)));
        price.Initialize(ResourceType.None, 0, "test");
        island.Run(IPrice.DoublePress);
        island.World.Ui.Click(price.Button!);
        Assert.Equal(2, bought);
    }

    [Fact]
    public void TheHudCountsWhatTheBackpackHolds()
    {
        using var island = new PlayedIsland("""
            /Island: { IslandMissionsSet: { resourceReceivers: ~/*, resourceEmitters: ~/* } }
            /Rock: { prefab: Rock }
            /House: { prefab: HouseSite, position: 20 0 0 }
            /Hud: { Canvas:, /Goods: { prefab: LevelResources } }
            """);
        var column = island.Get<LevelResourceCountersHandler>("Hud/Goods");
        Assert.Equal([ResourceType.Wood, ResourceType.Stone, ResourceType.Map], column.CurrentIslandResources);
        Assert.Empty(column.GetComponentsInChildren<ResourceIndicator>());
        island.Carry(ResourceType.Stone, 1500);
        var counter = Assert.Single(column.GetComponentsInChildren<ResourceIndicator>());
        Assert.Equal((ResourceType.Stone, "1.5K"), (counter.ResourceType, counter.Counter.Value));
        // What nobody wants here fills it all the same, but a map does not.
        island.Carry(ResourceType.Shell, 3);
        island.Carry(ResourceType.Egg, 2);
        island.Carry(ResourceType.Map, 1);
        Assert.Equal(["1.5K", "1", "5"], column.GetComponentsInChildren<ResourceIndicator>().Select(row => row.Counter.Value));
    }
}
