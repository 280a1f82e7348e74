using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>What fits into a backpack that is full, or more than full, and what the player reads where nothing does.</summary>
public sealed class FullBackpackTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    private ResourceStorageContainer Bag => _level.Save.Backpack;
    private static Guide Card => Guide.Current;

    public void Dispose() => _level.Dispose();

    [Fact]
    public void AGiftBeyondTheLimitKeepsNobodyFromWhatHisTaskLacksUntilItIsGone()
    {
        Begin("DI_54_Build_Factory");
        foreach (var part in MissionsManager.Instance!.CurrentMission!.Condition!.WantedGoods)
            Bag.AddResource(part.Type, part.Type == ResourceType.Grain ? part.Count - 30 : part.Count, "test");
        var grain = Bag.GetResource(ResourceType.Grain);
        Bag.ResourcesLimit = Bag.ResourcesTotal;
        _level.Run(0.5f);
        Assert.True(Card.AsksForRoom || Card.SendsThere);
        Bag.AddResource(ResourceType.Burger, 20, "test", force: true);
        _level.Run(0.5f);
        Assert.False(Card.AsksForRoom || Card.SendsThere);

        Drop(ResourceType.Grain, 10);
        Drop(ResourceType.Bamboo, 10);
        Assert.Equal((grain + 10, 0), (Bag.GetResource(ResourceType.Grain), Bag.GetResource(ResourceType.Bamboo)));
        Bag.RemoveResource(ResourceType.Burger, 20, "test");
        Bag.ResourcesLimit = Bag.ResourcesTotal;
        _level.Run(0.5f);
        Assert.True(Card.AsksForRoom || Card.SendsThere);
        Drop(ResourceType.Grain, 10);
        Assert.Equal(grain + 10, Bag.GetResource(ResourceType.Grain));

        Bag.AddResource(ResourceType.Burger, 20, "test", force: true);
        Drop(ResourceType.Grain, 50);
        Assert.Equal(grain + 30, Bag.GetResource(ResourceType.Grain));
    }

    /// <summary>The site lacks planks. Without the gift that overfills his backpack, the hero would have to bring wood first.</summary>
    [Theory]
    [InlineData(0, "In")]
    [InlineData(20, "Out")]
    public void AMillHandsOutToWhoIsOverfullOfGifts(int given, string place)
    {
        Begin("Build_StoneFactory");
        var mill = Mills.Find(ResourceType.WoodenPlank)!;
        mill.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!.AddResource(ResourceType.WoodenPlank, 5);
        Bag.AddResource(ResourceType.Wood, 50, "test");
        Bag.ResourcesLimit = 50;
        Bag.AddResource(ResourceType.Burger, given, "test", force: true);
        Assert.Equal(mill.SceneObject.Find(place)!.Transform, MillWork.FindPad(mill));
        _level.Visit(mill.SceneObject.Find("Out")!.Transform);
        _level.Run(3);
        Assert.Equal(given > 0 ? 5 : 0, Bag.GetResource(ResourceType.WoodenPlank));
    }

    [Fact]
    public void WhoIsTooFullForAPotionIsLedToTheLabWithWhatItIsMixedOf()
    {
        Begin("UL_Collect_PotionRed");
        var lab = Mills.Find(ResourceType.PotionRed)!;
        var shelf = lab.SceneObject.GetComponentInChildren<ResourceSender>()!;
        shelf.ResourceStorage.AddResource(ResourceType.PotionRed, 1);
        Bag.AddResource(ResourceType.Poison, 100, "test");
        Bag.ResourcesLimit = 101;
        Assert.Equal(shelf.ResourceStorage.Transform, MillWork.FindPad(lab));
        Bag.ResourcesLimit = 100;
        _level.Visit(MillWork.FindPad(lab));
        Assert.True(_level.World.RunUntil(() => Bag.GetResource(ResourceType.Poison) < 100, 3), "Nobody takes the poison.");
    }

    /// <summary>The player has just read the same about other goods.</summary>
    [Theory]
    [InlineData(0, "backpack_full_key")]
    [InlineData(20, "backpack_full_arrow_key")]             // for the mill that makes the dust
    public void WhoGetsNothingOfWhatHisTaskNeedsReadsWhyAtEachStore(int stalagmites, string says)
    {
        Begin("UL_Collect_PotionRed");
        Bag.ResourcesLimit = 200;
        Bag.AddResource(ResourceType.Stalagmite, stalagmites, "test");
        Bag.AddResource(ResourceType.Vegetable, 200 - stalagmites, "test");
        var store = Nearest.Factory(ResourceType.Poison)!.SceneObject.Find("Out")!;
        store.GetComponent<ResourceStorage>()!.AddResource(ResourceType.Poison, 3);
        UIInventoryButton.Instance!.HaveNoPlace(ResourceType.Vegetable);
        Assert.True(_level.World.RunUntil(() => MessageInfoFactory.Instance.ActiveProducts.Count == 0, 10));
        for (var visit = 0; visit < 2; visit++)
        {
            _level.Visit(store.Transform);
            Assert.True(_level.World.RunUntil(() => IsTold(says), 1.5f), $"Nobody tells him on visit {visit}.");
            _level.Hero.GetComponent<NavAgent>()!.Warp(store.Transform.Position - 6 * Vector3.UnitZ);
            _level.Run(4);
        }
    }

    [Fact]
    public void WhoGetsNothingAtAStoreBecauseHisTaskNeedsTheRoomReadsThatEachTime()
    {
        Begin("Build_SapphireMine");
        Bag.ResourcesLimit = 200;
        Bag.AddResource(ResourceType.Vegetable, 190, "test");
        var store = Nearest.Factory(ResourceType.StoneBrick)!.SceneObject.Find("Out")!;
        store.GetComponent<ResourceStorage>()!.AddResource(ResourceType.StoneBrick, 3);
        for (var visit = 0; visit < 2; visit++)
        {
            _level.Visit(store.Transform);
            Assert.True(_level.World.RunUntil(static () => IsTold("room_for_task_key"), 1.5f), $"Nobody tells him on visit {visit}.");
            Assert.Equal(0, Bag.GetResource(ResourceType.StoneBrick));
            _level.Warp(store.Transform.Position - 6 * Vector3.UnitZ);
            _level.Run(4);
        }
    }

    /// <summary>A quarter of the backpack at most is left for the task.</summary>
    [Theory]
    [InlineData("UL_Kill_Spiders", 100)]
    [InlineData("DI_54_Build_Factory", 75)]
    public void OnlyATaskThatLacksGoodsKeepsRoomAndThatIsSaidOnceBesideWhatIsLeft(string mission, int taken)
    {
        Begin(mission);
        Bag.ResourcesLimit = 100;
        Bag.AddResource(ResourceType.Burger, 70, "test");
        Drop(ResourceType.Vegetable, 50);
        Assert.Equal((taken, taken < 100), (Bag.ResourcesTotal, IsTold("room_for_task_key")));
        _level.Run(5);
        Assert.False(_level.World.RunUntil(static () => IsTold("room_for_task_key"), 30), "He is told again and again.");
        Drop(ResourceType.Fruit, 10);
        Assert.Equal(taken < 100, IsTold("room_for_task_key"));
    }

    private static bool IsTold(string key) => MessageInfoFactory.Instance.ActiveProducts.Any(tip =>
        tip.GetComponentsInChildren<Text>().Any(text => text.Value.Contains(LocalizationService.Instance.GetLocalizedString(key), StringComparison.Ordinal)));

    private void Begin(string mission)
    {
        _level.SkipTo(mission);
        new Player(_level).Begin();
        _level.Run(8);
        foreach (var type in Bag.GetResourceTypes())
            Bag.RemoveResource(type, int.MaxValue, "test");
        Bag.ResourcesLimit = 500;
    }

    private void Drop(ResourceType type, int amount)
    {
        Resource.Create(type, _level.Hero.Position, amount, ResourceBehaviourType.Default, "test");
        _level.Run(2);
    }
}
