namespace Tidemark.Game.Tests;

public sealed class WorkerTests
{
    private const string Yard = """
        /Palm: { prefab: Palm, at: [-5 4, 5 4] }
        /Store: { position: 0 -6, EntityId: Store, ResourceStorage:, AIStorage: { resourceStorage: ., targetPoints: . }, layer: PlayerTrigger, BoxCollider: { size: 3 2 3, center: 0 1 0, isTrigger: true }, ResourceReceiver: { allowCollectorMask: Worker } }

        """;

    [Fact]
    public void AWorkerFellsPalmsAndBringsTheWoodHome()
    {
        using var wilds = new PlayedWilds(Yard + "/Post: { AIResourceCollectorSpawnPoint: WoodCollector }");
        var worker = wilds.World.Find<AIResourceCollector>()!;
        Assert.Equal(10, worker.CollectorResourceStorage.GetResourceLimit());
        Assert.True(wilds.World.RunUntil(() => wilds.Save.GetResource("Store", ResourceType.Wood) > 0, 120), $"He stands at {worker.Transform.Position} with {worker.CollectorResourceStorage.GetResourcesTotal()}.");
        wilds.Run(60);
        Assert.True(wilds.Save.GetResource("Store", ResourceType.Wood) > 10);

        wilds.Get<AIResourceCollectorSpawnPoint>("Post").SceneObject.SetActive(false);
        Assert.Empty(AIResourceCollectorFactory.Instance.ActiveProducts);
    }

    [Fact]
    public void AWorkerSwimsWhereThereIsWater()
    {
        using var wilds = new PlayedWilds("/Palm: { prefab: Palm, position: 0 9 }\n/Post: { position: 0 -2, AIResourceCollectorSpawnPoint: WoodCollector }\n"
            + "/Pool: { position: 0 3, layer: PlayerTrigger, BoxCollider: { size: 9 1 2, isTrigger: true }, WaterForAIResourceCollectors: }");
        var worker = wilds.World.Find<AIResourceCollector>()!;
        Assert.False(worker.FisherState);
        Assert.True(wilds.World.RunUntil(() => worker.FisherState, 10), "He walks on the water.");
        Assert.True(wilds.World.RunUntil(() => !worker.FisherState, 10), "He swims on the sand.");
    }

    [Fact]
    public void APlaceServesOneAtATime()
    {
        using var wilds = new PlayedWilds("/Palm: { prefab: Palm }\n/Post: { AIResourceCollectorSpawnPoint: WoodCollector, at: [3 0, -3 0] }");
        wilds.Run(3);
        var workers = AIResourceCollectorFactory.Instance.ActiveProducts;
        var source = wilds.World.Find<AIResourceSource>()!;
        Assert.Single(workers, worker => source.IsReady(ResourceType.Wood, worker.GetComponent<ResourceCollector>()));
        Assert.False(source.IsReady(ResourceType.Stone, null));
    }

    [Fact]
    public void AWorkerLeavesThePalmToWhichTheArrowTurnsWhileHeFellsIt()
    {
        using var wilds = new PlayedWilds(Yard + "/Post: { AIResourceCollectorSpawnPoint: WoodCollector }");
        var palms = wilds.World.FindAll<ResourceEmitter>();
        Assert.True(wilds.World.RunUntil(() => palms.Exists(IsStruck), 30), "He does not work.");
        var (his, other) = (palms.Find(IsStruck)!, palms.Find(static palm => !IsStruck(palm))!);
        var arrow = HintArrow.Create(his.Transform.Position);
        Assert.True(wilds.World.RunUntil(() => IsStruck(other), 30), "He does not go on.");
        Assert.NotEqual(0, his.Health);

        // Where there is no other one, he takes it all the same.
        Assert.True(wilds.World.RunUntil(() => other.Health == 0 && his.Health == 0, 60), $"He leaves {his.Health} of it at {arrow.Goal}.");

        static bool IsStruck(ResourceEmitter palm) => palm.Health < BaseResourceEmitter.DefaultHealth;
    }

    [Fact]
    public void ABagWithoutEndHoldsTheLargestNumber()
    {
        const string boost = "monumentSettings: { productBoosts: [{ type: Healing, id: Endless, boost: { boostType: WorkerBonus, valueToMul: 1e30 } }] }";
        using var wilds = new PlayedWilds("/Post: { AIResourceCollectorSpawnPoint: WoodCollector }", settings: boost);
        wilds.Save.AddProductBoost("Endless");
        Assert.Equal(int.MaxValue, wilds.World.Find<AIResourceCollector>()!.CollectorResourceStorage.GetResourceLimit());
    }

    [Theory]
    [InlineData(AIResourceCollectorType.DynamicIronOreCollector, ResourceType.IronOre)]
    [InlineData(AIResourceCollectorType.FishCollector, ResourceType.None)]
    [InlineData(AIResourceCollectorType.AgateCollector, ResourceType.None)]
    [InlineData(AIResourceCollectorType.UnemployedCollector, ResourceType.None)]
    public void EachJobBringsItsGoods(AIResourceCollectorType job, ResourceType goods) => Assert.Equal(goods, AIResourceCollector.GetResourceTypeForCollector(job));

    [Fact]
    public void AWorkerSwimsOnlyInTheWater()
    {
        using var wilds = new PlayedWilds("/Post: { AIResourceCollectorSpawnPoint: FishCollector }");
        var worker = wilds.World.Find<AIResourceCollector>()!;
        worker.FisherState = true;
        wilds.Run(0.5f);
        Assert.Equal("Swim", worker.Animator.GetAnimator.CurrentState().Name);
        worker.FisherState = false;
        wilds.Run(1);
        Assert.NotEqual("Swim", worker.Animator.GetAnimator.CurrentState().Name);
    }
}
