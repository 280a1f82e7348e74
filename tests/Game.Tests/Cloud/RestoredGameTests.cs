using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

public sealed class RestoredGameTests : IDisposable
{
    private readonly ScriptedServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void ANewPlayerSignsInAndGoesOnWithHisIslandOfAnotherComputer()
    {
        string player;
        using (var first = new Computer(_server))
        {
            GameSaveData.Current.AddPlayerXP(500);
            GameSaveData.Current.AddLevel(UpgradeType.PlayerAttackPower);
            GameSaveData.Current.StartReverieWasShown = true;
            first.Coins = 700;
            first.SignInAndSettle();
            player = first.PlayerId;
        }
        _server.Now = _server.Now.AddHours(3);
        using var level = new PlayedLevel(now: _server.Now, prepare: _server.Introduce);
        _server.Until(level.World, () => GameStart.IsOver && UIScreenLayout.FindScreen<LoadingLoginScreen>() is { Interactable: true });
        // With a slip in his id he can look again, and nothing is made of it.
        var field = UIScreenLayout.FindScreen<LoadingLoginScreen>()!.SceneObject.Find("Middle/SignIn/Entry/Id")!.GetComponent<InputField>()!;
        field.Value = player[1..];
        Tap<LoadingLoginScreen>(level, "Middle/SignIn/Keys/Button");
        _server.Until(level.World, () => level.World.FindAll<Text>().Exists(text => text.Value == LocalizationService.Instance.GetLocalizedString("id_unknown_key")));
        level.Run(1);
        Assert.False(SocialUser.Current.IsAuthenticated);
        field.Value = $" {player} ";
        Tap<LoadingLoginScreen>(level, "Middle/SignIn/Keys/Button");
        _server.Until(level.World, () => UIScreenLayout.FindScreen<SaveSelectionScreen>() is { Interactable: true });
        Tap<SaveSelectionScreen>(level, "Panel/Saves/Earlier/Take");
        _server.Until(level.World, () => UIScreenLayout.FindScreen<SaveSelectionWarningScreen>() is { Interactable: true });
        _server.Sleep();
        Tap<SaveSelectionWarningScreen>(level, "Panel/Answers/Accept");
        // While it is on its way he sees and does nothing on the island that he gives up.
        level.Run(3);
        Assert.Equal((true, true), (GameHudManager.IsCovered, level.World.Clock.IsPaused));
        _server.Wake();
        _server.Until(level.World, static () => GameStart.HasNewSave);
        // The island that he has just begun must not write into the other save.
        level.Save.SetMoney(5, "test");
        level.FollowSave();
        Assert.Equal((true, true), (GameHudManager.IsCovered, level.World.Find<LoomAppSplash>() is null));
        _server.Until(level.World, () => CloudSaves.Current.Settling.IsCompleted);
        level.Run(3);
        Assert.Empty(UIScreenLayout.Screens);
        Assert.Equal((false, false), (GameHudManager.IsCovered, level.World.Clock.IsPaused));
        Assert.Equal(player, SocialUser.Current.Id);
        Assert.Equal((700, 500, false), (level.Save.GetMoney(), level.Save.PlayerXP, level.Save.IsFirstLaunch));
        Assert.Single(_server.Headers);
        Assert.Contains("20 / 220", level.World.Find<PlayerLevelProgressBar>()!.GetComponentsInChildren<Text>().Select(text => text.Value));
    }

    [Theory]
    [InlineData("Cave_02_Bones")]
    [InlineData(GameSaveData.HomeName)]
    public void ASaveThatWasLeftInACaveGoesOnWithItsOwnMissions(string place)
    {
        using var level = new PlayedLevel();
        level.WakeUp();
        var save = new GameSaveData { IntroWasPassed = true, StartReverieWasShown = true, CurrentLocation = GameSaveData.LevelName };
        save.TutorialWasCompletedInternal(MissionsManager.Instance!.CurrentMission!.Id);
        save.CurrentLocation = place;
        level.Take(save);
        level.Run(1);
        Assert.Equal((GameSaveData.LevelName, "Dynamic-PurchaseCell-Cell_01"), (Location.Instance!.LevelName, level.Save.CurrentTutorial));
    }

    [Fact]
    public void NothingThatIsWrittenAboutTheServerStopsTheStart()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel(prepare: world =>
        {
            File.WriteAllText(world.Files.PathOf(GameServerSettings.FileName), """{ "address": "https://play.example.org:7350/game", "key": "only-mine" }""");
            File.WriteAllText(world.Files.PathOf("NakamaServiceData.json"), "rubbish");
        });
        level.WakeUp();
        Assert.DoesNotContain("only-mine", Assert.Single(log.Errors), StringComparison.Ordinal);
        Assert.False(GameSettings.Instance.CloudSaveSettings.IsEnabled);
    }

    private static void Tap<T>(PlayedLevel level, string path) where T : Component
    {
        level.World.Ui.Press(UIScreenLayout.FindScreen<T>()!.SceneObject.Find(path)!.GetComponent<LoomButton>()!);
        level.Run(0.1f);
        level.World.Ui.Release();
        level.Run(0.1f);
    }
}
