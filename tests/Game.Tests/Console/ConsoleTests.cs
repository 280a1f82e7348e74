namespace Tidemark.Game.Tests;

/// <summary>The console in the running game.</summary>
public sealed class ConsoleTests
{
    [Fact]
    public void ADeveloperOpensItGivesHimselfGoodsChangesTheLevelAndPlaysOn()
    {
        using var log = new LogCapture();
        using var developer = new Developer();
        developer.PressHotKey();
        Assert.True(developer.Console!.IsOpen);
        var time = developer.World.Clock.Time;
        developer.World.Run(1);
        Assert.Equal(time, developer.World.Clock.Time);

        developer.Choose("Money", "Stone");
        developer.Press("Money", "Add");
        Assert.Equal(100_000 + GameSettings.Instance.StartingMoney, developer.Save.GetMoney());
        developer.PressHotKey();
        Assert.False(developer.Console.IsOpen);
        Assert.False(developer.World.Clock.IsPaused);

        developer.PressHotKey();
        developer.Choose("Level", "TestGround");
        developer.Press("Level", "Load");
        Assert.True(developer.World.RunUntil(() => Location.Instance?.LevelName == "TestGround" && Location.WasPlayerSpawned, 10));
        Assert.False(developer.Console.IsOpen);
        Assert.False(developer.World.Clock.IsPaused);
        // The princess was still speaking.
        developer.Level.HearStory();
        developer.Level.WakeUp();
        var place = developer.Level.Hero.Position;
        developer.Level.Walk(Key.Up, 1);
        Assert.NotEqual(place, developer.Level.Hero.Position);
        Assert.Empty(log.Errors);
    }

    [Fact]
    public void NobodyOpensItInANormalRun()
    {
        using var developer = new Developer(isTest: false);
        developer.PressHotKey();
        Assert.Null(developer.Console);
        Assert.Null(developer.World.Find<ConsoleView>(includeInactive: true));
        Assert.False(developer.World.Clock.IsPaused);
    }
}
