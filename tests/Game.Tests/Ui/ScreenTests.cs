/*
 * Checks how screens are loaded, stacked, answered and closed, and when a place in the world may
 * open one for the player. Each test opens the same small level, shows a screen itself or puts the
 * player on the pier with Stand, then runs the world and looks at UIScreenLayout. Showing a screen
 * only begins a load, so the world must tick before the screen can be found, and closing takes
 * time too. The durations in the tests of the pier are limits between which its waits must fall.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ScreenTests
{
    /// <summary>
    /// A screen is shown by the name of its scene file. Two scenes hold a QuestionScreen, so that a
    /// name other than the default can be tried, and NoQuestion holds none, for a load that must
    /// fail.
    /// </summary>
    private static readonly (string File, string Text)[] Screens =
    [
        ("QuestionScreen.scene.yaml", "/Screen: { Canvas:, Group:, QuestionScreen: }"),
        ("OtherQuestion.scene.yaml", "/Screen: { Canvas:, Group:, QuestionScreen: }"),
        ("NoQuestion.scene.yaml", "/Screen: { Canvas:, Group: }"),
        ("PierScreen.scene.yaml", "/Screen: { Canvas:, Group:, PierScreen: }"),
        ("PauseScreen.scene.yaml", """
            /Screen:
              Canvas:
              Group:
              PauseScreen: { shade: /Shade, panel: /Panel, closeButton: /Panel/Close, touchBlocker: /Shade }
              /Shade: { Image: { color: 000000 }, Button: }
              /Panel: { Box: { size: 400 400 }, Image:, /Close: { Box: { size: 90 90 }, LoomButton: } }
            """),
    ];

    /// <summary>
    /// The pier spans x from -2 to 2 and the player is 1 wide, so he touches it up to 2.5, but his
    /// centre is inside only up to 2. At 2.3 he merely touches it, at 1.9 he stands in it. He
    /// begins at 10, out of reach.
    /// </summary>
    private static UiBench OpenLevel() => new("""
        /Hud:
          Canvas:
          HudManager: { canvas: ., rootTransform: ., overlayRootTransform: ., shadow: /Shadow }
          /Shadow: { Canvas: { order: 800, hasOwnOrder: true }, Image: { enabled: false, color: 000000 }, UIShadow: { shadow: . } }
          /Menu: { Box: { size: 90 90 }, Image:, LoomButton: }
        /Pier: { layer: PlayerTrigger, BoxCollider: { size: 4 4 4, isTrigger: true }, PierTrigger: }
        /Player: { layer: Player, position: 10 0 0, BoxCollider: { size: 1 1 1 }, RigidBody:, ResourceCollector: }
        """, Screens);

    [Fact]
    public void AScreenGetsItsQuestionAndAnswersWhenItHasGone()
    {
        using var level = OpenLevel();
        var diary = new List<string>();
        QuestionScreen.Show(new QuestionScreen.Input("Sail?"), answer => diary.Add($"{answer}, {level.World.Scenes.Count} scene"), shownCallback: screen => diary.Add(screen.Question!));
        // Show has only asked for the screen; it is there after the next tick.
        Assert.Empty(UIScreenLayout.Screens);
        level.World.Tick();
        var open = UIScreenLayout.FindScreen<QuestionScreen>()!;
        Assert.True(open.Interactable);
        open.ScreenClosing += _ => diary.Add("closing");

        open.Answer("yes");
        // The screen is closing by now, so the second answer is dropped. The first is handed over
        // only when the screen's own scene has gone, which is why the diary counts 1 scene.
        open.Answer("no");
        Assert.False(open.Interactable);
        level.Run(0.1f);
        Assert.Equal(["Sail?", "closing", "yes, 1 scene"], diary);
    }

    [Fact]
    public void EachScreenStandsInFrontOfTheOthers()
    {
        using var level = OpenLevel();
        QuestionScreen.Show(new QuestionScreen.Input("1"));
        QuestionScreen.Show(new QuestionScreen.Input("2"));
        level.World.Tick();
        var (first, second) = ((QuestionScreen)UIScreenLayout.Screens[0], (QuestionScreen)UIScreenLayout.Screens[1]);
        // Each later screen has an order 1 higher and a plane 10 nearer.
        Assert.Equal((1, 900f, 2, 890f), (first.Order, first.PlaneDistance, second.Order, second.PlaneDistance));
        first.Answer("");
        level.World.Tick();
        QuestionScreen.Show(new QuestionScreen.Input("3"));
        level.World.Tick();
        // The new order follows the highest in use, not the number of screens: two are open, but
        // the second still holds 2.
        Assert.Equal(3, UIScreenLayout.Screens[1].Order);
        Assert.Same(second, UIScreenLayout.FindScreen<QuestionScreen>());
    }

    [Fact]
    public void TheStackMayBeginElsewhere()
    {
        using var level = OpenLevel();
        (UIScreenLayout.OrderStart, UIScreenLayout.UiPlaneStart, UIScreenLayout.UiPlaneDistance) = (20, 500, -5);
        QuestionScreen.Show(new QuestionScreen.Input("1"));
        QuestionScreen.Show(new QuestionScreen.Input("2"));
        level.World.Tick();
        // Orders begin one after OrderStart, planes at UiPlaneStart itself: 20 + 1 and 500, then
        // 20 + 2 and 500 - 5.
        Assert.Equal([(21, 500f), (22, 495f)], UIScreenLayout.Screens.Select(screen => (screen.Order, screen.PlaneDistance)));
    }

    [Fact]
    public void AScreenIsReplacedOnlyAfterItHasGone()
    {
        using var level = OpenLevel();
        QuestionScreen.Show("OtherQuestion", new QuestionScreen.Input("old"));
        level.World.Tick();
        QuestionScreen.ReloadAndShow(new QuestionScreen.Input("new"));
        level.Run(0.1f);
        var open = Assert.IsType<QuestionScreen>(Assert.Single(UIScreenLayout.Screens));
        // ReloadAndShow is given no scene name, yet the new screen comes from the scene the old
        // one was in.
        Assert.Equal(("new", "OtherQuestion"), (open.Question, open.SceneObject.Scene!.Name));
    }

    [Fact]
    public void WhatIsSeenAgainBehindTheOpeningShadowCanBePressed()
    {
        using var level = OpenLevel();
        PauseScreen.Show(showTransitShadow: true);
        Assert.True(level.World.RunUntil(() => UIScreenLayout.FindScreen<PauseScreen>() is { Interactable: true }, 2));
        var close = UIScreenLayout.FindScreen<PauseScreen>()!.SceneObject.Find("Panel/Close")!.GetComponent<LoomButton>()!;
        // The screen is Interactable already, but its button is still covered and Click throws.
        // 0.15 seconds later the click gets through although the shadow's image is still enabled.
        Assert.Throws<InvalidOperationException>(() => level.World.Ui.Click(close));
        level.Run(0.15f);
        Assert.True(level.Get<Image>("Hud/Shadow").Enabled);
        level.World.Ui.Click(close);
        Assert.True(UIScreenLayout.FindScreen<PauseScreen>()!.IsClosing);
    }

    [Theory]
    [InlineData("NoQuestion", "Missing component derived from UIScreen on scene 'NoQuestion'.")]
    [InlineData("Nowhere", "Nowhere")]
    public void TheGameIsUncoveredWhenAScreenCannotBeLoaded(string scene, string message)
    {
        using var level = OpenLevel();
        QuestionScreen.Show(scene, new QuestionScreen.Input("?"), _ => Assert.Fail("It was never open."), showTransitShadow: true);
        level.Run(0.6f);
        var cover = level.Get<Image>("Hud/Shadow");
        Assert.True(cover.Enabled);
        // The load fails inside a tick, so the error comes out of Run and not out of Show. The
        // world has to run on after it, for the shadow must still be taken away.
        var error = Assert.ThrowsAny<Exception>(() => level.Run(0.5f));
        Assert.Contains(message, error.Message);
        level.Run(0.7f);
        Assert.False(cover.Enabled);
        // In the first case the scene itself was found, so it has to be unloaded again.
        Assert.Single(level.World.Scenes);
    }

    [Fact]
    public void AnAreaOpensOneScreenAndClosesItWhenThePlayerLeaves()
    {
        using var level = OpenLevel();
        // No screen surprises him while he looks at what he has just built.
        Moments.Current.Begin(MomentRank.Built, 0.1f);
        Stand(level, 0);
        level.Run(0.3f);
        Assert.Empty(UIScreenLayout.Screens);
        // The moment of 0.1 seconds is over, but nothing has opened for him where he stood; now he
        // takes a step.
        Stand(level, 0.5f);
        level.Run(0.2f);
        Assert.Single(UIScreenLayout.Screens);
        Stand(level, 10);
        // Leaving only starts the closing, so the screen is still listed one tick later.
        Assert.Single(UIScreenLayout.Screens);
        // Back before it has gone: it comes again, and only once.
        Stand(level, 0);
        level.Run(PierScreen.LeaveTime + 0.2f);
        Assert.True(Assert.IsType<PierScreen>(Assert.Single(UIScreenLayout.Screens)).Interactable);
        Stand(level, 10);
        level.Run(PierScreen.LeaveTime + 0.1f);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void WhoHasClosedItAndComesBackIsServedAgainAlsoWithinTheArea()
    {
        using var level = OpenLevel();
        Stand(level, 0.3f);
        level.Run(0.5f);
        UIScreenLayout.FindScreen<PierScreen>()!.Close();
        Stand(level, 1.5f);
        level.Run(1);
        Assert.Empty(UIScreenLayout.Screens);
        // He may only cross the middle on his way out.
        Stand(level, 0.5f);
        // Since he closed it himself, his return to the middle has to last: 0.6 seconds are too
        // few, 1.4 are enough.
        level.Run(0.6f);
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(0.8f);
        Assert.Single(UIScreenLayout.Screens);
    }

    [Fact]
    public void AScreenThatComesTooLateGoesAgain()
    {
        using var level = OpenLevel();
        Stand(level, 0);
        // Stops at the first tick that has the screen open, so he leaves when it has only just
        // come.
        level.World.RunUntil(() => UIScreenLayout.IsOpen<PierScreen>(), 1);
        Stand(level, 10);
        level.Run(PierScreen.LeaveTime + 0.1f);
        Assert.Empty(UIScreenLayout.Screens);
        Assert.Single(level.World.Scenes);
    }

    /// <summary>
    /// He touches the pier at 2.3 without standing in it. Turned by -90 he faces it, at 0 he looks
    /// past it, and works means that he has just struck a blow.
    /// </summary>
    [Theory]
    [InlineData(-90, false, true)]
    [InlineData(0, false, false)]
    [InlineData(-90, true, false)]
    public void WhoOnlyTouchesAPlaceIsServedWhenHeLooksAtItAndDoesNotWork(float turn, bool works, bool isServed)
    {
        using var level = OpenLevel();
        level.World.Find<ResourceCollector>()!.Transform.Rotation = Vectors.Turn(0, turn, 0);
        Stand(level, 2.3f);
        if (works)
            Doings.Current.NoteBlow();
        level.Run(0.3f);
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(0.5f);
        Assert.Equal(isServed, UIScreenLayout.IsOpen<PierScreen>());
        // With his centre inside, neither his direction nor his work matters, and all three cases
        // are served.
        Stand(level, 1.9f);
        level.Run(0.5f);
        Assert.True(UIScreenLayout.IsOpen<PierScreen>());
    }

    [Fact]
    public void WhoFellsATreeWhileHeTouchesAPlaceIsServedOnlyIfHeStaysForLong()
    {
        using var level = OpenLevel();
        level.World.Find<ResourceCollector>()!.Transform.Rotation = Vectors.Turn(0, -90, 0);
        Stand(level, 2.3f);
        Doings.Current.NoteBlow();
        // A blow makes the wait longer: Staying and Waiting together are not enough, another
        // Staying and half a second are.
        level.Run(Intent.Staying + Intent.Waiting);
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(Intent.Staying + 0.5f);
        Assert.True(UIScreenLayout.IsOpen<PierScreen>());
    }

    [Fact]
    public void WhoTouchesAPlaceAndTurnsHisBackIsServedOnceHeWaits()
    {
        using var level = OpenLevel();
        level.World.Find<ResourceCollector>()!.Transform.Rotation = Quaternion.Identity;
        Stand(level, 2.3f);
        // Facing the pier he would be served within these 0.8 seconds; with his back to it he may
        // need up to 1.8.
        level.Run(0.8f);
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(1);
        Assert.True(UIScreenLayout.IsOpen<PierScreen>());
    }

    /// <summary>
    /// After he has closed the screen he stands off at 5 for the seconds in away, then comes back
    /// to place. After 1 second only the middle serves him: 1 does and 1.7 does not, though both
    /// are inside. After 6 seconds a mere touch at 2.3 is enough.
    /// </summary>
    [Theory]
    [InlineData(1, 2.3f, false)]        // he touches it
    [InlineData(1, 1.7f, false)]        // he stands on its edge
    [InlineData(1, 1, true)]
    [InlineData(6, 2.3f, true)]
    [InlineData(0, -1.7f, false)]       // he crosses it on his way out
    public void WhoHasJustClosedItIsServedAgainOnlyInItsMiddle(float away, float place, bool isServed)
    {
        using var level = OpenLevel();
        level.World.Find<ResourceCollector>()!.Transform.Rotation = Vectors.Turn(0, -90, 0);
        Stand(level, 1.9f);
        level.Run(0.5f);
        UIScreenLayout.FindScreen<PierScreen>()!.Close();
        level.Run(PierScreen.LeaveTime + 0.1f);
        // With away at 0 he does not leave the pier at all, but goes from its middle to -1.7.
        Stand(level, away > 0 ? 5 : 0);
        level.Run(away);
        Stand(level, place);
        level.Run(6);
        Assert.Equal(isServed, UIScreenLayout.IsOpen<PierScreen>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhoWasStoppedByAnotherScreenAtADoorTakesAStepFirstOrStays(bool stays)
    {
        using var level = OpenLevel();
        Stand(level, 0);
        // Too short for the pier to open, so the other screen comes first.
        level.Run(0.05f);
        PauseScreen.Show();
        level.Run(0.5f);
        level.World.Ui.Click(UIScreenLayout.FindScreen<PauseScreen>()!.SceneObject.Find("Panel/Close")!.GetComponent<LoomButton>()!);
        level.Run(3);
        Assert.Empty(UIScreenLayout.Screens);
        if (!stays)
            Stand(level, 1);
        // The 3 seconds above did not serve him. A step does so within half a second, standing
        // still within 2 seconds more.
        level.Run(stays ? 2 : 0.5f);
        Assert.True(UIScreenLayout.IsOpen<PierScreen>());
    }

    /// <summary>The screen of the touched button may still be loading when the door opens its own.</summary>
    [Fact]
    public void WhoTouchesAButtonAtADoorSeesOnlyWhatThatOpens()
    {
        // Tries each gap between reaching the door and touching the button, one tick longer every
        // time and in a new level. The test passes once the door is first to claim the layout, and
        // fails if that does not happen in 20 rounds.
        for (var wait = 0; wait < 20; wait++)
        {
            using var level = OpenLevel();
            var menu = level.Get<Button>("Hud/Menu");
            menu.Clicked += () => PauseScreen.Show();
            Stand(level, 0);
            for (var tick = 0; tick < wait; tick++)
                level.World.Tick();
            if (!UIScreenLayout.IsClear)
                return;
            Tap(level, menu);
            level.Run(1);
            Assert.IsType<PauseScreen>(Assert.Single(UIScreenLayout.Screens));
        }
        Assert.Fail("The door never opens.");
    }

    [Fact]
    public void AScreenTakesTheTouchesAsSoonAsItIsThere()
    {
        using var level = OpenLevel();
        var (menu, clicks) = (level.Get<Button>("Hud/Menu"), 0);
        menu.Clicked += () => clicks++;
        Tap(level, menu);
        PauseScreen.Show();
        // This touch and the screen arrive in the same tick, and the button behind must not get
        // it.
        Tap(level, menu);
        Assert.Equal((1, 1), (clicks, UIScreenLayout.Screens.Count));
    }

    [Fact]
    public void WhoHasBuiltTheHouseIsLetInOnceHeHasReadWhatIsNew()
    {
        using var level = OpenLevel();
        Moments.Current.Begin(MomentRank.Built, 1);
        Stand(level, 0);
        level.Run(4);
        Moments.Current.Begin(MomentRank.Claim, 0.6f);
        level.Run(4);
        // He does not move, so waiting alone lets him in, between 4 and 5 seconds after the second
        // moment begins.
        Assert.Empty(UIScreenLayout.Screens);
        level.Run(1);
        Assert.True(UIScreenLayout.IsOpen<PierScreen>());
    }

    [Fact]
    public void TwoPausesInAnyOrderLeaveTheGameRunning()
    {
        using var level = OpenLevel();
        PauseScreen.Show();
        level.Run(0.5f);
        var first = UIScreenLayout.FindScreen<PauseScreen>()!;
        level.World.Ui.Click(first.SceneObject.Find("Panel/Close")!.GetComponent<LoomButton>()!);
        PauseScreen.Show();
        level.Run(0.5f);
        // The first screen ends only its own pause when it goes; the second still holds the clock.
        Assert.True(level.World.Clock.IsPaused);
        var second = UIScreenLayout.FindScreen<PauseScreen>()!;
        Assert.NotSame(first, second);
        // Beside the panel, twice.
        level.World.Ui.Press(second.SceneObject.Find("Shade")!.GetComponent<Button>()!, new Vector2(5));
        level.World.Ui.Release();
        // This press finds the screen already closing, and the pause must still end properly.
        level.World.Ui.Press(second.SceneObject.Find("Shade")!.GetComponent<Button>()!, new Vector2(5));
        level.World.Ui.Release();
        level.Run(0.5f);
        Assert.False(level.World.Clock.IsPaused);
        Assert.Empty(UIScreenLayout.Screens);
    }

    /// <summary>Presses and releases the mouse in one tick.</summary>
    private static void Tap(UiBench level, Component widget)
    {
        // Goes through the input and not through Ui.Click, which throws for a covered widget. Here
        // whatever lies in front takes the touch.
        var place = UiFocus.PlaceOf(widget).Center;
        level.World.Input.PressPointer(PointerChange.Mouse, place);
        level.World.Input.ReleasePointer(PointerChange.Mouse, place);
        level.World.Tick();
    }

    /// <summary>
    /// Sets the player down at once, without walking, and ticks so that the pier notices. That tick
    /// counts towards the waits in the tests.
    /// </summary>
    private static void Stand(UiBench level, float x)
    {
        level.World.Find<ResourceCollector>()!.Transform.Position = new Vector3(x, 0, 0);
        level.World.Tick();
    }
}
