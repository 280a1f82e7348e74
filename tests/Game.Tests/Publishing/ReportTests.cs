/*
 * Checks what the game reports about itself: goods, levels, money, visits to dungeons, steps on
 * islands and the event log on disk. Many of the tests call a static helper, AnalyticsHelper or
 * MyGameTj, and compare the text that the logs of a PublishingBench have written down. The bench
 * must be made before the first call, since its constructor puts those logs in place. The others
 * work on a cache alone, on an arena with a hero, or on two worlds that share a folder.
 */
using Tidemark.Game.Edition;

namespace Tidemark.Game.Tests.Publishing;

public sealed class ReportTests
{
    [Fact]
    public void ChangesOfGoodsAreReportedTogetherUntilTheirDirectionTurns()
    {
        var cache = new ResourceChangeCache();
        // Changes of one source are added up while the direction stays the same: 3 and 4 from the
        // palm make 7 with the latest total of 9, and they stand after the unnamed 2 that came
        // between. The -2 turns the direction, so the last 1 from the palm is sent by itself.
        cache.Add(3, 3, "palm");
        cache.Add(5, 2, "");
        cache.Add(9, 4, "palm");
        cache.Add(7, -2, "house");
        cache.Add(8, 1, "palm");
        var sent = new List<string>();
        cache.Send(change => sent.Add($"{change.Source} {change.Diff} {change.Total}"));
        Assert.Equal(["unknown_placement 2 5", "palm 7 9", "house -2 7", "palm 1 8"], sent);
        // The first Send has emptied the cache, so this one must find nothing to pass on.
        cache.Send(change => sent.Add("again"));
        Assert.Equal(4, sent.Count);
    }

    [Fact]
    public void OneLevelIsOpenAtATime()
    {
        using var bench = new PublishingBench();
        // No level is open yet, so this must leave no line.
        AnalyticsHelper.TrackLevelCompleted(1, "nothing is open");
        Start(5, "Build_House");
        // Starting the open level again counts as a failure: the stage is closed first, then the
        // level, and both are opened anew.
        Start(5, "Build_House");
        // Starting a different level counts the open one as completed, with a score of 0.
        Start(3, "Collect_Wood");
        AnalyticsHelper.TrackLevelCompleted(3, "Collect_Wood");
        // The level has just been closed, so a stage has nothing to belong to and is not reported.
        AnalyticsHelper.TrackLevelStageStarted("late");
        Assert.Equal(
        [
            "level 5 started Build_House", "stage 1 started Build_House",
            "stage failed", "level 5 failed 0", "level 5 started Build_House", "stage 1 started Build_House",
            "stage completed", "level 5 completed 0", "level 3 started Collect_Wood", "stage 1 started Collect_Wood",
            "stage completed", "level 3 completed 3 Collect_Wood",
        ], bench.Reports.Reports);

        static void Start(int level, string mission)
        {
            AnalyticsHelper.TrackLevelStarted(level, mission);
            AnalyticsHelper.TrackLevelStageStarted(mission);
        }
    }

    /// <summary>
    /// The total is the sum after the change, while the report names the one before: 100 after +10
    /// gives 90, and 5 after -45 gives 50. Tickets go out as a general event with amount 1 and
    /// earlier sum 3. A change of zero or an empty placement must give no report, so those rows end
    /// without one.
    /// </summary>
    [Theory]
    [InlineData(Currency.Gold, 100, 10, "chest", "hard +10 on 90 chest")]
    [InlineData(Currency.Money, 5, -45, "upgrade", "soft -45 of 50 upgrade")]
    [InlineData(Currency.Ticket, 2, -1, "skip", "Ticket_outcome 1 3 skip")]
    [InlineData(Currency.Money, 5, 0, "nothing")]
    [InlineData(Currency.Money, 5, 5, "")]
    public void MoneyIsReportedWithWhatWasThereBefore(Currency currency, int total, int difference, string placement, params string[] reports)
    {
        using var bench = new PublishingBench();
        AnalyticsHelper.OnCurrencyChanged(currency, total, difference, placement);
        Assert.Equal(reports, bench.Reports.Reports);
    }

    [Fact]
    public void GoodsThatCameBackAfterADeathAreAnnounced()
    {
        using var bench = new PublishingBench();
        var announced = 0;
        AnalyticsHelper.LostItemsRestored += () => announced++;
        // A change of 0 is still reported, as an outcome, and announces nothing.
        AnalyticsHelper.TrackResource(ResourceType.Wood, 10, 0, "tree");
        // This placement is what raises LostItemsRestored. The amount_total in the report is again
        // the sum before the change, 15 - 5 = 10.
        AnalyticsHelper.TrackResource(ResourceType.Wood, 15, 5, "restore_after_kill");
        Assert.Equal(1, announced);
        Assert.Equal(
        [
            """resource_movement 0 0 {"movement":"outcome","resource":"Wood","amount":0,"amount_total":10,"source":"tree"}""",
            """resource_movement 0 0 {"movement":"income","resource":"Wood","amount":5,"amount_total":10,"source":"restore_after_kill"}""",
        ], bench.Reports.Reports);
    }

    [Fact]
    public void VisitsToDungeonsAreCountedFromRunToRun()
    {
        using var bench = new PublishingBench();
        AnalyticsHelper.DungeonStarted("Cave", 5);
        AnalyticsHelper.DungeonStarted("Cave", 5);
        // The map number is the count of visits, not the 5 that was passed in. It is kept in the
        // preferences and can therefore go on in a later run.
        Assert.Equal(["self_InGame map=1", "self_InGame map=2"], bench.Statistics.Events);
        Assert.Equal(2, bench.World.Preferences.GetInt("dixiacheng"));
    }

    /// <summary>
    /// The three rows are a visit that is simply left, one that ends in the hero's death and one in
    /// which a boss was killed.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void HoweverAVisitToADungeonEndsTheHeroIsAboveTheGroundAgain(bool falls, bool wins)
    {
        // The battle zone is what puts the hero below ground here, so curInMain is false before
        // the visit ends.
        using var arena = new Arena("/Bars: { prefab: GameHud }", "Location: { battleZone: true }");
        var bars = arena.Get<GameHudManager>("Bars");
        arena.Run(0.1f);
        Assert.False(bars.curInMain);
        if (falls)
            arena.Hero.Health.TakeDamage(null, float.MaxValue, false, false);
        if (wins)
            arena.Save.KilledBossCount++;
        // Switching the level off ends the visit in all three cases, and curInMain must be true
        // right away, without another tick.
        arena.Scene.Find("Level")!.SetActive(false);
        Assert.True(bars.curInMain);
    }

    [Fact]
    public void AnIslandReportsOnceForEachMission()
    {
        using var bench = new PublishingBench(GameContent.Shared);
        var save = TestWorld.BeginSave();
        // There is no level on this bench, so the test sets the location itself to move from
        // island to island.
        save.CurrentLocation = "Level";
        save.IslandStepData.PetCount = 2;
        AnalyticsHelper.TrackIslandEvent("island_enter");
        AnalyticsHelper.TrackIslandEvent("mission_complete");
        AnalyticsHelper.TrackIslandEvent("island_exit");
        save.CurrentLocation = "Home";
        AnalyticsHelper.TrackIslandEvent("island_enter");
        var steps = bench.Reports.Reports.FindAll(report => report.StartsWith("island_step", StringComparison.Ordinal));
        // Four events give only three steps, so one of the events on the first island adds none.
        // The last step has number 1 and no pets, which shows that the next island counts afresh.
        Assert.Equal(3, steps.Count);
        Assert.Contains("\"petCount\":2", steps[1]);
        Assert.Contains("\"step\":1", steps[2]);
        Assert.Contains("\"petCount\":0", steps[2]);
    }

    [Fact]
    public void StatisticsLeaveOutWhatMakesNoSense()
    {
        using var bench = new PublishingBench();
        MyGameTj.VideoShow("");
        MyGameTj.CustomEvent("label", "  ");
        // The last word has no partner and is dropped, while the two whole pairs are kept. In the
        // next call a blank key drops the entire event, and so does an empty dictionary after it.
        MyGameTj.CustomEvent("pairs", "a", "1", "b", "2", "odd");
        MyGameTj.CustomEvent("blank", "a", "1", " ", "2");
        MyGameTj.CustomEvent("none", new Dictionary<string, string?>());
        MyGameTj.self_drone("7");
        MyGameTj.HomeShow();
        // The second call must add neither an event nor a banner.
        MyGameTj.HomeShow();
        Assert.Equal(["label", "pairs a=1, b=2", "self_weapon drone_id=7", "app_home_show"], bench.Statistics.Events);
        Assert.Equal(["banner"], bench.Ads.Opened);
    }

    [Fact]
    public void TheEventLogGoesOnFromRunToRun()
    {
        var folder = Directory.CreateTempSubdirectory("tidemark-log-").FullName;
        try
        {
            // Each pass is a run of its own, with a new world on the same folder. The world is
            // disposed at the end of the pass, before the next one opens and before the file is
            // read.
            for (var run = 1; run <= 2; run++)
            {
                var content = new ContentLibrary(typeof(Helpers).Assembly);
                content.AddText("GameSettings.settings.yaml", "gameAnalyticsLog: true");
                using var world = new World(content, platform: new Engine.Platform { DataFolder = folder }) { ThrowsErrors = true };
                GameEventLog.Log(GameEventType.UpgradeCrystalMine, $"run {run}", "Speed");
            }
            var written = File.ReadAllText(Path.Combine(folder, "AppData", "GameEventLog.json"));
            Assert.Contains("\"_eventType\": \"UpgradeCrystalMine\"", written);
            // Both runs are in the file and in order, so the second has added to the log and not
            // replaced it.
            Assert.True(written.IndexOf("run 1", StringComparison.Ordinal) < written.IndexOf("run 2", StringComparison.Ordinal));
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }
}
