/*
 * Follows adverts from the request to the answer. Some tests play a video in the real theatre
 * screen from the shared content; the others let the scripted ads decide the outcome. The bench
 * writes down what each request hears: first the outcome, then "completed", which comes after a
 * failure too. Answers are handed out by ticks and not inside the call, hence the run before most
 * checks.
 */
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class VideoTests
{
    [Fact]
    public void OnlyAPlaySeenToItsEndEarnsTheReward()
    {
        using var bench = new PublishingBench(GameContent.Shared);
        bench.OpenVideo("gift_mfzs");
        bench.Run(2);
        Assert.True(bench.World.Clock.IsPaused);
        // Closing after 2 seconds counts as failed but still completes, and the clock has to run
        // again afterwards.
        bench.Tap("TheatreScreen", "TheatreScreen/Panel/Close");
        bench.Run(1);
        Assert.Equal(["gift_mfzs failed", "gift_mfzs completed"], bench.Answers);
        Assert.False(bench.World.Clock.IsPaused);

        bench.Answers.Clear();
        bench.OpenVideo("gift_mfzs");
        // After 9 seconds the play is still going and nothing is answered. By 13 it has ended,
        // paid and removed its screen.
        bench.Run(9);
        Assert.Empty(bench.Answers);
        bench.Run(4);
        Assert.Equal(["gift_mfzs played", "gift_mfzs completed"], bench.Answers);
        Assert.Null(bench.World.Find<TheatreScreen>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ATapReachesWhatIsBehindAPlayOnlyWhenThatLeavesByItself(bool isClosed)
    {
        using var bench = new PublishingBench(GameContent.Shared);
        ExitGameScreen.Show(new ExitGameScreen.Input());
        bench.Run(1);
        bench.OpenVideo("gift_mfzs");
        bench.Run(1);
        if (isClosed)
            bench.Tap("TheatreScreen", "TheatreScreen/Panel/Close");
        Assert.True(bench.World.RunUntil(() => bench.World.Find<TheatreScreen>()!.IsClosing, 15));
        // The screen is closing but still there, and this is the moment under test. After a close
        // by hand it still catches the tap, so Tap throws and the screen behind stays. After a
        // natural end the tap goes through and closes the exit screen.
        bench.Run(0.15f);
        Assert.NotNull(bench.World.Find<TheatreScreen>());
        var tap = Record.Exception(() => bench.Tap("ExitGameScreen", "ExitGameScreen/Panel/Answers/Cancel"));
        Assert.Equal((isClosed, isClosed), (tap is InvalidOperationException, !bench.World.Find<ExitGameScreen>()!.IsClosing));
    }

    [Fact]
    public void ASecondVideoMeanwhilePaysNothing()
    {
        using var bench = new PublishingBench();
        bench.OpenVideo("first");
        // While the first video is open, the second is turned down without reaching the ads, so
        // Opened holds only "first".
        bench.OpenVideo("second");
        bench.Run(0.1f);
        Assert.Equal(["second not ready", "second completed"], bench.Answers);

        // The result is taken in here but passed on only by the next tick, so the count stays at 2
        // until the bench runs.
        bench.Ads.Answer(AdResult.Success);
        Assert.Equal(2, bench.Answers.Count);
        bench.Run(0.1f);
        Assert.Equal(["first played", "first completed"], bench.Answers[2..]);
        Assert.Equal(["first"], bench.Ads.Opened);
    }

    [Fact]
    public void ASkippedVideoAnswersWithTheNextTick()
    {
        using var bench = new PublishingBench();
        GameTest.isSkipVideoAd = true;
        bench.OpenVideo("gift_mfzs");
        Assert.Empty(bench.Answers);
        bench.Run(0.05f);
        Assert.Equal(["gift_mfzs played", "gift_mfzs completed"], bench.Answers);
    }

    [Fact]
    public void NothingInterruptsThePlayerRightAfterAVideo()
    {
        using var bench = new PublishingBench();
        bench.OpenVideo("video");
        AD.OpenPlaque("during");
        bench.Ads.Answer(AdResult.Failed);
        bench.Run(5);
        // The ten seconds are counted in game time, and a failed video starts them too. 5 seconds
        // pass, the 20 paused ones do not count, and 5.1 more make 10.1.
        bench.World.Clock.Pause(this);
        bench.Run(20);
        AD.OpenPlaque("while the ten seconds of the game run");
        bench.World.Clock.Resume(this);
        bench.Run(5.1f);
        AD.OpenPlaque("after");
        // Refused because "after" has not been answered and is still open.
        AD.OpenPlaque("over the other one");
        Assert.Equal(["video", "after"], bench.Ads.Opened);
    }

    [Fact]
    public void ListenersHearOfVideosEvenWhenOneOfThemFails()
    {
        using var bench = new PublishingBench();
        var heard = new List<string>();
        AD.RegEventVideoPlayed(_ => throw new InvalidOperationException("broken"));
        AD.RegEventVideoPlayed(heard.Add);
        // The same listener registered twice hears each video once. The one that throws before it
        // must not keep it from hearing.
        AD.RegEventVideoPlayed(heard.Add);
        GameTest.isSkipVideoAd = true;
        AD.OpenVideo("gift_mfzs", () => { });
        bench.Run(0.1f);
        Assert.Equal(["gift_mfzs"], heard);
    }

    [Fact]
    public void WhoWaitsForAVideoHearsOnlyOfChanges()
    {
        using var bench = new PublishingBench();
        var heard = new List<bool>();
        var subscription = AD.SubscribeVideoReady("gift_mfzs", loop: true, interval: 0, delay: 0, ignoreTimeScale: false, heard.Add);
        bench.Run(3);
        // Not being ready is where the listener starts, so it is no change and is not reported.
        // Three seconds of being ready later give a single true.
        Assert.Empty(heard);
        bench.Ads.IsReady = true;
        bench.Run(3);
        bench.Ads.IsReady = false;
        bench.Run(1.1f);
        Assert.Equal([true, false], heard);

        AD.UnsubscribeVideoReady(subscription);
        bench.Ads.IsReady = true;
        bench.Run(3);
        Assert.Equal(2, heard.Count);
    }

    [Fact]
    public void ATouchedAdvertRunsWhatIsRegisteredForIt()
    {
        using var bench = new PublishingBench();
        var touches = 0;
        AD.RegisterAdClicked("banner", () => touches++);
        bench.Ads.Click("banner");
        bench.Ads.Click("another");
        Assert.Equal(1, touches);
    }
}
