using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

/// <summary>A stretch of the road for a player who leaves the game after each mission. Each place has a class of its own, so that they are played side by side.</summary>
public abstract class RestartedRoad(ITestOutputHelper output)
{
    protected void Play(string mission, int count)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        for (var i = 0; i < count; i++)
        {
            player.PlayMission();
            output.WriteLine($"{player}");
            Assert.Empty(log.Errors);
            level.Restart();
            player.Begin();
        }
    }
}
