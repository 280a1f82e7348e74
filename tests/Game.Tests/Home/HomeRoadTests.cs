namespace Tidemark.Game.Tests;

public sealed class HomeRoadTests
{
    [Fact]
    public void APlayerBuildsHisHouseSweepsItAndPutsABedThere()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseHome");
        var player = new Player(level);
        player.Begin();
        string[] missions = ["PurchaseHome", "Buy_HomeProduct_Bed", "Place_HomeProduct_Bed"];
        Assert.Equal(missions, missions.Select(_ => player.PlayMission()));
        player.Travel();
        Assert.Equal(GameSaveData.LevelName, level.Save.CurrentLocation);
        Assert.Contains("Tropical_Bed_Brown", level.Save.GetRoom(HomeRoomType.DefaultRoom).InteriorObjects.Keys);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void TheArrowLeadsToTheHeapsBeforeTheFurniture()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Buy_HomeProduct_Bed");
        var player = new Player(level);
        player.Begin();
        player.ChangeHouse(goesIn: true);
        player.Rest(3);
        var heaps = HomeRoomSet.Instance!.CurrentRoom!.GetComponentsInChildren<TrashResourceEmitter>();
        Assert.Equal(3, heaps.Count);
        while (heaps.Find(heap => heap.Transform.Position == level.World.Find<HintArrow>()!.Goal) is { } heap)
        {
            heaps.Remove(heap);
            level.WalkTo(heap.Transform.Position.X, heap.Transform.Position.Z - 1.2f);
            Assert.True(player.Wait(() => !heap.SceneObject.IsActive, 5), "It is not swept away.");
        }
        Assert.Empty(heaps);
        Assert.NotNull(level.World.Find<HintArrow>());
    }
}
