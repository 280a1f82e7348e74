using Tidemark.Game.Cloud;

namespace Tidemark.Game.Tests.Cloud;

public sealed class GameServerTests : IDisposable
{
    private readonly ScriptedServer _server = new();

    public void Dispose() => _server.Dispose();

    [Theory]
    [InlineData("play.example.org", "https", "play.example.org")]
    [InlineData("://play.example.org", "https", "://play.example.org")]
    [InlineData("http://host/", "http", "host/")]
    [InlineData("https://", "https", "")]
    [InlineData(null, "https", "")]
    public void AddressesAreSplit(string? url, string scheme, string host) => Assert.Equal((scheme, host), NakamaServiceUtils.ParseServerUrl(url));

    [Theory]
    [InlineData("https://play.example.org", "https://play.example.org:7350/")]
    [InlineData(" play.example.org:443/ ", "https://play.example.org/")]
    [InlineData("HTTP://127.0.0.1:80", "http://127.0.0.1/")]
    [InlineData("http://[::1]", "http://[::1]:7350/")]
    [InlineData("https://play.example.org:7350/game", null)]
    [InlineData("https://play.example.org:70000", null)]
    [InlineData("https://play.example.org:0", null)]
    [InlineData("https://play .example.org", null)]
    [InlineData("https://me:secret@play.example.org", null)]
    [InlineData("ftp://play.example.org", null)]
    [InlineData("https://", null)]
    [InlineData("  ", null)]
    [InlineData(null, null)]
    public void AnAddressIsWholeOrNone(string? address, string? url)
    {
        Assert.Equal(url, NakamaServiceUtils.ParseServerAddress(address, NakamaServiceConfig.DefaultPort)?.ToString());
        Assert.Equal(url is not null, new GameServerSettings { Address = address }.IsSet);
    }

    [Fact]
    public void OnlySilenceIsCalledSo()
    {
        Assert.Contains("in time", NakamaServer.Explain(new TimeoutException("2 seconds")).Message, StringComparison.Ordinal);
        Assert.Contains("in time", NakamaServer.Explain(new TaskCanceledException("2 seconds")).Message, StringComparison.Ordinal);
        Assert.Equal("refused", NakamaServer.Explain(new TaskCanceledException("Too many tries.", new HttpRequestException("refused"))).Message);
        Assert.Contains("no game server", NakamaServer.Explain(new NullReferenceException()).Message, StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(404, 5, true)]
    [InlineData(404, -1, false)]
    [InlineData(500, 13, false)]
    public void OnlyAnAnswerOfTheServerItselfIsARefusal(int status, int code, bool isRefusal) =>
        Assert.Equal(isRefusal, NakamaServer.Explain(new Nakama.ApiResponseException(status, "no", code)) is GameServerException);

    [Theory]
    [InlineData("-header", true, "header", -1)]
    [InlineData("-block-12", true, "block", 12)]
    [InlineData("-block-x", false, "block", -1)]
    [InlineData("", false, null, -1)]
    public void KeysOfSavesAreTakenApart(string end, bool isOurs, string? name, int index)
    {
        Assert.Equal(isOurs, NakamaServiceUtils.ParseStorageKey(GameSaveHeader.GenerateId() + end, out _, out var found, out var number));
        Assert.Equal((name, index), (found, number));
        Assert.False(NakamaServiceUtils.ParseStorageKey("short-header", out _, out _, out _));
    }

    [Theory]
    [InlineData(1024, 1)]
    [InlineData(1025, 2)]
    [InlineData(12_000, 0)]
    public void ATextOfAnyLengthComesBackAsItWas(int length, int blocks)
    {
        // Quotes, backslashes, line breaks and characters of two halves, at every place of a block's end.
        var text = string.Concat(Enumerable.Repeat("a\"\\\\\r\n\U0001F334é", length / 4))[..length];
        if (char.IsHighSurrogate(text[^1]) || text[^1] == '\\')
            text = text[..^1] + "a";
        var cut = GameSaveBlock.Cut(text, 2048);
        Assert.True(blocks == 0 ? cut.Count > 10 : cut.Count >= blocks);
        Assert.All(cut, block => Assert.True(cut.Count == 1 || 2 * block.Length <= 2048 && !block.Contains('\uFFFD')));
        Assert.All(cut, block => Assert.Equal(block, System.Text.Encoding.UTF8.GetString(System.Text.Encoding.UTF8.GetBytes(block))));
        Assert.Equal(text, GameSaveBlock.Join(cut));
    }

    [Fact]
    public void ATextThatCannotBeCutEndsTheUpload() => Assert.Throws<NotSupportedException>(() => GameSaveBlock.Cut(new string('\\', 3000), 2048));

    [Fact]
    public void OnlyWhatBelongsToNoSaveIsRemoved()
    {
        using var computer = new Computer(_server);
        computer.SignInAndSettle();
        var service = NakamaService.Instance;
        var session = computer.Await(service.GetRequiredSessionAsync(default));
        _server.Now = _server.Now.AddMinutes(10);
        World.Current.Clock.SkipCalendar(TimeSpan.FromMinutes(10));
        var (old, young) = (GameSaveBlock.GetBlockStorageKey(GameSaveHeader.GenerateId(), 0), GameSaveBlock.GetBlockStorageKey(GameSaveHeader.GenerateId(), 0));
        foreach (var key in (string[])[old, young, "a note"])
            Assert.Equal(key, Assert.Single(computer.Await(service.SetStorageObjectAsync(session, NakamaService.GameSavesCollection, key, "{}", default))).Key);
        // Game time runs on while the answers are on their way.
        foreach (var (key, minutes) in (ReadOnlySpan<(string, int)>)[(old, -2), (young, 60)])
        {
            var place = _server.Objects.Keys.Single(stored => stored.Key == key);
            _server.Objects[place] = _server.Objects[place] with { CreateTime = _server.Now.AddMinutes(minutes) };
        }

        computer.Await(service.PurgeGameSavesAsync(default));
        Assert.Equal([false, true, true], new[] { old, young, "a note" }.Select(key => _server.Objects.Keys.Any(stored => stored.Key == key)));
        Assert.Single(computer.Await(service.GetGameSavesRegistryAsync(default)));
        computer.Await(service.PurgeGameSavesAsync(saves => saves.Select(save => save.Id), default));
        Assert.Empty(_server.Headers);
        Assert.Null(computer.Await(service.GetStorageObjectOrDefaultAsync<string?>(session, "Notes", "none", null, default)));
        Assert.Throws<StorageObjectNotFoundException>(() => computer.Await(service.GetStorageObjectAsync<string>(session, "Notes", "none", default)));
    }

    [Fact]
    public void ScoresNeedASession()
    {
        using var computer = new Computer(_server);
        var service = NakamaService.Instance;
        Assert.Throws<InvalidSessionException>(() => computer.Await(service.ListLeaderboardRecordsAsync("levels", 5, null, default)));
        computer.SignInAndSettle();
        computer.Await(service.WriteLeaderboardRecordAsync("levels", 12, ScoreOperator.Best, default));
        Assert.Equal((12, service.UserId, 1), computer.Await(service.ListLeaderboardRecordsAsync("levels", 5, null, default)).Records.Select(record => (record.Score, record.UserId, record.Rank)).Single());
        Assert.Single(computer.Await(service.ListLeaderboardRecordsAroundOwnerAsync("levels", 5, default)).Records);
    }

    [Theory]
    [InlineData("""{"AuthToken":"","_customData":{"deviceId":"d"}}""", "d", 0)]
    [InlineData("nothing that makes sense", "", 1)]
    public void AnOldSessionMovesToWhereOnlyThisUserCanReadIt(string stored, string device, int warnings)
    {
        using var world = TestWorld.Create();
        using var log = new LogCapture();
        world.Preferences.Set(NakamaServiceData.NakamaServiceDataKey, stored);
        Assert.Equal(device, NakamaServiceData.LoadOrCreate().GetString(DeviceIdAuthenticator.DeviceIdKey, ""));
        Assert.Equal(warnings, log.Warnings.Count(line => !line.Contains(stored, StringComparison.Ordinal)));
        Assert.Equal(warnings > 0, world.Preferences.Has(NakamaServiceData.NakamaServiceDataKey));
        if (warnings == 0 && !OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(world.Files.PathOf("NakamaServiceData.json")));
    }

    [Fact]
    public void OneLoggerThatFailsDoesNotSilenceTheOthers()
    {
        using var log = new LogCapture();
        var both = new MultipleLoggers([new Broken(), new EngineLogger(Game.Cloud.LogLevel.Warning)]);
        both.LogError("a");
        both.LogWarning("b");
        both.LogInfo("c");
        Assert.Equal(["a", "b"], log.Entries.Select(entry => entry.Message));
    }

    private sealed class Broken : ILogger
    {
        public void Log(Game.Cloud.LogLevel level, string message) => throw new IOException();
    }
}
