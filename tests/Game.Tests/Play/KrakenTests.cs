namespace Tidemark.Game.Tests;

public sealed class KrakenTests
{
    [Fact]
    public void APlayerGoesThroughTheDrownedCave()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("Complete_Princess_Cave");
        var player = new Player(level);
        player.Begin();
        player.PlayMission();
        Assert.True(level.Save.PrincessCaveCompleted);
        Assert.Equal("Princess_Kraken", level.World.Find<GateToKrakenCave>()!.TargetLevel);
        Assert.Empty(log.Errors);
    }
}
