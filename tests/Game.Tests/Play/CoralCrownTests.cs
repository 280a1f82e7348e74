using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class CoralCrownTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData("Princess_Island", 4)]
    [InlineData("Build_Trader", 4)]
    [InlineData("Build_Fountain", 5)]
    [InlineData("Build_Bridge_Cave", 2)]
    public void APlayerFollowsTheRoadAndStartsTheGameAnewAfterEachMission(string mission, int count)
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
