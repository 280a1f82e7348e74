/*
 * Checks what happens around the start of the game: reading the channel's switches, asking the
 * remote switch, loading resources and pages, and resetting the written data. Most tests put a
 * scripted publisher or web carrier in place first, call GameCtrl or GameTest, and then run the
 * bench, because the answers arrive with later ticks. Open supplies the switch file as content, so
 * that it is there before the bench is built.
 */
using System.Net;
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class StartTests
{
    [Fact]
    public void TheSwitchesOfTheChannelAreSetBeforeTheGameGoesOn()
    {
        // The tool flag belongs to def and must not reach oppo, so isEnabled stays false. Of the
        // two oppo entries only the second carries skipAd, and it still takes effect.
        using var bench = Open("""{ "configs": [ { "channel": "def", "tool": true }, { "channel": "oppo" }, { "channel": "oppo", "skipAd": true, "oppoHutui": false, "news": 1 } ] }""");
        Tessel.Current.Core = new ScriptedCore { Channel = "oppo" };
        var calls = new List<string>();
        GameCtrl.inst.LoadGame(() => calls.Add("first"));
        // A second call before loading has ended replaces the callback of the first, so "first" is
        // never heard. Once loading is done, a callback runs within the call itself.
        GameCtrl.inst.LoadGame(() => calls.Add("second"));
        Assert.Empty(calls);
        bench.Run(0.1f);
        Assert.Equal(["second"], calls);
        Assert.True(GameTest.isSkipVideoAd && GameTest.isOppoChanel && GameTest.OpenHutui);
        Assert.False(GameTest.isEnabled || GameTest.isXiaomiChanel);
        GameCtrl.inst.LoadGame(() => calls.Add("at once"));
        Assert.Equal("at once", calls[^1]);
    }

    /// <summary>
    /// The cases are an empty file, broken JSON, a list with a foreign channel and a null entry,
    /// and a list that is null. In each the defaults hold and channelConfig can still be read.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{ not json")]
    [InlineData("""{ "configs": [ { "channel": "elsewhere", "tool": true }, null ] }""")]
    [InlineData("""{ "configs": null }""")]
    public void WithoutReadableSwitchesTheGameStartsAllTheSame(string file)
    {
        using var bench = Open(file);
        var isStarted = false;
        GameCtrl.inst.LoadGame(() => isStarted = true);
        bench.Run(0.1f);
        Assert.True(isStarted && GameTest.OpenHutui && !GameTest.isSkipVideoAd && !GameTest.isEnabled);
        Assert.Equal("", GameConfigs.channelConfig.contact_us);
    }

    [Fact]
    public void TestProjectsRunInTestMode()
    {
        // The switch file is empty, so test mode has to come from the project id. LoadGame also
        // accepts that nobody waits for it.
        using var bench = Open("");
        Tessel.Current.Core = new ScriptedCore { Project = "480927" };
        GameCtrl.inst.LoadGame(null);
        bench.Run(0.1f);
        Assert.True(GameTest.isEnabled);
    }

    [Theory]
    [InlineData(3, false, "", "", "0")]
    [InlineData(3, true, "", "", "1")]
    [InlineData(6, true, "", "", "", "", "", "", "0")]
    public void SignsOfVideosAreShownUntilTheRemoteSwitchSaysNo(int asked, bool isShown, params string[] answers)
    {
        using var bench = new PublishingBench();
        var core = new ScriptedCore { Answers = new Queue<string>(answers) };
        Tessel.Current.Core = core;
        Assert.True(GameTest.IsVideoIconShow);
        bench.Run(60);
        Assert.Equal((asked, isShown), (core.Asked, GameTest.IsVideoIconShow));
    }

    [Fact]
    public void AHintCountsAsSeenOnlyWhileSomethingOfItIsShown()
    {
        using var bench = new PublishingBench();
        Assert.False(GameCtrl.inst.IsVisibleTutorial);
        bench.World.Content.AddText("Hints.scene.yaml", "/Hud:\n  /TutorialController:\n    /Shade: { active: false }");
        var scene = bench.World.LoadScene("Hints");
        Assert.False(GameCtrl.inst.IsVisibleTutorial);
        // Being active itself is not enough for the shade: with Hud switched off above it, the
        // hint no longer counts as seen.
        scene.Find("Hud/TutorialController/Shade")!.SetActive(true);
        Assert.True(GameCtrl.inst.IsVisibleTutorial);
        scene.Find("Hud")!.SetActive(false);
        Assert.False(GameCtrl.inst.IsVisibleTutorial);
    }

    [Fact]
    public void WhatWasLoadedBeforeIsThereAtOnce()
    {
        using var bench = new PublishingBench(GameContent.Shared);
        var found = new List<SceneObject?>();
        GameCtrl.inst.LoadResourceAsync("Places/HomeDoor", found.Add);
        Assert.Empty(found);
        bench.Run(0.1f);
        // The first load answers on a later tick. This one answers inside the call, with the same
        // object, so no run is needed before counting.
        GameCtrl.inst.LoadResourceAsync("Places/HomeDoor", found.Add);
        Assert.Equal(2, found.Count);
        Assert.NotNull(found[0]);
        Assert.Same(found[0], found[1]);
        Assert.Equal(GameCtrl.inst.LoadStreamingAsset("localization_table.csv"), GameCtrl.inst.LoadStreamingAsset("/localization_table.csv"));
    }

    [Fact]
    public void APageThatCannotBeHadGivesAnEmptyText()
    {
        using var bench = new PublishingBench();
        WebPages.Current.Carrier = new ScriptedWeb();
        var texts = new List<string>();
        GameCtrl.inst.LoadWebText("http://localhost/there", texts.Add);
        // Waiting for each answer before the next request keeps the order of the texts fixed.
        bench.World.RunUntil(() => texts.Count == 1, 600);
        GameCtrl.inst.LoadWebText("http://localhost/missing", texts.Add);
        bench.World.RunUntil(() => texts.Count == 2, 600);
        GameCtrl.inst.LoadWebText("no address", texts.Add);
        bench.World.RunUntil(() => texts.Count == 3, 600);
        Assert.Equal(["hello", "", ""], texts);
    }

    [Fact]
    public void AResetDeletesWhatTheGameHasWrittenAndNothingElse()
    {
        var folder = Directory.CreateTempSubdirectory("tidemark-reset-").FullName;
        try
        {
            // The world is closed before the folder is listed, so whatever it writes on closing is
            // part of the check too.
            using (var world = new World(new ContentLibrary(typeof(Helpers).Assembly), platform: new Engine.Platform { DataFolder = folder }))
            {
                TestWorld.BeginSave().ChangeMoney(5, "test");
                LoomGameSaveData.Save();
                world.Preferences.Set("islandGo", 1);
                world.Preferences.Flush();
                world.Files.Replace("AppData/GameEventLog.json", "[]"u8);
                world.Files.Replace("notes.txt", "Mine"u8);
                GameTest.ResetGameData();
                world.Tick();
            }
            Assert.Equal(["notes.txt", "preferences.json"], Directory.GetFiles(folder, "*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    private static PublishingBench Open(string file)
    {
        var content = new ContentLibrary(typeof(Helpers).Assembly);
        content.AddText("mygameconfig.json", file);
        return new PublishingBench(content);
    }

    /// <summary>
    /// Answers "hello" with status 200 for the path /there and 404 for other paths, without
    /// touching the network. Task is written out in full because the Edition namespace has a Task
    /// of its own.
    /// </summary>
    private sealed class ScriptedWeb : HttpMessageHandler
    {
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken token) =>
            System.Threading.Tasks.Task.FromResult(request.RequestUri!.AbsolutePath == "/there"
                ? new HttpResponseMessage { Content = new StringContent("hello") }
                : new HttpResponseMessage(HttpStatusCode.NotFound));
    }
}
