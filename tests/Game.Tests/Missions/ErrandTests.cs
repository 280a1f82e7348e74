namespace Tidemark.Game.Tests;

/// <summary>Missions of the kinds that only the test level ErrandGround asks for.</summary>
public sealed class ErrandTests
{
    private static T Find<T>() where T : Component => World.Current.Find<T>()!;

    private static void Add(GameSaveData save, ResourceType type, int amount) => save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");

    [Fact]
    public void TheArrowLeadsToEachErrandAndDoingItBringsTheNextOne()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel("ErrandGround");
        new Player(level).Begin();
        level.Save.SetMoney(1000, "test");
        (string Id, Func<Component?> Goal, Action Deed)[] errands =
        [
            ("Errand_Shells", Find<ResourceSpawnPoint>, () => Add(level.Save, ResourceType.Shell, 1)),
            ("Errand_Fish", Find<StaticResourceEmitter>, () => TakeAll(ResourceType.Fish)),
            ("Errand_Diamonds", () => Emitters(ResourceType.Diamond)[0], () => TakeAll(ResourceType.Diamond)),
            ("Errand_Dig", Find<ResourceHole>, () => Add(level.Save, ResourceType.Gold, 1)),
            ("Errand_Sell", () => null, () => { Add(level.Save, ResourceType.Wood, 3); level.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Wood, 3, "market"); }),
            ("Errand_Foes", () => null, () => { level.Save.AddEnemyKilled(AIEnemyType.TurtleShell); level.Save.AddEnemyKilled(AIEnemyType.Slime); }),
            ("Errand_Gate", Find<LockerCaveGate>, () => level.Save.GetIslandEnemySet("test_zone").Unlocked = true),
            ("Errand_Sheep", Find<AnimalControlHandler>, () => level.Save.SetAnimalCount(AIAnimalType.Sheep, 1)),
            ("Errand_Mine", () => null, () => level.Save.SpecialMineSpeed.IncreaseLevelIndex(ResourceType.Ruby)),
            ("Errand_Mines", () => null, () => Array.ForEach(GemMineLevels.AllGems, level.Save.SpecialMineCapacity.IncreaseLevelIndex)),
            ("Errand_Trident", () => null, () => level.Save.UnlockUpgrade(UpgradeType.TridentTool)),
            ("Errand_Merge", () => null, () => level.Save.UpgradeEquipmentEvent(new EquipmentItem("iron_sword"))),
        ];
        foreach (var (id, goal, deed) in errands)
        {
            var mission = MissionsManager.Instance!.CurrentMission!;
            Assert.Equal((id, false), (mission.Id, mission.Condition!.WasPerformed));
            var target = mission.GetCameraFocus(IslandMissionsSet.Instance!.GetLink(id)?.CameraFocus);
            Assert.NotNull(target);
            if (goal() is { } expected)
                Assert.Same(expected.Transform, target);
            deed();
            Assert.True(mission.Condition.WasPerformed, $"{id} is not done.");
            Assert.True(level.World.RunUntil(() => World.Current.Find<TaskCard>()!.IsTurned, 10), $"The reward of {id} does not come.");
            level.Run(0.5f);
            level.World.Ui.Click(level.Session.SceneObject.Find("Task/Reward")!.GetComponent<LoomButton>()!);
            level.Run(0.2f);
        }
        Assert.True(level.Save.WasIslandCompleted("ErrandGround"));
        Assert.Empty(log.Errors);

        List<StaticResourceEmitter> Emitters(ResourceType type) => World.Current.FindAll<StaticResourceEmitter>().FindAll(emitter => emitter.ResourceType == type);

        void TakeAll(ResourceType type)
        {
            foreach (var emitter in Emitters(type))
            {
                level.Visit(emitter.Transform);
                level.Run(1.5f);
            }
        }
    }
}
