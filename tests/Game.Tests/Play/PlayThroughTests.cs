using Xunit.Abstractions;

namespace Tidemark.Game.Tests;

public sealed class PlayThroughTests(ITestOutputHelper output)
{
    private const int Missions = 29;

    /// <summary>Seconds that a quick player may be without anything new.</summary>
    private const double LongestWait = 90;

    private const float Moment = 0.5f;

    [Fact]
    public void APlayerFollowsTheRoadAndStartsTheGameAnewAfterEachMission()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        for (var i = 0; i < Missions; i++)
        {
            player.PlayMission();
            output.WriteLine(player.ToString());
            Assert.Empty(log.Errors);
            Assert.Equal(level.Save.GetMoney(), GameHudManager.Instance.GetCurrencyControl((int)Currency.Money).GetComponentInChildren<UIIntTextValue>()!.Value);
            Restart(level, player);
        }
        Assert.True(player.LongestWait.Seconds < LongestWait, $"Nothing new came for so long: {player.LongestWait}.");
    }

    [Fact]
    public void WhatIsHalfDoneIsThereAfterARestart()
    {
        using var level = new PlayedLevel();
        var player = new Player(level);
        player.Begin();
        player.Carry(ResourceType.Wood, 3);
        Restart(level, player);
        Assert.Equal(3, MissionsManager.Instance!.CurrentMission!.Condition!.CurrentValue);

        player.PlayMission();
        player.WalkTo("Cell_01/Pad");
        player.Rest(Moment);
        Assert.InRange(GetPaid(), 1, 9);
        Restart(level, player);
        Assert.InRange(GetPaid(), 1, 9);
        Assert.False(player.Shows("Cell_01/Land"));
        player.PlayMission();
        Assert.True(player.Shows("Cell_01/Land"));

        static int GetPaid() => IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_01")[0].ResourceStorage.GetResourcesTotal();
    }

    private static void Restart(PlayedLevel level, Player player)
    {
        var before = Describe(level);
        level.Restart();
        level.Run(Moment);
        Assert.Equal(before, Describe(level));
        player.Begin();
    }

    /// <summary>What the player would miss at once if a restart lost it.</summary>
    private static string Describe(PlayedLevel level)
    {
        var mission = MissionsManager.Instance!.CurrentMission;
        var bag = level.Save.GetStorage(ResourceStorage.PlayerStorageName).GetResources();
        var sites = IslandMissionsSet.Instance!.Receivers.Select(site => $"{site.ProductId} {site.GetFillAmount():0.00}");
        return $"{mission?.Id} {mission?.Condition?.CurrentValue}; {level.Save.GetMoney()} coins; {string.Join(", ", bag)}; {string.Join(", ", sites)}";
    }
}
