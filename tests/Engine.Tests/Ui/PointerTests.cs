/*
 * Checks which object a pointer reaches and which events a press, drag, click or hover sends to
 * it. Scenes carry ears that write into the world's Heard, and Take gives and clears their notes.
 * Input comes in two ways: through World.Input, which is followed by a tick, or through World.Ui
 * with Press, DragTo, Release and Click, which these tests use without one. TestScreen.Pixel turns
 * canvas units from the top left into screen pixels.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class PointerTests
{
    /// <summary>
    /// The text ends open, so that each case can append its own Front. Front is the later sibling
    /// and lies over Back, which fills the screen and hears whatever gets through.
    /// </summary>
    private const string Covered = "/Back: { HitArea:, PressEar: }\n/Front: ";

    /// <summary>
    /// An empty result means that something took the press without an ear to hear it. Zero alpha or
    /// zero scale lets a press through, while a group that is not interactable still takes it. The
    /// boxes at the left end at x = 500, just short of the press at 540; the child of the ClipArea
    /// reaches further but is cut off there.
    /// </summary>
    [Theory]
    [InlineData("{ HitArea:, PressEar: }", "Front")]
    [InlineData("{ HitArea: }", "")]                                                        // blocks, though it does nothing
    [InlineData("{ HitArea: { isTarget: false }, PressEar: }", "Back")]
    [InlineData("{ HitArea:, PressEar: { enabled: false } }", "")]
    [InlineData("{ Image: { color: ffffff00 }, PressEar: }", "Back")]
    [InlineData("{ HitArea:, PressEar:, scale: 0 }", "Back")]
    [InlineData("{ HitArea:, PressEar:, Group: { alpha: 0 } }", "Back")]
    [InlineData("{ HitArea:, PressEar:, Group: { isInteractable: false } }", "Front")]
    [InlineData("{ Group: { alpha: 0 }, /In: { HitArea:, PressEar:, Group: { ignoresParents: true } } }", "In")]
    [InlineData("{ Group: { blocksPointer: false }, /In: { HitArea:, PressEar:, Group: } }", "Back")]
    [InlineData("{ Box: { anchor: Left, size: 500 500 }, HitArea:, PressEar: }", "Back")]
    [InlineData("{ ClipArea:, Box: { anchor: Left, size: 500 500 }, /In: { Box: { size: 2000 2000 }, HitArea:, PressEar: } }", "Back")]
    [InlineData("{ PressEar:, /In: { /Deep: { HitArea: } } }", "Front")]                    // the nearest above the hit
    [InlineData("{ HitArea:, PressEar:, Hole: }", "Back")]
    [InlineData("{ Hole:, /In: { HitArea:, PressEar: } }", "Back")]
    public void TheTopmostWillingGraphicIsHit(string front, string hit)
    {
        using var screen = new TestScreen(Covered + front);
        screen.World.Input.PressPointer(1, screen.Pixel(540, 960));
        screen.World.Tick();
        // The empty case is kept apart, since appending would give " down", which would not match
        // a silent list.
        Assert.Equal(hit.Length == 0 ? "" : hit + " down", screen.World.State<Heard>().Take());
    }

    /// <summary>
    /// The sorting layer counts before the order, so layer 1 with order 1 lies over order 5. On a
    /// tie the canvas loaded later, B, is on top.
    /// </summary>
    [Theory]
    [InlineData("{ order: 2 }", "{ order: 1 }", "A")]
    [InlineData("{ order: 1 }", "{ order: 1 }", "B")]                                       // the younger one
    [InlineData("{ order: 5 }", "{ order: 1, sortingLayer: 1 }", "B")]
    public void CanvasesLieOverEachOtherByOrderAndAge(string first, string second, string hit)
    {
        using var screen = new TestScreen("/None:");
        foreach (var (name, canvas) in new[] { ("A", first), ("B", second) })
        {
            screen.World.Content.AddText($"{name}.scene.yaml", $"/{name}: {{ Canvas: {canvas}, HitArea:, PressEar: }}");
            screen.World.LoadScene(name);
        }
        screen.World.Input.PressPointer(0, screen.Pixel(5, 5));
        screen.World.Tick();
        Assert.Equal(hit + " down", screen.World.State<Heard>().Take());
    }

    [Fact]
    public void ACanvasIsSeenAndTouchedAlsoAfterItHasLeftTheOneAroundIt()
    {
        using var screen = new TestScreen("/Inner:\n  Canvas:\n  /Ear: { Image, Button }");
        var (inner, clicks) = (screen["Inner"].Transform, 0);
        var button = screen.Find<Button>("Inner/Ear");
        button.Clicked += () => clicks++;
        // Without a parent the inner canvas has to stand as a root of its own, and its button must
        // still be found by the click.
        inner.SetParent(null);
        screen.World.Ui.Click(button);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void AnInnerCanvasCanRiseAboveOthers()
    {
        using var screen = new TestScreen("/Counter: { Canvas:, HitArea:, PressEar: }\n/Shade: { HitArea:, PressEar: }");
        screen.World.Ui.Click(screen["Shade"]);
        var counter = screen.Find<Canvas>("Counter");
        (counter.HasOwnOrder, counter.Order) = (true, 100);
        screen.World.Ui.Click(screen["Counter"]);
        counter.HasOwnOrder = false;
        // Order is still 100 but no longer counts. Click throws when something else lies over the
        // target and names it, and the last check shows that neither object heard the failed
        // click.
        Assert.Contains("'Screen/Shade' does", Assert.Throws<InvalidOperationException>(() => screen.World.Ui.Click(screen["Counter"])).Message);
        Assert.Equal("Shade down, Shade up, Shade click, Counter down, Counter up, Counter click", screen.World.State<Heard>().Take());
    }

    [Theory]
    // Both on one object: the click comes and says that the gesture was used.
    [InlineData("{ HitArea:, PressEar:, DragEar: }", 9, "A down, A ready, A up, A click")]
    [InlineData("{ HitArea:, PressEar:, DragEar: }", 50, "A down, A ready, A begin, A drag, A drag, A up, A used click, A end")]
    // A button in something that is dragged: it is let go as soon as the drag begins.
    [InlineData("{ DragEar:, /B: { HitArea:, PressEar: } }", 9, "B down, A ready, B up, B click")]
    [InlineData("{ DragEar:, /B: { HitArea:, PressEar: } }", 50, "B down, A ready, A begin, B up, A drag, A drag, A end")]
    // Nothing to drag, but pulled too far for a tap.
    [InlineData("{ HitArea:, PressEar: }", 20, "A down, A up, A click")]
    [InlineData("{ HitArea:, PressEar: }", 50, "A down, A up, A used click")]
    // Released beside the pressed object.
    [InlineData("{ /B: { Box: { size: 80 80 }, HitArea:, PressEar: } }", 50, "B down, B up")]
    public void AGestureIsAClickOrADrag(string content, float way, string heard)
    {
        // The window is half the reference size, so a canvas unit is half a pixel here. The
        // distances in the cases are canvas units: at 20 a press is still a plain click, at 50 it
        // is a drag or a used click.
        using var screen = new TestScreen("/A: " + content, 540, 960);
        screen.World.Input.PressPointer(1, screen.Pixel(540, 960));
        screen.World.Tick();
        screen.World.Input.MovePointer(1, screen.Pixel(540 + way, 960));
        screen.World.Tick();
        // After a longer way the release is one unit lower than the last move. It therefore moves
        // the pointer once more and causes the second "drag" before the end.
        screen.World.Input.ReleasePointer(1, screen.Pixel(540 + way, 960 + (way > 10 ? 1 : 0)));
        screen.World.Tick();
        Assert.Equal(heard, screen.World.State<Heard>().Take());
    }

    [Fact]
    public void FingersAreToldApart()
    {
        using var screen = new TestScreen("/A: { Box: { anchor: TopLeft, size: 99 99 }, HitArea:, PressEar: }\n/B: { Box: { anchor: TopRight, size: 99 99 }, HitArea:, DragEar: }");
        var input = screen.World.Input;
        input.PressPointer(1, screen.Pixel(50, 50));
        input.PressPointer(2, screen.Pixel(1030, 50));
        input.MovePointer(2, screen.Pixel(900, 50));
        input.ReleasePointer(1, screen.Pixel(50, 50));
        input.MovePointer(2, screen.Pixel(800, 50));
        screen.World.Tick();
        // All input is queued before the one tick, and the notes must follow the order in which it
        // came. Finger 1 clicks A while finger 2 is still dragging B, so neither gesture may touch
        // the state of the other. Finger 2 is not released, hence no "end".
        Assert.Equal("A down, B ready, B begin, B drag, A up, A click, B drag", screen.World.State<Heard>().Take());
    }

    [Theory]
    [InlineData("pause")]
    [InlineData("input")]
    [InlineData("component")]
    [InlineData("lost")]
    public void EveryGestureEndsWithoutAClickWhenInputStops(string cause)
    {
        using var screen = new TestScreen("/A: { UiInput:, DragEar:, /B: { HitArea:, PressEar: } }");
        screen.World.Input.PressPointer(0, screen.Pixel(500, 500));
        screen.World.Tick();
        Assert.Equal("B down, A ready", screen.World.State<Heard>().Take());
        // Moves the pressed pointer 100 units, enough to begin the drag. The notes of that are
        // thrown away, so the last check sees only what the stop causes.
        screen.World.Ui.DragTo(screen.Pixel(600, 500));
        screen.World.State<Heard>().Take();
        switch (cause)
        {
            case "pause":
                screen.World.ReportPause(true);
                break;
            case "input":
                screen.World.Input.Pointing.Disable();
                break;
            case "component":
                screen.Find<UiInput>("A").Enabled = false;
                break;
            default:
                screen.World.Input.CancelPointer(0);
                break;
        }
        screen.World.Tick();
        // The gesture is already over, so this release must add neither a second "end" nor a
        // click.
        screen.World.Ui.Release();
        Assert.Equal("A end", screen.World.State<Heard>().Take());
    }

    [Fact]
    public void ADragEndedByHandDoesNotEndAgain()
    {
        using var screen = new TestScreen("/A: { HitArea:, PressEar:, DragEar:, Keeper: }");
        screen.World.Ui.Press(screen["A"]);
        // The drag has to begin first, because Keeper gets its gesture only from OnDrag and would
        // hold null before.
        screen.World.Ui.DragTo(Vector2.Zero);
        screen.World.Ui.EndDrag(screen.Find<Keeper>("A").Gesture!);
        screen.World.Ui.DragTo(new Vector2(50, 50));
        screen.World.Ui.Release();
        // After the end by hand the next move sends no "drag", and the release sends "up" but
        // neither a click nor another "end".
        Assert.Equal("A down, A ready, A begin, A drag, A end, A up", screen.World.State<Heard>().Take());
    }

    [Fact]
    public void WhatGoesOffWhileHeldHearsNothingMore()
    {
        using var screen = new TestScreen("/A: { HitArea:, PressEar:, DragEar: }");
        screen.World.Input.PressPointer(0, screen.Pixel(500, 500));
        screen.World.Tick();
        screen["A"].SceneObject.SetActive(false);
        screen.World.Tick();
        // The object is on again before the pointer moves, so the silence comes from the gesture
        // having been dropped and not from the object being off.
        screen["A"].SceneObject.SetActive(true);
        screen.World.Input.MovePointer(0, screen.Pixel(700, 500));
        screen.World.Input.ReleasePointer(0, screen.Pixel(700, 500));
        screen.World.Tick();
        Assert.Equal("A down, A ready", screen.World.State<Heard>().Take());
    }

    [Fact]
    public void TheMouseRestsOnWhatAClickWouldPress()
    {
        using var screen = new TestScreen("/A: { Group:, Box: { anchor: TopLeft, size: 99 99 }, /B: { HitArea:, Button:, HoverEar: } }\n/C: { Box: { anchor: TopRight, size: 99 99 }, HitArea:, PressEar: }");
        // Acts and then runs ten ticks, so that each check sees a settled state and would also
        // catch an "enter" or "leave" that comes more than once.
        void Point(Action act)
        {
            act();
            for (var tick = 0; tick < 10; tick++)
                screen.World.Tick();
        }

        var input = screen.World.Input;
        Point(() => input.MovePointer(0, screen.Pixel(50, 50)));
        // Hovered is the Button that a click would press, not the HitArea that was hit.
        Assert.Equal(("B enter", screen.Find<Button>("A/B")), (screen.World.State<Heard>().Take(), screen.World.Ui.Hovered));
        // The pointer does not move here: opening and closing the group alone must make the mouse
        // leave and enter again.
        Point(() => screen.Find<Group>("A").IsInteractable = false);
        Point(() => screen.Find<Group>("A").IsInteractable = true);
        Assert.Equal("B leave, B enter", screen.World.State<Heard>().Take());
        // Pointer 2 acts as a finger and ends the hover of the mouse, even on the same object. B
        // has no PressEar, so the press itself leaves no note.
        Point(() => input.PressPointer(2, screen.Pixel(50, 50)));
        Assert.Equal("B leave", screen.World.State<Heard>().Take());
        // Whoever drags something else across it does not mean it.
        Point(() => input.PressPointer(0, screen.Pixel(1030, 50)));
        Point(() => input.MovePointer(0, screen.Pixel(50, 50)));
        Assert.Equal("C down", screen.World.State<Heard>().Take());
        Point(() => input.ReleasePointer(0, screen.Pixel(50, 50)));
        // The release is not over C, so C hears no click, and B is entered only now that nothing
        // is held.
        Assert.Equal("C up, B enter", screen.World.State<Heard>().Take());
    }

    [Fact]
    public void AButtonHeldBackTakesPressesButNoClick()
    {
        using var screen = new TestScreen("/A: { Group:, /B: { HitArea:, Button: } }");
        var button = screen.Find<Button>("A/B");
        var clicks = 0;
        button.Clicked += () => clicks++;
        screen.World.Ui.Click(button);
        screen.Find<Group>("A").IsInteractable = false;
        // A closed group still lets the button be pressed and shows it as pressed, but the release
        // gives no click.
        screen.World.Ui.Press(button);
        Assert.True(button.IsPressed);
        screen.World.Ui.Release();
        screen.Find<Group>("A").IsInteractable = true;
        button.IsInteractable = false;
        screen.World.Ui.Click(button);
        // Only the first click counted. The button's own switch holds back the click just as the
        // group does, and the pressed state is cleared.
        Assert.Equal((1, false), (clicks, button.IsPressed));
    }

    [Fact]
    public void ListenersHearWhenAGroupAboveOpensOrCloses()
    {
        using var screen = new TestScreen("/A: { Group:, /B: { /C: { GroupEar: } } }");
        var group = screen.Find<Group>("A");
        (group.IsInteractable, group.IsInteractable, group.Alpha) = (false, false, 0.5f);
        screen["A/B"].SceneObject.SetActive(false);
        // C is inactive through its parent B, so it does not hear the opening.
        group.IsInteractable = true;
        Assert.Equal("C closed", screen.World.State<Heard>().Take());
    }

    [Fact]
    public void APlaceOnACanvasAndInItsCameraIsTheSame()
    {
        using var screen = new TestScreen("/A: { Box: { anchor: TopLeft, size: 100 100 } }", 540, 1200);
        var camera = screen.World.CreateObject("UI camera").AddComponent<Camera>(made => made.IsOrthographic = true);
        // An arbitrary place, which shows that the canvas goes to where its camera is.
        camera.Transform.Position = new Vector3(50, 2000, -30);
        screen.Find<Canvas>(".").Camera = camera;
        screen.World.Tick();
        // The canvas is 1080 by 2400 units, so half its height is 1200 and one unit is one unit of
        // the world. The scale of 0.5 lies in the camera and no longer in the root.
        Assert.Equal((1200, Vector3.One), (camera.HalfHeight, screen.Root.Transform.Scale));
        var seen = camera.WorldToScreen(screen["A"].Transform.Position);
        // Raw screen pixels count y upwards, so the top left corner is (0, 1200).
        Assert.Equal(new Vector2(0, 1200), new Vector2(MathF.Round(seen.X, 2), MathF.Round(seen.Y, 2)));
        screen.World.Ui.Layout(screen["A"]);
        // 50 pixels to the right and 50 down are 100 units each at a scale of 0.5, counted from
        // the top left pivot of A.
        Assert.True(screen["A"].TryGetLocalPoint(new Vector2(50, 1150), camera, out var point));
        Assert.Equal(new Vector2(100, -100), new Vector2(MathF.Round(point.X, 2), MathF.Round(point.Y, 2)));
    }

    [Fact]
    public void ACanvasInTheWorldIsHitThroughItsCamera()
    {
        using var screen = new TestScreen("/None:");
        // The camera and the site are both turned by 45 degrees, so the canvas faces the camera.
        // The scale of 0.01 makes its 200 by 100 units 2 by 1 in the world.
        screen.World.Content.AddText("Beach.scene.yaml", """
            /Camera: { Camera: { fieldOfView: 36 }, position: 0 10 -10, rotation: 45 0 0 }
            /Site:
              position: 1 0 0
              rotation: 45 0 0
              scale: 0.01
              Canvas: World
              Box: { size: 200 100 }
              /Pay: { HitArea:, PressEar: }
            """);
        var site = screen.World.LoadScene("Beach").Find("Site")!;
        screen.World.Ui.Click(site.Find("Pay")!.Transform);
        Assert.Equal("Pay down, Pay up, Pay click", screen.World.State<Heard>().Take());

        var pixel = site.GetComponent<Canvas>()!.GetScreenPoint(site.Transform.TransformPoint(new Vector3(30, 20, 0)));
        // Goes back the way that gave the pixel, this time with null for the camera, so the box
        // has to find the one of its canvas. Rounding takes out the small errors of the two
        // projections.
        Assert.True(site.GetComponent<Box>()!.TryGetLocalPoint(pixel, null, out var local));
        Assert.Equal(new Vector2(30, 20), new Vector2(MathF.Round(local.X, 1), MathF.Round(local.Y, 1)));
    }

    /// <summary>
    /// Refuses each point, so a press goes on to what lies behind; the cases above show that this
    /// also holds for its children.
    /// </summary>
    private sealed class Hole : Component, IPointerFilter
    {
        public bool Accepts(Vector2 screen, Camera? camera) => false;
    }

    /// <summary>
    /// Asks for the state when it is called, so the note tells what the groups above allow at that
    /// moment.
    /// </summary>
    private sealed class GroupEar : Component, IGroupListener
    {
        public void OnGroupChanged() => World.State<Heard>().Notes.Add($"{Name} {(Group.LetsInteract(this) ? "open" : "closed")}");
    }

    /// <summary>
    /// Keeps the event of the last drag so that a test can hand it to EndDrag; it is null until the
    /// first OnDrag.
    /// </summary>
    private sealed class Keeper : Component, IDrag
    {
        public PointerEvent? Gesture { get; private set; }

        public void OnDrag(PointerEvent pointer) => Gesture = pointer;
    }
}
