namespace Tidemark.Game.Tests;

public sealed class PrologueRestartTests
{
    [Fact]
    public void WhoseGameIsKilledInASceneGoesOnThere()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel(hasPrologue: true);
        new Player(level).PlayPrologue(interrupt: () =>
        {
            var scene = Location.Instance!.LevelName;
            level.World.ReportPause(true);
            level.Restart(isKilled: true);
            Assert.Equal(scene, Location.Instance!.LevelName);
        });
        Assert.Equal("Level", Location.Instance!.LevelName);
        Assert.Empty(log.Errors);
    }
}
