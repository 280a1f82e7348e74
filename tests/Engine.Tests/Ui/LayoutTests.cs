/*
 * Checks how rows, columns, grids, blocks and aspect keepers place their children and fit their
 * own size to them. Tests write a list as scene text, let TestScreen lay it out, and compare
 * places as "x y width height" in canvas units from the top left. After a change they run a tick
 * or call Ui.Layout, because the new places are worked out there.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class LayoutTests
{
    /// <summary>
    /// Only the later lines carry their indent, since the first is put behind an indent that is
    /// already there. The sizes differ on both axes, so a mix-up of axis or order shows.
    /// </summary>
    private const string Three = "/A: { Box: { size: 100 50 } }\n  /B: { Box: { size: 200 80 } }\n  /C: { Box: { size: 50 100 } }";

    /// <summary>
    /// A row stands left and in the middle by default: (880 - 50) / 2 = 415. A column stands at the
    /// top, centred. TopRight starts at 1000 - 350 = 650, and BottomLeft at 880 - 10 - 230 = 640. A
    /// grid without a cell size shares the width and makes squares: (1000 - 10) / 2 = 495. Blocks
    /// take the full width here.
    /// </summary>
    [Theory]
    [InlineData("Row: { spacing: 10, padding: 20 }", "20 415 100 50", "130 400 200 80", "340 390 50 100")]
    [InlineData("Row: { align: TopRight }", "650 0 100 50", "750 0 200 80", "950 0 50 100")]
    [InlineData("Column: { spacing: 10, padding: 20 }", "450 20 100 50", "400 80 200 80", "475 170 50 100")]
    [InlineData("Column: { align: BottomLeft, padding: 5 10 }", "5 640 100 50", "5 690 200 80", "5 770 50 100")]
    [InlineData("Grid: { cell: 300 200, spacing: 10 }", "0 0 300 200", "310 0 300 200", "620 0 300 200")]
    [InlineData("Grid: { cell: 300 200, columns: 2, spacing: 10, align: Top }", "195 0 300 200", "505 0 300 200", "195 210 300 200")]
    [InlineData("Grid: { columns: 2, spacing: 10 }", "0 0 495 495", "505 0 495 495", "0 505 495 495")]
    [InlineData("Blocks: { spacing: 10 }", "0 0 1000 50", "0 60 1000 80", "0 150 1000 100")]
    public void ItemsStandInOrder(string layout, string a, string b, string c)
    {
        using var screen = new TestScreen($"/List:\n  Box: {{ anchor: TopLeft, size: 1000 880 }}\n  {layout}\n  {Three}");
        Assert.Equal([a, b, c], new[] { "List/A", "List/B", "List/C" }.Select(screen.PlaceOf));
    }

    /// <summary>
    /// The least sizes add up to 200 and the preferred ones to 350. At 1000 the 650 left over are
    /// split 10 to 3, so B gets 150 + 500 and C 100 + 150. At 275 half of the step from 200 to 350
    /// is there, so both stand halfway. At 100 the items run over the edge.
    /// </summary>
    [Theory]
    [InlineData(1000, "0 100", "100 650", "750 250")]       // what is left goes to the flexible ones by weight
    [InlineData(350, "0 100", "100 150", "250 100")]        // just what they prefer
    [InlineData(275, "0 100", "100 100", "200 75")]         // halfway between least and preferred
    [InlineData(100, "0 100", "100 50", "150 50")]          // never less than the least
    public void SizesGrowFromLeastToPreferredToAllThereIs(int width, string a, string b, string c)
    {
        using var screen = new TestScreen($$"""
            /List:
              Box: { anchor: TopLeft, size: {{width}} 100 }
              Row: { align: TopLeft }
              /A: { Box: { size: 100 100 } }
              /B: { LayoutItem: { min: 50 -1, preferred: 150 -1, flexible: 10 -1 } }
              /C: { LayoutItem: { min: 50 -1, preferred: 100 -1, flexible: 3 -1 } }
            """);
        var places = new[] { "A", "B", "C" }.Select(name => screen.PlaceOf($"List/{name}").Split(' ')).Select(place => $"{place[0]} {place[2]}");
        Assert.Equal([a, b, c], places);
    }

    [Fact]
    public void InactiveAndAnchoredChildrenTakeNoPart()
    {
        using var screen = new TestScreen("""
            /List:
              Box: { anchor: TopLeft, size: 500 0 }
              Column: { padding: 10, fitsHeight: true }
              /A: { Box: { size: 0 50 } }
              /Hidden: { active: false, Box: { size: 0 1000 } }
              /Close: { Box: { anchor: TopRight, size: 90 90, offset: 20 20 } }
              /B: { Box: { size: 0 70 } }
            """);
        // The height is 10 + 50 + 70 + 10 = 140. Close has an anchor of its own, so it neither
        // adds to the column nor is moved by it: 500 - 90 + 20 = 430.
        Assert.Equal(["0 0 500 140", "10 10 480 50", "430 -20 90 90", "10 60 480 70"],
            new[] { "List", "List/A", "List/Close", "List/B" }.Select(screen.PlaceOf));

        // Switching on, switching off and reordering must each lead to a new layout: B is now
        // first, and 10 + 70 + 1000 + 10 = 1090.
        screen.Root.Find("List/Hidden")!.SetActive(true);
        screen["List/A"].SceneObject.SetActive(false);
        screen["List/B"].Transform.SiblingIndex = 0;
        screen.World.Tick();
        Assert.Equal(["0 0 500 1090", "10 10 480 70", "10 80 480 1000"], new[] { "List", "List/B", "List/Hidden" }.Select(screen.PlaceOf));
    }

    [Fact]
    public void FitsReachThroughAllLevelsInOneTick()
    {
        using var screen = new TestScreen("""
            /Panel:
              Box: { anchor: TopLeft }
              Column: { padding: 10, fitsWidth: true, fitsHeight: true }
              /Line:
                Row: { spacing: 5 }
                /Icon: { Box: { size: 60 60 } }
                /Name: { Box: { size: 200 40 } }
              /Plain:
                Box: { size: 100 100 }
                /Inner: { Box: { anchor: TopLeft }, Column: { fitsWidth: true, fitsHeight: true }, /X: { Box: { size: 30 30 } } }
            """);
        // The line needs 60 + 5 + 200 = 265 by 60, and the padding adds 20 to each axis: 285 by 60
        // + 100 + 20 = 180.
        Assert.Equal("0 0 285 180", screen.PlaceOf("Panel"));
        screen["Panel/Line/Name"].Size = new Vector2(400, 90);
        screen["Panel/Plain/Inner/X"].Size = new Vector2(50, 50);
        screen.World.Tick();
        // The wider name must pass through Line to Panel in the same tick: 60 + 5 + 400 + 20 =
        // 485. Inner grows only within Plain, whose size is its own, and moves with it to (485 -
        // 100) / 2 = 192.5.
        Assert.Equal(["0 0 485 210", "10 10 465 90", "192.5 100 50 50"], new[] { "Panel", "Panel/Line", "Panel/Plain/Inner" }.Select(screen.PlaceOf));
    }

    /// <summary>
    /// An object without any size takes what is left. Along the row the gap gets 500 - 100 = 400,
    /// but the line stays as high as its tallest sized child, 60, and the remaining 440 go to Rest.
    /// </summary>
    [Fact]
    public void AGapFillsItsRowWithoutMakingItHigher()
    {
        using var screen = new TestScreen("""
            /List:
              Box: { anchor: TopLeft, size: 500 500 }
              Column:
              /Line: { Row:, /A: { Box: { size: 50 60 } }, /Gap:, /B: { Box: { size: 50 40 } } }
              /Rest:
            """);
        Assert.Equal(["0 0 500 60", "50 0 400 60", "450 10 50 40", "0 60 500 440"],
            new[] { "List/Line", "List/Line/Gap", "List/Line/B", "List/Rest" }.Select(screen.PlaceOf));
    }

    /// <summary>
    /// The preferred 520 by 460 of Hero serves as height when stacked and as width side by side. In
    /// the tall window List starts at 44 + 460 + 32 = 536 and gets 1680 - 44 - 536 = 1100; in the
    /// wide one it starts at 44 + 520 + 32 = 596 and gets 920.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, "44 44 872 460", "44 536 872 1100")]
    [InlineData(1920, 1080, "44 44 520 872", "596 44 920 872")]
    public void BlocksStandAboveEachOtherOrSideBySide(int width, int height, string hero, string list)
    {
        const string Panel = """
            /Panel:
              Box: { anchor: TopLeft, size: 960 1680, wide: { size: 1560 960 } }
              Blocks: { padding: 44, spacing: 32 }
              /Hero: { LayoutItem: { preferred: 520 460 } }
              /List: { LayoutItem: { flexible: 1 } }
            """;
        using var screen = new TestScreen(Panel, width, height);
        Assert.Equal([hero, list], new[] { "Panel/Hero", "Panel/List" }.Select(screen.PlaceOf));
        // The same after the window was turned there and back.
        screen.Window.Size = new Vector2(height, width);
        screen.World.Tick();
        Assert.NotEqual(hero, screen.PlaceOf("Panel/Hero"));
        screen.Window.Size = new Vector2(width, height);
        screen.World.Tick();
        Assert.Equal([hero, list], new[] { "Panel/Hero", "Panel/List" }.Select(screen.PlaceOf));
    }

    /// <summary>
    /// The ratio is width by height. Inside the square of 1000 the longer side fits; with covers
    /// the shorter one does, so the width is 2000 and 500 stick out on each side.
    /// </summary>
    [Theory]
    [InlineData("{ ratio: 2 }", "0 250 1000 500")]
    [InlineData("{ ratio: 0.5 }", "250 0 500 1000")]
    [InlineData("{ ratio: 2, covers: true }", "-500 0 2000 1000")]
    public void AnAspectIsKeptInsideOrAround(string aspect, string place)
    {
        using var screen = new TestScreen($"/A:\n  Box: {{ anchor: TopLeft, size: 1000 1000 }}\n  /B: {{ Box: {{ anchor: Stretch }}, KeepAspect: {aspect} }}");
        Assert.Equal(place, screen.PlaceOf("A/B"));
    }

    [Fact]
    public void AnItemMayLeaveWhileItsRowIsLaidOut()
    {
        using var screen = new TestScreen("/List:\n  Box: { anchor: TopLeft, size: 500 100 }\n  Row: {}\n  /A: { LayoutItem: { flexible: 1 } }\n  /B: { LayoutItem: { flexible: 1 } }");
        var (list, first, second) = (screen["List"], screen["List/A"], screen["List/B"].Transform);
        // This runs in the middle of the layout, when A has grown from 250 to 300. B then leaves
        // its row, and A must get the full 600 within the same tick.
        first.Resized += () => second.SetParent(null);
        list.Size = new Vector2(600, 100);
        screen.World.Tick();
        Assert.Equal(600, first.Rect.Width);
    }

    [Fact]
    public void SizesCanBeReadRightAfterAChange()
    {
        using var screen = new TestScreen("/List:\n  Box: { anchor: TopLeft, size: 500 0 }\n  Column: { fitsHeight: true }\n  /A: { Box: { size: 0 50 } }");
        var copy = screen.World.Instantiate(screen["List/A"], screen["List"].Transform);
        // Layout does at once what a tick would do, so the fitted height 50 + 50 and the width of
        // the copy can be read on the next line.
        screen.World.Ui.Layout(screen["List"]);
        Assert.Equal((100, 500), (screen["List"].Rect.Height, copy.Rect.Width));
    }
}
