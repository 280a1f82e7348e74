using Tidemark.Desktop.Commands;
using Tidemark.Desktop.Play;
using Tidemark.Game;

namespace Tidemark.Desktop.Tests;

public sealed class LuckTests
{
    [Theory]
    [InlineData(null, null, false)]
    [InlineData(null, "walk.txt", true)]                    // a tool shows the same again
    [InlineData(5, null, true)]
    public void EachStartHasItsOwn(int? seed, string? script, bool isSame)
    {
        float Draw(int second)
        {
            var options = new Options { Seed = seed, Script = script };
            using var world = WorldMaker.Make(new ContentLibrary(typeof(GameStart).Assembly), options, new Platform(), new DateTime(2030, 1, 1, 0, 0, second));
            return world.Random.Value();
        }
        Assert.Equal(isSame, Draw(1) == Draw(2));
    }
}
