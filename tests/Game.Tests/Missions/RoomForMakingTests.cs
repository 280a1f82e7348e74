namespace Tidemark.Game.Tests;

/// <summary>A potion is mixed from dust and poison, and mills make these of stalagmites and mushrooms.</summary>
public sealed class RoomForMakingTests : IDisposable
{
    private readonly PlayedLevel _level = new();

    private ResourceStorageContainer Bag => _level.Save.Backpack;

    public void Dispose() => _level.Dispose();

    [Theory]
    [InlineData(4)]                                         // what a single potion takes
    [InlineData(null)]                                      // what is kept of a backpack that he fills with what he comes across
    public void WhoHasRoomForTheFirstPotionIsNotSentAwayBeforeTheLast(int? room)
    {
        _level.SkipTo("UL_Collect_PotionRed");
        var wasSentAway = false;
        var player = new Player(_level, world =>
        {
            world.Tick();
            wasSentAway |= Guide.Current.AsksForRoom;
        });
        player.Begin();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 230);
        var hands = _level.Hero.GetComponentInChildren<ResourceCollector>()!;
        Bag.AddResource(ResourceType.Vegetable, room is { } free ? Bag.GetAvailablePlace(ResourceType.Vegetable) - free : hands.CountRoomFor(ResourceType.Vegetable), "test");
        var condition = MissionsManager.Instance!.CurrentMission!.Condition!;
        // A fight would end his walk.
        _level.World.FindAll<AIEnemy>().ForEach(static foe => foe.SceneObject.SetActive(false));
        Assert.Null(player.FollowArrow());
        Assert.Equal((true, false), (condition.WasPerformed, wasSentAway));
    }

    /// <summary>The mission asks for 20 planks.</summary>
    [Theory]
    [InlineData(12, false)]
    [InlineData(6, true)]
    public void WhoIsFullBringsTheWoodForAFairPartOfHisPlanksFirst(int wood, bool asksForRoom)
    {
        _level.SkipTo("Dynamic-CollectResource-WoodenPlank-20");
        new Player(_level).Begin();
        Bag.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        Bag.AddResource(ResourceType.Vegetable, 100 - wood, "test");
        Bag.AddResource(ResourceType.Wood, wood, "test");
        _level.Run(0.5f);
        Assert.Equal(asksForRoom, Guide.Current.AsksForRoom);
    }

    /// <summary>The bridge takes 16 planks of 32 wood, and 8 bricks of 16 stones.</summary>
    [Theory]
    [InlineData(0, 0, 48)]
    [InlineData(22, 18, 10)]
    [InlineData(40, 0, 16)]
    public void OtherGoodsLeaveRoomOnlyForTheWoodAndStoneThatTheHeroStillHasToFetch(int wood, int stone, int kept)
    {
        _level.BeginTask("Build_Bridge_Portal");
        Bag.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 400);
        _level.Give(ResourceType.Wood, wood);
        _level.Give(ResourceType.Stone, stone);
        _level.Run(1);
        Assert.Equal(kept, Bag.GetAvailablePlace(ResourceType.Sapphire) - _level.Hero.GetComponentInChildren<ResourceCollector>()!.CountRoomForStock(ResourceType.Sapphire, leavesAll: false));
    }
}
