using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

/// <summary>A stretch of the road on one of the wild islands. Each island has a class of its own, so that they are played side by side.</summary>
public abstract class WildRoad(ITestOutputHelper output)
{
    protected const int Missions = 12;                      // of each island
    private const double LongestWait = 90;                  // seconds between two rewards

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
        }
        // Who has done everything sails home.
        if (MissionsManager.Instance!.CurrentMission is null)
            player.Sail(GameSaveData.LevelName);
        Assert.True(player.LongestWait.Seconds < LongestWait, $"{player.LongestWait}");
    }
}
