using Newtonsoft.Json;

namespace Tidemark.Game.Tests;

public sealed class SameChanceTests
{
    [Fact]
    public async Task TheSameChanceLeadsToTheSameSave()
    {
        // Side by side, since each world has its own thread.
        var saves = await Task.WhenAll(Task.Run(PlayFirstTen), Task.Run(PlayFirstTen));
        Assert.Equal(saves[0], saves[1]);

        static string PlayFirstTen()
        {
            using var level = new PlayedLevel(seed: 7);
            var player = new Player(level);
            player.Begin();
            for (var i = 0; i < 10; i++)
                player.PlayMission();
            return JsonConvert.SerializeObject(level.Save, Formatting.Indented, SaveFormat.CreateSettings());
        }
    }
}
