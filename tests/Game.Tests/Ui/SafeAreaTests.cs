/*
 * Checks that a single panel and a whole canvas stay inside the window's safe area. The area is
 * given in pixels and the layout in canvas units, so each test ticks once before it compares the
 * two.
 */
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
        // At the top 960 - 920 = 40 pixels are lost, which are 80 units. The 5 pixels at the
        // bottom are 10 units, fewer than the 20 of expandArea, and the offset stops at 0.
        Assert.Equal((new Vector2(0, 0), new Vector2(0, -80)), (panel.OffsetMin, panel.OffsetMax));
        Assert.Equal(new Vector2(1080, 1840), panel.Rect.Size);
    }

    [Fact]
    public void AWholeCanvasKeepsOffItToo()
    {
        using var game = new UiBench("/Screen: { Canvas: { keepsOffNotches: true }, /Corner: { Box: { anchor: TopLeft, size: 100 100 } }, /Middle: { Box: { anchor: Center, size: 100 100 } } }");
        game.Window.SafeArea = new Rect(new Vector2(0, 0), new Vector2(540, 920));
        game.Window.Size = new Vector2(540, 960);
        game.World.Tick();
        // Half of 100 units is 25 pixels, so the corner is at 920 - 25 = 895. The middle is that
        // of the safe height: 920 / 2 = 460.
        Assert.Equal((new Vector2(25, 895), new Vector2(270, 460)), (Seen("Corner"), Seen("Middle")));

        Vector2 Seen(string widget)
        {
            var box = game.Get<Box>("Screen/" + widget);
            return game.Get<Canvas>("Screen").GetScreenPoint(box.Transform.TransformPoint(new Vector3(box.Rect.Center, 0)));
        }
    }
}
