using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class CaveRoadTests(ITestOutputHelper output)
{
    [Theory]
    [InlineData("CompleteCave_1", 7)]
    [InlineData("CompleteCave_2", 1)]
    public void APlayerGoesThroughTheCavesAndOn(string mission, int count)
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        if (count == 1)
            level.Save.CompleteOneOfFirstCaves("Cave_01_Roots");
        var player = new Player(level);
        player.Begin();
        for (var i = 0; i < count; i++)
        {
            player.PlayMission();
            output.WriteLine(player.ToString());
            Assert.Empty(log.Errors);
        }
    }
}
