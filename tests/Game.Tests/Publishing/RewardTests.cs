/*
 * Plays through the reward offers of the game as a player would: each test opens a prefab in a
 * small scene, taps its buttons and compares the save, the state of the control and the rewards it
 * reports. Open builds that scene and starts a save, so GameSaveData.Current can be read only
 * after it. Video adverts are skipped by a switch where one is needed, and their reward arrives
 * while the bench runs on.
 */
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class RewardTests
{
    [Fact]
    public void ATicketIsUsedFirstAndThenAVideo()
    {
        using var bench = Open("TicketOrVideoButton");
        GameTest.isSkipVideoAd = true;
        var save = GameSaveData.Current;
        save.ChangeTickets(1, "test");
        var pair = bench.World.Find<TicketRewardedVideoButtonModule>()!;
        var earned = new List<string>();
        pair.TicketAdUseCompleted += (usedTicket, isWatched) => earned.Add($"{(usedTicket ? "ticket" : "video")} {isWatched}");
        pair.Initialize("gift_mfzs", "GetPet");
        Assert.Equal(TicketAdState.Ticket, pair.State);

        // The one ticket is spent first, which leaves 0 and turns the pair to Ads. Only then does
        // the second tap find the video button.
        bench.Tap("Try", "Offer/Ticket");
        Assert.Equal((0, TicketAdState.Ads), (save.GetTickets(), pair.State));
        Assert.Contains("offer gift_mfzs", bench.Reports.Reports);
        bench.Tap("Try", "Offer/Video");
        bench.Run(0.1f);
        Assert.Equal(["ticket True", "video True"], earned);
    }

    [Fact]
    public void ATicketThatWasSpentElsewhereEarnsNothing()
    {
        using var bench = Open("TicketOrVideoButton");
        var save = GameSaveData.Current;
        save.ChangeTickets(1, "test");
        var pair = bench.World.Find<TicketRewardedVideoButtonModule>()!;
        var earned = 0;
        pair.TicketAdUseCompleted += (_, _) => earned++;
        pair.Initialize();

        // Switching the object off and on makes the pair look at the tickets again, as the change
        // made meanwhile shows only afterwards.
        pair.SceneObject.SetActive(false);
        save.ChangeTickets(-1, "elsewhere");
        pair.SceneObject.SetActive(true);
        Assert.Equal(TicketAdState.Ads, pair.State);
        // Somebody else may show the ticket again.
        pair.TicketButton.SceneObject.SetActive(true);
        // The button is visible again but the balance is 0, so the tap must neither pay nor push
        // the balance to -1.
        bench.Tap("Try", "Offer/Ticket");
        Assert.Equal((0, 0), (earned, save.GetTickets()));
    }

    [Fact]
    public void FreeCoinsComeBackAfterARestThatGoesOnWhileTheGameIsClosed()
    {
        using var bench = Open("FreeCoinsButton");
        GameTest.isSkipVideoAd = true;
        var save = GameSaveData.Current;
        var rest = GameSettings.Instance.UpgradeScreenMoneyTime;
        var before = save.GetMoney();
        var button = bench.World.Find<TimerRewardedButton>()!;
        button.Initialize(null, "home_mfzs", "UpgradeScreen", "upgrade_screen_reward_button");
        bench.Run(0.1f);
        bench.Tap("Try", "Offer/Offer/Video");
        bench.Run(0.1f);
        Assert.Equal((before + 100, TimerRewardedButtonState.Timer), (save.GetMoney(), button.State));

        // The calendar jumps to 5 seconds before the end of the rest. Three seconds of play leave
        // about 2 to wait, and three more pass the end.
        bench.World.Clock.SkipCalendar(TimeSpan.FromSeconds(rest - 5));
        button.SceneObject.SetActive(false);
        button.SceneObject.SetActive(true);
        bench.Run(3);
        Assert.Equal(TimerRewardedButtonState.Timer, button.State);
        bench.Run(3);
        Assert.Equal(TimerRewardedButtonState.RewardButton, button.State);

        // A stamp that lies a day ahead must not lock the button: it offers its reward at once
        // instead of waiting for that day.
        save.LastUpgradeScreenMoneyTime = bench.World.Clock.UtcNow.AddDays(1);
        button.Initialize(null, "", "", "");
        Assert.Equal(TimerRewardedButtonState.RewardButton, button.State);
    }

    [Fact]
    public void ARewardShowsWhatAVideoMakesOfIt()
    {
        using var bench = Open("CurrencyReward");
        var reward = bench.World.Find<CurrencyRewardControl>()!;
        reward.Reward = 50;
        Assert.Equal(("50", "X3", "150"), (Read("Offer/Amount/Value"), Read("Offer/More/Times/Value"), Read("Offer/More/Face/Label")));
        reward.Hide(animate: true, 0.5f);
        bench.Run(1);
        Assert.False(reward.SceneObject.IsActive);
        reward.Show(animate: true, 0.5f);
        bench.Run(1);
        Assert.True(reward.SceneObject.IsActive);

        string Read(string path) => bench.World.FindScene("Try")!.Find(path)!.GetComponent<Text>()!.Value;
    }

    private static PublishingBench Open(string prefab)
    {
        var content = GameContent.Read();
        // The scene has to be in the content before LoadScene asks for it by name, and the save
        // has to be there before the prefab wakes up in it.
        content.AddText("Try.scene.yaml", $"/Offer:\n  prefab: {prefab}\n  Canvas:");
        var bench = new PublishingBench(content);
        TestWorld.BeginSave();
        bench.World.LoadScene("Try");
        bench.World.Tick();
        return bench;
    }
}
