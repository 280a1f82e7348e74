using Newtonsoft.Json;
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
            GameSaveData.Current.StartReverieWasShown = true;
            first.Coins = 700;
            first.SignInAndSettle();
            player = first.PlayerId;
        }
        _server.Now = _server.Now.AddHours(3);
        using var level = new PlayedLevel(now: _server.Now, prepare: world =>
        {
            File.WriteAllText(world.Files.PathOf(GameServerSettings.FileName), JsonConvert.SerializeObject(new { address = _server.Address, key = ScriptedServer.Key }));
            File.WriteAllText(world.Files.PathOf(SocialUser.FileName), player);
        });
        Until(level, () => GameStart.IsOver && UIScreenLayout.FindScreen<LoadingLoginScreen>() is { Interactable: true });
        // The level that he has just begun must not write into the other save.
        var (old, isOldGone) = (Location.Instance, false);
        LoomGameSaveData.InstanceReplaced += () => isOldGone = World.Current.Find<Location>() is null;
        Tap<LoadingLoginScreen>(level, "Middle/SignIn/Button");
        Until(level, () => UIScreenLayout.FindScreen<SaveSelectionScreen>() is { Interactable: true });
        Tap<SaveSelectionScreen>(level, "Panel/Saves/Earlier/Take");
        Until(level, () => UIScreenLayout.FindScreen<SaveSelectionWarningScreen>() is { Interactable: true });
        Tap<SaveSelectionWarningScreen>(level, "Panel/Answers/Accept");
        Until(level, () => level.Save.GetMoney() == 700 && Location.Instance is { } island && island != old && Location.WasPlayerSpawned && UIScreenLayout.Screens.Count == 0);
        level.Run(2);
        Assert.False(level.World.Clock.IsPaused);
        Assert.Equal((500, false, true), (level.Save.PlayerXP, level.Save.IsFirstLaunch, isOldGone));
        Assert.Single(_server.Headers);
    }

    private static void Tap<T>(PlayedLevel level, string path) where T : Component
    {
        level.World.Ui.Press(UIScreenLayout.FindScreen<T>()!.SceneObject.Find(path)!.GetComponent<LoomButton>()!);
        level.Run(0.1f);
        level.World.Ui.Release();
        level.Run(0.1f);
    }

    private void Until(PlayedLevel level, Func<bool> condition)
    {
        for (var ticks = 0; !condition(); ticks++)
        {
            Assert.True(ticks < 4000, $"It never came. Open: {string.Join(", ", UIScreenLayout.Screens)}; {level.Save.GetMoney()} coins.");
            level.World.Tick();
            _server.Answered.WaitOne(1);
        }
    }
}
