using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

public sealed class CloudSaveTests : IDisposable
{
    private readonly ScriptedServer _server = new();

    public void Dispose() => _server.Dispose();

    [Fact]
    public void TheIslandFollowsThePlayerToAnotherComputer()
    {
        string player;
        using (var first = new Computer(_server))
        {
            Assert.Empty(_server.Requests);
            first.Coins = 700;
            first.SignInAndSettle();
            Assert.Single(_server.Headers);
            player = first.PlayerId;
        }
        _server.Now = _server.Now.AddHours(3);
        using var second = new Computer(_server, player);
        second.Coins = 5;
        second.SignIn();
        // Nothing is uploaded while he chooses, whoever asks for it. The new game's time is later, so the other one is asked about.
        second.Until(() => second.IsChoosing);
        second.Upload();
        Assert.Contains("\"_currencies\":[700]", _server.SaveText, StringComparison.Ordinal);
        second.Choose(later: false);
        Assert.Equal((700, true), (second.Coins, GameSaveData.Current.IsCloudSaveActivated));
        Assert.Equal(0, World.Current.Clock.IsPaused ? 1 : 0);

        second.Coins = 800;
        second.Upload();
        Assert.Single(_server.Headers);
        second.KillAndStart();
        second.Settle();
        Assert.Equal(800, second.Coins);
        Assert.Contains("\"_currencies\":[800]", _server.SaveText, StringComparison.Ordinal);
    }

    [Fact]
    public void WhereverServerAndGameDieWhileASaveIsUploadedBothSidesAreWhole()
    {
        var deaths = 0;
        for (var isThrough = false; !isThrough; deaths++)
        {
            _server.Objects.Clear();
            using var computer = new Computer(_server);
            computer.Coins = 1;
            computer.SignInAndSettle();
            computer.Coins = 2;
            // A minute is the least that tells two saves apart.
            _server.Now = _server.Now.AddMinutes(2);
            World.Current.Clock.SkipCalendar(TimeSpan.FromMinutes(2));
            _server.RequestsLeft = deaths;
            computer.Upload();
            isThrough = _server.RequestsLeft > 0;
            Assert.InRange(_server.Coins, isThrough ? 2 : 1, 2);

            _server.RequestsLeft = null;
            computer.KillAndStart();
            computer.Until(() => computer.IsChoosing || computer.Steps.Exists(step => step.Contains("needUpload", StringComparison.Ordinal)));
            // Whatever has arrived is his own.
            Assert.Equal((2, false), (computer.Coins, computer.IsChoosing));
            Assert.InRange(_server.Coins, 1, 2);
        }
        Assert.InRange(deaths, 5, 20);
    }

    [Fact]
    public void WhoeverPlaysOnTwoComputersAtOnceLosesNothing()
    {
        using var first = new Computer(_server);
        first.Coins = 10;
        first.SignInAndSettle();
        _server.Now = _server.Now.AddHours(1);
        using (var second = new Computer(_server, first.PlayerId))
        {
            second.SignIn();
            second.Choose(later: false);
            Assert.Equal(10, second.Coins);
            second.Coins = 20;
            second.Upload();
        }
        World.Current.Clock.SkipCalendar(TimeSpan.FromHours(2));
        first.Coins = 11;
        first.Upload();
        Assert.Equal(20, _server.Coins);
        first.Choose(later: true);
        Assert.Equal((11, 11), (first.Coins, _server.Coins));
    }

    [Fact]
    public void ASessionThatRanOutIsRenewedOrThePlayerIsAskedAgain()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        _server.Now = _server.Now.AddHours(5);
        computer.KillAndStart();
        computer.Settle();
        Assert.Contains("POST account/session/refresh", _server.Requests);
        Assert.True(NakamaService.Instance.SessionReady);

        // Nobody knows him any more.
        _server.Now = _server.Now.AddHours(5);
        _server.Refuses = request => request.StartsWith("POST account", StringComparison.Ordinal) ? "no" : null;
        computer.KillAndStart();
        Assert.Equal((false, false), (NakamaService.Instance.HasSession, GameSaveData.Current.IsCloudSaveActivated));
    }

    [Fact]
    public void WhoStartsWithoutTheServerIsSafeAgainAfterAWhile()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        _server.Refuses = _ => "The server is busy.";
        computer.KillAndStart();
        Assert.Equal((true, false), (NakamaService.Instance.HasSession, NakamaService.Instance.SessionReady));
        computer.Coins = 9;
        _server.Refuses = _ => null;
        World.Current.Run(60 * GameSettings.Instance.CloudSaveSettings.Timer);
        computer.Until(() => _server.Coins == 9);
    }

    [Fact]
    public void AShortSessionIsNotRenewedForEveryRequest()
    {
        _server.SessionTime = TimeSpan.FromMinutes(1);
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        computer.Upload();
        Assert.DoesNotContain("POST account/session/refresh", _server.Requests);
        World.Current.Clock.SkipCalendar(TimeSpan.FromSeconds(50));
        _server.Now = World.Current.Clock.UtcNow;
        computer.Upload();
        Assert.Single(_server.Requests, "POST account/session/refresh");
    }

    [Fact]
    public void ADelayedUploadTakesTheSaveOfItsMomentAndNoneAfterSigningOut()
    {
        using var computer = new Computer(_server);
        computer.Coins = 1;
        computer.SignInAndSettle();
        CloudSavesHelper.UploadSave(CloudSaveTriggers.PurchaseIap, 10, null);
        computer.Coins = 2;
        World.Current.Run(10.1f);
        computer.Until(() => _server.Coins == 2);
        computer.Until(() => computer.Steps[^1] == "Game save uploaded successfully.");

        CloudSavesHelper.UploadSave(CloudSaveTriggers.PurchaseIap, 10, null);
        computer.Coins = 3;
        // Whoever signs out does not wait for it, and may play on elsewhere.
        computer.Await(CloudSaves.Current.DisableAsync(default));
        Assert.Equal(3, _server.Coins);
        computer.Coins = 4;
        World.Current.Run(11);
        Assert.Equal((3, false), (_server.Coins, NakamaService.Instance.HasSession));
    }

    [Fact]
    public void WhoeverAsksForAnUploadHearsOfItsEndAlsoWhenNoneIsDue()
    {
        using var computer = new Computer(_server);
        computer.Coins = 1;
        computer.SignInAndSettle();
        computer.Coins = 2;
        var ends = 0;
        CloudSavesHelper.UploadSave(CloudSaveTriggers.VisitNewLocation, 0, () => ends++);
        Assert.Equal((1, 1), (ends, _server.Coins));
        CloudSavesHelper.UploadSave(() => ends++);
        computer.Until(() => ends == 2);
        Assert.Equal(2, _server.Coins);
    }

    [Fact]
    public void AnEnteredIdTakesThePlaceOfTheOwnButTheOwnIsKept()
    {
        using var first = new Computer(_server);
        first.Coins = 700;
        first.SignInAndSettle();
        using var second = new Computer(_server);
        second.SignInAndSettle();
        var own = second.PlayerId;
        second.Await(CloudSaves.Current.DisableAsync(default));
        Assert.Equal(IdAnswer.SignedIn, second.Await(CloudSaves.Current.EnterIdAsync(first.PlayerId, default)));
        second.Choose(later: false);
        Assert.Equal((700, first.PlayerId), (second.Coins, second.PlayerId));
        Assert.Equal(own, File.ReadAllText(World.Current.Files.PathOf("player-id.earlier.txt")));

        second.Await(CloudSaves.Current.DisableAsync(default));
        _server.Refuses = static _ => "Server key invalid";
        Assert.Equal(IdAnswer.Failed, second.Await(CloudSaves.Current.EnterIdAsync(own, default)));
        Assert.Equal(first.PlayerId, second.PlayerId);
    }

    [Fact]
    public void AFightIsWorthOneUploadAMinute()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        World.Current.Run(61);
        _server.Requests.Clear();
        for (var blow = 0; blow < 30; blow++)
        {
            GameSaveData.Current.AddPlayerXP(1);
            World.Current.Run(0.1f);
        }
        computer.Until(() => computer.Steps[^1] == "Game save uploaded successfully.");
        GameSaveData.Current.AddPlayerXP(1);
        World.Current.Run(50);
        Assert.Equal(1, computer.Steps.Count(step => step == "Trying to upload game save.") - 1);
        GameSaveData.Current.AddPlayerXP(1);
        World.Current.Run(11);
        GameSaveData.Current.AddPlayerXP(1);
        computer.Until(() => computer.Steps.Count(step => step == "Game save uploaded successfully.") == 3);
    }

    [Fact]
    public void TheStartWaitsForNoServer()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        _server.Sleep();
        computer.KillAndStart(connects: false);
        Assert.InRange(World.Current.Clock.UnscaledTime, 0, 0.2);
        Assert.Equal((true, false), (NakamaService.Instance.HasSession, NakamaService.Instance.SessionReady));
    }

    [Fact]
    public void LeavingWaitsThreeSecondsForASleepingServerAndCannotBeTakenBack()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        var (world, window) = (computer.World, (HeadlessWindow)computer.World.Platform.Window);
        world.Run(2);
        _server.Sleep();
        ExitGameScreen.Show(new ExitGameScreen.Input());
        world.Run(0.5f);
        var dialog = UIScreenLayout.FindScreen<ExitGameScreen>()!;
        world.Ui.Click(dialog.SceneObject.Find("Panel/Answers/Sure")!.GetComponent<LoomButton>()!);
        Assert.Equal((false, false), (window.HasQuit, dialog.Interactable));
        world.Run(3);
        Assert.True(window.HasQuit);
    }

    [Fact]
    public void NoTokenKeyOrIdReachesTheLog()
    {
        var told = new List<string>();
        void Listen(Engine.LogLevel level, string message, Exception? error)
        {
            lock (told)
                told.Add($"{message} {error}");
        }
        Log.Written += Listen;
        try
        {
            using var computer = new Computer(_server);
            computer.SignInAndSettle();
            _server.Refuses = _ => "no";
            computer.Upload();
            computer.KillAndStart();
            lock (told)
            {
                foreach (var secret in (string[])[.. _server.Tokens, ScriptedServer.Key, computer.PlayerId])
                    Assert.DoesNotContain(told.Concat(computer.Steps), line => line.Contains(secret, StringComparison.Ordinal));
            }
        }
        finally
        {
            Log.Written -= Listen;
        }
    }
}
