using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

/// <summary>Frostwake from the landing to its last mission in pieces that run side by side, and a stretch of each other island.</summary>
public sealed class WildIslandTests(ITestOutputHelper output)
{
    private const double LongestWait = 90;                  // seconds between two rewards

    [Theory]
    [InlineData("DistantIsland_49_Winter", 4)]
    [InlineData("DI_49_Thaw_Sailor", 3)]
    [InlineData("DI_49_Clear_Cave", 1)]
    [InlineData("DI_49_Thaw_Mammoth", 2)]
    [InlineData("DI_49_Build_Monument", 2)]
    [InlineData("DI_50_Water_Field_2", 1)]
    [InlineData("DI_51_Close_Grave_1", 1)]
    public void APlayerDoesWhatNobodyElseAsksOfHim(string mission, int count)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        var player = new Player(level);
        player.Begin();
        for (var i = 0; i < count; i++)
        {
            player.PlayMission();
            output.WriteLine(player.ToString());
            Assert.Empty(log.Errors);
        }
        Assert.True(player.LongestWait.Seconds < LongestWait, $"{player.LongestWait}");
    }
}
