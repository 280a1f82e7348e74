/*
 * Exercises a scroll view through the headless screen: dragging, gliding, the wheel, scrolling
 * from code, and what stays visible, touchable or unbuilt. Tests send input by way of World.Ui or
 * World.Input, let the world tick, and then read how far the content has moved. The expected
 * numbers follow from the row sizes written in the content. xUnit makes a new instance for each
 * test, so the shared field is a fresh screen each time; two tests build a screen of their own
 * because they need other rows.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class ScrollViewTests : IDisposable
{
    /// <summary>
    /// Ten rows of 200 with nine gaps of 10 are 2090 high and the window is 1000, so the list ends
    /// at 1090. Row n begins at (n - 1) * 210. A change here changes the numbers in the tests
    /// below.
    /// </summary>
    private readonly TestScreen _screen = new("""
        /View:
          Box: { anchor: Center, size: 500 1000 }
          ScrollView: { content: /Rows }
          /Rows:
            Column: { spacing: 10 }
            /Row: { Box: { size: 0 200 }, Image:, Button:, at: [0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0] }
        """);

    private ScrollView View => _screen.Find<ScrollView>("View");
    /// <summary>
    /// 0 at the start of the list, 1090 at its end, and negative while the list is pulled down past
    /// its start.
    /// </summary>
    private float Scrolled => View.Content.Position.Y;

    public void Dispose() => _screen.Dispose();

    [Fact]
    public void TheContentFollowsTheFingerAndGlidesOn()
    {
        var clicks = 0;
        _screen.Find<Button>("View/Rows/Row 2").Clicked += () => clicks++;
        // The window begins 460 below the top of the screen, (1920 - 1000) / 2, so Row 2 covers
        // 670 to 870 and the finger lands on its button.
        _screen.World.Ui.Press(_screen["View/Rows/Row 2"], _screen.Pixel(540, 800));
        // The first 20 units only turn the press into a drag, so the content counts from 780 and
        // has moved by 80 at 700.
        for (var y = 800; y >= 700; y -= 20)
        {
            _screen.World.Ui.DragTo(_screen.Pixel(540, y));
            _screen.World.Tick();
        }
        Assert.Equal(80, Scrolled, 1);                      // from where the drag began
        _screen.World.Ui.Release();
        _screen.World.Run(0.5f);
        Assert.InRange(Scrolled, 150, 600);
        _screen.World.Run(5);
        // The glide has run out, and a press that became a drag does not count as a click on the
        // button it began on.
        Assert.Equal((Vector2.Zero, 0), (View.Velocity, clicks));
    }

    /// <summary>
    /// The direction of the swipe decides who gets it. The slider is 500 wide and begins at 290, so
    /// 440 is its value of 3, and 300 further to the right is (740 - 290) / 500, which is 9 of 10.
    /// Swiped upwards, it keeps its 3 and the list moves.
    /// </summary>
    [Theory]
    [InlineData(0, -300, 3, true)]
    [InlineData(300, 0, 9, false)]
    public void ASwipeThatBeginsOnASliderScrollsOrSets(float aside, float up, float value, bool isScrolled)
    {
        using var screen = new TestScreen("""
            /View:
              Box: { anchor: Center, size: 500 1000 }
              ScrollView: { content: /Rows }
              /Rows:
                Column: { spacing: 10 }
                /Row: { Box: { size: 0 200 }, Image:, Slider: { value: 3, max: 10, isWhole: true }, at: [0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0] }
            """);
        screen.World.Ui.Press(screen["View/Rows/Row 2"], screen.Pixel(440, 800));
        // Ten moves of 30 units. The limit is a little over 1 because adding 0.1f ten times does
        // not give exactly 1, and the last move must not be lost.
        for (var share = 0.1f; share <= 1.01f; share += 0.1f)
            screen.World.Ui.DragTo(screen.Pixel(440 + share * aside, 800 + share * up));
        Assert.Equal((value, isScrolled), (screen.Find<Slider>("View/Rows/Row 2").Value, screen.Find<ScrollView>("View").Content.Position.Y > 200));
        screen.World.Ui.Release();
    }

    [Fact]
    public void BeyondItsEndItGivesALittleAndComesBack()
    {
        _screen.World.Ui.Press(_screen["View"], _screen.Pixel(540, 600));
        _screen.World.Ui.DragTo(_screen.Pixel(540, 620));
        // The finger goes 300 further down, but the content may follow by 200 at the most, since
        // it is already at its start.
        _screen.World.Ui.DragTo(_screen.Pixel(540, 920));
        Assert.InRange(Scrolled, -200, -50);
        _screen.World.Ui.Release();
        _screen.World.Run(2);
        Assert.Equal(0, Scrolled, 1);
    }

    [Fact]
    public void TheWheelScrollsUpToTheEnd()
    {
        _screen.World.Input.Scroll(new Vector2(0, -1), _screen.Pixel(540, 960));
        _screen.World.Run(1);
        Assert.InRange(Scrolled, 100, 200);
        // At 100 or more for one notch, twenty would go 2000 or further, so the list has to stop
        // at its end.
        for (var i = 0; i < 20; i++)
            _screen.World.Input.Scroll(new Vector2(0, -1), _screen.Pixel(540, 960));
        _screen.World.Run(2);
        // The normalized position runs against the content: 1 is the start of the list and 0 its
        // end.
        Assert.Equal((1090, 0), (MathF.Round(Scrolled), MathF.Round(View.NormalizedPosition.Y, 2)));
    }

    [Fact]
    public void CodeScrollsToAPlaceOrAnElement()
    {
        View.NormalizedPosition = new Vector2(0, 0.5f);
        Assert.Equal(545, Scrolled, 1);
        View.Show(_screen["View/Rows/Row 10"]);
        Assert.Equal(1090, Scrolled, 1);
        View.Show(_screen["View/Rows/Row"]);
        Assert.Equal(0, Scrolled, 1);
    }

    [Fact]
    public void AnElementIsShownBelowWhatLiesOverTheEndOfTheList()
    {
        _screen.Find<LineLayout>("View/Rows").Padding = new Edges(0, 150, 0, 50);
        // Going to the last row first puts Row 4 above the window, so that it is approached from
        // below.
        View.Show(_screen["View/Rows/Row 10"]);
        View.Show(_screen["View/Rows/Row 4"]);
        // The rows above it are 630 high.
        Assert.Equal(630, Scrolled, 1);
        // With 150 of padding Row 4 begins at 780 and stands right under the covered strip. Row 3
        // ends at 770, which is 140 into the window and so still within that strip.
        Assert.Equal((true, false), (View.Shows(_screen["View/Rows/Row 4"]), View.Shows(_screen["View/Rows/Row 3"])));
    }

    /// <summary>If a part of the list is too long for the window, scrolling to a button shows only the row of that.</summary>
    [Theory]
    [InlineData("Shelf/Card 2/Key", 0, 200)]
    [InlineData("Shelf/Card 2/Key", 100, 420)]          // something lies over the top of the list
    [InlineData("Long/Row 2/Key", 0, 840)]
    public void AButtonIsShownWithTheCardAroundIt(string button, float padding, float scrolled)
    {
        using var screen = new TestScreen("""
            /View:
              Box: { anchor: Center, size: 500 500 }
              ScrollView: { content: /Rows }
              /Rows:
                Column:
                /First: { Box: { size: 0 200 } }
                /Shelf: { Column: { fitsHeight: true }, /Card: { Box: { size: 0 220 }, at: [0 0 0, 0 0 0], /Key: { Box: { anchor: Center, size: 100 60 }, Image: } } }
                /Long: { Column: { fitsHeight: true }, /Row: { Box: { size: 0 200 }, at: [0 0 0, 0 0 0, 0 0 0, 0 0 0, 0 0 0], /Key: { Box: { anchor: Center, size: 100 60 }, Image: } } }
            """);
        var view = screen.Find<ScrollView>("View");
        // The shelf is 440 high and begins at 200. Without padding it fits into the 500 of the
        // window and is shown whole, hence 200. Padding of 100 leaves only 400, so just Card 2 is
        // shown: it begins at 520, less the padding is 420. Long is 1000 high and never fits, so
        // its Row 2 at 840 counts.
        screen.Find<LineLayout>("View/Rows").Padding = new Edges(0, padding, 0, 0);
        screen.World.Tick();
        // Starts from the end of the list, so that the target lies above the window.
        view.NormalizedPosition = Vector2.Zero;
        view.Show(screen["View/Rows/" + button]);
        Assert.Equal(scrolled, view.Content.Position.Y, 1);
    }

    [Fact]
    public void WhatIsScrolledAwayCannotBeTouchedOrSeen()
    {
        Assert.Throws<InvalidOperationException>(() => _screen.World.Ui.Click(_screen["View/Rows/Row 8"]));
        var sheets = _screen.World.Graphics.Canvases[0].Sheets;
        // Row 5 begins at 840 and is still partly in the window, Row 6 begins at 1050 and is not,
        // which leaves five images to draw.
        Assert.Equal(5, sheets.Count(sheet => sheet.Mesh.Vertices.Count > 0 && sheet.Alpha > 0));
    }

    [Fact]
    public void ScrollingAndFadingBuildNoShapes()
    {
        _screen.Root.AddComponent<Group>();
        _screen.World.Tick();
        // A list of plain numbers, taken before anything moves, so that one rebuilt mesh is enough
        // to make the comparison fail.
        var versions = _screen.World.Graphics.Canvases[0].Sheets.ConvertAll(sheet => sheet.Mesh.Version);
        _screen.World.Input.Scroll(new Vector2(0, -3), _screen.Pixel(540, 960));
        _screen.Find<Image>("View/Rows/Row").Color = Color.Clear with { R = 1, G = 1, B = 1 };
        for (var i = 0; i < 30; i++)
        {
            _screen.Root.GetComponent<Group>()!.Alpha = i / 30f;
            _screen.World.Tick();
        }
        Assert.Equal(versions, _screen.World.Graphics.Canvases[0].Sheets.ConvertAll(sheet => sheet.Mesh.Version));
    }

    [Fact]
    public void AQuietScreenTakesNoMemory()
    {
        // Whatever is allocated once at the start falls into this second and is not measured.
        _screen.World.Run(1);
        Assert.Equal(0, Memory.TakenBy(() => _screen.World.Run(1)));
    }
}
