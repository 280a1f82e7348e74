using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests;

public sealed class GeneralScreenTests
{
    /// <summary>The program without a level.</summary>
    private static UiBench Start()
    {
        var game = UiBench.WithContent("""
            /UICamera: { Camera: { isOrthographic: true, layers: [] }, UICamera: }
            /Hud: { prefab: GameHud }
            /Game: { GameManager: { hudManager: ~/Hud, tutorialController: /Tutorial }, /Tutorial: { prefab: TutorialController } }
            """);
        TestWorld.BeginSave();
        return game;
    }

    private static T Find<T>() where T : Component => UIScreenLayout.FindScreen<T>()!;
    private static void Click(Component screen, string path) => screen.World.Ui.Click(screen.SceneObject.Find(path)!.GetComponent<Button>()!);

    [Fact]
    public void SwitchesAreSavedAndShownAgain()
    {
        using var game = Start();
        for (var visit = 0; visit < 2; visit++)
        {
            SettingsScreen.Show(new SettingsScreen.Input());
            game.Run(0.5f);
            var screen = Find<SettingsScreen>();
            Assert.Equal(visit == 0, screen.SceneObject.Find("Panel/Parts/Switches/Music")!.GetComponent<LoomToggle>()!.IsOn);
            if (visit == 0)
                Click(screen, "Panel/Parts/Switches/Music");
            Assert.Equal((true, true), (GameSaveData.Current.MuteMusic, AudioService.Instance.MuteMusic));
            Click(screen, "Panel/Close");
            game.Run(0.5f);
        }
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void DialogsOverOneAnotherLeaveTheGameAndItsTutorialAsTheyWere()
    {
        using var game = Start();
        game.World.Clock.TimeScale = 0.5f;
        var tutorial = game.Scene.Find("Game/Tutorial")!;
        SettingsScreen.Show(new SettingsScreen.Input(SettingsScreen.Mode.Pause));
        game.Run(0.5f);
        Click(Find<SettingsScreen>(), "Panel/Close");
        // While the first is still closing.
        ExitGameScreen.Show(new ExitGameScreen.Input());
        game.Run(0.5f);
        Assert.Equal((true, false), (game.World.Clock.IsPaused, tutorial.IsActive));
        Click(Find<ExitGameScreen>(), "Panel/Answers/Cancel");
        game.Run(0.5f);
        Assert.Equal((false, true, 0.5f), (game.World.Clock.IsPaused, tutorial.IsActive, game.World.Clock.TimeScale));
    }

    [Fact]
    public void LeavingSavesFirstAndThenEndsTheProgram()
    {
        using var game = Start();
        StorageService.Instance.Run();
        ExitGameScreen.Show(new ExitGameScreen.Input());
        game.World.Tick();
        Assert.True(File.Exists(Path.Combine(game.World.Files.DataFolder, "gamesave.json")));
        game.Run(0.5f);
        Click(Find<ExitGameScreen>(), "Panel/Answers/Sure");
        Assert.True(game.Window.HasQuit);
    }

    [Theory]
    [InlineData("T:_0123456789", "0123456789", "0123456789")]
    [InlineData("T:_01234567890", "01234567890", "0123456789")]
    [InlineData("abcdefghijk", "abcdefghijk", "abcdefghij")]
    [InlineData("abc", "abc", "abc")]
    public void IdsAreShortEnoughToReadOut(string id, string whole, string brief) =>
        Assert.Equal((whole, brief), (SocialUtilities.TrimSocialID(id), SocialUtilities.TrimShortSocialID(id)));

    [Fact]
    public void ALostLevelIsTriedAgainOrSkippedForAVideo()
    {
        using var game = Start();
        GameTest.isSkipVideoAd = true;
        var answers = new List<FailScreen.ResultCode>();
        foreach (var button in (string[])["Restart", "Skip"])
        {
            FailScreen.Show(new FailScreen.Input(ShowSkipButton: true), result => answers.Add(result!.ResultCode));
            game.Run(1);
            Click(Find<FailScreen>(), $"Middle/{button}");
            game.Run(1);
        }
        Assert.Equal([FailScreen.ResultCode.Restart, FailScreen.ResultCode.Skip], answers);
    }

    [Fact]
    public void ALostLevelBeginsAnew()
    {
        using var level = new PlayedLevel("TestGround");
        level.WakeUp();
        level.Save.SetMoney(70, "test");
        level.Session.Lose();
        level.Run(1);
        Click(Find<FailScreen>(), "Middle/Restart");
        level.Run(3);
        Assert.Equal((true, 70), (level.Session.IsRunning, level.Save.GetMoney()));
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Theory]
    [InlineData("Middle/Leave", 100)]
    [InlineData("Middle/Reward/More", 300)]
    public void AWonLevelPaysOnceAndMoreForAVideo(string button, int paid)
    {
        using var game = Start();
        GameTest.isSkipVideoAd = true;
        ResultScreen.Output? answer = null;
        ResultScreen.Show(new ResultScreen.Input { Currency = Currency.Gold, Reward = 100 }, result => answer = result);
        game.Run(4);
        Click(Find<ResultScreen>(), button);
        Click(Find<ResultScreen>(), button);
        game.Run(2);
        Assert.Equal((paid, paid), (answer?.Reward, GameSaveData.Current.GetCurrency((int)Currency.Gold)));
    }

    [Fact]
    public void AFullGiftOpensForAVideoBeforeTheRewardComes()
    {
        using var game = Start();
        GameTest.isSkipVideoAd = true;
        ResultScreen.Output? answer = null;
        ResultScreen.Show(new ResultScreen.Input { ShowGiftProgress = true, GiftProgress = 0.7f, GiftProgressDiff = 0.3f, GiftForRewardedVideo = true, GiftViewType = GiftViewType.GiftBox }, result => answer = result);
        game.Run(1);
        var screen = Find<ResultScreen>();
        Assert.False(screen.Interactable);
        game.Run(2);
        Click(screen, "Middle/OpenGift");
        game.Run(2);
        Click(screen, "Middle/Next");
        game.Run(2);
        Assert.Equal((0, true), (answer?.Reward, answer?.IsGiftUnlocked));
    }

    [Fact]
    public void TheCurtainOpensWhenItsIslandIsThere()
    {
        using var game = Start();
        GameSaveData.Current.CurrentLocation = "SampleShapes";
        StartLogoScreen.Show();
        game.Run(1);
        game.World.LoadScene("SampleTexts");
        game.Run(1);
        Assert.NotNull(UIScreenLayout.FindScreen<StartLogoScreen>());
        game.World.LoadScene("SampleShapes");
        game.Run(1);
        Assert.Null(UIScreenLayout.FindScreen<StartLogoScreen>());
    }

    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(3, 0.6f)]
    public void ALevelStartsWithATap(int level, float seconds)
    {
        using var game = Start();
        StartScreen.Show(new StartScreen.Input(level));
        game.Run(1);
        var screen = Find<StartScreen>();
        Assert.Equal(level > 0, screen.SceneObject.Find("Caption")!.IsActive);
        Click(screen, "Start");
        game.Run(seconds - 0.05f);
        Assert.NotEmpty(UIScreenLayout.Screens);
        game.Run(0.1f);
        Assert.Empty(UIScreenLayout.Screens);
    }

    [Fact]
    public void ABackdropHoldsTheGameForAsLongAsItIsSeen()
    {
        using var game = UiBench.WithContent("/Eye: { Camera:, LevelEye: }\n/Screen: { Canvas:, /Still: { prefab: PausedGameScreen } }");
        var (still, eye) = (game.Scene.Find("Screen/Still")!.GetComponent<PausedGameScreen>()!, game.Get<Camera>("Eye"));
        still.Enable(true);
        Assert.Equal((true, false, true), (game.World.Clock.IsPaused, eye.Enabled, still.GetComponent<Picture>()!.Shown is not null));
        still.Enable(false);
        Assert.Equal((false, true, false), (game.World.Clock.IsPaused, eye.Enabled, still.GetComponent<Picture>()!.Shown is not null));
    }

    [Fact]
    public void AStoryIsToldOnceAndWaitsForEachTap()
    {
        using var game = Start();
        StartReverieScreen.ShowIfRequired("Home");
        // As on a new island: the cover opens while the story begins.
        GameHudManager.Instance.ShowTransitShadow();
        StartReverieScreen.ShowIfRequired("Level");
        game.Run(0.7f);
        GameHudManager.Instance.HideTransitShadow();
        game.Run(1);
        var screen = Find<StartReverieScreen>();
        Assert.False(GameHudManager.canShowExit);
        // The player may still be steering his hero when the story begins.
        game.World.Input.Hold(Key.Up);
        game.World.Tick();
        game.World.Input.Release(Key.Up);
        game.World.Tick();
        Assert.False(screen.GoNext);
        for (var bubble = 1; bubble <= 4; bubble++)
        {
            Assert.Equal(bubble, screen.GetComponentsInChildren<ChatMessage>().Count());
            if (bubble == 3)                                // a key after the mouse goes on as well
                game.World.Input.Hold(Key.Space);
            else
                Click(screen, "Tap");
            game.World.Tick();
            game.World.Input.Release(Key.Space);
            game.World.Tick();
        }
        game.Run(2);
        Assert.Equal((true, true), (GameHudManager.canShowExit, GameSaveData.Current.StartReverieWasShown));
        StartReverieScreen.ShowIfRequired("Level");
        game.World.Tick();
        Assert.Empty(UIScreenLayout.Screens);
    }
}
