using System.Globalization;
using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class MissingGoodsTests : IDisposable
{
    private const float Sight = 15;                         // metres, at least what the picture shows around a site

    private readonly PlayedLevel _level = new();

    public void Dispose() => _level.Dispose();

    [Fact]
    public void TheCardCountsWhatHeHasForASiteAndThenSendsHimThere()
    {
        var bar = BarOf("Dynamic-PurchaseCell-Cell_03");
        var price = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0].ResourceSets;
        Assert.Equal($"{price[0].Count}", bar.Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!.Value);
        Assert.False(bar.Find("Go")!.IsActive);

        // Half a bag is no reason to go yet.
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, price[0].Count);
        Give(price[0].Type, price[0].Count - 1);
        Assert.Equal($"{price[0].Count - 1}/{price[0].Count}", bar.Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!.Value);
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        foreach (var part in price)
            Give(part.Type, part.Count);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void WhateverHeGetsIsSeenToGrowAlsoAtTheEndOfTheColumn()
    {
        BarOf("UL_Open_Whale");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        var column = _level.World.Find<LevelResourceCountersHandler>()!;
        foreach (var type in column.CurrentIslandResources)
            Give(type, 1);
        var view = column.GetComponentInChildren<ScrollView>()!;
        _level.Run(3);
        view.NormalizedPosition = Vector2.One;
        Assert.False(IsSeen(ResourceType.GoldBar));
        Give(ResourceType.GoldBar, 1);
        _level.Run(1);
        Assert.True(IsSeen(ResourceType.GoldBar));
        // He has a moment to read it, and then sees what his task asks for, not what else has come.
        Give(ResourceType.WoodenPlank, 1);
        Give(ResourceType.Poison, 1);
        Give(ResourceType.WoodenPlank, 1);
        _level.Run(0.5f);
        Assert.True(IsSeen(ResourceType.GoldBar));
        _level.Run(2);
        Assert.Equal((true, false), (IsSeen(ResourceType.Poison), IsSeen(ResourceType.WoodenPlank)));
        // Who has looked at the others finds it there again, also while more of them come.
        view.NormalizedPosition = Vector2.One;
        for (var i = 0; i < 10; i++)
        {
            Give(ResourceType.WoodenPlank, 1);
            _level.Run(0.9f);
        }
        Assert.True(IsSeen(ResourceType.Poison));

        bool IsSeen(ResourceType type) => view.Shows(column.GetComponentsInChildren<ResourceIndicator>().Single(counter => counter.ResourceType == type).GetComponent<Box>()!);
    }

    [Theory]
    [InlineData(10, 1, "make_room_key")]
    [InlineData(10, 6, "bring_these_first_key")]
    [InlineData(100, 30, "bring_these_first_key")]          // which leaves room for the stone
    [InlineData(10, 6, "make_room_key", 5)]                 // which would leave room for a single one
    public void AFullBagIsWorthTheWayOnlyWithMuchForTheSite(int room, int useful, string says, int given = 0)
    {
        var bar = BarOf("Dynamic-PurchaseCell-Cell_03");
        var price = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0].ResourceSets[0];
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, room);
        Give(price.Type, useful);
        _level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Burger, room - useful, "test");
        _level.Save.Backpack.AddResource(ResourceType.Burger, given, "test", force: true);
        // Nor is he told to throw away what he shall bring, in the same moment.
        UIInventoryButton.Instance!.HaveNoPlace();
        Assert.Equal((true, says), (bar.Find("Go")!.IsActive, bar.Find("Go")!.GetComponentInChildren<LocalizedTextModule>()!.Key));
        Assert.Equal(says == "make_room_key", _level.World.Find<MessageInfoFactory>()!.ActiveProducts.Count > 0);
        // What he lacks tells him what he may get rid of.
        Assert.True(bar.Find("Lacking/Kind 1")!.IsActiveInHierarchy);
    }

    [Theory]
    [InlineData("en-US")]
    [InlineData("zh-CN")]
    public void AHintLeavesRoomForTheNameOfEveryTask(string language)
    {
        using var level = new PlayedLevel(platform: new Platform { Language = language });
        level.SkipTo("Dynamic-PurchaseCell-Cell_03");
        new Player(level).Begin();
        level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Burger, level.Save.Backpack.GetAvailablePlace(ResourceType.Burger), "test");
        level.Run(0.5f);
        var task = level.World.Find<TaskCard>()!.SceneObject.Find("Task")!;
        var (name, hint) = (task.Find("Name")!.GetComponent<Text>()!, task.Find("Bar/Go")!.GetComponent<Box>()!);
        Assert.True(name.IsActiveAndEnabled && hint.SceneObject.IsActive);
        foreach (var mission in GameSettings.Instance.MissionLists.SelectMany(list => list.Missions.Select(id => Mission.Create(list.LevelName, id, level.Game.Transform)!)))
        {
            name.Value = LocalizationService.Instance.GetLocalizedString(mission.DescriptionKey, mission.Condition!.DescriptionTargetValue);
            level.Save.Backpack.RemoveResource(ResourceType.Burger, 1, "test");
            level.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Burger, 1, "test");
            level.Run(0.05f);
            var (room, needed) = (name.GetComponent<Box>()!.Rect, name.Measure(name.Value) * name.FitMin / name.Size);
            Assert.True(needed.X <= room.Width && needed.Y <= room.Height, $"'{name.Value}' needs {needed} of {room}.");
        }
    }

    [Fact]
    public void AHintAboveTheNumbersBeginsWhereTheNameDoesAlsoAfterAnother()
    {
        var bar = BarOf("Dynamic-PurchaseCell-Cell_03");
        var bag = _level.Save.Backpack;
        foreach (var part in IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0].ResourceSets)
            Give(part.Type, part.Count);
        _level.Run(0.5f);
        Assert.Equal(Align.Center, Words().Align);
        bag.Clear();
        Give(ResourceType.Burger, bag.ResourcesLimit);
        _level.Run(0.5f);
        Assert.Equal(Align.Left, Words().Align);

        Text Words() => bar.Find("Go/Words")!.GetComponent<Text>()!;
    }

    [Fact]
    public void WhatIsPaidAlreadyCountsAsOnTheSign()
    {
        var number = BarOf("Dynamic-PurchaseCell-Cell_03").Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!;
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_03")[0];
        var part = site.ResourceSets[0];
        _level.Save.Backpack.RemoveResource(part.Type, int.MaxValue, "test");
        site.ResourceStorage.AddResource(part.Type, 7);
        Give(part.Type, 4);
        Assert.Equal($"11/{part.Count}", number.Value);
        _level.Save.Backpack.RemoveResource(part.Type, 4, "test");
        _level.Run(0.1f);
        Assert.Equal($"7/{part.Count}", number.Value);
    }

    [Theory]
    [InlineData(540, 1170, "Dynamic-PurchaseCell-Cell_07")]
    [InlineData(1280, 720, "DI_51_Build_Factory")]
    public void TheNumbersOfACardAreReadable(int width, int height, string mission)
    {
        using var level = new PlayedLevel(platform: new Platform { Window = new HeadlessWindow { Size = new Vector2(width, height) } });
        level.SkipTo(mission);
        new Player(level).Begin();
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        foreach (var part in MissionsManager.Instance!.CurrentMission!.Condition!.WantedGoods)
            level.Save.AddResource(ResourceStorage.PlayerStorageName, part.Type, part.Count - 1 - level.Save.Backpack.GetResource(part.Type), "test");
        level.Run(0.5f);
        var bar = level.World.Find<TaskCard>()!.SceneObject.Find("Task/Bar")!;
        foreach (var counter in bar.GetComponentsInChildren<MissingCounter>())
        {
            var number = counter.GetComponentInChildren<Text>()!;
            Assert.Contains('/', number.Value);
            var needed = ((ILayoutElement)number).GetWidth()!.Value.Preferred;
            Assert.True(number.GetComponent<Box>()!.Rect.Width > 0.8f * needed, $"'{number.Value}' has {number.GetComponent<Box>()!.Rect.Width} of {needed} units.");
        }
    }

    [Theory]
    [InlineData("Open_HomeRaft")]                           // stands at home
    [InlineData("Get_Map_1")]                               // is no building
    public void WhatElseIsPaidWithGoodsIsCountedToo(string mission)
    {
        var bar = BarOf(mission);
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        Give(ResourceType.Wood, 10);
        Assert.Equal("10/60", bar.Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!.Value);
        Give(ResourceType.Wood, 50);
        Give(ResourceType.Stone, 30);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void WhoIsGatheringNeedNotTurnBackBeforeHisBagIsFull()
    {
        var bar = BarOf("Dynamic-PurchaseCell-Cell_03");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 300);
        Give(ResourceType.Vegetable, _level.Save.Backpack.GetAvailablePlace(ResourceType.Vegetable) - 7);
        Assert.False(bar.Find("Go")!.IsActive);
        Give(ResourceType.Vegetable, 4);
        Assert.True(bar.Find("Go")!.IsActive);
        // Once he turns back it is for more than that.
        _level.Save.Backpack.RemoveResource(ResourceType.Vegetable, 4, "test");
        _level.Run(0.1f);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void WhoHasNoRoomForWhatHeGathersIsShownWhereToGetRidOfTheRest()
    {
        var bar = BarOf("Dynamic-CollectResource-Stone-12");
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        Give(ResourceType.Vegetable, 10);
        Assert.Equal((true, "make_room_key"), (bar.Find("Go")!.IsActive, bar.Find("Go")!.GetComponentInChildren<LocalizedTextModule>()!.Key));
        Assert.True(bar.Find("Counted/Value")!.IsActiveInHierarchy);
        // Where nobody buys he can only throw it away.
        _level.World.FindAll<ResourceConverter>().ForEach(market => market.SceneObject.SetActive(false));
        _level.World.Ui.Click(bar.Transform.Parent!.GetComponent<LoomButton>()!);
        _level.Run(0.5f);
        Assert.True(UIScreenLayout.IsOpen<InventoryScreen>());
    }

    [Fact]
    public void WhoDigsForFossilsNeedsNoRoom()
    {
        var bar = BarOf("Dig_Fossils_1");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        Give(ResourceType.Vegetable, 10);
        Assert.False(bar.Find("Go")!.IsActive);
    }

    [Theory]
    [InlineData("Dynamic-CollectResource-WoodenPlank-20")]
    [InlineData("Build_StoneFactory")]                      // is paid with planks, too
    public void WhoIsFullOfWoodMakesRoomAtThePlankMillButNotWithALogOrTwo(string mission)
    {
        var bar = BarOf(mission);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        Give(ResourceType.Wood, 10);
        Assert.False(bar.Find("Go")!.IsActive);
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, 8, "test");
        Give(ResourceType.Vegetable, 8);
        Assert.Equal((true, "make_room_key"), (bar.Find("Go")!.IsActive, bar.Find("Go")!.GetComponentInChildren<LocalizedTextModule>()!.Key));
    }

    [Fact]
    public void WhoMustLeaveWhatHisTaskLacksIsToldAtOnceThatTheArrowLeadsToRoom()
    {
        BarOf("Build_StoneFactory");
        _level.Save.Backpack.Clear();
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        Give(ResourceType.Wood, 100);
        Find(ResourceType.Vegetable);
        Assert.True(IsTold());
        Assert.True(_level.World.RunUntil(() => !IsTold(), 10), "It never ends.");
        Find(ResourceType.Fruit);
        Assert.False(IsTold());
        Find(ResourceType.Stone);
        Assert.True(IsTold());
        _level.Run(8);
        Assert.Equal(MillWork.FindPad(Mills.Find(ResourceType.WoodenPlank)!).Position, _level.World.Find<HintArrow>()!.Goal);

        void Find(ResourceType type) => Resource.Create(type, _level.Hero.Position + 5 * Vector3.UnitX, 5, ResourceBehaviourType.Static, "test").CantCollect();

        static bool IsTold() => MessageInfoFactory.Instance.ActiveProducts.Any(static tip =>
            tip.GetComponentsInChildren<Text>().Any(static text => text.Value.Contains(LocalizationService.Instance.GetLocalizedString("backpack_full_arrow_key"), StringComparison.Ordinal)));
    }

    /// <summary>The tablet lacks stone, and juice that is made of cactus.</summary>
    [Theory]
    [InlineData(82, false)]
    [InlineData(12, true)]
    public void AFullBagIsEmptiedFirstWhereMostOfItIsTaken(int cactus, bool bringsStone)
    {
        var bar = BarOf("DI_50_Build_Monument");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 310);
        Give(ResourceType.Stone, 28);
        Give(ResourceType.Cactus, cactus);
        Give(ResourceType.Vegetable, 310);
        Assert.Equal(bringsStone, bar.Find("Go")!.IsActive);
        _level.Run(8);
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.Transform.Position;
        Assert.Equal(bringsStone, _level.World.Find<HintArrow>()!.Goal == site);
    }

    /// <summary>It takes two of each kind to mix one.</summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(20, false)]
    public void WhatAPotionIsMadeOfNeedsRoomToo(int room, bool asksForRoom)
    {
        var bar = BarOf("UL_Collect_PotionRed");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 300);
        Give(ResourceType.Vegetable, _level.Save.Backpack.GetAvailablePlace(ResourceType.Vegetable) - room);
        Assert.Equal(asksForRoom, bar.Find("Go")!.IsActive);
    }

    [Fact]
    public void WhoIsFullOfWoodBringsItEvenWhilePlanksWaitForHim()
    {
        BarOf("Build_StoneFactory");
        var mill = Mills.Find(ResourceType.WoodenPlank)!;
        mill.SceneObject.Find("Out")!.GetComponent<ResourceStorage>()!.AddResource(ResourceType.WoodenPlank, 5);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        Give(ResourceType.Wood, 10);
        Assert.Equal(mill.SceneObject.Find("In")!.Transform, MillWork.FindPad(mill));
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, 1, "test");
        Assert.Equal(mill.SceneObject.Find("Out")!.Transform, MillWork.FindPad(mill));
    }

    [Fact]
    public void AFullBagIsPaidInBeforeHeIsLedToWhatIsStillLacking()
    {
        BarOf("DI_52_Light_Lamp_3");
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        Give(ResourceType.Bamboo, 100);
        _level.Run(8);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => _level.Save.Backpack.GetResource(ResourceType.Bamboo) < 95, 5), "Nobody takes the bamboo.");
        Assert.Equal(site.Transform.Position, Goal());
        Assert.True(_level.World.RunUntil(() => _level.Save.Backpack.GetResource(ResourceType.Bamboo) == 0, 10), "He goes on with some of it.");
        Assert.True(_level.World.RunUntil(() => site.Transform.Position != Goal(), 5), "He has to step off the site first.");

        Vector3 Goal() => _level.World.Find<HintArrow>()!.Goal;
    }

    [Theory]
    [InlineData("Unlock_Level_Progress_1")]
    [InlineData("Dynamic-PurchaseCell-Cell_B4")]
    public void GemsAreFetchedAtTheirMineAndMeatWhereTheBoarsRun(string mission)
    {
        BarOf(mission);
        _level.Save.SetSpecialResourceMineActive("SapphireMine", true);
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        Give(ResourceType.Wood, 100);
        _level.Run(8);
        _level.Visit(site.Transform);
        _level.Run(8);
        _level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position - 6 * Vector3.UnitZ);
        _level.Run(1);
        var goal = _level.World.Find<HintArrow>()!.Goal;
        Assert.True(goal == Nearest.GemMine(ResourceType.Sapphire)?.Position
            || _level.World.FindAll<AIAnimal>().Exists(boar => boar.Transform.Position == goal), $"The arrow leads to {goal}.");
    }

    [Fact]
    public void NoArrowLeadsAnywhereWhileOnlyThrowingSomethingAwayHelps()
    {
        BarOf("Build_StoneFactory");
        _level.World.FindAll<ResourceConverter>().ForEach(market => market.SceneObject.SetActive(false));
        _level.Run(8);
        Assert.NotNull(_level.World.Find<HintArrow>());
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        // The little room that is left is not worth a walk.
        Give(ResourceType.Vegetable, 97);
        _level.Run(1);
        Assert.Null(_level.World.Find<HintArrow>());
        _level.Save.Backpack.RemoveResource(ResourceType.Vegetable, 50, "test");
        _level.Run(1);
        Assert.NotNull(_level.World.Find<HintArrow>());
    }

    [Fact]
    public void TheArrowLeadsToWhatALackingProductIsMadeOfThenToItsFactoryAndThenToTheSite()
    {
        BarOf("UL_Open_Whale");
        var ring = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_U5")[0].Transform.Position;
        var press = MillWork.FindPad(Mills.Find(ResourceType.Poison)!).Position;
        _level.Run(8);
        // A few are not worth the way.
        Give(ResourceType.Mushroom, 2);
        Give(ResourceType.Malachite, 20);
        _level.Run(1);
        Assert.True(IsAtMushrooms());
        Give(ResourceType.Mushroom, 1);
        _level.Run(1);
        Assert.True(IsAtMushrooms());
        Give(ResourceType.Mushroom, 13);
        _level.Run(1);
        Assert.Equal(press, Goal());
        Give(ResourceType.Poison, 8);
        _level.Run(1);
        Assert.Equal(ring, Goal());

        Vector3 Goal() => _level.World.Find<HintArrow>()!.Goal;
        bool IsAtMushrooms() => _level.World.FindAll<ResourceEmitter>().Exists(plant => plant.ResourceType == ResourceType.Mushroom && plant.Transform.Position == Goal());
    }

    [Fact]
    public void HeIsLedToWhatASiteLacksAndThereOnceHeHasEnough()
    {
        BarOf("Build_Market");
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        _level.Run(8);
        Assert.True(IsAtTree());
        Give(ResourceType.Wood, 5);
        VisitFor(2);
        Assert.True(IsAtTree());
        Assert.NotNull(_level.World.Find<ObjectSilhouette>());
        // Another tree is right beside him now.
        var goal = _level.World.Find<HintArrow>()!.Goal;
        var tree = _level.World.FindAll<ResourceEmitter>().Where(tree => tree.ResourceType == ResourceType.Wood && Nearest.CanWalkTo(tree.Transform.Position))
            .MaxBy(tree => Vector3.Distance(tree.Transform.Position, goal))!.Transform.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(tree + 3 * Vector3.Normalize(tree - goal));
        _level.Run(1);
        Assert.True(Vector3.Distance(_level.World.Find<HintArrow>()!.Goal, _level.Hero.Transform.Position) < 5, "The arrow leads past a tree.");
        Give(ResourceType.Wood, site.GetLeftAmount(ResourceType.Wood) - 1);
        _level.Run(1);
        Assert.True(IsAtTree());
        Give(ResourceType.Wood, 1);
        _level.Run(1);
        Assert.False(IsAtTree());

        void VisitFor(float seconds)
        {
            _level.Visit(site.Transform);
            _level.Run(seconds);
            _level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position - 6 * Vector3.UnitZ);
            _level.Run(1);
        }
    }

    [Fact]
    public void WhoseBucketsAreEmptyIsLedToWaterFirst()
    {
        BarOf("DI_50_Water_Field_1");
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        _level.Save.Backpack.RemoveResource(ResourceType.Water, int.MaxValue, "test");
        _level.Run(8);
        Assert.Contains(_level.World.FindAll<ResourceEmitter>(), pool => pool.ResourceType == ResourceType.Water && pool.CameraTarget.Position == _level.World.Find<HintArrow>()!.Goal);
        foreach (var part in site.ResourceSets)
            Give(part.Type, part.Count);
        _level.Run(1);
        Assert.Equal(site.Transform.Position, _level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void WhoWasShownWhereToGetSomethingIsLedThereFirst()
    {
        BarOf("Build_TrainingYard");
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        _level.Run(8);
        // The tip speaks of the stone, as he comes with some wood.
        Give(ResourceType.Wood, 5);
        ClearSight(site, ResourceType.Stone);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => MessageInfoFactory.Instance.ActiveProducts is [{ IsWaiting: false }], 5), "No tip comes.");
        _level.Run(1);
        _level.World.Ui.Click(MessageInfoFactory.Instance.ActiveProducts[0].GetComponentInChildren<LoomButton>()!);
        _level.Run(5);
        _level.Hero.GetComponent<NavAgent>()!.Warp(site.Transform.Position - 6 * Vector3.UnitZ);
        _level.Run(1);
        Assert.Contains(_level.World.FindAll<ResourceEmitter>(), rock => rock.ResourceType == ResourceType.Stone && rock.Transform.Position == _level.World.Find<HintArrow>()!.Goal);
    }

    /// <summary>Though he was on his way to a tree.</summary>
    [Fact]
    public void WhoComesByAFullStoreIsLedIntoIt()
    {
        BarOf("Dynamic-PurchaseCell-Cell_08");
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        var store = _level.World.FindAll<ResourceSender>().First(static store => store.SceneObject.IsActiveInHierarchy && store.GetComponentInParent<ResourceMine>() is { ResourceType: ResourceType.Wood });
        store.ResourceStorage.RemoveResource(ResourceType.Wood, int.MaxValue);
        _level.Run(8);
        Assert.True(IsAtTree());
        store.ResourceStorage.AddResource(ResourceType.Wood, 60, force: true);
        _level.Hero.GetComponent<NavAgent>()!.Warp(store.Transform.Position + 2.5f * Vector3.UnitX);
        _level.Run(2);
        Assert.Equal(store.Transform.Position, _level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void WhoLacksWoodForWhatStandsAtHomeIsNotLedInWithoutIt()
    {
        BarOf("Open_HomeRaft");
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        _level.Run(8);
        Assert.True(IsAtTree());
        Give(ResourceType.Wood, 200);
        _level.Run(1);
        Assert.False(IsAtTree());
    }

    [Fact]
    public void TheWayToATreeStaysWhileHeCrossesAnotherSiteAndWhileItsWoodFliesToHim()
    {
        BarOf("Build_Market");
        _level.Visit(MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.Transform);
        _level.Run(8);
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_02")[0];
        _level.Visit(other.Transform);
        _level.Run(1);
        Assert.Equal(Business.Pay, Doings.Current.Business);
        var goal = Goal();
        var tree = _level.World.FindAll<ResourceEmitter>().Find(tree => Vector3.Distance(tree.Transform.Position, goal) < 0.5f);
        Assert.Equal(ResourceType.Wood, tree?.ResourceType);
        tree!.Health = 0;
        _level.Run(1);
        Assert.Equal(goal, Goal());
        _level.Run(1.5f);
        Assert.NotEqual(goal, Goal());

        Vector3 Goal() => _level.World.Find<HintArrow>()!.Goal;
    }

    [Fact]
    public void WhoLacksWheatIsLedToTheFieldThatTheSeaHasLeft()
    {
        BarOf("DI_54_Build_Bell");
        _level.Save.Backpack.RemoveResource(ResourceType.Grain, int.MaxValue, "test");
        _level.Visit(MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.Transform);
        _level.Run(8);
        _level.Hero.GetComponent<NavAgent>()!.Warp(Vector3.Zero);
        for (var second = 0; second < 40; second++)
        {
            _level.Run(1);
            Assert.False(Nearest.Hurts(_level.World.Find<HintArrow>()!.Goal), $"The arrow leads into the sea after {second} s.");
        }
    }

    [Theory]
    [InlineData("DI_53_Build_TeaHouse", "TeaHouse")]
    [InlineData("DI_53_Clear_Camp")]                        // where he only has to get there
    public void ABridgeOnTheWayIsNamedWithItsOwnPriceAndThenTheSiteBehindItWithThat(string mission, string? site = null)
    {
        var number = BarOf(mission).Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!;
        var name = _level.World.Find<TaskCard>()!.SceneObject.Find("Task/Name")!.GetComponent<Text>()!;
        var missing = Guide.Current;
        var task = name.Value;
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        Assert.True(_level.World.RunUntil(() => name.Value != task || IsCounted("RedBridge_2"), 10), "The card does not speak of the bridge.");
        Assert.Contains(LocalizationService.Instance.GetLocalizedString(SiteName.KeyOf(missing.Bridge!.ProductId)), name.Value);
        _level.Run(0.1f);
        Assert.True(IsCounted(missing.Bridge.ProductId), $"The card counts {number.Value} for the bridge.");
        Assert.True(_level.World.RunUntil(() => _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.Transform.Position == _level.World.Find<HintArrow>()?.Goal), 5), "The arrow does not lead to a tree.");
        while (missing.Bridge is { } bridge)
        {
            _level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver == bridge).Purchase();
            _level.Run(1);
        }
        Assert.Equal((task, true), (name.Value, IsCounted(site)));

        bool IsCounted(string? product) => number.SceneObject.IsActiveInHierarchy ? product is not null && number.Value == $"{PriceOf(product)}" : product is null;
        static int PriceOf(string product) => GameSettings.Instance.GetProductPrice(product).Find(static part => part.Type == ResourceType.Sakura)!.Count;
    }

    [Fact]
    public void WhatTheBridgeAndTheSiteBehindItCostGoesIntoNoOtherBridge()
    {
        BarOf("DI_53_Build_TeaHouse");
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        var other = _level.World.FindAll<LimitedResourceReceiverBase>().First(static site =>
            site.ProductId.StartsWith("RedBridge", StringComparison.Ordinal) && !site.IsFull && !Guide.Counts(site) && Nearest.CanWalkTo(site.Transform.Position));
        _level.Hero.GetComponent<NavAgent>()!.Warp(other.Transform.Position);
        _level.Run(0.2f);
        Give(ResourceType.Sakura, 100);
        _level.Run(1.5f);
        Assert.Equal(100, _level.Save.Backpack.GetResource(ResourceType.Sakura));
    }

    [Theory]
    [InlineData("DI_53_Clear_Camp")]
    [InlineData("DI_53_Build_TeaHouse")]                    // which lacks planks, too
    public void AMillLeavesHimWhatTheBridgeCostsUntilHeWaitsThere(string mission)
    {
        BarOf(mission);
        _level.Run(8);
        var bag = _level.Save.Backpack;
        bag.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        bag.RemoveResource(ResourceType.SakuraPlank, int.MaxValue, "test");
        _level.Hero.GetComponent<NavAgent>()!.Warp(Nearest.Factory(ResourceType.SakuraPlank)!.SceneObject.Find("In")!.Transform.Position);
        _level.Run(0.2f);
        Give(ResourceType.Sakura, 6);
        _level.Run(3);
        Assert.Equal(6, bag.GetResource(ResourceType.Sakura));
        Assert.True(_level.World.RunUntil(() => bag.GetResource(ResourceType.Sakura) == 0, 10), "It takes nothing from who waits there.");
    }

    [Fact]
    public void TheCardNamesTheBridgeWhosePriceItCountsAndThenCountsTheFoesBehindIt()
    {
        var count = BarOf("DI_53_Clear_Camp").Find("Counted/Value")!.GetComponent<Text>()!;
        var name = _level.World.Find<TaskCard>()!.SceneObject.Find("Task/Name")!.GetComponent<Text>()!;
        Assert.True(_level.World.RunUntil(() => name.Value.Contains(LocalizationService.Instance.GetLocalizedString("redbridge_3_name_key")), 5), $"The card says '{name.Value}'.");
        _level.World.FindAll<UnlockableByResource>().FindAll(static site => site.Receiver is { ProductId: "RedBridge_2" or "RedBridge_5" }).ForEach(static site => site.Purchase());
        Assert.True(_level.World.RunUntil(() => name.Value == LocalizationService.Instance.GetLocalizedString("di_53_clear_camp_key"), 5), $"The card says '{name.Value}'.");
        var camp = _level.Save.GetIslandEnemySet(((DestroyZoneEnemiesMissionCondition)MissionsManager.Instance!.CurrentMission!.Condition!).ZoneEntityId);
        Assert.Equal($"0 / {camp.EnemiesCount}", count.Value);
        camp.SetEnemyKilled("Slime");
        _level.Run(0.1f);
        Assert.Equal($"1 / {camp.EnemiesCount}", count.Value);
        for (var foe = 1; foe < camp.EnemiesCount; foe++)
            camp.SetEnemyKilled($"Slime {foe}");
        _level.Run(0.1f);
        Assert.Equal($"{camp.EnemiesCount} / {camp.EnemiesCount}", count.Value);
    }

    [Theory]
    [InlineData("DI_53_Clear_Camp")]                        // it is on his way
    [InlineData("DI_53_Five_Bridges")]                      // the card counts bridges
    public void WhoPaysTooLittleForABridgeIsLedToTheTrees(string mission)
    {
        BarOf(mission);
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        LimitedResourceReceiverBase? bridge = null;
        Assert.True(_level.World.RunUntil(() => (bridge = _level.World.FindAll<LimitedResourceReceiverBase>().Find(IsGoal)) is not null, 10), "The arrow does not point to a bridge.");
        Give(ResourceType.Sakura, 1);
        _level.Visit(bridge!.Transform);
        _level.Run(2);
        _level.Hero.GetComponent<NavAgent>()!.Warp(Vector3.Zero);
        _level.Run(1);
        Assert.False(IsGoal(bridge));
        Give(ResourceType.Sakura, bridge.GetLeftAmount(ResourceType.Sakura));
        _level.Run(1);
        Assert.True(IsGoal(bridge));

        bool IsGoal(LimitedResourceReceiverBase site) => _level.World.Find<HintArrow>() is { } arrow && arrow.Goal == site.Transform.Position;
    }

    [Fact]
    public void WhoGetsThereOverAnotherBridgeIsNotSentForWoodAnyMore()
    {
        BarOf("DI_53_Clear_Camp");
        var bridges = _level.World.FindAll<UnlockableByResource>();
        Bridge("RedBridge_2").Purchase();
        var nearest = Bridge("RedBridge_3").Receiver!;
        Assert.True(_level.World.RunUntil(() => Goal() == nearest.Transform.Position, 10), "The arrow does not point to the nearest bridge.");
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        _level.Visit(nearest.Transform);
        _level.Run(2);
        _level.Hero.GetComponent<NavAgent>()!.Warp(Vector3.Zero);
        Assert.True(_level.World.RunUntil(() => _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.Transform.Position == Goal()), 2), "The arrow does not lead to a tree.");
        Bridge("RedBridge_5").Purchase();
        Assert.True(_level.World.RunUntil(() => Enemy.ActiveEnemies.Any(foe => Vector3.Distance(foe.Transform.Position, Goal()) < 0.5f), 10), $"The arrow leads to {Goal()}.");

        UnlockableByResource Bridge(string product) => bridges.Single(site => site.Receiver?.ProductId == product);
        Vector3 Goal() => _level.World.Find<HintArrow>()?.Goal ?? default;
    }

    /// <summary>The mission counts two holes.</summary>
    [Fact]
    public void WhoHasTooLittleForABridgeReadsThatAndIsSentOnWhileHeStandsThere()
    {
        var bar = BarOf("DI_53_Dig_Holes");
        _level.Run(6);
        var site = Guide.Current.Bridge!;
        var part = site.ResourceSets[0];
        _level.Save.Backpack.RemoveResource(part.Type, int.MaxValue, "test");
        Give(part.Type, part.Count - 10);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => site.GetLeftAmount(part.Type) == 10, 10), "It does not take what he has brought.");
        _level.Run(1.5f);
        Assert.Equal(Business.Pay, Doings.Current.Business);
        Assert.NotEqual(site.Transform.Position, _level.World.Find<HintArrow>()?.Goal);
        Assert.Equal($"{part.Count - 10}/{part.Count}", bar.Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!.Value);
    }

    [Fact]
    public void WhoWasAtABridgeWithoutWoodIsNotSentToAnotherWithoutIt()
    {
        BarOf("DI_53_Clear_Camp");
        _level.World.FindAll<UnlockableByResource>().Single(static site => site.Receiver is { ProductId: "RedBridge_2" }).Purchase();
        _level.Run(6);
        _level.Save.Backpack.RemoveResource(ResourceType.Sakura, int.MaxValue, "test");
        var missing = Guide.Current;
        _level.Visit(missing.Bridge!.Transform);
        _level.Run(2);
        // At the first place he fells a tree, and from then on he gathers for that bridge.
        foreach (var place in new[] { new Vector3(6, 0, -5), new Vector3(2, 0, 4.5f) })
        {
            _level.Hero.GetComponent<NavAgent>()!.Warp(place);
            _level.Run(2);
            Assert.Equal("RedBridge_3", missing.Bridge?.ProductId);
            Assert.InRange(_level.Save.Backpack.GetResource(ResourceType.Sakura), 1, 59);
            Assert.True(IsAtTree(), $"At {place} the arrow leads to {_level.World.Find<HintArrow>()?.Goal}.");
        }

        bool IsAtTree() => _level.World.Find<HintArrow>() is { } arrow && _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.Transform.Position == arrow.Goal);
    }

    [Fact]
    public void AMonumentIsShownOnlyOnceItsBlueprintIsThere()
    {
        BarOf("Fill_Museum");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Healing_Monument")[0];
        _level.Run(8);
        Assert.NotEqual(site.Transform.Position, Goal());
        _level.Save.PurchaseBlueprintProduct(site.ProductId);
        _level.Run(1);
        Assert.Equal(site.Transform.Position, Goal());

        Vector3 Goal() => _level.World.Find<HintArrow>()!.Goal;
    }

    [Fact]
    public void AnUpgradeLacksCoins()
    {
        var bar = BarOf("Upgrade_Bag_2");
        _level.Save.SetMoney(0, "test");
        _level.Run(0.1f);
        Assert.True(bar.Find("Lacking/Kind 1/Number")!.IsActive);
        _level.Save.SetMoney(500, "test");
        _level.Run(0.1f);
        Assert.True(bar.Find("Go")!.IsActive);
    }

    [Theory]
    [InlineData("Upgrade_Bag_2", ResourceType.Money)]
    [InlineData("Dynamic-PurchaseCell-Cell_01", ResourceType.Wood)]
    public void TheBarBehindASingleNumberTellsTheSame(string mission, ResourceType type)
    {
        var bar = BarOf(mission);
        _level.Save.SetMoney(0, "test");
        _level.Save.Backpack.RemoveResource(type, int.MaxValue, "test");
        _level.Run(0.5f);
        var (number, fill) = (bar.Find("Lacking/Kind 1/Number")!.GetComponent<Text>()!, bar.GetComponent<UIProgressBar>()!);
        Assert.Equal(0, fill.Progress);
        var price = int.Parse(number.Value, CultureInfo.InvariantCulture);
        if (type == ResourceType.Money)
            _level.Save.SetMoney(price / 2, "test");
        else
            Give(type, price / 2);
        _level.Run(0.5f);
        Assert.Equal($"{price / 2}/{price}", number.Value);
        Assert.Equal((float)(price / 2) / price, fill.Progress, 0.01f);
    }

    [Fact]
    public void TheBarDoesNotEmptyForWhoPaysAPart()
    {
        var bar = BarOf("DI_53_Temple_Bridge");
        while (Guide.Current is { Bridge: { } bridge })
        {
            _level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver == bridge).Purchase();
            _level.Run(1);
        }
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        var part = site.ResourceSets[0];
        _level.Save.Backpack.RemoveResource(part.Type, int.MaxValue, "test");
        Give(part.Type, part.Count / 2);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => site.GetLeftAmount(part.Type) == part.Count - part.Count / 2, 10), "It does not take what he has brought.");
        _level.Run(1);
        var fill = MathF.Max(bar.GetComponent<UIProgressBar>()!.Progress, bar.GetComponentInChildren<BegunFill>()!.GetComponent<Image>()!.Amount);
        Assert.Equal(0.5f, fill, 0.02f);
    }

    [Fact]
    public void NothingOfAPaidSiteStaysOnTheCardThatSendsHimHome()
    {
        var bar = BarOf("DI_53_Raise_Pagoda");
        Assert.True(bar.Find("Lacking")!.IsActive);
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("Cell_S1")[0];
        Assert.True(_level.World.RunUntil(() => site.SceneObject.IsActiveInHierarchy, 10), "The site does not come.");
        site.Unlock();
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => _level.World.Find<TaskCard>()!.IsTurned, 10), "The reward does not come.");
        _level.Run(0.5f);
        _level.World.Ui.Click(_level.Session.SceneObject.Find("Task/Reward")!.GetComponent<LoomButton>()!);
        Assert.True(_level.World.RunUntil(() => bar.IsActiveInHierarchy, 10), "Nothing sends him home.");
        _level.Run(0.1f);
        Assert.False(bar.Find("Lacking")!.IsActive);
        // The ship leads on to the next island first.
        Assert.Contains(_level.World.Find<TaskCard>()!.GetComponentsInChildren<LocalizedTextModule>(), static text => text.Key == "set_sail_here_key");
    }

    [Fact]
    public void ATipNamesWhatIsStillMissingWhenTheRestHasCome()
    {
        BarOf("DI_53_Build_Factory");
        var site = IslandMissionsSet.Instance!.GetResourceReceiversByName("SakuraFactory")[0];
        Assert.True(_level.World.RunUntil(() => site.SceneObject.IsActiveInHierarchy, 10), "The site does not come.");
        _level.Save.Backpack.RemoveResource(ResourceType.Stone, int.MaxValue, "test");
        Give(ResourceType.Sakura, 10);
        ClearSight(site, ResourceType.Stone);
        ClearSight(site, ResourceType.Sakura);
        _level.Visit(site.Transform);
        Assert.True(_level.World.RunUntil(() => Shows(ResourceType.Stone), 5), "No tip tells of the stone.");
        Give(ResourceType.Stone, 30);
        Assert.True(_level.World.RunUntil(() => Shows(ResourceType.Sakura) && !Shows(ResourceType.Stone), 10), "The tip still tells of the stone.");

        bool Shows(ResourceType type) => MessageInfoFactory.Instance.ActiveProducts.Any(tip => tip.GetComponentsInChildren<Image>().Any(image => image.Sprite == GameSettings.Instance.GetResourceIcon(type)));
    }

    [Fact]
    public void WhoWaitsAtAMonumentIsToldToJoinItsPieces()
    {
        var go = BarOf("DI_54_Build_Monument").Find("Go")!;
        _level.Run(5);
        Assert.False(go.IsActive);
        _level.Visit(MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.Transform);
        _level.Run(1);
        Assert.Equal((true, "join_pieces_key"), (go.IsActive, go.GetComponentInChildren<LocalizedTextModule>()!.Key));
    }

    [Fact]
    public void WhoStandsBesideARockIsNotSentToTheSiteWithAStoneTooFew()
    {
        BarOf("Build_TrainingYard");
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        _level.Run(8);
        Give(ResourceType.Wood, 5);
        _level.Visit(site.Transform);
        _level.Run(2);
        var rock = Nearest.ResourceEmitter(ResourceType.Stone, includeNonReady: false)!.Transform.Position;
        _level.Hero.GetComponent<NavAgent>()!.Warp(rock - 3 * Vector3.UnitZ);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 100);
        Give(ResourceType.Wood, site.GetLeftAmount(ResourceType.Wood));
        Give(ResourceType.Stone, site.GetLeftAmount(ResourceType.Stone) - 1);
        _level.Run(1);
        Assert.NotEqual(site.Transform.Position, _level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void WhoLeftAFossilBehindIsLedToItBeforeTheMonumentThatLacksIt()
    {
        BarOf("DI_54_Build_Monument");
        _level.Run(5);
        var site = _level.World.Find<HintArrow>()!.Goal;
        var hero = Location.Instance!.RealPlayerCurrentPosition;
        var part = GameSettings.Instance.GetProductPrice(MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!.ProductId + "Blueprint")[0].Type;
        var fossil = Resource.Create(part, hero + 6 * Vector3.UnitX, 1, ResourceBehaviourType.Owed, "test");
        _level.Run(5);
        Assert.Equal(fossil.Transform.Position, _level.World.Find<HintArrow>()!.Goal);

        fossil.Destroy();
        _level.Run(5);
        Assert.Equal(site, _level.World.Find<HintArrow>()!.Goal);
    }

    [Fact]
    public void WhoLacksCoinsIsLedToTheMarketWithWhatHeCanSell()
    {
        BarOf("Upgrade_Pickaxe_4");
        _level.Save.ChangeMoney(-_level.Save.GetMoney(), "test");
        _level.Run(8);
        var workshop = Goal();
        Give(ResourceType.Vegetable, 100);
        _level.Run(1);
        Assert.Equal(NotEnough.Market!.Position, Goal());
        _level.Save.ChangeMoney(1000, "test");
        _level.Run(1);
        Assert.Equal(workshop, Goal());

        Vector3 Goal() => _level.World.Find<HintArrow>()!.Goal;
    }

    [Fact]
    public void AFactoryOnHisWayTakesOnlyWhatHisMissionDoesNotAskFor()
    {
        BarOf("Build_SapphireMine");
        var price = MissionsManager.Instance!.CurrentMission!.Condition!.GetPrice(ResourceType.Stone);
        _level.Run(8);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        _level.Save.Backpack.RemoveResource(ResourceType.Stone, int.MaxValue, "test");
        Give(ResourceType.Stone, price + 5);
        var field = _level.World.FindAll<ResourceReceiver>().Find(field => field.ResourceStorage.Id == "StoneFactoryIn")!;
        _level.Hero.GetComponent<NavAgent>()!.Warp(field.Transform.Position);
        _level.Run(2);
        Assert.Equal(price, _level.Save.Backpack.GetResource(ResourceType.Stone));
        // Who stays there means that too.
        _level.Run(8);
        Assert.True(_level.Save.Backpack.GetResource(ResourceType.Stone) < price);
    }

    [Theory]
    [InlineData(0, 50)]
    [InlineData(12, 38)]
    [InlineData(60, 30)]                                    // not more than a quarter of the backpack is kept
    public void WhatHeComesAcrossLeavesRoomForWhatHisTaskLacks(int lacking, int taken)
    {
        BarOf("DI_54_Build_Factory");
        _level.Run(8);
        var bag = _level.Save.Backpack;
        foreach (var type in bag.GetResources().Select(static part => part.Key).ToList())
            bag.RemoveResource(type, int.MaxValue, "test");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        foreach (var part in MissionsManager.Instance!.CurrentMission!.Condition!.WantedGoods)
            Give(part.Type, part.Type == ResourceType.Grain ? part.Count - lacking : part.Count);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, bag.ResourcesTotal + 50);
        Resource.Create(ResourceType.Wood, _level.Hero.Position, 60, ResourceBehaviourType.Default, "test");
        _level.Run(2);
        Assert.Equal(taken, bag.GetResource(ResourceType.Wood));
    }

    [Theory]
    [InlineData(ResourceType.Grain, 5, 0, 5)]               // nobody turns back for the last few
    [InlineData(ResourceType.Grain, 7, 2, 7)]
    [InlineData(ResourceType.Grain, 6, 0, 0)]
    [InlineData(ResourceType.Wood, 3, 0, 0)]                // his task has no use for them
    public void TheLastFewThatHisTaskLacksFitIntoAFullBackpack(ResourceType type, int lacking, int room, int taken)
    {
        var bar = BarOf("DI_54_Build_Factory");
        _level.Run(8);
        var bag = _level.Save.Backpack;
        foreach (var old in bag.GetResources().Select(static part => part.Key).ToList())
            bag.RemoveResource(old, int.MaxValue, "test");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 500);
        foreach (var part in MissionsManager.Instance!.CurrentMission!.Condition!.WantedGoods)
            Give(part.Type, part.Type == ResourceType.Grain ? part.Count - lacking : part.Count);
        var before = bag.GetResource(type);
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, bag.ResourcesTotal + room);
        _level.Run(0.5f);
        // Until then the card does not send him to the site.
        Assert.Equal(lacking - room > 5, bar.Find("Go")!.IsActive);
        Resource.Create(type, _level.Hero.Position, 10, ResourceBehaviourType.Default, "test");
        _level.Run(2);
        Assert.Equal(before + taken, bag.GetResource(type));
    }

    [Theory]
    [InlineData(ResourceType.Mushroom, 40)]                 // of which a lacking product is made
    [InlineData(ResourceType.Stalagmite, 30)]
    public void ThatRoomIsAlsoForWhatIsMadeIntoIt(ResourceType type, int taken)
    {
        BarOf("UL_Open_Whale");
        _level.Run(8);
        var bag = _level.Save.Backpack;
        foreach (var old in bag.GetResources().Select(static part => part.Key).ToList())
            bag.RemoveResource(old, int.MaxValue, "test");
        _level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 40);
        Resource.Create(type, _level.Hero.Position, 60, ResourceBehaviourType.Static, "test");
        _level.Run(2);
        Assert.Equal(taken, bag.GetResource(type));
    }

    [Fact]
    public void AnotherSiteSaysThatItLeavesHimWhatHisTaskAsksForAndThenTakesIt()
    {
        BarOf("DI_54_Build_Factory");
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        var type = other.ResourceSets.Find(static part => Needs.Of(part.Type).IsAskedFor)!.Type;
        var price = MissionsManager.Instance!.CurrentMission!.Condition!.GetPrice(type);
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(type, int.MaxValue, "test");
        _level.Hero.GetComponent<NavAgent>()!.Warp(other.Transform.Position);
        _level.Run(0.2f);
        Give(type, price);
        _level.Run(2);
        Assert.Equal(price, _level.Save.Backpack.GetResource(type));
        Assert.True(IsTold());
        _level.Run(2);
        Assert.False(IsTold());
        _level.Run(5);
        Assert.True(_level.Save.Backpack.GetResource(type) < price);

        static bool IsTold() => MessageInfoFactory.Instance.ActiveProducts.Any(static tip =>
            tip.GetComponentsInChildren<Text>().Any(static text => text.Value.Contains(LocalizationService.Instance.GetLocalizedString("kept_for_task_key"), StringComparison.Ordinal)));
    }

    [Fact]
    public void TheStallBuysWhatHisTaskAsksForOnlyFromWhoStays()
    {
        BarOf("Build_Forge");
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(ResourceType.Wood, int.MaxValue, "test");
        _level.Hero.GetComponent<NavAgent>()!.Warp(_level.World.Find<ResourceConverter>()!.Transform.Position);
        Give(ResourceType.Wood, 25);
        _level.Run(4);
        Assert.Equal(25, _level.Save.Backpack.GetResource(ResourceType.Wood));
        _level.Run(8);
        Assert.Equal(0, _level.Save.Backpack.GetResource(ResourceType.Wood));
    }

    [Fact]
    public void WhatHeGathersForHisTaskGoesIntoAnotherSiteOnlyLongAfterHisLastBlow()
    {
        BarOf("DI_54_Build_Factory");
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        var type = other.ResourceSets.Find(static part => Needs.Of(part.Type).IsAskedFor)!.Type;
        _level.Run(8);
        _level.Save.Backpack.RemoveResource(type, int.MaxValue, "test");
        var source = Nearest.ResourceEmitter(type, includeNonReady: false)!;
        source.Transform.Position = other.Transform.Position + 1.2f * Vector3.UnitX;
        _level.Hero.GetComponent<NavAgent>()!.Warp(other.Transform.Position);
        _level.Run(7);
        Assert.True(_level.Hero.GetComponent<ResourceCollector>()!.HasWorkedHere);
        Assert.True(_level.Save.Backpack.GetResource(type) > 0);
        Assert.Equal(0, other.ResourceStorage.GetResource(type));
        source.SceneObject.SetActive(false);
        _level.Run(10);
        Assert.True(other.ResourceStorage.GetResource(type) > 0);
    }

    [Fact]
    public void ASiteBesideWhatHeGathersLeavesThatToHim()
    {
        BarOf("DI_54_Build_Bell");
        var site = MissionsManager.Instance!.CurrentMission!.Condition!.WantedSite!;
        _level.Save.Backpack.RemoveResource(ResourceType.Grain, int.MaxValue, "test");
        _level.Run(8);
        _level.Visit(site.Transform);
        _level.Run(2);
        var other = IslandMissionsSet.Instance!.GetResourceReceiversByName("EbbDyke")[0];
        _level.Hero.GetComponent<NavAgent>()!.Warp(other.Transform.Position);
        _level.Run(0.2f);
        Give(ResourceType.Grain, 15);
        _level.Run(4);
        Assert.Equal(15, _level.Save.Backpack.GetResource(ResourceType.Grain));
    }

    private bool IsAtTree() => _level.World.Find<HintArrow>() is { Goal: var goal }
        && _level.World.FindAll<ResourceEmitter>().Exists(tree => tree.ResourceType == ResourceType.Wood && Vector3.Distance(tree.Transform.Position, goal) < 0.5f);

    /// <summary>Nobody is told where to get what he sees.</summary>
    private void ClearSight(LimitedResourceReceiverBase site, ResourceType type)
    {
        foreach (var source in _level.World.FindAll<ResourceEmitter>().Where(source => source.ResourceType == type && Vector3.Distance(source.Transform.Position, site.Transform.Position) < Sight))
            source.SceneObject.SetActive(false);
    }

    private void Give(ResourceType type, int amount)
    {
        _level.Save.AddResource(ResourceStorage.PlayerStorageName, type, amount, "test");
        _level.Run(0.1f);
    }

    private SceneObject BarOf(string mission)
    {
        _level.SkipTo(mission);
        new Player(_level).Begin();
        _level.Run(0.5f);
        return _level.World.Find<TaskCard>()!.SceneObject.Find("Task/Bar")!;
    }
}
