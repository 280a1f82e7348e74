using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Tests.Cloud;

public sealed class UnreadableCloudSaveTests : IDisposable
{
    private readonly ScriptedServer _server = new();

    public void Dispose() => _server.Dispose();

    /// <summary>What may be wrong with the save in the cloud, and the result of looking at it.</summary>
    private static readonly Dictionary<string, (Action<ScriptedServer> Prepare, string Result)> Troubles = new()
    {
        ["the list cannot be read"] = (server => server.Refuses = request => request == "GET storage" ? "no" : null, "NoData"),
        ["a block is missing"] = (server => server.Objects.Remove(server.Objects.Keys.First(key => key.Key.Contains("-block-", StringComparison.Ordinal))), "None"),
        ["it says nothing about itself"] = (server => Change(server, header => header["Metadata"] = null), "NoData"),
        ["its version makes no sense"] = (server => Change(server, header => header["Metadata"]!["GameVersion"] = "the newest"), "NoData"),
        ["it has no version"] = (server => Change(server, header => (header["Metadata"]!["GameVersion"], header["BlocksCount"]) = (null, 0)), "None"),
        ["it has no blocks"] = (server => Change(server, header => header["BlocksCount"] = 0), "None"),
        ["it is of a newer game"] = (server => Change(server, header => header["Metadata"]!["GameVersion"] = "v99.0.0.0"), "VersionMismatch"),
        ["the save makes no sense"] = (server => ChangeBlock(server, """{"_currencies":{"a":1}}"""), "None"),
    };

    public static TheoryData<string> TroubleNames => [.. Troubles.Keys];

    [Theory]
    [MemberData(nameof(TroubleNames))]
    public void WhatCannotBeReadIsNeverReplaced(string trouble)
    {
        var (prepare, result) = Troubles[trouble];
        string player;
        using (var first = new Computer(_server))
        {
            first.Coins = 700;
            first.SignInAndSettle();
            player = first.PlayerId;
        }
        prepare(_server);
        _server.Now = _server.Now.AddHours(1);
        var before = _server.Objects.ToArray();
        using var second = new Computer(_server, player);
        second.Coins = 5;
        second.SignIn();
        if (result == "None")
            second.Choose(later: false);
        second.Settle();
        Assert.Contains(second.Steps, step => step.Contains($"rs = '{result}'", StringComparison.Ordinal));
        second.Upload();
        Assert.True(before.SequenceEqual(_server.Objects), trouble);
        Assert.Equal(5, second.Coins);
        Assert.Equal(result == "VersionMismatch", UIScreenLayout.IsOpen<CloudSaveAlertScreen>());
    }

    private static void Change(ScriptedServer server, Action<JObject> change)
    {
        var key = server.Objects.Keys.Single(key => key.Key.EndsWith("-header", StringComparison.Ordinal));
        var header = JObject.Parse(server.Objects[key].Value);
        change(header);
        server.Objects[key] = server.Objects[key] with { Value = header.ToString() };
    }

    private static void ChangeBlock(ScriptedServer server, string text)
    {
        var key = server.Objects.Keys.Single(key => key.Key.EndsWith("-block-0", StringComparison.Ordinal));
        server.Objects[key] = server.Objects[key] with { Value = text };
    }
}
