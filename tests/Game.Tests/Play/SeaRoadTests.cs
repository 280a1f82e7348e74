using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class SeaRoadTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData("Dynamic-PurchaseCell-Cell_11", 3)]
    [InlineData("Upgrade_Axe_5", 5)]
    public void APlayerComesToARodAChartAndAShip(string mission, int count)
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
