namespace Tidemark.Game.Tests;

public sealed class ProgressMissionTests
{
    public static TheoryData<string, Action<GameSaveData>, string, string> Deeds => new()
    {
        { "GetUpgradeMissionCondition: { upgradeType: Axe, targetValue: 2 }", save => save.AddLevel(UpgradeType.Axe), "1/2", "2/2 done" },
        { "KillEnemyTypesMissionCondition: { enemyTypes: [Slime, Bat], targetValue: 2 }", save => Kill(save, AIEnemyType.Bat, AIEnemyType.Orc, AIEnemyType.Slime), "0/2", "2/2 done" },
        { "KillEnemiesMissionCondition: { targetValue: 5 }", save => Kill(save, AIEnemyType.Bat, AIEnemyType.Orc), "0/5", "2/5" },
        { "CompleteCaveMissionCondition: { targetValue: 2 }", save => save.CompletedCaveCount++, "0/2", "1/2" },
        { "CompleteIslandMissionCondition: 1", _ => { }, "1/1 done", "1/1 done" },
        { "DefeatKrackenMissionCondition:", save => save.KrackenWasDefeated = true, "0/1", "1/1 done" },
        { "EscapePrincessMissionCondition:", save => save.PrincessWasEscaped = true, "0/1", "1/1 done" },
        { "DrivePetMissionCondition:", save => save.FreePetWasGotten = true, "0/1", "1/1 done" },
        { "FindPortalStoneMissionCondition: PortalStoneRed", save => save.BluePortalStoneWasFound = true, "0/1", "0/1" },
        { "FindPortalStoneMissionCondition: PortalStoneRed", save => save.RedPortalStoneWasFound = true, "0/1", "1/1 done" },
        { "IslandNameFlagMissionCondition:", save => save.VavazovoScreenWasShownEvent(), "0/1", "1/1 done" },
        { "LeaveIslandMissionCondition:", save => save.TutorialCompleteTripCounter++, "0/1", "1/1 done" },
        { "DigHoleMissionCondition: { targetValue: 2 }", save => save.CollectedHoleCount++, "0/2", "1/2" },
        { "CompleteLockerCaveMissionCondition: Zone", save => save.GetIslandEnemySet("Zone").Unlocked = true, "0/1", "1/1 done" },
        { "DiamondMinesLevelMissionCondition:", save => save.SpecialMineSpeed.IncreaseLevelIndex(ResourceType.Ruby), "0/1", "1/1 done" },
        { "SetResourceMinesGradesLevelMissionCondition: { targetValue: 3 }", save => save.SpecialMineCapacity.IncreaseLevelIndex(ResourceType.Ruby), "0/3", "1/3" },
        { "CollectBlueprintMissionCondition: Armory", save => save.PurchaseBlueprintProduct("Armory"), "0/1", "1/1 done" },
        { "PurchaseHomeProductMissionCondition: Tropical_Bed_Brown", save => save.PurchaseHomeProduct("Tropical_Bed_Brown"), "0/1", "1/1 done" },
        { "AssignWorkerMissionCondition: AgateCollector", save => save.GetSettlementWorkerContainer("Level").AddSettlementWorker(AIResourceCollectorType.AgateCollector), "0/1", "1/1 done" },
    };

    private static void Kill(GameSaveData save, params AIEnemyType[] enemies) => Array.ForEach(enemies, save.AddEnemyKilled);

    [Theory]
    [MemberData(nameof(Deeds))]
    public void ADeedCountsWhenItIsDone(string condition, Action<GameSaveData> deed, string before, string after)
    {
        using var trial = new MissionTrial(condition, prepare: island => island.Save.UnlockUpgrade(UpgradeType.Axe));
        Assert.Equal(before, trial.State);
        deed(trial.Save);
        Assert.Equal(after, trial.State);

        // It stays so in another level, and once is enough.
        trial.Travel();
        Assert.Equal((after, after.Contains("done") ? 1 : 0), (trial.State, trial.Performances));
        trial.Condition.DeInitialize();
        deed(trial.Save);
        Assert.Equal(after, trial.State);
    }

    [Fact]
    public void EachFallenFoeOfACampFillsTheCard()
    {
        using var trial = new MissionTrial("DestroyZoneEnemiesMissionCondition: Zone");
        var camp = trial.Save.GetIslandEnemySet("Zone");
        camp.SetOverallEnemiesCount(4);
        camp.SetEnemyKilled("Crab");
        Assert.Equal(("0/1", 0.25f), (trial.State, trial.Condition.BegunShare));
    }

    [Fact]
    public void WhatTheHomeLacksForItsNextLevelIsCounted()
    {
        using var trial = new MissionTrial("UpgradeHomeMissionCondition: 2");
        Assert.True(trial.Condition.BegunParts is (0, var all) && all > 0);
        trial.Save.HomeXp = trial.Condition.BegunParts!.Value.All - 1;
        Assert.Equal("0/1", trial.State);
        trial.Save.HomeXp++;
        Assert.Equal("1/1 done", trial.State);
    }

    [Fact]
    public void ChangingTheWorkOfASettlerGivesNobodyNewWork()
    {
        using var trial = new MissionTrial("AssignWorkerMissionCondition: { anyType: true }", prepare: island => Workers(island).AddSettlementWorker(AIResourceCollectorType.AgateCollector));
        Workers(trial.Island).ReplaceSettlementWorker(AIResourceCollectorType.AgateCollector, AIResourceCollectorType.WoodCollector);
        Assert.Equal("0/1", trial.State);
        Workers(trial.Island).AddSettlementWorker(AIResourceCollectorType.WoodCollector);
        Assert.Equal("1/1 done", trial.State);

        static SettlementWorkerContainer Workers(PlayedIsland island) => island.Save.GetSettlementWorkerContainer("Level");
    }

    [Fact]
    public void AnUpgradeIsAskedForOnlyWhileItsMissionRuns()
    {
        using var trial = new MissionTrial("GetUpgradeMissionCondition: { upgradeType: Axe, targetValue: 2 }", prepare: island => island.Save.UnlockUpgrade(UpgradeType.Axe));
        Assert.Equal(UpgradeType.Axe, trial.Save.TutorialUpgradeType);
        trial.Save.AddLevel(UpgradeType.Axe);
        Assert.Equal(UpgradeType.None, trial.Save.TutorialUpgradeType);
    }

    [Fact]
    public void AnUpgradeIsFoundAtTheDoorOnceTheHouseStands()
    {
        using var trial = new MissionTrial("GetUpgradeMissionCondition: { upgradeType: Axe, targetValue: 2 }",
            scene: "/House: { prefab: HouseSite }\n/Island: { IslandMissionsSet: { resourceReceivers: ~/* } }", prepare: island => island.Save.UnlockUpgrade(UpgradeType.Axe));
        Assert.Equal("Pad", trial.Condition.GetCameraFocus(null)?.SceneObject.Name);
        trial.Island.Carry(ResourceType.Wood, 15);
        trial.Island.WalkTo(0, -3.1f);
        trial.Island.Run(4);
        Assert.Equal("Door", trial.Condition.GetCameraFocus(null)?.SceneObject.Name);
    }

    [Fact]
    public void VoyagesBeforeTheMissionCount()
    {
        using var trial = new MissionTrial("MakeTripMissionCondition: { targetValue: 2 }", prepare: island => island.Save.TutorialCompleteTripCounter = 1);
        Assert.Equal("1/2", trial.State);
        trial.Save.TutorialCompleteTripCounter++;
        trial.Travel();
        Assert.Equal("2/2 done", trial.State);
        trial.Save.TutorialWasCompleted("Trial");
        trial.Condition.DeInitialize();
        Assert.Equal(0, trial.Save.TutorialCompleteTripCounter);
    }

    [Fact]
    public void WhoIsAskedForAWholeIslandSeesHowManyOfItsTasksAreLeft()
    {
        using var trial = new MissionTrial("CompleteIslandMissionCondition: { levelName: UndergroundLevel }", prepare: island => island.Save.TutorialWasCompletedInternal("UL_First_Sight"));
        Assert.Equal((1, GameSettings.Instance.GetMissionsListFor(GameSaveData.UndergroundLevelName)!.Missions.Count), trial.Condition.BegunParts);
        trial.Save.IslandWasCompleted(GameSaveData.UndergroundLevelName);
        trial.Travel();
        Assert.Equal("1/1 done", trial.State);
    }
}
