namespace Tidemark.Game.Tests;

/// <summary>What fits into a backpack that is full, or more than full.</summary>
public sealed class FullBackpackTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    private ResourceStorageContainer Bag => _level.Save.Backpack;
    private MissingGoods Card => _level.World.Find<MissingGoods>()!;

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

    /// <summary>The site lacks planks. Without a gift he would have to bring wood first.</summary>
    [Theory]
    [InlineData(0, "In")]
    [InlineData(20, "Out")]
    public void AMillHandsOutToWhoIsOverfullOfGifts(int given, string place)
    {
        Begin("Build_StoneFactory");
        var mill = Nearest.Factory(ResourceType.WoodenPlank)!;
        mill.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!.AddResource(ResourceType.WoodenPlank, 5);
        Bag.AddResource(ResourceType.Wood, 50, "test");
        Bag.ResourcesLimit = 50;
        Bag.AddResource(ResourceType.Burger, given, "test", force: true);
        Assert.Equal(mill.SceneObject.Find(place)!.Transform, mill.WorkPlace);
        _level.Visit(mill.SceneObject.Find("Out")!.Transform);
        _level.Run(3);
        Assert.Equal(given > 0 ? 5 : 0, Bag.GetResource(ResourceType.WoodenPlank));
    }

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
