using System.Net;
using Tidemark.Game.Edition;
using Tidemark.Game.Rook;

namespace Tidemark.Game.Tests.Publishing;

public sealed class ToolboxTests
{
    [Fact]
    public void ForbiddenWordsAreFoundAlsoWithSpacesBetweenTheirLetters()
    {
        using var world = TestWorld.Create(GameContent.With(("ForbiddenWords.txt", "-- rude\nkraken、 海怪\n\nGrog ")));
        Assert.True(ForbiddenWords.IsForbidden("The K r a k e n!"));
        Assert.True(ForbiddenWords.IsForbidden("老海 怪"));
        Assert.Equal(("Pirate", "Anna"), (ForbiddenWords.CheckedName("grogger", "Pirate"), ForbiddenWords.CheckedName("Anna", "Pirate")));
    }

    [Fact]
    public void ValuesAreOnTheDiskAtOnce()
    {
        using var world = TestWorld.Create();
        GameData.SetBool("a", true);
        GameData.SetDate("b", TestWorld.FirstDay);
        var later = new Preferences(world.Files);
        Assert.Equal(1, later.GetInt("a"));
        Assert.Equal(TestWorld.FirstDay, GameData.GetDate("b"));
        GameData.SetInt("a", 2);
        Assert.False(GameData.GetBool("a"));
    }

    [Fact]
    public void ThePopUpSwitchesAllAdvertsOff()
    {
        using var level = new PlayedLevel("TestGround");
        ToolsPopUp.Show(new ToolsPopUp.Input());
        level.Run(1);
        var screen = level.World.Find<ToolsPopUp>()!;
        level.World.Ui.Click(screen.GetComponentInChildren<LoomToggle>()!);
        Assert.Contains(screen.GetComponentsInChildren<Text>(), text => text.Value == "当前的广告状态为关");
        level.World.Ui.Click(screen.SceneObject.Find("Panel/Close")!.GetComponent<Button>()!);
        Assert.True(GameTest.isSkipVideoAd && GameTest.isSkipPlaqueAd && GameTest.skipLoadmsg && AD.haveNoAD);
    }

    [Fact]
    public void ABrokenDownloadGoesOnWhereItEnded()
    {
        using var world = TestWorld.Create();
        WebPages.Current.Carrier = new HalfServer("0123456789");
        world.Files.Replace("Maps/sea.txt", "01234"u8);
        var shares = new List<float>();
        Assert.True(world.RunUntil(WebDownload.Current.StartAsync("http://localhost/sea", "Maps/sea.txt", shares.Add)));
        Assert.Equal("0123456789", System.Text.Encoding.UTF8.GetString(world.Files.Read("Maps/sea.txt")!));
        Assert.Equal(1, shares[^1]);
        Assert.Throws<ArgumentException>(() => world.RunUntil(WebDownload.Current.StartAsync("http://localhost/sea", "../sea.txt")));
    }

    [Fact]
    public void MusicEndsWithTheNextPieceAndObeysItsSwitch()
    {
        using var world = TestWorld.Create();
        SoundManager.inst.PlayMusic("Sound/HomeAir");
        SoundManager.inst.PlayMusic("Sound/ShoreAir");
        Assert.Equal(["ShoreAir"], world.Sounds());
        SoundManager.inst.IsMusicOn = false;
        Assert.All(SoundManager.inst.GetComponentsInChildren<AudioSource>(), source => Assert.Equal(0, source.Volume));
        SoundManager.inst.StopMusic();

        SoundManager.inst.PlayTimedLoop("Sound/PipeKnock");
        world.Run(0.1f);
        SoundManager.inst.PlayTimedLoop("Sound/PipeKnock");
        world.Run(0.15f);
        Assert.Equal(["PipeKnock"], world.Sounds());
        world.Run(0.1f);
        Assert.Empty(world.Sounds());
    }

    [Fact]
    public void ANewerGameIsOfferedWithWhatIsNewInIt()
    {
        using var world = TestWorld.Create();
        Tessel.Current.Core = new ScriptedCore { Update = new GameUpdate("99.0", "", "http://localhost/game", IsForced: true) };
        var update = VersionUpdate.Instance;
        var checks = 0;
        update.Checked += _ => checks++;
        VersionUpdate.Instance.Check();
        Assert.Equal((1, true, true, "http://localhost/game"), (checks, update.HasNewVersion, update.IsForced, update.Address));
        Assert.NotEmpty(update.Description);
        Tessel.Current.Core = new ScriptedCore();
        update.Check();
        Assert.False(update.HasNewVersion || update.IsForced);
    }

    [Fact]
    public void TheDeviceIsMeasuredOnce()
    {
        using var world = TestWorld.Create();
        var answers = 0;
        DevicePerformanceDetecter.inst.Detect(_ => answers++);
        world.Run(0.5f);
        Assert.Equal((1, true), (answers, DevicePerformanceDetecter.IsDetected));
        var pictures = ((HeadlessGraphics)world.Platform.Graphics).DrawCount;
        DevicePerformanceDetecter.inst.Detect(_ => answers++);
        Assert.Equal((2, pictures), (answers, ((HeadlessGraphics)world.Platform.Graphics).DrawCount));
    }

    [Fact]
    public void ADictionaryIsReadAsFarAsItGoes()
    {
        var read = Newtonsoft.Json.JsonConvert.DeserializeObject<Serialization<string, int>>("""{"keys":["a","b"],"values":[1]}""")!;
        Assert.Equal(new Dictionary<string, int> { ["a"] = 1 }, read.Target);
        read.Target = new() { ["c"] = 3 };
        Assert.Equal("""{"keys":["c"],"values":[3]}""", Newtonsoft.Json.JsonConvert.SerializeObject(read));
    }

    private sealed class HalfServer(string text) : HttpMessageHandler
    {
        protected override System.Threading.Tasks.Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            var start = (int)(request.Headers.Range?.Ranges.First().From ?? 0);
            return System.Threading.Tasks.Task.FromResult(new HttpResponseMessage(start > 0 ? HttpStatusCode.PartialContent : HttpStatusCode.OK) { Content = new StringContent(text[start..]) });
        }
    }
}
