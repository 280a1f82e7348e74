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
}
