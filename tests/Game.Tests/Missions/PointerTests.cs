/*
 * Checks the pointers that guide a player through the interface: a shade that leaves one element
 * free, a hand that points at a target and a hand that slides. Each test opens a small bench with
 * two buttons and a TutorialController, shows a pointer, runs the clock and looks at what is
 * active or can be clicked. Times matter throughout, because pointers can appear after a delay and
 * the shade takes time to go.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class PointerTests
{
    /// <summary>
    /// The buttons are 100 high with centres 300 above and 300 below the middle, so they never
    /// overlap and a shade around one covers the other. The caller disposes of the bench.
    /// </summary>
    private static UiBench Open(out TutorialController pointers)
    {
        var bench = UiBench.WithContent("""
            /Screen:
              Canvas:
              /Wanted: { prefab: Button, Box: { anchor: Center, size: 200 100, offset: 0 300 } }
              /Other: { prefab: Button, Box: { anchor: Center, size: 200 100, offset: 0 -300 } }
            /Pointers: { prefab: TutorialController }
            """);
        pointers = bench.Get<TutorialController>("Pointers");
        return bench;
    }

    /// <summary>
    /// Tries a real click and takes the InvalidOperationException as "cannot be reached". A click
    /// that succeeds also presses the button.
    /// </summary>
    private static bool CanTouch(UiBench bench, string button)
    {
        try
        {
            bench.World.Ui.Click(bench.Get<LoomButton>($"Screen/{button}"));
            return true;
        }
        catch (InvalidOperationException)
        {
            return false;
        }
    }

    [Fact]
    public void OnlyWhatTheShadeLeavesFreeCanBeTouched()
    {
        using var bench = Open(out var pointers);
        pointers.Shade.ShowBindedToRectTransform(bench.Get<Box>("Screen/Wanted"), 0);
        bench.Run(0.5f);
        Assert.Equal((true, false), (CanTouch(bench, "Wanted"), CanTouch(bench, "Other")));
        Assert.True(bench.World.Clock.IsPaused);

        // It goes with its element, or nothing could be touched any more.
        bench.World.Destroy(bench.Get<Box>("Screen/Wanted").SceneObject);
        bench.Run(0.1f);
        Assert.True(CanTouch(bench, "Other"));
        Assert.False(bench.World.Clock.IsPaused);
        // Touch and clock are free 0.1 after the element is gone, but the shade's object may stay
        // active a little longer, so it is checked only after 0.6 in all.
        bench.Run(0.5f);
        Assert.False(pointers.Shade.SceneObject.IsActive);
    }

    [Fact]
    public void ADialogAboutTheProgramLeavesThePointersAsTheyWere()
    {
        using var bench = Open(out var pointers);
        pointers.Shade.ShowBindedToRectTransform(bench.Get<Box>("Screen/Wanted"), 0);
        ExitGameScreen.Show(new ExitGameScreen.Input());
        bench.Run(1);
        bench.World.Ui.Click(UIScreenLayout.FindScreen<ExitGameScreen>()!.SceneObject.Find("Panel/Answers/Cancel")!.GetComponent<LoomButton>()!);
        bench.Run(1);
        // The dialog was opened over the shade and cancelled, so Wanted must again be the one
        // button of the two that takes a click.
        Assert.Equal((true, false), (CanTouch(bench, "Wanted"), CanTouch(bench, "Other")));
    }

    [Fact]
    public void TheShadeGoesWhenAScreenHidesWhatItLeavesFree()
    {
        using var bench = Open(out var pointers);
        pointers.Shade.ShowBindedToRectTransform(bench.Get<Box>("Screen/Wanted"), 0);

        UpgradeHomeScreen.Show();
        bench.Run(1);

        Assert.False(pointers.Shade.SceneObject.IsActive);
    }

    [Fact]
    public void TheHandFollowsItsTargetAndStaysWhereItWas()
    {
        using var bench = Open(out var pointers);
        var (hand, target) = (pointers.ClickTutorial, bench.Get<Box>("Screen/Wanted"));
        // With a delay of 0.5 the hand is still inactive at 0.3 and shown at 0.6. Its place is the
        // target's plus the offset: 300 - 40 = 260.
        hand.ShowBindedToUiObject(target.Transform, new Vector3(0, -40, 0), 0.5f);
        bench.Run(0.3f);
        Assert.False(hand.SceneObject.IsActive);
        bench.Run(0.3f);
        Assert.Equal(new Vector2(0, 260), hand.GetComponent<Box>()!.Position);
        // The offset still holds after the move: 200 - 40 = 160. Once the target is destroyed, the
        // hand keeps this last place until HideAll.
        target.Position = new Vector2(100, 200);
        bench.Run(0.1f);
        Assert.Equal(new Vector2(100, 160), hand.GetComponent<Box>()!.Position);
        bench.World.Destroy(target.SceneObject);
        bench.Run(0.1f);
        Assert.Equal(new Vector2(100, 160), hand.GetComponent<Box>()!.Position);
        pointers.HideAll();
        Assert.False(hand.SceneObject.IsActive);
    }

    /// <summary>As when the HUD goes because the hero sails away.</summary>
    [Fact]
    public void TheHandIsSeenOnlyWhileItsTargetIs()
    {
        using var bench = Open(out var pointers);
        var (hand, target) = (pointers.ClickTutorial, bench.Get<Box>("Screen/Wanted"));
        var group = target.GetComponent<Group>()!;
        hand.ShowBindedToUiObject(target.Transform, 0);
        // The last 1 shows that the hand comes back with its target, and is not merely switched
        // off for good at alpha 0.
        foreach (var alpha in (float[])[1, 0, 1])
        {
            group.Alpha = alpha;
            bench.Run(0.1f);
            Assert.Equal(alpha > 0, hand.GetComponentInChildren<Image>()!.Enabled);
        }
    }

    [Fact]
    public void WhatIsHiddenInTimeNeverAppears()
    {
        using var bench = Open(out var pointers);
        pointers.ClickTutorial.ShowBindedToUiPosition(Vector3.Zero, 1);
        bench.Run(0.5f);
        pointers.HideAll();
        // The delay of 1 would have ended during this run, so a show that was still pending after
        // HideAll would be seen here.
        bench.Run(2);
        Assert.False(pointers.ClickTutorial.SceneObject.IsActive);
    }

    [Fact]
    public void TheSlidingHandComesBackAfterItWasHidden()
    {
        using var bench = Open(out var pointers);
        // The image is looked up before the first Show, so the search has to include inactive
        // objects.
        var hand = pointers.SlideTutorial.GetComponentInChildren<Image>(includeInactive: true)!;
        // The second round shows that Hide leaves the hand able to start again.
        for (var i = 0; i < 2; i++)
        {
            pointers.SlideTutorial.Show(new Way());
            bench.Run(0.5f);
            Assert.True(hand.SceneObject.IsActiveInHierarchy);
            // The way runs from 0 to 600, so a value from 100 to 500 proves that the hand is
            // moving between its ends and not resting at either.
            Assert.InRange(hand.Transform.LocalPosition.X, 100, 500);
            pointers.SlideTutorial.Hide();
            Assert.False(hand.SceneObject.IsActiveInHierarchy);
        }
    }

    private sealed class Way : SlideTutorial.Params
    {
        public override Vector2 GetFromPoint() => Vector2.Zero;
        public override Vector2 GetToPoint() => new(600, 0);
    }
}
