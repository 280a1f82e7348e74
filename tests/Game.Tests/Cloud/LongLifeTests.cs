using Newtonsoft.Json.Linq;
using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

/// <summary>What happens to cloud saves in the course of years.</summary>
public sealed class LongLifeTests : IDisposable
{
    private readonly ScriptedServer _server = new();

    public void Dispose() => _server.Dispose();

    /// <summary>Answers that say nothing about the player.</summary>
    private static readonly Dictionary<string, (int Status, string Type, string Text)> Silences = new()
    {
        ["the server is in trouble"] = (500, "application/json", """{"code":13,"message":"An error occurred."}"""),
        ["the server behind a proxy is off"] = (502, "text/html", "<h1>Bad Gateway</h1>"),
        ["the server has too much to do"] = (429, "application/json", """{"code":8,"message":"Too many requests."}"""),
        ["a hotel wants to be paid"] = (200, "text/html", "<html>Welcome! Your room number?</html>"),
        ["a hotel leads to its own page"] = (302, "text/html", ""),
        ["the proxy lets nobody through"] = (403, "text/html", "<h1>Forbidden</h1>"),
    };

    public static TheoryData<string> SilenceNames => [.. Silences.Keys];

    [Theory]
    [MemberData(nameof(SilenceNames))]
    public void WhoeverIsSignedInStaysSoUntilTheServerItselfRefuses(string silence)
    {
        using var computer = new Computer(_server);
        computer.Coins = 1;
        computer.SignInAndSettle();
        // Longer than the server lets anybody come back without his id.
        Pass(TimeSpan.FromDays(3));
        _server.Intercepts = _ => Silences[silence];
        computer.Coins = 2;
        computer.Upload();
        Assert.Equal((true, 1), (GameSaveData.Current.IsCloudSaveActivated, _server.Coins));
        Assert.DoesNotContain(computer.Steps, step => step.Contains("NullReference", StringComparison.Ordinal) || step.Contains("in time", StringComparison.Ordinal));
        _server.Intercepts = static _ => null;
        computer.Upload();
        Assert.Equal(2, _server.Coins);

        // The same while the game starts. Then it tries again by itself.
        Pass(TimeSpan.FromDays(3));
        _server.Intercepts = _ => Silences[silence];
        computer.KillAndStart();
        Assert.Equal((true, true, false), (GameSaveData.Current.IsCloudSaveActivated, NakamaService.Instance.HasSession, NakamaService.Instance.SessionReady));
        computer.Coins = 3;
        _server.Intercepts = static _ => null;
        World.Current.Run(181);
        computer.Settle();
        computer.Until(() => _server.Coins == 3);
    }

    [Fact]
    public void WhomTheServerDoesNotKnowAnyMoreHearsOfItAndCanBeginAnew()
    {
        using var computer = new Computer(_server);
        computer.Coins = 7;
        computer.SignInAndSettle();
        _server.Wipe();
        computer.Upload();
        Assert.Equal((false, false), (GameSaveData.Current.IsCloudSaveActivated, NakamaService.Instance.HasSession));
        computer.Until(() => World.Current.FindAll<Text>().Exists(text => text.Value == LocalizationService.Instance.GetLocalizedString("cloud_signed_out_key")));
        computer.SignInAndSettle();
        Assert.Equal(7, _server.Coins);
    }

    [Fact]
    public void WhereverTheServerDiesWhileAnIslandIsFetchedItComesInTheEnd()
    {
        string player;
        using (var first = new Computer(_server))
        {
            first.Coins = 700;
            first.SignInAndSettle();
            player = first.PlayerId;
        }
        var deaths = 0;
        for (var isThrough = false; !isThrough; deaths++)
        {
            using var computer = new Computer(_server, player);
            computer.Coins = 5;
            _server.RequestsLeft = deaths;
            computer.SignIn();
            computer.Until(() => CloudSaves.Current.Settling.IsCompleted || computer.IsChoosing);
            if (computer.IsChoosing)
                computer.Choose(later: false);
            _server.RequestsLeft = null;
            isThrough = computer.Coins == 700;
            if (isThrough)
                continue;
            Assert.Equal((5, 700), (computer.Coins, _server.Coins));
            // He goes on playing. Whoever has not even got in tries that once more himself.
            if (!NakamaService.Instance.HasSession)
                computer.SignIn();
            for (var minutes = 0; !computer.IsChoosing; minutes++)
            {
                Assert.InRange(minutes, 0, GameSettings.Instance.CloudSaveSettings.Timer + 5);
                World.Current.Run(60);
                computer.Until(() => computer.IsChoosing || CloudSaves.Current.Settling.IsCompleted && NakamaService.Instance.SessionReady || minutes < 4);
            }
            computer.Choose(later: false);
            Assert.Equal((700, 700), (computer.Coins, _server.Coins));
        }
        Assert.InRange(deaths, 5, 12);
    }

    [Fact]
    public void ALookThatFailedIsTakenAgain()
    {
        using var computer = new Computer(_server);
        computer.Coins = 1;
        computer.SignInAndSettle();
        _server.Refuses = request => request == "GET storage" ? "no" : null;
        computer.KillAndStart();
        computer.Settle();
        computer.Coins = 2;
        computer.Upload();
        Assert.Equal(1, _server.Coins);
        _server.Refuses = static _ => null;
        World.Current.Run(60 * GameSettings.Instance.CloudSaveSettings.Timer + 1);
        computer.Until(() => _server.Coins == 2);
    }

    [Fact]
    public void OldSavesGoEvenIfOneIsDamaged()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        _server.Objects.Remove(_server.Objects.Keys.First(key => key.Key.Contains("-block-", StringComparison.Ordinal)));
        for (var i = 0; i < 3; i++)
            computer.Upload();
        Assert.Single(_server.Headers);
        Assert.Equal(1 + (int)JObject.Parse(_server.Objects.Single(stored => stored.Key.Key == _server.Headers[0]).Value.Value)["BlocksCount"]!, _server.Objects.Count);
    }

    [Fact]
    public void ASaveThatLostItsBlocksWhileItWasWrittenTakesNobodysPlace()
    {
        using var computer = new Computer(_server);
        computer.Coins = 1;
        computer.SignInAndSettle();
        computer.Coins = 2;
        var old = _server.Headers[0];
        // The computer has slept between block and header, and another one has tidied up.
        _server.Refuses = request =>
        {
            if (request == "PUT storage" && _server.Objects.Keys.FirstOrDefault(key => key.Key.EndsWith("-block-0", StringComparison.Ordinal) && key.Key[..36] != old[..36]) is { Key: not null } block)
                _server.Objects.Remove(block);
            return null;
        };
        computer.Upload();
        Assert.Equal((old, 1), (Assert.Single(_server.Headers), _server.Coins));
        _server.Refuses = static _ => null;
        computer.Upload();
        Assert.Equal(2, _server.Coins);
    }

    [Fact]
    public void ASaveOfANewerGameIsNeitherTakenNorReplaced()
    {
        using var first = new Computer(_server);
        first.Coins = 700;
        first.SignInAndSettle();
        var key = _server.Objects.Keys.Single(key => key.Key.EndsWith("-block-0", StringComparison.Ordinal));
        _server.Objects[key] = _server.Objects[key] with { Value = _server.Objects[key].Value.Replace($"\"DataVersion\":{GameSaveData.StructureVersion}", "\"DataVersion\":99", StringComparison.Ordinal) };
        var before = _server.Objects.ToArray();
        using var second = new Computer(_server, first.PlayerId);
        second.Coins = 5;
        second.SignIn();
        second.Choose(later: false);
        second.Until(() => UIScreenLayout.IsOpen<CloudSaveAlertScreen>());
        second.Upload();
        Assert.Equal(5, second.Coins);
        Assert.True(before.SequenceEqual(_server.Objects));
    }

    [Fact]
    public void AnotherPlayersIdOpensHisIslandAlsoWhereSomebodyWasSignedIn()
    {
        string brought;
        using (var home = new Computer(_server))
        {
            home.Coins = 700;
            home.SignInAndSettle();
            brought = home.PlayerId;
        }
        using var computer = new Computer(_server);
        computer.Coins = 5;
        computer.SignInAndSettle();
        var own = _server.Objects.Where(stored => stored.Key.User == NakamaService.Instance.UserId).ToArray();
        computer.KillAndStart(brought);
        computer.Choose(later: false);
        Assert.Equal(700, computer.Coins);
        computer.Coins = 800;
        computer.Upload();
        Assert.Equal(800, _server.Coins);
        Assert.All(own, stored => Assert.Equal(stored.Value, _server.Objects[stored.Key]));
    }

    [Fact]
    public void ALostAnswerLeadsToNoQuestion()
    {
        using var computer = new Computer(_server);
        computer.Coins = 1;
        computer.SignInAndSettle();
        Pass(TimeSpan.FromHours(1));
        computer.Coins = 2;
        _server.LosesAnswer = request => request == "PUT storage" && _server.Headers.Length > 1;
        computer.Upload();
        Assert.Equal((2, 2), (_server.Headers.Length, _server.Coins));
        _server.LosesAnswer = static _ => false;
        computer.KillAndStart();
        computer.Settle();
        Assert.Contains(computer.Steps, step => step.Contains("rs = 'AsIs'", StringComparison.Ordinal));
        computer.Coins = 3;
        computer.Upload();
        Assert.Equal((1, 3), (_server.Headers.Length, _server.Coins));
    }

    [Theory]
    [InlineData(-5)]
    [InlineData(0)]
    [InlineData(5)]
    public void NobodysClockHasToBeRight(int hours)
    {
        using var first = new Computer(_server);
        first.Coins = 1;
        World.Current.Clock.SkipCalendar(TimeSpan.FromHours(hours));
        first.SignInAndSettle();
        _server.Requests.Clear();
        first.Upload();
        Assert.DoesNotContain(_server.Requests, request => request.StartsWith("POST account", StringComparison.Ordinal));
        // By the server's clock the session is over, by that of a slow computer it is not.
        _server.Now = _server.Now.AddHours(2);
        first.Coins = 2;
        first.Upload();
        Assert.Equal((2, 1), (_server.Coins, _server.Requests.Count(request => request == "POST account/session/refresh")));

        // Whose time is later says nothing about whose island is.
        using (var second = new Computer(_server, first.PlayerId))
        {
            second.SignIn();
            second.Choose(later: false);
            second.Coins = 3;
            second.Upload();
        }
        first.KillAndStart();
        first.Until(() => first.IsChoosing);
        Assert.Equal(3, _server.Coins);
    }

    [Fact]
    public void ASavePlayedLaterOnAnotherComputerIsTheNewerOne()
    {
        using var first = new Computer(_server);
        first.Coins = 1;
        first.SignInAndSettle();
        _server.Now = _server.Now.AddHours(1);
        using (var second = new Computer(_server, first.PlayerId))
        {
            second.SignIn();
            second.Choose(later: false);
            second.Coins = 2;
            second.Upload();
        }
        _server.Now = _server.Now.AddHours(1);
        first.KillAndStart();
        first.Choose(later: true);
        Assert.Equal((2, 2), (first.Coins, _server.Coins));
    }

    [Fact]
    public void AnUploadOfAnotherComputerIsLeftAloneWhateverTheClockSays()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        var user = NakamaService.Instance.UserId!;
        var (old, young) = (GameSaveHeader.GenerateId(), GameSaveHeader.GenerateId());
        foreach (var (id, index, minutes) in (ReadOnlySpan<(string, int, int)>)[(old, 0, -9), (old, 1, -8), (young, 0, -9), (young, 1, 0)])
            _server.Objects[(user, GameSaveBlock.GetBlockStorageKey(id, index))] = new ScriptedServer.StoredValue(NakamaService.GameSavesCollection, "{}", _server.Now.AddMinutes(minutes));
        World.Current.Clock.SkipCalendar(TimeSpan.FromMinutes(30));
        computer.Upload();
        Assert.Equal((0, 2), (_server.Objects.Keys.Count(key => key.Key.StartsWith(old, StringComparison.Ordinal)), _server.Objects.Keys.Count(key => key.Key.StartsWith(young, StringComparison.Ordinal))));
    }

    [Fact]
    public void AHostileServerCannotKeepTheGameBusy()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        var service = NakamaService.Instance;
        var header = _server.Objects.Keys.Single(key => key.Key == _server.Headers[0]);
        var value = JObject.Parse(_server.Objects[header].Value);
        value["BlocksCount"] = int.MaxValue;
        _server.Objects[header] = _server.Objects[header] with { Value = value.ToString() };
        _server.Requests.Clear();
        Assert.Throws<StorageObjectConsistencyException>(() => computer.Await(service.DownloadGameSave(header.Key[..36], default)));
        Assert.Single(_server.Requests);

        _server.Intercepts = request => request == "GET storage" ? (200, "application/json", """{"objects":[],"cursor":"more"}""") : null;
        Assert.Throws<InvalidDataException>(() => computer.Await(service.GetGameSavesRegistryAsync(default)));
    }

    /// <summary>Lets time pass on the server and on the computer.</summary>
    private void Pass(TimeSpan time)
    {
        _server.Now += time;
        World.Current.Clock.SkipCalendar(time);
    }
}
