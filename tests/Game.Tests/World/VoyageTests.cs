namespace Tidemark.Game.Tests;

public sealed class VoyageTests
{
    private const string Home = GameSaveData.LevelName, CoralCrown = "Princess_Island";

    [Fact]
    public void TheShipSailsToCoralCrownAndHome()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("Free_Princess");
        var player = new Player(level);
        player.Begin();
        player.Sail(CoralCrown);
        player.Rest(1);
        Assert.Equal(CoralCrown, level.Save.CurrentLocation);
        var pier = level.Hero.Position;
        player.Sail(Home);
        player.Rest(1);
        Assert.Equal(Home, level.Save.CurrentLocation);
        // Nobody asks him about an island that he knows.
        player.Sail(CoralCrown);
        player.Rest(1);
        Assert.NotEqual(pier, level.Hero.Position);
        Assert.Empty(log.Errors);
    }
}
