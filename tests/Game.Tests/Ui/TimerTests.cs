/*
 * Checks the timers of the HUD: an icon with a ring, an offer to be tapped, a hidden timer and a
 * written clock. Each test starts a timer with a few seconds, runs the world past its end and
 * counts how often its callback came. Some of them stop with the game's clock and others do not,
 * so the pauses are part of what is tested.
 */
namespace Tidemark.Game.Tests;

public sealed class TimerTests
{
    private const string Hud = """
        /Hud:
          Canvas:
          TimerIconFactory: Boost
          /Left: { active: false, Text:, UITimer: { timer: . } }
          /Hidden: { InternalTimer: { enabled: false } }
        """;

    private static readonly (string, string) Icon = ("Boost.prefab.yaml", """
        Group:
        TimerIcon: { type: PlayerBoost, canvas: ., icon: /Icon, timerRing: /Ring }
        /Icon: { Image: }
        /Ring: { Image: { fill: Ring }, TimerRing: { ring: . } }
        """);

    [Fact]
    public void ABoostShowsItsRestAndGoes()
    {
        using var game = new UiBench(Hud, Icon);
        var icon = TimerIcon.Create(TimerIconType.PlayerBoost, null, 10, 4);
        game.Run(1);
        // 4 of 10 seconds were left and 1 has gone by: 3 / 10 = 0.3.
        Assert.InRange(icon.SceneObject.Find("Ring")!.GetComponent<Image>()!.Amount, 0.29f, 0.31f);
        game.World.Clock.Pause(this);
        game.Run(10);
        Assert.True(icon.SceneObject.IsActive);
        game.World.Clock.Resume(this);
        game.Run(4);
        Assert.False(icon.SceneObject.IsActive);
        // The icon that has gone is used again, so its alpha must come back to 1 as well.
        Assert.Same(icon, TimerIcon.Create(TimerIconType.PlayerBoost, null, 10, 10));
        game.Run(1);
        Assert.Equal(1, icon.GetComponent<Group>()!.Alpha);
    }

    [Fact]
    public void AQuickSecondTouchEarnsNothingMore()
    {
        using var game = UiBench.WithContent("/Hud: { Canvas:, TimerButtonFactory: OfferButton }");
        Edition.GameTest.isSkipVideoAd = true;
        var earned = 0;
        var offer = TimerButton.Create(TimerIconType.Timer, null, 60, () => earned++, "gift_mfzs");
        game.Run(0.5f);
        var button = offer.GetComponentInChildren<LoomButton>()!;
        game.Tap(button);
        // The second tap follows while the offer is on its way out, and must not earn again.
        game.Tap(button, 0.05f);
        game.Run(1);
        Assert.Equal((1, false), (earned, offer.SceneObject.IsActive));
    }

    [Fact]
    public void AnOfferRunsOutAlsoWhileTheGameIsPaused()
    {
        using var game = new UiBench(Hud, Icon);
        var (timer, fired) = (game.Get<InternalTimer>("Hud/Hidden"), 0);
        timer.Finished += () => fired++;
        game.World.Clock.Pause(this);
        timer.Run(1);
        game.Run(0.5f);
        // The timer's own pause stops it, while that of the game's clock did not: half a second is
        // left.
        timer.Pause();
        game.Run(2);
        Assert.Equal(0, fired);
        timer.Resume();
        game.Run(1);
        // The timer has already ended, so even a finish that asks to fire does nothing more.
        timer.Finish(fire: true);
        Assert.Equal(1, fired);
        timer.Run(5);
        timer.Finish(fire: false);
        Assert.Equal(1, fired);
    }

    [Fact]
    public void AClockWritesWhatIsLeftAndActsOnceAtTheEnd()
    {
        using var game = new UiBench(Hud, Icon);
        var (timer, ends) = (game.Get<UITimer>("Hud/Left"), 0);
        timer.Initialize(3600.5f, () => ends++);
        game.World.Tick();
        // Parts of a second are dropped, and hours are written only when there are any: 0.5
        // seconds give 00:00 below.
        Assert.Equal("01:00:00", timer.GetComponent<Text>()!.Value);
        // Starting again replaces the first callback, so only this one counts at the end.
        timer.Initialize(1.5f, () => ends++);
        game.Run(1);
        Assert.Equal("00:00", timer.GetComponent<Text>()!.Value);
        game.Run(3);
        Assert.Equal((1, false), (ends, timer.SceneObject.IsActive));
        timer.Initialize(0, () => ends++);
        // With no time left the callback comes at once, without a tick.
        Assert.Equal(2, ends);
    }
}
