namespace Tidemark.Game.Tests;

public sealed class ShortcutTests
{
    [Theory]
    [InlineData("Build_GardenShed", "Level")]
    [InlineData("Free_Princess", "Level")]
    [InlineData("Princess_Island", "Princess_Island")]
    [InlineData("DI_48_Sow_Corn", "DistantIsland_48_Farm")]
    public void TheRoadCanBeEnteredAnywhere(string mission, string island)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        Assert.Equal(island, Location.Instance!.LevelName);
        Assert.Equal(mission == island ? MissionsManager.Instance!.Missions[0].Id : mission, MissionsManager.Instance!.CurrentMission!.Id);
        Assert.Empty(log.Errors);
    }
}
