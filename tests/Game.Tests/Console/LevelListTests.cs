namespace Tidemark.Game.Tests;

public sealed class LevelListTests
{
    [Fact]
    public void EveryLevelCanBeEnteredFromTheConsole()
    {
        using var log = new LogCapture();
        using var developer = new Developer("TestGround");
        foreach (var level in GameSettings.Instance.DebugLevels)
        {
            developer.PressHotKey();
            if (Location.Instance!.LevelName != level)
                developer.Choose("Level", level);
            developer.Press("Level", "Load");
            Assert.True(developer.World.RunUntil(() => Location.Instance?.LevelName == level && Location.WasPlayerSpawned, 10), $"{level} never came.");
            developer.World.Run(1);
            Assert.True(!log.Errors.Any(), $"{level}: {log.Errors.FirstOrDefault()}");
        }
    }

    [Theory]
    [InlineData("Territory", false)]
    [InlineData("All", true)]
    public void TheIslandIsOpenAfterThat(string button, bool isBuilt)
    {
        using var developer = new Developer();
        developer.Level.HearStory();
        developer.PressHotKey();
        developer.Press("Unlock island", button);
        developer.World.Run(1);
        Assert.True(developer.World.RunUntil(() => Location.WasPlayerSpawned, 10));
        developer.World.Run(2);
        Assert.All(IslandMissionsSet.Instance!.Receivers, site => Assert.Equal(isBuilt || GameplayConsoleWindow.IsLand(site.ProductId), site.IsFull));
    }
}
