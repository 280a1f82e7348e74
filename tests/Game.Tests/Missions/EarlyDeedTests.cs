namespace Tidemark.Game.Tests;

/// <summary>What a player has done before anybody asked for it counts, and what he has earned waits for him.</summary>
public sealed class EarlyDeedTests
{
    private const string Golem = "DI_47_Kill_StoneGolem";

    public static TheoryData<string, Action<GameSaveData>> Deeds => new()
    {
        { "CompleteCaveMissionCondition:", save => save.CompletedCaveCount++ },
        { "PurchaseAnyEquipmentMissionCondition:", save => save.CollectItem(new EquipmentItem("iron_sword"), "DailyItemsShop") },
        { "UpgradeEquipmentMissionCondition:", save => save.SetItemUpgradeLastRarity("iron_sword", ItemRarity.Rare) },
        { "IslandNameFlagMissionCondition:", save => save.SetIslandName(GameSaveData.LevelName, "Elsewhere") },
        { "IslandNameFlagMissionCondition:", save => save.SetIslandFlagData(GameSaveData.LevelName, new FlagDataContainer { FlagColorType = VavazovoColorType.White }) },
    };

    [Theory, MemberData(nameof(Deeds))]
    public void ADeedCountsWheneverItWasDone(string condition, Action<GameSaveData> deed)
    {
        using var trial = new MissionTrial(condition, prepare: island => deed(island.Save));
        Assert.Equal("1/1 done", trial.State);
    }

    [Fact]
    public void EachCaveCountsForOneMissionOfItsIsland()
    {
        using var trial = new MissionTrial("CompleteCaveMissionCondition:", prepare: island =>
        {
            island.Save.LastIslandLocation = "DistantIsland_49_Winter";
            island.Save.CompletedCaveCount++;
            island.Save.LastIslandLocation = "DistantIsland_50_Cactus";
        });
        Assert.Equal("0/1", trial.State);
        trial.Save.CompletedCaveCount += 2;
        trial.Save.TutorialWasCompleted("Trial");
        trial.Condition.DeInitialize();
        Assert.Equal((1, 1), (Left("DistantIsland_49_Winter"), Left("DistantIsland_50_Cactus")));

        int Left(string island) => trial.Save.GetUncountedDeeds(GameSaveData.GetCaveDeed(island));
    }

    [Fact]
    public void ABossWhoFellBeforeHisMissionIsNotAskedForAgain()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_47_Build_Bridge");
        new Player(level).Begin();
        IslandMissionsSet.Instance!.GetEnemySets("Zone_Hollow")[0].Complete();
        var bridge = MissionsManager.Instance!.CurrentMission!;
        bridge.ForceComplete();
        bridge.SendReward();
        Assert.Equal((Golem, true), State());

        // Not even when another island asks for its own boss meanwhile.
        level.Save.KillEnemyTypesTutorial = "DI_48_Kill_ScarecrowKing";
        level.Restart();
        Assert.Equal((Golem, true), State());

        static (string, bool) State() => (MissionsManager.Instance!.CurrentMission!.Id, MissionsManager.Instance.CurrentMission.Condition!.WasPerformed);
    }

    [Fact]
    public void WhoeverFellOnNewLandBeforeHisMissionIsNotAskedForAgain()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_R3");
        var player = new Player(level);
        player.Begin();
        var sharkmen = AIEnemyFactory.Instance.ActiveProducts.Where(static enemy => enemy.Type == AIEnemyType.Sharkman && enemy.IsAlive && enemy.EntityId.Id.StartsWith("reef", StringComparison.Ordinal));
        player.PlayMissionLate(() =>
        {
            Assert.True(level.World.RunUntil(() => sharkmen.Count() == 3, 10), "Nobody lives there.");
            level.Run(3);
            foreach (var sharkman in sharkmen.ToList())
                Kill(sharkman);
        });
        level.Run(1);
        Assert.Equal(("DI_46_Kill_Sharkmen", true), (MissionsManager.Instance!.CurrentMission!.Id, MissionsManager.Instance.CurrentMission.Condition!.WasPerformed));
        Assert.Empty(sharkmen);
        MissionsManager.Instance.CurrentMission.SendReward();
        Assert.Equal(0, level.Save.GetUncountedDeeds(GameSaveData.GetFoeDeed(AIEnemyType.Sharkman)));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ARewardLeftOnTheCardOfAnIslandComesAlongOnTheVoyageWhateverEndsIt(bool isKilled)
    {
        using var level = new PlayedLevel();
        level.SkipTo(Golem);
        new Player(level).Begin();
        MissionsManager.Instance!.CurrentMission!.ForceComplete();
        level.Run(1);
        var experience = level.Save.XP;
        level.Game.CurrentLevelName = GameSaveData.LevelName;
        if (isKilled)
        {
            GameSaveData.SaveSafely();
            level.Restart(isKilled: true);
        }
        else
        {
            level.World.RunUntil(level.Game.ReloadLevelAsync(showTransition: false, CancellationToken.None));
        }
        Assert.True(level.World.RunUntil(() => MissionsManager.Instance!.Missions is [{ LevelName: GameSaveData.LevelName }, ..], 10));
        level.Run(2);
        Assert.True(level.Save.WasTutorialCompleted(Golem) && level.Save.WasIslandCompleted("DistantIsland_47_Hunt"));
        Assert.Equal(experience + GameSettings.Instance.MissionXP, level.Save.XP);
    }

    [Fact]
    public void TheFossilOfAWildCaveWaitsForWhomeverComesFirst()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_49_Thaw_Penguins");
        var player = new Player(level);
        player.Begin();
        // It opens with what he has done, before he has taken the reward.
        player.PlayMissionLate(player.ClearCave);
        Assert.Equal(1, level.Save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.FossilElement2));
    }

    [Fact]
    public void NewFoesComeEarlyOnlyWhenAMissionLacksThem()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Kill_Spiders");
        new Player(level).Begin();
        var spiders = AIEnemyFactory.Instance.ActiveProducts.Where(enemy => enemy.Type == AIEnemyType.Spider1 && enemy.IsAlive);
        Assert.Equal(2, spiders.Count());
        Kill(spiders.First());
        level.Run(5);
        Assert.Single(spiders);
        Kill(spiders.First());
        // And even then he has a moment's breath.
        level.Run(0.8f);
        Assert.Empty(spiders);
        level.Run(1.2f);
        Assert.Single(spiders);
    }

    private static void Kill(AIEnemy foe) => foe.Health!.TakeDamage(null, 100_000, critical: false, respawnAtNearestPoint: false);
}
