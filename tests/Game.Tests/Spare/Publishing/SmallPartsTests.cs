using System.Net;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class SmallPartsTests
{
    [Fact]
    public void OnlyQuickTapsOpenWhatIsHidden()
    {
        using var bench = new PublishingBench();
        var core = new ScriptedCore();
        Tessel.Current.Core = core;
        var button = bench.World.CreateObject("Hidden").AddComponent<HiddenSdkDebugButton>();
        var clicks = 0;
        button.Clicked += () => clicks++;
        Tap(9, 0.5f);
        bench.Run(1);
        Tap(9, 0.5f);
        Assert.Equal((0, 0), (clicks, core.Dialogs));
        Tap(2, 0.5f);
        Assert.Equal((1, 1), (clicks, core.Dialogs));

        void Tap(int times, float pause)
        {
            for (var i = 0; i < times; i++)
            {
                bench.Run(pause);
                button.OnPointerClick(new PointerEvent());
            }
        }
    }

    [Fact]
    public void TheNetTellsTheTimeOnceAndGoesOnWithoutIt()
    {
        using var bench = new PublishingBench();
        var clock = bench.World.Clock;
        bench.Run(10);
        Assert.Equal(clock.UtcNow.ToLocalTime(), GameCtrl.GetTimeNow);
        var told = new DateTimeOffset(2031, 5, 6, 7, 8, 9, TimeSpan.Zero);
        GameCtrl.inst.onWebResponse(new WebPage("file:///clock", [], told));
        Assert.False(GameCtrl.TryGetTimeNow(out var rough));
        Assert.Equal(GameCtrl.GetTimeNow, rough, TimeSpan.FromSeconds(1));
        WebPages.Current.Carrier = new Clockwork(told);
        string? page = null;
        GameCtrl.inst.LoadWebText("http://localhost/", text => page = text);
        bench.World.RunUntil(() => page is not null, 600);
        var known = GameCtrl.GetTimeNow;
        Assert.Equal(told.LocalDateTime, known, TimeSpan.FromSeconds(1));
        GameCtrl.inst.onWebResponse(new WebPage("http://localhost/", [], told.AddYears(1)));
        bench.Run(10);
        Assert.Equal(known.AddSeconds(10), GameCtrl.GetTimeNow, TimeSpan.FromSeconds(0.1));
    }

    [Fact]
    public void PlayTimeIsReportedWhenTheGameEnds()
    {
        var bench = new PublishingBench();
        bench.World.CreateObject("Time").AddComponent<PlayGameTime>();
        bench.Run(11);
        bench.World.Clock.Pause(this);
        bench.Run(60);
        Assert.Empty(bench.Statistics.Events);
        bench.Dispose();
        Assert.Equal(["self_Time time=15"], bench.Statistics.Events);
    }

    [Fact]
    public void SwitchesForTryingAdvertsOutNeverStayInTheGame()
    {
        using var bench = new PublishingBench();
        GameTest.isEnabled = GameTest.useAdDebug = GameTest.debugNoAd = true;
        var trial = bench.World.CreateObject("Trial").AddComponent<AdDebug>();
        Assert.True(AD.haveNoAD);
        bench.Run(0.1f);
        Assert.False(trial.IsAlive() || AD.haveNoAD);
    }

    [Fact]
    public void GiftsOutsideTheStoreLeaveItsListAlone()
    {
        using var bench = new PublishingBench();
        var preferences = bench.World.Preferences;
        preferences.Set("watchAd", "store");
        preferences.Set("watchAdCopy", """[{"name":"vip","watchedTimes":0,"targetTimes":2,"getTime":0,"useDay":7,"geted":false}]""");
        var gifts = MyGameDataManager.inst;
        Assert.Equal([false, true], [gifts.SetMonsterData("vip"), gifts.SetMonsterData("vip")]);
        Assert.True(gifts.VipUnlocked());
        bench.World.Clock.SkipCalendar(TimeSpan.FromDays(8));
        Assert.False(gifts.GetGiftData("vip")!.geted);
        Assert.Equal("store", preferences.GetString("watchAd"));
    }

    /// <summary>Parts that this game does not use, but publishers may.</summary>
    [Fact]
    public void SparePartsWork()
    {
        using var bench = new PublishingBench();
        bench.World.Content.AddText("bgm.sound.yaml", "voices: [{ pitch: 440 }]");
        bench.World.Content.AddText("Tune.prefab.yaml", "MusicManager: bgm");
        GameBgmManager.inst.Play();
        Assert.Equal(["bgm"], bench.World.Sounds());
        GameBgmManager.inst.Stop();
        bench.World.Instantiate(bench.World.Content.FindPrefab("Tune")!);
        Assert.Equal((true, "bgm"), (MusicManager.Instance.IsAlive(), Assert.Single(bench.World.Sounds())));
        GameTJ.Level_Enter(7);
        GameTJ.Level_Fail();
        GameTJ.Level_Succ();
        Assert.Equal(["start 7", "fail 7", "finish 7"], bench.Statistics.Events);
        Assert.True(new RewardedVideoAdsFilterFunc(static placement => placement == "store").IsRewardedVideoAllowed("store"));
    }

    private sealed class Clockwork(DateTimeOffset time) : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token)
        {
            var answer = new HttpResponseMessage(HttpStatusCode.OK) { Content = new StringContent("tick") };
            answer.Headers.Date = time;
            return System.Threading.Tasks.Task.FromResult(answer);
        }
    }
}
