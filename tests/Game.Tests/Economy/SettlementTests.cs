using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class SettlementTests
{
    private const string Village = """
        /Creatures: { prefab: CreaturePools }
        /Floor: { NavSurface:, NavArea: { area: Walkable, size: 60 1 60 } }
        /Hud: { Canvas:, /Settlement: { prefab: SettlementHudPools } }
        /Island: { IslandObjectsSet:, IslandMissionsSet: { resourceReceivers: ~/*, resourceEmitters: ~/* } }
        /Palm: { prefab: Palm, at: [-20 20, -24 20] }
        /Rock: { prefab: Rock, position: 20 20 }
        /Hut1: { prefab: SettlementHut1Site, position: -8 8 }
        /Hut2: { prefab: SettlementHut2Site, position: 0 8 }
        /Hut3: { prefab: SettlementHut3Site, position: 8 8 }

        """;

    private static readonly string VillageWithMine = Village.Replace("resourceEmitters: ~/*", "resourceEmitters: ~/*, specialMines: ~/*", StringComparison.Ordinal) + "/Mine: { prefab: SapphireMineSite, position: 0 -10 }\n";

    [Fact]
    public void AHouseBringsASettlerWhoWaitsForWorkAndKeepsIt()
    {
        using var island = Build(Village, 1);
        var (house, workers) = (Hut(island, 1), island.Save.GetSettlementWorkerContainer("Trial"));
        Assert.Equal((1, 1), (workers.SettlementWorkersCount, workers.GetSettlementWorkersCount(AIResourceCollectorType.UnemployedCollector)));
        house.SceneObject.SetActive(false);
        house.SceneObject.SetActive(true);
        Assert.Single(AIResourceCollectorFactory.Instance.ActiveProducts);

        island.Run(1);
        var place = house.ResourceCollector!.Transform.Position;
        house.SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        Assert.Equal(place, house.ResourceCollector!.Transform.Position);
        Assert.Equal((1, 0), (workers.SettlementWorkersCount, workers.GetSettlementWorkersCount(AIResourceCollectorType.UnemployedCollector)));
        house.ResourceCollector.CollectorResourceStorage.AddResource(ResourceType.Wood, 7);
        var id = house.ResourceCollector.EntityId.Id;

        using var later = new PlayedIsland(Village, island.Leave());
        Assert.Equal((AIResourceCollectorType.WoodCollector, id, 7),
            (Hut(later, 1).ActiveResourceCollectorType, Hut(later, 1).ResourceCollector!.EntityId.Id, Hut(later, 1).ResourceCollector!.CollectorResourceStorage.GetResourcesTotal()));
        Hut(later, 1).SwitchResourceCollector(AIResourceCollectorType.StoneCollector);
        Assert.Equal(0, Hut(later, 1).ResourceCollector!.CollectorResourceStorage.GetResourcesTotal());
    }

    [Fact]
    public void WhoGetsAnotherJobChangesHisClothesAndNotHisHair()
    {
        var (content, hair) = (GameContent.Shared, new HashSet<Color>());
        var (head, factory) = (content.Find<ModelRecipe>("PersonHead"), content.FindPrefab("CreaturePools")!.GetComponent<AIResourceCollectorFactory>()!);
        foreach (var house in (string[])["SettlementHutSite", "LanternFolk"])
        {
            var jobs = content.FindPrefab(house)!.GetComponentInChildren<SettlementWorkersHandler>(includeInactive: true)!.SupportedWorkerTypes;
            // In a gem mine nobody sees him.
            foreach (var job in jobs.Where(job => AIResourceCollector.GetResourceTypeForCollector(job) != ResourceType.None).Append(AIResourceCollectorType.UnemployedCollector))
                Look(factory.GetJob(job).Look.Parts);
        }
        Assert.Single(hair);

        void Look(List<ModelPart> parts)
        {
            foreach (var part in parts)
            {
                if (part.Model == head)
                    hair.Add(part.Color![0]);
                Look(part.Model?.Parts ?? part.Parts);
            }
        }
    }

    [Fact]
    public void ThePlayerChoosesAJobThatIsFree()
    {
        using var island = Build(Village, 1);
        var (house, worker) = (Hut(island, 1), Hut(island, 1).ResourceCollector!);
        island.WalkTo(worker.Transform.Position.X, worker.Transform.Position.Z - 1);
        island.Run(1);
        island.World.Ui.Click(island.World.Find<WorkerControlButton>()!.GetComponentInChildren<LoomButton>()!);
        island.Run(1);
        Assert.True(worker.NavMeshAgent.IsStopped);         // or his jobs would run from the mouse
        // Nothing else grows here.
        var jobs = island.World.FindAll<WorkerTypeItem>();
        Assert.Equal([AIResourceCollectorType.WoodCollector, AIResourceCollectorType.StoneCollector], jobs.Select(job => job.ResourceCollectorType).Order());
        var wood = jobs.Find(job => job.ResourceCollectorType == AIResourceCollectorType.WoodCollector)!;
        Assert.Equal("0/3", wood.SceneObject.Find("Count")!.GetComponent<Text>()!.Value);
        island.World.Ui.Click(wood.GetComponentInChildren<LoomButton>()!);
        island.Run(1);
        Assert.Equal(AIResourceCollectorType.WoodCollector, house.ActiveResourceCollectorType);
        Assert.Null(island.World.Find<WorkerTypeSelectionPopup>());
    }

    [Fact]
    public void OnceNobodyIsIdleTheArrowLeadsToASettlerAtWork()
    {
        using var island = Build(Village + "/Task: { AssignWorkerMissionCondition: AgateCollector }\n", 1);
        var (house, task, moves) = (Hut(island, 1), island.Get<MissionCondition>("Task"), 0);
        task.ShouldUpdateHintArrow += () => moves++;
        task.Initialize("Trial", null, true, true);
        Assert.Null(task.GetCameraFocus(null));
        house.SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        island.Run(1);
        Assert.Equal(1, moves);
        Assert.Same(house.ResourceCollector!.Transform, task.GetCameraFocus(null));
    }

    [Fact]
    public void ATouchBesideTheJobsClosesThemAndTheButtonComesBack()
    {
        using var island = Build(Village, 1);
        var worker = Hut(island, 1).ResourceCollector!;
        island.WalkTo(worker.Transform.Position.X, worker.Transform.Position.Z - 1);
        island.Run(1);
        island.World.Ui.Click(island.World.Find<WorkerControlButton>()!.GetComponentInChildren<LoomButton>()!);
        island.Run(1);
        Touch(island, new System.Numerics.Vector2(10, 10));
        Assert.Null(island.World.Find<WorkerTypeSelectionPopup>());
        Assert.False(worker.NavMeshAgent.IsStopped);
        Assert.NotNull(island.World.Find<WorkerControlButton>());
        island.WalkTo(0, -25);
        island.Run(1);
        Assert.Null(island.World.Find<WorkerControlButton>());
    }

    [Theory]
    [InlineData(540, 1170)]
    [InlineData(1280, 720)]
    public void TheJobsLieBesideTheHeroWhereverTheSettlerStands(int width, int height)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(width, height) } });
        level.SkipTo("UpgradeHome_2");
        level.Run(5);
        var (house, settler, room) = (level.World.Find<SettlementWorkersHandler>()!, level.World.CreateObject("Settler").Transform, new AirPlace(AirRank.Card));
        foreach (var way in (Vector3[])[new(0, 1, 0.5f), new(0, 1, -1), new(-3, 1, 0), new(3, 1, 0)])
        {
            settler.Position = level.Hero.Position + way;
            var jobs = WorkerTypeSelectionPopup.Create(house, settler);
            level.Run(0.5f);
            room.Follow(jobs.GetComponent<Box>()!);
            Assert.False(room.Room.Overlaps(Airspace.Current.HeroRoom), $"{room.Room} lies on him: {way}");
            Assert.Equal(room.Room, room.Room.Intersect(new Rect(Vector2.Zero, level.World.Platform.Window.Size)));
            jobs.Hide();
            level.Run(0.5f);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASettlerGetsHisJobThoughAFoeComes(bool hasKeys)
    {
        using var level = new PlayedLevel();
        level.SkipTo("UpgradeHome_2");
        new Player(level).Begin();
        if (hasKeys)
            level.Walk(Key.Left, 0.1f);
        var house = level.World.Find<SettlementWorkersHandler>()!;
        var jobs = WorkerTypeSelectionPopup.Create(house, level.Hero.Transform);
        level.Run(1);
        var choice = jobs.GetComponentsInChildren<WorkerTypeItem>().Find(item => item.ResourceCollectorType != house.ActiveResourceCollectorType)!;
        AIEnemy.Create(AIEnemyType.Slime, level.Hero.Position + System.Numerics.Vector3.UnitX, System.Numerics.Quaternion.Identity, disableDrop: true);
        level.Run(1);
        if (hasKeys)
        {
            level.World.Ui.Focus.Choose(choice.Button);
            level.Walk(Key.Space, 0.1f);
        }
        else
        {
            level.World.Ui.Click(choice.Button);
        }
        Assert.Equal(choice.ResourceCollectorType, house.ActiveResourceCollectorType);
        level.Run(1);
        Assert.Null(level.World.Find<WorkerTypeSelectionPopup>());
    }

    [Fact]
    public void KeysChooseAJobWhileItsWindowIsStillOpening()
    {
        using var island = Build(Village, 1);
        var house = Hut(island, 1);
        island.WalkTo(house.ResourceCollector!.Transform.Position.X, house.ResourceCollector.Transform.Position.Z - 1);
        island.Run(1);
        Strike(Key.Space);
        var second = island.World.Find<WorkerTypeSelectionPopup>()!.GetComponentsInChildren<WorkerTypeItem>()[1];
        Strike(Key.Right);
        Strike(Key.Space);
        Assert.Equal(second.ResourceCollectorType, house.ActiveResourceCollectorType);

        void Strike(Key key)
        {
            island.Walk(key, 0.05f);
            island.Run(0.05f);
        }
    }

    [Fact]
    public void KeysBeginAtAJobThatIsFreeForASettlerWithoutOne()
    {
        using var island = Build(Village, 1);
        var house = Hut(island, 1);
        var first = house.SupportedWorkerTypes.First(house.IsResourceCollectorUnlocked);
        while (house.IsResourceCollectorAvailable(first))
            house.Container.AddSettlementWorker(first);
        var jobs = WorkerTypeSelectionPopup.Create(house, house.ResourceCollector!.Transform);
        island.Run(1);
        Assert.False(jobs.GetComponentsInChildren<WorkerTypeItem>().Find(item => item.ResourceCollectorType == first)!.Button.CanBeUsed);
        Assert.True(island.World.Ui.Focus.Goal is Button { CanBeUsed: true });
    }

    [Fact]
    public void KeysChooseAmongTheJobsWhileTheHeroStands()
    {
        using var island = Build(Village, 1);
        var (house, worker) = (Hut(island, 1), Hut(island, 1).ResourceCollector!);
        island.WalkTo(worker.Transform.Position.X, worker.Transform.Position.Z - 1);
        island.Run(1);
        Strike(Key.Space);
        var first = island.World.Ui.Focus.Widget!.GetComponentInParent<WorkerTypeItem>()!;
        Assert.True(FocusFrame.HasKeys);
        Strike(Key.Right);
        var second = island.World.Ui.Focus.Widget!.GetComponentInParent<WorkerTypeItem>()!;
        Assert.NotEqual(first, second);
        Strike(Key.Backspace);
        Assert.Null(island.World.Find<WorkerTypeSelectionPopup>());
        Strike(Key.Space);
        Strike(Key.Right);
        Strike(Key.Space);
        Assert.Equal(second.ResourceCollectorType, house.ActiveResourceCollectorType);
        Assert.False(FocusFrame.HasKeys);

        // A press too many leaves him his job.
        WorkerTypeSelectionPopup.Create(house, worker.Transform);
        Assert.Equal(house.ActiveResourceCollectorType, island.World.Ui.Focus.Goal!.GetComponentInParent<WorkerTypeItem>()!.ResourceCollectorType);

        void Strike(Key key)
        {
            island.Walk(key, 0.1f);
            island.Run(1);
        }
    }

    [Fact]
    public void NobodyIsSentToWhatEnemiesHold()
    {
        var held = Village.Replace("IslandObjectsSet:", "IslandObjectsSet: ~/Camp", StringComparison.Ordinal) + "/Camp: { EntityId: Zone_Camp, ZoneObjectsSet: { resourceEmitters: ~/Rock } }\n";
        using var island = Build(held, 1);
        Assert.True(Hut(island, 1).IsResourceCollectorUnlocked(AIResourceCollectorType.WoodCollector));
        Assert.False(Hut(island, 1).IsResourceCollectorUnlocked(AIResourceCollectorType.StoneCollector));
        island.Save.GetIslandEnemySet("Zone_Camp").Unlocked = true;
        Assert.True(Hut(island, 1).IsResourceCollectorUnlocked(AIResourceCollectorType.StoneCollector));
    }

    [Fact]
    public void OnlySoManyHaveTheSameJob()
    {
        using var island = Build(Village, 3);
        for (var i = 1; i <= 3; i++)
            Hut(island, i).SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        Assert.False(Hut(island, 1).IsResourceCollectorAvailable(AIResourceCollectorType.WoodCollector));
        Assert.True(Hut(island, 1).IsResourceCollectorAvailable(AIResourceCollectorType.StoneCollector));
    }

    [Fact]
    public void AGemMineTakesOneSettlerAndRestsWithoutHim()
    {
        using var island = Build(VillageWithMine, 2, "SapphireMine");
        var (first, second, mine) = (Hut(island, 1), Hut(island, 2), island.Get<SpecialResourceMine>("Mine/Building"));
        first.SwitchResourceCollector(AIResourceCollectorType.AgateCollector);
        Assert.Null(first.ResourceCollector);
        Assert.True(island.Get<ResourceMine>("Mine/Building/Store").IsActiveAndEnabled);
        Assert.False(second.IsResourceCollectorAvailable(AIResourceCollectorType.AgateCollector));
        second.SwitchResourceCollector(AIResourceCollectorType.AgateCollector);
        Assert.Equal(AIResourceCollectorType.UnemployedCollector, second.ActiveResourceCollectorType);

        using var later = new PlayedIsland(VillageWithMine, island.Leave());
        Assert.Same(later.Get<SpecialResourceMine>("Mine/Building"), Hut(later, 1).LinkedSpecialMine);
        Hut(later, 1).SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        Assert.False(later.Get<ResourceMine>("Mine/Building/Store").IsActiveAndEnabled);
        Assert.NotNull(Hut(later, 1).ResourceCollector);
    }

    [Fact]
    public void UpgradesOfAGemMineWithoutASettlerBringNoGems()
    {
        using var island = Build(VillageWithMine, 1, "SapphireMine");
        var (house, save) = (Hut(island, 1), island.Save);
        house.SwitchResourceCollector(AIResourceCollectorType.AgateCollector);
        island.Run(1);
        house.SwitchResourceCollector(AIResourceCollectorType.WoodCollector);
        save.SpecialMineProduction.IncreaseLevelIndex(ResourceType.Sapphire);
        island.World.Clock.SkipCalendar(TimeSpan.FromHours(1));
        save.SpecialMineSpeed.IncreaseLevelIndex(ResourceType.Sapphire);
        Assert.Equal(0, save.GetResource("SapphireMine", ResourceType.Sapphire));
    }

    [Fact]
    public void AStoreThatIsOnFillsForNobody()
    {
        const string mine = "/Mine: { prefab: SapphireMineSite, /Building: { /Store: { active: true } } }";
        using var island = new PlayedIsland(mine);
        using var later = new PlayedIsland(mine, island.Leave(), island.World.Clock.UtcNow.AddDays(3));
        Assert.Equal(0, later.Save.GetResource("SapphireMine", ResourceType.Sapphire));
    }

    [Fact]
    public void WhoseMineIsGoneWaitsForWorkAgain()
    {
        using var island = Build(VillageWithMine, 1, "SapphireMine");
        Hut(island, 1).SwitchResourceCollector(AIResourceCollectorType.AgateCollector);
        using var later = new PlayedIsland(Village, island.Leave());
        var workers = later.Save.GetSettlementWorkerContainer("Trial");
        Assert.NotNull(Hut(later, 1).ResourceCollector);
        Assert.Equal((1, 0, 1), (workers.SettlementWorkersCount, workers.GetSettlementWorkersCount(AIResourceCollectorType.AgateCollector), workers.GetSettlementWorkersCount(AIResourceCollectorType.UnemployedCollector)));
        Assert.Equal(AIResourceCollectorType.UnemployedCollector, workers.GetEmployedResourceCollectors()[0].Type);
    }

    [Fact]
    public void TheArrowLeadsToTheStorehouseWhichHandsOutFirstWhatTheTaskLacks()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        var (store, bag) = (level.Save.GetStorage("Storehouse"), level.Save.Backpack);
        store.AddResource(ResourceType.Stone, 100, "test");
        store.AddResource(ResourceType.Wood, 100, "test");
        var player = new Player(level);
        player.Begin();
        var wood = Needs.Of(ResourceType.Wood).Kept;
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.Transform;
        level.Run(8);
        level.Visit(site);
        level.Run(2);
        level.Hero.GetComponent<NavAgent>()!.Warp(site.Position - 6 * Vector3.UnitZ);
        level.Run(1);
        var counter = level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "Storehouse").Transform.Position;
        Assert.Equal(counter, level.World.Find<HintArrow>()!.Goal);
        player.WalkTo(counter);
        Assert.True(player.Stand(() => bag.GetResource(ResourceType.Wood) >= wood, 10));
        level.Run(1);
        Assert.InRange(bag.GetResource(ResourceType.Stone), 0, 20);
    }

    [Fact]
    public void ForTheLastPiecesAFullBackpackIsLedToTheTreesAsAStoreGivesItNone()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        level.Save.GetStorage("Storehouse").AddResource(ResourceType.Wood, 100, "test");
        new Player(level).Begin();
        level.Run(8);
        var bag = level.Save.Backpack;
        bag.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        bag.AddResource(ResourceType.Wood, Needs.Of(ResourceType.Wood).Kept - 2, "test", force: true);
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, bag.ResourcesTotal);
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "Storehouse").Transform.Position);
        level.Run(2);
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), tree => tree.ResourceType == ResourceType.Wood && tree.Transform.Position == level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void WhoComesToAStoreWithAFullBackpackIsToldThatItIsFull()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        level.Save.GetStorage("Storehouse").AddResource(ResourceType.Wood, 100, "test");
        new Player(level).Begin();
        level.Run(8);
        level.Save.Backpack.AddResource(ResourceType.Burger, level.Save.Backpack.GetAvailablePlace(ResourceType.Burger), "test");
        Assert.Empty(level.World.Find<MessageInfoFactory>()!.ActiveProducts);
        level.Hero.GetComponent<NavAgent>()!.Warp(level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "Storehouse").Transform.Position);
        level.Run(1);
        Assert.Single(level.World.Find<MessageInfoFactory>()!.ActiveProducts);
    }

    [Fact]
    public void AStorehouseGivesWoodForTheHutAndForItsPlanksBeforeTheArrowLeavesIt()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        level.Save.GetStorage("Storehouse").AddResource(ResourceType.Wood, 300, "test");
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        new Player(level).Begin();
        var bag = level.Save.Backpack;
        var (wood, planks) = (Needs.Of(ResourceType.Wood).Kept, Needs.Of(ResourceType.Wood).ForMaking);
        level.Run(8);
        var counter = level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "Storehouse").Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(counter);
        level.Run(0.2f);
        Assert.Equal(counter, level.World.Find<HintArrow>()!.Goal);
        Assert.True(level.World.RunUntil(() => level.World.Find<HintArrow>()!.Goal != counter, 20));
        Assert.InRange(planks, 1, 100);
        Assert.InRange(bag.GetResource(ResourceType.Wood), wood + planks, 500);
    }

    [Fact]
    public void AMillLeavesRoomForWhatTheTaskLacksBesidesUnlessOneWaits()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_ResearchLab");
        var bag = level.Save.Backpack;
        new Player(level).Begin();
        var (planks, stones) = (Needs.Of(ResourceType.WoodenPlank).Lacking, Needs.Of(ResourceType.Stone).Lacking);
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, bag.ResourcesTotal + planks + stones + 5);
        level.Save.GetStorage("WoodFactoryOut").AddResource(ResourceType.WoodenPlank, planks + 40, "test");
        var mat = level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "WoodFactoryOut").Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(mat);
        level.Run(7);
        Assert.Equal((planks + 5, stones), (bag.GetResource(ResourceType.WoodenPlank), bag.GetAvailablePlace(ResourceType.Stone)));
        level.Run(8);
        Assert.Equal(planks + 40, bag.GetResource(ResourceType.WoodenPlank));
    }

    /// <summary>Goods that the next mission, or a bridge on the hero's way, will ask for need some room in his backpack.</summary>
    [Theory]
    [InlineData("Dynamic-CollectResource-WoodenPlank-20", "WoodFactoryOut", ResourceType.WoodenPlank)]
    [InlineData("UL_Kill_Spiders", "StalagmiteFactoryOut", ResourceType.MagicDust)]
    [InlineData("DI_53_Clear_Camp", "SakuraFactoryOut", ResourceType.SakuraPlank)]
    public void WhoWaitsAtAMillKeepsRoomForWhatComesNext(string mission, string mill, ResourceType product)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        var bag = level.Save.Backpack;
        var mat = level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == mill);
        mat.ResourceStorage.AddResource(product, bag.ResourcesLimit, force: true);
        level.Hero.GetComponent<NavAgent>()!.Warp(mat.Transform.Position);
        level.Run(20);
        Assert.Equal(bag.ResourcesLimit / 4, bag.GetAvailablePlace(product));
    }

    [Fact]
    public void AMillTakesOfTheTasksWoodOnlyWhatItsPlanksNeed()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        new Player(level).Begin();
        var (bag, wood, planks) = (level.Save.Backpack, Needs.Of(ResourceType.Wood).Kept, Needs.Of(ResourceType.WoodenPlank).Lacking);
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        bag.AddResource(ResourceType.Wood, wood - bag.GetResource(ResourceType.Wood), "test");
        var mat = level.World.FindAll<ResourceReceiver>().Single(receiver => receiver.ResourceStorage.Id == "WoodFactoryIn");
        level.Hero.GetComponent<NavAgent>()!.Warp(mat.Transform.Position);
        var left = wood - planks * mat.GetComponentInParent<ResourceProcessingFactory>()!.FromCount;
        Assert.True(level.World.RunUntil(() => bag.GetResource(ResourceType.Wood) == left, 10));
        level.Run(12);
        Assert.Equal(left, bag.GetResource(ResourceType.Wood));
    }

    [Fact]
    public void ATreeAtHandIsBetterThanAFarStoreForWhoLacksLittle()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_SettlementHut2");
        level.Save.GetStorage("Storehouse").AddResource(ResourceType.Wood, 100, "test");
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        new Player(level).Begin();
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        level.Save.Backpack.AddResource(ResourceType.Stone, site.GetLeftAmount(ResourceType.Stone), "test");
        level.Run(8);
        level.Visit(site.Transform);
        Assert.True(level.World.RunUntil(() => site.GetLeftAmount(ResourceType.Stone) == 0, 10));
        var counter = level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "Storehouse").Transform.Position;
        var tree = level.World.FindAll<ResourceEmitter>().Where(tree => tree.ResourceType == ResourceType.Wood && Nearest.CanWalkTo(tree.Transform.Position))
            .MaxBy(tree => Vector3.Distance(tree.Transform.Position, counter))!.Transform.Position;
        level.Hero.GetComponent<NavAgent>()!.Warp(tree - 4 * Vector3.UnitZ);
        level.Run(1);
        Assert.Equal(counter, Goal());
        level.Save.Backpack.AddResource(ResourceType.Wood, site.GetLeftAmount(ResourceType.Wood) - 3, "test");
        level.Run(1);
        Assert.InRange(Vector3.Distance(Goal(), level.Hero.Transform.Position), 0, 5);
        // Two trees side by side are as good.
        level.Save.Backpack.RemoveResource(ResourceType.Wood, 27, "test");
        level.Hero.GetComponent<NavAgent>()!.Warp(counter);
        level.Run(1);
        level.Hero.GetComponent<NavAgent>()!.Warp(tree - 4 * Vector3.UnitZ);
        level.Run(1);
        Assert.InRange(Vector3.Distance(Goal(), level.Hero.Transform.Position), 0, 5);

        Vector3 Goal() => level.World.Find<HintArrow>()!.Goal;
    }

    [Fact]
    public void WhatLiesReadyIsFetchedFirstThoughHeLacksMore()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_ResearchLab");
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        new Player(level).Begin();
        var bag = level.Save.Backpack;
        Assert.InRange(Needs.Of(ResourceType.Stone).Lacking, 61, 500);
        level.Save.GetStorage("Storehouse").AddResource(ResourceType.Stone, 60, "test");
        bag.AddResource(ResourceType.WoodenPlank, Needs.Of(ResourceType.WoodenPlank).Lacking, "test");
        level.Run(8);
        var counter = level.World.FindAll<ResourceSender>().Single(sender => sender.ResourceStorage.Id == "Storehouse").Transform.Position;
        Assert.Equal(counter, Goal());
        level.Hero.GetComponent<NavAgent>()!.Warp(counter);
        // To the last one.
        while (bag.GetResource(ResourceType.Stone) < 60)
        {
            Assert.Equal(counter, Goal());
            level.Run(0.1f);
        }
        level.Run(1);
        Assert.Contains(level.World.FindAll<ResourceEmitter>(), rock => rock.ResourceType == ResourceType.Stone && rock.Transform.Position == Goal());

        Vector3 Goal() => level.World.Find<HintArrow>()!.Goal;
    }

    [Fact]
    public void AWorkerLeavesTheHeroThePlaceToWhichTheArrowLeads()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Open_Crown");
        new Player(level).Begin();
        Assert.True(level.World.RunUntil(() => FindBush() is not null, 20), "The arrow leads to no fruit.");
        var (bush, others) = (FindBush()!, level.World.FindAll<ResourceEmitter>().FindAll(other => other.ResourceType == ResourceType.AlienFruit));
        AIResourceCollector.Create(AIResourceCollectorType.AlienFruitCollector, bush.Transform.Position + 4 * Vector3.UnitX, Quaternion.Identity);
        Assert.True(level.World.RunUntil(() => others.Exists(static other => other.Health == 0), 40), "He does not work.");
        Assert.Equal(BaseResourceEmitter.DefaultHealth, bush.Health);

        ResourceEmitter? FindBush() => level.World.Find<HintArrow>() is { } arrow
            ? level.World.FindAll<ResourceEmitter>().Find(bush => bush.ResourceType == ResourceType.AlienFruit && bush.Transform.Position == arrow.Goal) : null;
    }

    [Fact]
    public void AWorkerLeavesTheHeroTheLastMushroomWhileTheOthersGrowBack()
    {
        using var level = new PlayedLevel();
        level.SkipTo("UL_Open_Snail");
        new Player(level).Begin();
        level.Save.Backpack.AddResource(ResourceType.Stalagmite, 24, "test");
        Assert.True(level.World.RunUntil(() => FindLast() is not null, 10), "The arrow leads to no mushroom.");
        var last = FindLast()!;
        foreach (var other in Mushrooms().Where(other => other != last))
        {
            other.Health = 0;
            level.Save.SetEmitterReviveTime(other.StaticObjectId, level.World.Clock.UtcNow.AddSeconds(20));
            other.StartRevive(null);
        }
        AIResourceCollector.Create(AIResourceCollectorType.MushroomCollector, last.Transform.Position + 3 * Vector3.UnitX, Quaternion.Identity);
        Assert.True(level.World.RunUntil(() => Mushrooms().Exists(static other => other.Health > 0 && other.Health < other.InitialHealth), 60), "He does not work.");
        Assert.Equal(last.InitialHealth, last.Health);

        List<ResourceEmitter> Mushrooms() => level.World.FindAll<ResourceEmitter>().FindAll(static place => place.ResourceType == ResourceType.Mushroom);
        ResourceEmitter? FindLast() => level.World.Find<HintArrow>() is { } arrow ? Mushrooms().Find(place => place.Transform.Position == arrow.Goal) : null;
    }

    [Fact]
    public void TheStorehouseShowsWhatItHoldsAndHandsItOut()
    {
        using var island = new PlayedIsland("/Storehouse: { prefab: Storehouse }");
        Assert.Equal("0 / 500", island.Get<Text>("Storehouse/Stock/Empty/Room/Amount").Value);
        island.Save.AddResource("Storehouse", ResourceType.Stone, 600, "offline_mining");
        island.Run(0.5f);
        Assert.Equal(500, island.Save.GetResource("Storehouse", ResourceType.Stone));
        Assert.True(island.Get<Transform>("Storehouse/Stock/Goods/Stone").SceneObject.IsActive);
        Assert.False(island.Get<Transform>("Storehouse/Stock/Empty").SceneObject.IsActive);
        Assert.True(island.Get<Transform>("Storehouse/Goods/9").SceneObject.IsActive);
        island.WalkTo(0, -2.7f);
        island.Run(2);
        Assert.True(island.Bag(ResourceType.Stone) > 10);
    }

    private static PlayedIsland Build(string scene, int huts, params string[] others)
    {
        var save = new GameSaveData();
        foreach (var product in Enumerable.Range(1, huts).Select(hut => $"SettlementHut{hut}").Concat(others))
            save.PurchaseProduct(product + "Purchase");
        return new PlayedIsland(scene, save);
    }

    private static SettlementWorkersHandler Hut(PlayedIsland island, int number) => island.Get<SettlementWorkersHandler>($"Hut{number}/Building");

    private static void Touch(PlayedIsland island, System.Numerics.Vector2 place)
    {
        island.World.Input.PressPointer(0, place);
        island.World.Tick();
        island.World.Input.ReleasePointer(0, place);
        island.Run(1);
    }
}
