/*
 * Checks toggles, sliders, dropdowns, partly filled images and bars, each on a small screen of its
 * own written as content. Input goes through World.Ui or World.Input. The results are read as
 * values, as reported changes, as places in units from the upper left corner, or as the vertices
 * of the first sheet of the canvas. The screen is 1080 by 1920 units, and the expected places are
 * worked out from that.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class WidgetTests
{
    [Fact]
    public void AToggleSlidesItsKnobAndReportsOnlyChanges()
    {
        using var screen = new TestScreen("""
            /Sound:
              Toggle: { knob: /Switch/Knob }
              /Switch: { Box: { anchor: Right, size: 150 72 }, Image: { color: 00ff00 }, /Knob: { Box: { size: 60 60 }, Image: } }
            """);
        var toggle = screen.Find<Toggle>("Sound");
        var heard = new List<bool>();
        toggle.Changed += heard.Add;
        // The switch covers 930 to 1080 and is 72 high, so a knob of 60 keeps a margin of 6: it
        // stands at 936 when off and at 1080 - 6 - 60 = 1014 when on.
        Assert.Equal("936 930 60 60", screen.PlaceOf("Sound/Switch/Knob"));
        screen.World.Ui.Click(toggle);
        screen.World.Run(0.5f);
        Assert.Equal("1014 930 60 60", screen.PlaceOf("Sound/Switch/Knob"));
        Assert.Equal(new Color(0, 1, 0), screen.Find<Image>("Sound/Switch").Color);
        // The toggle is on already, so setting it again reports nothing, and neither does Begin.
        // Only the click is heard.
        toggle.IsOn = true;
        toggle.Begin(false);
        Assert.Equal([true], heard);
    }

    [Fact]
    public void ASliderFollowsTheFingerInWholeSteps()
    {
        using var screen = new TestScreen("""
            /Line:
              Box: { anchor: TopLeft, size: 1060 60 }
              HitArea:
              Slider: { value: 3, max: 10, isWhole: true, knob: /Knob }
              /Knob: { Box: { size: 60 60 }, Image: }
            """);
        var slider = screen.Find<Slider>("Line");
        // The knob stays within the line, so it has 1060 - 60 = 1000 to travel, and 3 of 10 puts
        // its left edge at 300.
        Assert.Equal("300 0 60 60", screen.PlaceOf("Line/Knob"));
        screen.World.Ui.Press(slider, screen.Pixel(538, 30));
        // The finger leaves both the line and the screen; the slider still follows it and stops at
        // its maximum.
        screen.World.Ui.DragTo(screen.Pixel(2000, 500));
        Assert.Equal((10, "1000 0 60 60"), (slider.Value, screen.PlaceOf("Line/Knob")));
    }

    [Fact]
    public void AKnobIsOnItsLineAlsoWhereTheScreenGrowsOutOfNothing()
    {
        using var screen = new TestScreen("""
            /Panel:
              Box: { anchor: TopLeft, size: 1060 60 }
              scale: 0
              /Line: { Box: { anchor: TopLeft, size: 1060 60 }, Slider: { value: 1, knob: /Knob }, /Knob: { Box: { size: 60 60 }, Image: } }
            """);
        // Set while the panel has no size. A place that went through world coordinates would be
        // lost at a scale of zero, yet the knob must stand at half of its 1000 once the panel has
        // grown.
        screen.Find<Slider>("Panel/Line").Value = 0.5f;
        screen.Find<Box>("Panel").Transform.LocalScale = System.Numerics.Vector3.One;
        screen.World.Tick();
        Assert.Equal("500 0 60 60", screen.PlaceOf("Panel/Line/Knob"));
    }

    [Fact]
    public void ADropdownOpensOverEverythingAndTakesAChoice()
    {
        using var screen = new TestScreen("""
            /Choice:
              Box: { anchor: Top, size: 400 80 }
              Image:
              Dropdown: { caption: /Caption, list: /List, item: /List/Rows/Item, options: [Wood, Stone, Iron], value: 0 }
              /Caption: { Text: }
              /List:
                Box: { anchor: TopLeft, size: 400 200, offset: 0 -80 }
                Image:
                ScrollView: { content: /Rows }
                /Rows: { Column:, /Item: { Box: { size: 0 80 }, Image:, Button:, /Name: { Text: } } }
            /Cover: { Image: }
            """);
        var choice = screen.Find<Dropdown>("Choice");
        // The cover fills the screen and comes after the dropdown, so it has to be away for the
        // click that opens the list. It returns afterwards, and the click on an item then shows
        // that the open list lies above it.
        screen["Cover"].SceneObject.SetActive(false);
        var heard = new List<int>();
        choice.Changed += heard.Add;
        screen.World.Ui.Click(choice);
        screen["Cover"].SceneObject.SetActive(true);
        var items = screen.Root.Find("Choice/List/Rows")!.GetComponentsInChildren<Button>();
        Assert.Equal(["Wood", "Stone", "Iron"], items.Select(item => item.GetComponentInChildren<Text>()!.Value));
        Assert.Equal("340 80 400 200", screen.PlaceOf("Choice/List"));
        screen.World.Ui.Click(items[1]);
        Assert.Equal((false, "Stone"), (choice.IsOpen, screen.Find<Text>("Choice/Caption").Value));

        // The second time as well.
        choice.Open();
        // Counted from the end this is Stone again, even if items of the first opening still stood
        // before the new ones. Choosing what is chosen already is not reported, so one change
        // remains in the list.
        screen.World.Ui.Click(screen.Root.Find("Choice/List/Rows")!.GetComponentsInChildren<Button>()[^2]);

        choice.Open();
        // A press on a point outside the list closes it without a choice. It goes in as raw
        // pointer input, which the next tick handles.
        screen.World.Input.PressPointer(0, screen.Pixel(1000, 1800));
        screen.World.Input.ReleasePointer(0, screen.Pixel(1000, 1800));
        screen.World.Tick();
        Assert.False(choice.IsOpen);
        Assert.Equal([1], heard);
    }

    /// <summary>
    /// The box reaches from -50 to 50 and from -25 to 25, and the mesh goes 1 further on its outer
    /// sides. Half a bar thus ends at 0 + 1. A tenth would end at -40, but two corners of 20 need
    /// 40, so that bar ends at -10 + 1 = -9. A quarter of the ring is the upper right quarter.
    /// </summary>
    [Theory]
    [InlineData("{ fill: Bar, amount: 0.5 }", 4, "-51 -26 1 26")]
    [InlineData("{ fill: Bar, amount: 0.1, corners: 20 }", 4, "-51 -26 -9 26")]
    [InlineData("{ fill: UprightBar, amount: 0.5 }", 4, "-51 -26 51 1")]
    [InlineData("{ fill: Bar, amount: 0 }", 0, "")]
    [InlineData("{ fill: Ring, amount: 0.25 }", 4, "0 0 51 26")]
    [InlineData("{ fill: Ring, amount: 0.9 }", 7, "-51 -26 51 26")]
    public void AnImageShowsAPartOfItself(string image, int corners, string bounds)
    {
        using var screen = new TestScreen($"/A: {{ Box: {{ size: 100 50 }}, Image: {image} }}");
        var places = screen.World.Graphics.Canvases[0].Sheets[0].Mesh.Vertices.ConvertAll(vertex => vertex.Position);
        Assert.Equal(corners, places.Count);
        // Nothing is drawn for an amount of 0, and Aggregate without a seed throws on an empty
        // list.
        if (corners == 0)
            return;
        var (min, max) = (places.Aggregate(Vector2.Min), places.Aggregate(Vector2.Max));
        Assert.Equal(bounds, $"{(int)min.X} {(int)min.Y} {(int)max.X} {(int)max.Y}");
    }

    /// <summary>Even the first steps of a bar must show, though they are shorter than its round end.</summary>
    [Fact]
    public void ABarGrowsWithEveryStep()
    {
        const int Steps = 13;
        using var screen = new TestScreen("/A: { Box: { size: 226 42 }, BarFill: { amount: 0, edge: 000000 } }");
        // The bar is 226 wide around its middle, so its left edge at -113 is where the first step
        // is measured from.
        var (fill, last) = (screen.Find<BarFill>("A"), -113f);
        for (var step = 1; step <= Steps; step++)
        {
            fill.Amount = (float)step / Steps;
            screen.World.Tick();
            var end = screen.World.Graphics.Canvases[0].Sheets[0].Mesh.Vertices.Max(static vertex => vertex.Position.X);
            // A step is 226 / 13, about 17.4. A bar held at the width of its two round ends, 42,
            // would jump at first and then stand still, and fail here both times.
            Assert.InRange(end - last, 15, 20);
            last = end;
        }
    }
}
