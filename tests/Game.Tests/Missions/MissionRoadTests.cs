/*
 * Plays the list of missions in whole levels and checks what is current, what is paid and which
 * island is credited. The level tests skip to a mission or start at the first, let a Player begin
 * it, then finish it by real deeds or by ForceComplete and click the task card. The last two tests
 * need no hero: they build missions straight from their ids with Mission.Create, under a bare
 * MissionsManager.
 */
namespace Tidemark.Game.Tests;

public sealed class MissionRoadTests
{
    private const string Elsewhere = "TestGround";

    /// <summary>
    /// Restarts into the named level and waits, for at most 5 seconds, until that level is the
    /// current Location and its player has spawned. Location.Instance may be null in between, hence
    /// the null-conditional access.
    /// </summary>
    private static void Travel(PlayedLevel level, string to)
    {
        level.Game.CurrentLevelName = to;
        level.Game.RestartLevel(showTransition: false);
        Assert.True(level.World.RunUntil(() => Location.Instance?.LevelName == to && Location.WasPlayerSpawned, 5));
        level.Run(0.2f);
    }

    [Fact]
    public void MissionsGoOnElsewhereButBelongToTheirIsland()
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        level.Walk(Key.Up, 0.2f);
        level.World.RunUntil(() => !Joystick.Instance!.Enabled, 5);
        // The camera is away, and the player has gone on: the next level is not held up by it.
        Travel(level, Elsewhere);
        Assert.True(Joystick.Instance!.Enabled);

        // Held in a variable because CurrentMission can be another one once the reward is taken.
        var mission = MissionsManager.Instance!.CurrentMission!;
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 5, "palm");
        level.Walk(Key.Up, 0.2f);
        level.Run(1);
        level.World.Ui.Click(level.Session.SceneObject.Find("Task/Reward")!.GetComponent<LoomButton>()!);
        Assert.True(mission.WasCompleted);
        // The mission was finished in Elsewhere, yet the progress of "Level" rises to 1 and that
        // of Elsewhere stays 0.
        Assert.Equal((1, 0, false), (level.Save.GetIslandProgressValue("Level"), level.Save.GetIslandProgressValue(Elsewhere), level.Save.WasIslandCompleted(Elsewhere)));
        Assert.Equal(25, level.Save.XP);

        Travel(level, "Level");
        Assert.Equal("Dynamic-PurchaseCell-Cell_01", MissionsManager.Instance!.CurrentMission!.Id);
    }

    [Fact]
    public void TheCardPromisesAlsoWhatACaveOnTheWayHasTaught()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        // Counted after the skip and before the restart, so that the level starts with one cave
        // whose XP has yet to be paid.
        level.Save.CompletedCaveCount++;
        level.Restart();
        var player = new Player(level);
        player.Begin();
        level.Run(1);
        var prize = level.World.Find<TaskCard>()!.SceneObject.Find("Task/Prize")!.GetComponent<Text>()!;
        Assert.Equal($"{GameSettings.Instance.GetXPForProduct("SettlementHut2") + GameSettings.Instance.DungeonXP}", prize.Value);
        // He looks whether he gets that.
        player.PlayMission();
    }

    [Fact]
    public void AMissionThatIsDoneWhenItComesIsReadAndPaid()
    {
        using var level = new PlayedLevel();
        level.Save.GetStorage("Cell_01Purchase").AddResource(ResourceType.Wood, 10, "test");
        level.Save.PurchaseProduct("Cell_01Purchase");
        new Player(level).Begin();
        MissionsManager.Instance!.CurrentMission!.ForceComplete();
        // The first round pays the mission that was forced, the second the purchase of Cell_01,
        // which was already met when it became current. Only then is Build_House next.
        for (var i = 0; i < 2; i++)
        {
            level.Run(2);
            level.World.Ui.Click(level.Session.SceneObject.Find("Task/Reward")!.GetComponent<LoomButton>()!);
        }
        Assert.Equal("Build_House", MissionsManager.Instance!.CurrentMission!.Id);
    }

    [Fact]
    public void AClickOnAFullBarTakesTheRewardAlsoWhenSomebodySpeaksFirst()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_G1");
        new Player(level).Begin();
        level.Run(5);
        var mission = MissionsManager.Instance!.CurrentMission!;
        mission.ForceComplete();
        level.World.Ui.Click(level.Session.SceneObject.Find("Task/Task")!.GetComponent<LoomButton>()!);
        // The click need not pay at once: speech may come first, so the mission has up to 15
        // seconds to complete.
        Assert.True(level.World.RunUntil(() => mission.WasCompleted, 15));
    }

    [Fact]
    public void MistakesInAListLeaveTheOtherMissionsAsTheyAre()
    {
        using var log = new LogCapture();
        using var island = new PlayedIsland("/Missions: { MissionsManager: }\n/Island: { IslandMissionsSet: { missionLevelOverride: Trial } }");
        var parent = island.Get<Transform>("Missions");
        Assert.Equal(
            ["Dynamic-CollectResource-Wood-20", null, null, null, "Dynamic-PurchaseCell-Cell_01", null],
            ((string[])["Dynamic-CollectResource-Wood-20", "Dynamic-CollectResource-Wood", "Dynamic-CollectResource-Wood-x", "Dynamic", "Dynamic-PurchaseCell-Cell_01", "No_Such_Mission"])
                .Select(id => Mission.Create("Trial", id, parent)?.Id));
        // Lists are compared whole, so this also shows that "Dynamic" and "No_Such_Mission" give
        // null without an error. Only a missing or unreadable amount is logged.
        Assert.Equal(["Wrong mission Dynamic-CollectResource-Wood", "Wrong mission Dynamic-CollectResource-Wood-x"], log.Errors);
    }

    [Fact]
    public void EveryMissionOfEveryListCanBeMade()
    {
        using var island = new PlayedIsland("/Missions: { MissionsManager: }");
        var parent = island.Get<Transform>("Missions");
        foreach (var list in GameSettings.Instance.MissionLists)
        {
            Assert.All(list.Missions, id =>
            {
                var mission = Mission.Create(list.LevelName, id, parent);
                // The null-conditional access lets this one check fail both for a mission that was
                // not made and for one without a condition.
                Assert.NotNull(mission?.Condition);
                Assert.NotNull(mission.Icon);
                Assert.NotEmpty(mission.DescriptionKey);
            });
        }
    }
}
