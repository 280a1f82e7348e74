using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class SafeAreaTests
{
    [Fact]
    public void APanelKeepsOffTheNotchOfAWindowOfAnySize()
    {
        using var game = new UiBench("/Screen: { Canvas:, /Panel: { SafeArea: { expandArea: 0 0 0 20, expandPlatforms: Desktop } }, /Other: { SafeAreaCanvas: } }");
        // Half a pixel for each unit.
        game.Window.SafeArea = new Rect(new Vector2(0, 5), new Vector2(540, 920));
        game.Window.Size = new Vector2(540, 960);
        game.World.Tick();
        var panel = game.Get<Box>("Screen/Panel");
        Assert.Equal((new Vector2(0, 0), new Vector2(0, -80)), (panel.OffsetMin, panel.OffsetMax));
        Assert.Equal(new Vector2(1080, 1840), panel.Rect.Size);
    }
}
