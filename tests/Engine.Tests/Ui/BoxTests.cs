/*
 * Checks how a box gets its place from anchors, size, offset and pivot, and how that place follows
 * the window, the parent and the code that moves it. A test builds a TestScreen from scene text,
 * changes the window or a box, mostly runs a tick, and compares PlaceOf, which gives "x y width
 * height" in canvas units from the top left with y downwards. Offsets and positions count y
 * upwards, so -20 from a top anchor is seen as 20.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class BoxTests
{
    /// <summary>
    /// Without an anchor, a size of 0 fills that axis and another size is centred: (1080 - 100) / 2
    /// = 490. A named anchor takes 0 literally, as Center does with height 0. With TopRight the box
    /// ends at the corner plus the offset, 1080 - 10 - 100 = 970, unless a pivot of 0.5 puts its
    /// middle there. Between spread anchors the size is added to the span: 1080 - 80 = 1000.
    /// </summary>
    [Theory]
    [InlineData("{}", "0 0 1080 1920")]
    [InlineData("{ size: 100 40 }", "490 940 100 40")]
    [InlineData("{ size: 0 40 }", "0 940 1080 40")]
    [InlineData("{ anchor: Center, size: 100 0 }", "490 960 100 0")]
    [InlineData("{ anchor: TopRight, size: 100 40, offset: -10 -20 }", "970 20 100 40")]
    [InlineData("{ anchor: TopRight, size: 100 40, pivot: 0.5 0.5 }", "1030 -20 100 40")]
    [InlineData("{ anchor: Stretch, size: -80 -20 }", "40 10 1000 1900")]
    [InlineData("{ anchor: BottomEdge, size: 0 200 }", "0 1720 1080 200")]
    [InlineData("{ anchorMin: 0.5 0, anchorMax: 1 0.5 }", "540 960 540 960")]
    public void ABoxHoldsOnToItsParent(string box, string place)
    {
        using var screen = new TestScreen($"/A: {{ Box: {box} }}");
        Assert.Equal(place, screen.PlaceOf("A"));
    }

    /// <summary>
    /// The scale is the smaller of the two ratios to 1080 by 1920, or to 1920 by 1080 for a wide
    /// window. For 540 by 1200 that is min(0.5, 0.625) = 0.5, which gives 1080 by 2400 units.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 1080, 1920)]
    [InlineData(540, 1200, 1080, 2400)]
    [InlineData(1280, 720, 1920, 1080)]
    [InlineData(2560, 1080, 2560, 1080)]
    [InlineData(1000, 1000, 1920, 1920)]
    public void EveryWindowHasRoomForTheSmallestScreen(int width, int height, float unitsWide, float unitsHigh)
    {
        using var screen = new TestScreen("/A:", width, height);
        Assert.Equal((unitsWide, unitsHigh), (MathF.Round(screen.World.Ui.Size.X), MathF.Round(screen.World.Ui.Size.Y)));
    }

    [Fact]
    public void AWideWindowHasItsOwnPlacesAndGivesThemBack()
    {
        using var screen = new TestScreen("/A: { Box: { anchor: Bottom, size: 300 300, offset: 0 150, wide: { anchor: BottomLeft, offset: 140 100 } } }");
        // The move by 5 belongs to the tall places only: it does not show in the wide window,
        // where x is just the offset 140, and is back afterwards as 390 + 5 = 395.
        screen["A"].Position += new Vector2(5, 0);
        screen.Window.Size = new Vector2(1920, 1080);
        screen.World.Tick();
        Assert.Equal("140 680 300 300", screen.PlaceOf("A"));
        screen.Window.Size = new Vector2(1080, 1920);
        screen.World.Tick();
        Assert.Equal("395 1470 300 300", screen.PlaceOf("A"));
    }

    [Fact]
    public void ANewScreenKnowsItsSizesAtOnce()
    {
        using var screen = new TestScreen("/A:");
        screen.World.Content.AddText("Next.scene.yaml", "/Next: { Canvas:, /Panel: { Box: { anchor: Stretch, size: -80 -20 } } }");
        // No tick runs between loading and reading, so the rect must already be worked out: 1080 -
        // 80 and 1920 - 20.
        Assert.Equal(new Vector2(1000, 1900), screen.World.LoadScene("Next").Find("Next/Panel")!.GetComponent<Box>()!.Rect.Size);
    }

    [Fact]
    public void PositionAndTransformAreOnePlace()
    {
        using var screen = new TestScreen("/A: { Box: { anchor: TopLeft, size: 100 100, offset: 50 -50 } }");
        var box = screen["A"];
        // The local position counts from the middle of the parent: its top left corner is (-540,
        // 960), and the offset (50, -50) leads to (-490, 910).
        Assert.Equal(new Vector3(-490, 910, 0), box.Transform.LocalPosition);
        box.Transform.LocalPosition += new Vector3(10, 0, 0);
        Assert.Equal(new Vector2(60, -50), box.Position);

        // The move by 10 must have reached the anchored position, or this new layout would put the
        // box back to 50.
        screen.Window.Size = new Vector2(1080, 2400);
        screen.World.Tick();
        Assert.Equal("60 50 100 100", screen.PlaceOf("A"));
    }

    [Fact]
    public void ACopyStandsWhereItsOriginalWasMovedTo()
    {
        using var screen = new TestScreen("/A: { Box: { anchor: TopLeft, size: 100 100 } }\n/B: { Box: { anchor: Bottom, size: 400 400 } }");
        screen["A"].Transform.LocalPosition += new Vector3(30, 0, 0);
        screen["A"].Size = new Vector2(60, 60);
        var copy = screen.World.Instantiate(screen["A"].SceneObject, screen["B"].Transform);
        copy.Name = "Copy";
        // B begins at 340, 1520, and the copy keeps the anchor, the move by 30 and the new size,
        // hence 370.
        Assert.Equal("370 1520 60 60", screen.PlaceOf("B/Copy"));
    }

    /// <summary>
    /// Keeping the world placement leaves the box at 0, 0 on the screen; otherwise its TopLeft
    /// anchor now holds on to B, whose corner is at 340, 1520.
    /// </summary>
    [Theory]
    [InlineData(true, "0 0 100 100")]
    [InlineData(false, "340 1520 100 100")]
    public void AnotherParentKeepsTheSeenPlaceOrTheAnchors(bool keepsWorldPlacement, string place)
    {
        using var screen = new TestScreen("/A: { Box: { anchor: TopLeft, size: 100 100 } }\n/B: { Box: { anchor: Bottom, size: 400 400 } }");
        screen["A"].Transform.SetParent(screen["B"].Transform, keepsWorldPlacement);
        screen.World.Tick();
        Assert.Equal(place, screen.PlaceOf("B/A"));
    }

    [Fact]
    public void CodeCanPinAndStretchABox()
    {
        using var screen = new TestScreen("/A: { Box: { size: 100 100 } }");
        var box = screen["A"];
        // Pinning changes only the horizontal axis: 1080 - 20 - 200 = 860, while height and middle
        // stay.
        box.Pin(Edge.Right, 20, 200);
        Assert.Equal("860 910 200 100", screen.PlaceOf("A"));
        (box.AnchorMin, box.AnchorMax) = (Vector2.Zero, Vector2.One);
        (box.OffsetMin, box.OffsetMax) = (new Vector2(10, 20), new Vector2(-30, -40));
        // OffsetMin belongs to the lower left corner and OffsetMax to the upper right one, so the
        // top distance is 40 and the height 1920 - 20 - 40 = 1860.
        Assert.Equal("10 40 1040 1860", screen.PlaceOf("A"));
        (box.AnchorMax, box.Size) = (Vector2.Zero, Vector2.Zero);
        Assert.Equal(Vector2.Zero, box.Rect.Size);
    }

    [Fact]
    public void WhatCodeMakesHasTheSizeThatCodeSays()
    {
        using var screen = new TestScreen("/A:");
        var box = screen.World.CreateObject("B", screen["A"].Transform).AddComponent<Image>().Box;
        Assert.Equal("0 0 1080 1920", screen.PlaceOf("A/B"));
        // Setting one axis ends the filling of that axis only: the width is centred at (1080 - 80)
        // / 2 = 500, and the height still fills the parent.
        box.Size = box.Size with { X = 80 };
        Assert.Equal("500 0 80 1920", screen.PlaceOf("A/B"));
        screen["A"].Size = new Vector2(100, 60);
        Assert.Equal("490 930 100 60", screen.PlaceOf("A"));
    }

    [Fact]
    public void ResizedComesOnceForEachNewSize()
    {
        using var screen = new TestScreen("/A: { /B: }");
        var count = 0;
        screen["A/B"].Resized += () => count++;
        screen.World.Tick();
        screen["A"].Position += Vector2.One;
        Assert.Equal(0, count);
        // The scale becomes 0.5, so the canvas is now 1080 by 3840 units and B grows in height.
        // The second tick finds no new size and must stay silent.
        screen.Window.Size = new Vector2(540, 1920);
        screen.World.Tick();
        screen.World.Tick();
        Assert.Equal(1, count);
    }

    [Fact]
    public void ModelsAmongWidgetsKeepTheirPlaces()
    {
        using var screen = new TestScreen("/Holder: { /Figure: { position: 1 2 3, Statue: } }");
        Assert.Null(screen.Root.Find("Holder/Figure")!.GetComponent<Box>());
        Assert.Equal(new Vector3(1, 2, 3), screen.Root.Find("Holder/Figure")!.Transform.LocalPosition);
    }

    /// <summary>
    /// Being a Renderer is what makes Figure a model here: it gets no Box, and its position is not
    /// replaced by a layout.
    /// </summary>
    private sealed class Statue : Renderer;
}
