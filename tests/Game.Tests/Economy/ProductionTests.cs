namespace Tidemark.Game.Tests;

public sealed class ProductionTests
{
    private const string Mine = "/Mine: { EntityId: Sawmill, ResourceStorage:, layer: PlayerTrigger, SphereCollider: { isTrigger: true }, ResourceMine: { resourceType: Wood } }\n";

    private const string Mill = """
        /Mill:
          ResourceProcessingFactory: { from: Wood, fromStorage: /In, to: WoodenPlank, toStorage: /Out, bufferStorage: /Work }
          /In: { EntityId: MillIn, ResourceStorage: }
          /Out: { EntityId: MillOut, ResourceStorage: }
          /Work: { EntityId: MillWork, ResourceStorage: }

        """;

    [Fact]
    public void AMineWorksWhileTheGameIsClosedAndHandsOverItsStock()
    {
        var now = new DateTime(2030, 1, 1);
        using var island = new PlayedIsland(Mine, now: now);
        var store = island.Get<ResourceStorage>("Mine");
        island.Run(12.6f);
        Assert.Equal(5, store.GetResource(ResourceType.Wood));

        using var later = new PlayedIsland(Mine, island.Leave(), now.AddSeconds(12.6 + 60));
        store = later.Get<ResourceStorage>("Mine");
        later.Run(0.1f);
        Assert.Equal(29, store.GetResource(ResourceType.Wood));
        later.WalkTo(0, 0);
        later.Run(2);
        Assert.Equal((0, 29), (store.GetResource(ResourceType.Wood), later.Bag(ResourceType.Wood)));

        // A month away fills the store, and no more.
        using var last = new PlayedIsland(Mine, later.Leave(), now.AddDays(30));
        last.Run(20);
        store = last.Get<ResourceStorage>("Mine");
        Assert.Equal(store.GetResourceLimit(), store.GetResource(ResourceType.Wood));
    }

    [Fact]
    public void AMineWorksOnWhenTheClockIsSetBack()
    {
        using var island = new PlayedIsland(Mine, now: new DateTime(2030, 1, 1));
        island.Run(1);
        island.World.Clock.SkipCalendar(TimeSpan.FromHours(-1));
        island.Run(12);
        Assert.Equal(4, island.Get<ResourceStorage>("Mine").GetResource(ResourceType.Wood));
    }

    [Fact]
    public void AMineOfUnknownGoodsStandsStill()
    {
        using var island = new PlayedIsland("/Mine: { EntityId: Odd, ResourceStorage:, ResourceMine: { resourceType: Scroll } }", now: new DateTime(2030, 1, 1));
        island.World.Clock.SkipCalendar(TimeSpan.FromDays(1));
        island.Run(5);
        Assert.Equal(0, island.Get<ResourceStorage>("Mine").GetResourcesTotal());
    }

    [Fact]
    public void AMillSawsInBatchesAndLosesNothing()
    {
        using var island = new PlayedIsland(Mill);
        var (mill, input, output) = (island.Get<ResourceProcessingFactory>("Mill"), island.Get<ResourceStorage>("Mill/In"), island.Get<ResourceStorage>("Mill/Out"));
        var finished = 0;
        mill.OnFinishedProcess += () => finished++;
        island.Run(0.2f);
        input.AddResource(ResourceType.Wood, 5);
        island.Run(0.5f);
        Assert.Equal((5, 3, 0), (mill.GetResourceCount(), input.GetResource(ResourceType.Wood), output.GetResourcesTotal()));
        // Somebody fills the output while the batch runs.
        output.SetResourceLimit(1);
        output.AddResource(ResourceType.Stone, 1);
        island.Run(0.8f);
        Assert.Equal((1, 1), (output.GetResource(ResourceType.WoodenPlank), finished));
        island.Run(5);
        Assert.Equal(3, mill.GetResourceCount());
    }

    [Fact]
    public void AMillCatchesUpAsFarAsThereIsWoodAndRoom()
    {
        var now = new DateTime(2030, 1, 1);
        using var island = new PlayedIsland(Mill, now: now);
        island.Run(0.2f);
        island.Get<ResourceStorage>("Mill/In").AddResource(ResourceType.Wood, 7);
        island.Run(1);
        using var later = new PlayedIsland(Mill, island.Leave(), now.AddHours(1));
        later.Run(0.05f);
        Assert.Equal((3, 1), (later.Get<ResourceStorage>("Mill/Out").GetResource(ResourceType.WoodenPlank), later.Get<ResourceStorage>("Mill/In").GetResource(ResourceType.Wood)));
    }

    /// <summary>A batch of this brewery takes two pieces of each kind.</summary>
    [Fact]
    public void ABreweryAsksForWhatIsTooLittleForABatch()
    {
        using var island = new PlayedIsland("""
            /Brewery:
              ResourceGroupProcessingFactory:
                from: [{ storage: /Left, resourceType: MagicDust }, { storage: /Right, resourceType: Poison }]
                to: { storage: /Out, resourceType: PotionRed }
                bufferStorage: /Work
              /Left: { EntityId: Left, ResourceStorage: }
              /Right: { EntityId: Right, ResourceStorage: }
              /Out: { EntityId: Out, ResourceStorage: }
              /Work: { EntityId: Work, ResourceStorage: }
            """);
        island.Run(0.2f);
        island.Get<ResourceStorage>("Brewery/Left").AddResource(ResourceType.MagicDust, 2);
        island.Get<ResourceStorage>("Brewery/Right").AddResource(ResourceType.Poison, 1);
        Assert.Equal("Right", MillWork.FindPad(island.Get<ResourceGroupProcessingFactory>("Brewery")).SceneObject.Name);
    }

    [Fact]
    public void EachLaneTakesOneAnimalAndWaitsUntilItsProductIsGone()
    {
        using var island = new PlayedIsland("""
            /Barn:
              PipelineProcessingFactory: { from: Sheep, to: Wool, packs: [/A, /B] }
              /A: { PipelineProcessingFactoryPack: { from: /In, to: /Out }, /In: { EntityId: AIn, ResourceStorage: }, /Out: { EntityId: AOut, ResourceStorage: } }
              /B: { PipelineProcessingFactoryPack: { from: /In, to: /Out }, /In: { EntityId: BIn, ResourceStorage: }, /Out: { EntityId: BOut, ResourceStorage: } }
            """);
        var barn = island.Get<PipelineProcessingFactory>("Barn");
        barn.AddAnimal();
        barn.AddAnimal();
        barn.AddAnimal();
        Assert.Equal((2, 0, false), (barn.GetResourceCount(), barn.GetAvailablePlace(), barn.CanBeFilled));
        island.World.Clock.SkipCalendar(TimeSpan.FromHours(1));
        island.Run(0.1f);
        var output = island.Get<ResourceStorage>("Barn/A/Out");
        Assert.Equal((1, 0), (output.GetResource(ResourceType.Wool), barn.GetAvailablePlace()));
        output.RemoveResource(ResourceType.Wool, 1);
        Assert.Equal(1, barn.GetAvailablePlace());
    }

    [Fact]
    public void UnitsOnTheirWayKeepTheirRoom()
    {
        using var island = new PlayedIsland("""
            /Mill:
              ResourceSimultaniousProcessingFactory: { fromStorage: /In, toStorage: /Out, bufferStorage: /Work, limit: 10 }
              /In: { EntityId: In, ResourceStorage: }
              /Out: { EntityId: Out, ResourceStorage: }
              /Work: { EntityId: Work, ResourceStorage: }
            """);
        var (input, output) = (island.Get<ResourceStorage>("Mill/In"), island.Get<ResourceStorage>("Mill/Out"));
        input.AddResource(ResourceType.Wood, 6);
        island.Run(0.3f);
        input.AddResource(ResourceType.Wood, 6);
        island.Run(10);
        Assert.Equal((6, 6), (input.GetResource(ResourceType.Wood), output.GetResource(ResourceType.WoodenPlank)));
        output.ClearStorage();
        island.Run(3);
        Assert.Equal((0, 6), (input.GetResource(ResourceType.Wood), output.GetResource(ResourceType.WoodenPlank)));
    }
}
