using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class HollowTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData("UndergroundLevel", 5)]
    [InlineData("UL_Collect_MagicDust", 5)]
    [InlineData("UL_Open_Snail", 5)]
    [InlineData("UL_Open_Crown", 6)]
    [InlineData("Unlock_Level_Progress_3", 3)]
    public void APlayerWakesTheStarsAndFreesTheTides(string mission, int count)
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
            level.Restart();
            player.Begin();
        }
    }
}
