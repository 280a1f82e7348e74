using Newtonsoft.Json;

namespace Tidemark.Game.Tests;

public sealed class GameStartTests
{
    [Fact]
    public void ANewPlayerWakesOnTheBeachWithAHundredCoinsAndAnAxeBeforeHim()
    {
        using var level = new PlayedLevel();
        Assert.Equal(("Level", 100), (Location.Instance!.LevelName, level.Save.GetMoney()));
        Assert.Equal("zh-CN", LocalizationService.Instance.CurrentCultureName);
        Assert.False(level.Game.IsLevelRunning);
        level.HearStory();

        level.WakeUp();
        Assert.False(level.Game.IsLevelRunning);
        level.Walk(Key.Up, 0.2f);
        Assert.True(level.Game.IsLevelRunning);
        Assert.Equal(SettingsScreen.Mode.Pause, level.Game.HudManager.SettingsButtonMode);
        level.WalkTo(0, -3.5f);
        level.Run(1);
        Assert.Equal(1, level.Save.GetLevel(UpgradeType.Axe));
    }

    [Fact]
    public void TheNextStartGoesOnWhereThePlayerWas()
    {
        using var level = new PlayedLevel();
        level.HearStory();
        level.WakeUp();
        level.WalkTo(0.5f, 6);
        level.Save.SetMoney(42, "test");
        level.Restart();
        Assert.Equal(42, level.Save.GetMoney());
        Assert.True(System.Numerics.Vector3.Distance(new System.Numerics.Vector3(0.5f, 0, 6), level.Hero.Position) < 2, $"He is back at {level.Hero.Position}.");
    }

    [Fact]
    public void NobodyComesBackIntoTheOpenSea()
    {
        using var level = new PlayedLevel("Level");
        level.HearStory();
        level.WakeUp();
        level.Save.SetCurrentPosition(new System.Numerics.Vector3(22, 0, 5));
        level.Restart();
        Assert.True(System.Numerics.Vector3.Distance(level.World.Find<PlayerCharacterSpawnPoint>()!.Transform.Position, level.Hero.Position) < 0.1f, $"He is at {level.Hero.Position}.");
    }

    [Theory]
    [InlineData("en", "en-US", "Gather 5 wood")]
    [InlineData("fr", "zh-CN", "收集5根木头")]
    [InlineData("e?", "zh-CN", "收集5根木头")]
    public void TheChosenLanguageIsSpokenWhenTheGameKnowsIt(string chosen, string spoken, string mission)
    {
        using var level = new PlayedLevel(prepare: world => world.Preferences.Set(GameStart.LanguageKey, chosen));
        level.Run(0.1f);
        Assert.Equal(spoken, LocalizationService.Instance.CurrentCultureName);
        Assert.Contains(level.World.FindAll<Text>(includeInactive: true), text => text.Value == mission);
    }

    [Theory]
    [InlineData("en-GB", "en-US")]
    [InlineData("fr-FR", "zh-CN")]
    [InlineData(null, "zh-CN")]
    public void TheFirstStartTakesTheLanguageOfTheSystem(string? system, string spoken)
    {
        using var level = new PlayedLevel(platform: new Platform { Language = system });
        Assert.Equal(spoken, LocalizationService.Instance.CurrentCultureName);
        Assert.Equal(spoken, level.World.Preferences.GetString(GameStart.LanguageKey));
        Assert.Equal((spoken == "en-US" ? "Home Island" : "主岛", "主岛"), (IslandNames.Find("Level"), level.Save.GetIslandName("Level")));
    }

    [Fact]
    public void ThePublisherTunesTheGameFromAfarAndLendsItsVideos()
    {
        using var level = new PlayedLevel(prepare: world => world.State<Zephkit>().Core = new TalkativeKit());
        Assert.Equal(250, level.Save.GetMoney());
        Assert.True(((TalkativeKit)Zephkit.Current.Core).WasToldOfTheStart);
        Assert.True(AdsService.Instance!.IsRewardedVideoAvailable("any"));
    }

    [Fact]
    public void ASaveOfTheFirstVersionsMovesIntoItsFile()
    {
        var old = JsonConvert.SerializeObject(new { DataVersion = 7, _introWasPassed = true, _currencies = new[] { 777 } });
        using var level = new PlayedLevel(prepare: world => world.Preferences.Set("GameSaveData", old));
        Assert.Equal(777, level.Save.GetMoney());
        Assert.False(level.World.Preferences.Has("GameSaveData"));
    }

    private sealed class TalkativeKit : IZephkitCore
    {
        public bool IsInitialized { get; private set; }
        public bool WasToldOfTheStart { get; private set; }
        public bool IsPremium => false;
        public string RemoteConfig => """{"_startingMoney":250}""";
        public Canvas? Canvas => null;
        public Canvas? BannerCanvas => null;

        public void Start(ZephkitConfiguration configuration) => IsInitialized = true;
        public void ReportLoaded() => WasToldOfTheStart = true;
        public bool HasCustomPopup(string placement) => false;
    }
}
