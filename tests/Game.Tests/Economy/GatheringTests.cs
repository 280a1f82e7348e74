using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class GatheringTests
{
    [Fact]
    public void FourBlowsFellAPalmAndItIsBackSoon()
    {
        using var island = new PlayedIsland("/Palm: { prefab: Palm }");
        var palm = island.Get<ResourceEmitter>("Palm");
        var felled = 0;
        palm.Collected += _ => felled++;
        island.WalkTo(0, -1.5f);
        island.Run(0.1f);
        Assert.Equal(75, palm.Health);
        island.Run(2.5f);
        Assert.Equal(1, felled);
        island.Run(1);
        Assert.Equal(4, island.Bag(ResourceType.Wood));

        island.WalkTo(0, -20);
        island.Run(11);
        Assert.Equal(0, palm.Health);
        island.Run(5);
        Assert.Equal(100, palm.Health);
        Assert.False(palm.Busy);
    }

    [Fact]
    public void GrainThatIsBackGetsLowerWithItsFirstCut()
    {
        using var island = new PlayedIsland("/Wheat: { prefab: GrainPatch, position: 0 0 1 }");
        var wheat = island.Get<GrassResourceEmitter>("Wheat");
        island.WalkTo(0, 0);
        Assert.True(island.World.RunUntil(() => wheat.Health == 0, 10));
        Assert.True(island.World.RunUntil(() => wheat.Health == 100, 40));
        Assert.True(island.World.RunUntil(() => wheat.Health == 75, 5));
        island.Run(0.2f);
        Assert.Equal(0.75f * GrassResourceEmitter.DefaultGrassHeight, wheat.Height, 0.01f);
    }

    [Fact]
    public void WhatTwoReachForIsTakenOnce()
    {
        using var island = new PlayedIsland("""
            /Worker:
              RigidBody:
              EntityId: WorkerBag
              ResourceStorage:
              ResourceCollector: Worker
              /Reach: { layer: ResourceTrigger, SphereCollider: { radius: 2.5, isTrigger: true }, ResourceTrigger: .. }
            """);
        island.WalkTo(0, 0);
        Resource.Create(ResourceType.Wood, default, 3, ResourceBehaviourType.Default, "test");
        island.Run(2);
        Assert.Equal(3, island.Bag(ResourceType.Wood) + island.Save.GetResource("WorkerBag", ResourceType.Wood));
    }

    [Fact]
    public void AHalfFelledPalmStillStandsOnTheGroundWhenThePlayerIsBack()
    {
        const string scene = "/Palm: { prefab: Palm, position: 3 0 4 }";
        using var first = new PlayedIsland(scene);
        first.WalkTo(3, 2.5f);
        first.Run(0.9f);

        using var later = new PlayedIsland(scene, first.Leave());
        Assert.Equal(50, later.Get<ResourceEmitter>("Palm").Health);
        Assert.Equal(0, later.Get<Transform>("Palm/Body/Tree/high").Position.Y, 2);
    }

    [Fact]
    public void AFelledPalmStaysFelledWhileThePlayerIsAwayAndNotLonger()
    {
        const string scene = "/Palm: { prefab: Palm, position: 3 0 4 }";
        using var first = new PlayedIsland(scene);
        first.WalkTo(3, 2.5f);
        first.Run(1.9f);
        // The last blow is on its way: leaving now must not leave the palm empty for good.
        Assert.Equal(0, first.Get<ResourceEmitter>("Palm").Health);
        var (save, now) = (first.Leave(), new DateTime(2030, 1, 1, 0, 0, 5));

        using (var second = new PlayedIsland(scene, save, now))
            Assert.Equal(0, second.Get<ResourceEmitter>("Palm").Health);
        using var third = new PlayedIsland(scene, save, now.AddMinutes(1));
        Assert.Equal(100, third.Get<ResourceEmitter>("Palm").Health);
    }

    [Fact]
    public void AFullBagSaysSoAndThePickupLiesUntilThereIsRoom()
    {
        using var island = new PlayedIsland("");
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        island.Carry(ResourceType.Stone, 10);
        island.WalkTo(0, 0);
        var log = Resource.Create(ResourceType.Wood, island.Hero.Transform.Position, 1, ResourceBehaviourType.Default, "test");
        var isHopping = false;
        for (var i = 0; i < 120; i++)
        {
            island.World.Tick();
            isHopping |= log.MeshRoot.LocalPosition.Y > 0.5f;
        }
        Assert.True(isHopping);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
        island.Run(10);
        Assert.True(log.SceneObject.IsActive);
        island.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, 1, "test");
        island.Run(1);
        Assert.Equal(1, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void WhoGoesOnFellingPalmsWithAFullBagLosesNothingAndItLiesInAFewPieces()
    {
        using var island = new PlayedIsland("/Palm: { prefab: Palm }");
        var blows = 0;
        island.Get<ResourceEmitter>("Palm").ResourceCollected += _ => blows++;
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        island.Carry(ResourceType.Stone, 1000);
        island.Hero.SetPower(UpgradeType.Axe, 3);
        island.WalkTo(0, -1.5f);
        island.Run(120);
        island.Hero.SetPower(UpgradeType.Axe, 0);
        island.Run(20);
        var wood = 3 * blows;
        Assert.InRange(wood, 60, 120);
        Assert.Equal(wood, Assert.Single(island.Save.Debts).Amount);
        Assert.InRange(island.World.FindAll<Resource>().Count, 1, 4);
        // What jumps out together is one piece, and a golden one shines beside the others.
        Assert.Single(Resource.CreateSet(ResourceType.Wood, default, 3, ResourceBehaviourType.Golden, "collect_drop", island.Hero));
        island.Run(20);
        Assert.Single(island.World.FindAll<Resource>(), log => log.Amount == 15);
        island.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, 1000, "test");
        for (var side = -2; side <= 2; side++)
        {
            island.WalkTo(side, side % 2);
            island.Run(1);
        }
        Assert.Equal(wood + 15, island.Bag(ResourceType.Wood));
        Assert.Empty(island.Save.Debts);
    }

    [Theory]
    [InlineData(5, ResourceBehaviourType.Default)]
    [InlineData(1, ResourceBehaviourType.Golden)]
    public void WhatComesBackOnlyLateLiesUntilThereIsRoom(int amount, ResourceBehaviourType behaviour)
    {
        using var island = new PlayedIsland("");
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        island.Carry(ResourceType.Stone, 8);
        island.WalkTo(0, 0);
        Resource.Create(ResourceType.Ruby, island.Hero.Transform.Position, amount, behaviour, "test");
        island.Run(20);
        Assert.Equal((2, 3), (island.Bag(ResourceType.Ruby), Assert.Single(island.Save.Debts).Amount));
        island.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, 8, "test");
        island.Run(1);
        Assert.Equal(5, island.Bag(ResourceType.Ruby));
        Assert.Empty(island.Save.Debts);
    }

    /// <summary>Without these words a player would expect gold in the rock. For a hero without room for its stones no rock grows back golden.</summary>
    [Theory]
    [InlineData(500, true)]
    [InlineData(0, false)]
    public void AGoldenRockSaysThatItCountsFiveTimes(int limit, bool isGolden)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-PurchaseCell-Cell_11");
        new Player(level).Begin();
        level.Save.Backpack.ResourcesLimit = limit;
        RemoteConfigUtils.ApplyRemoteConfig(GameSettings.Instance, """{"_resourceEmitterParameters":{"_commonResourceEmitterSettings":{"_goldenResourceChance":1}}}""");
        var hands = level.Hero.GetComponent<ResourceCollector>()!;
        var rock = level.World.FindAll<ResourceEmitter>().Where(static rock => rock.ResourceType == ResourceType.Stone).MinBy(rock => Vector3.Distance(rock.Transform.Position, level.Hero.Position))!;
        rock.Health = 0;
        level.Save.SetEmitterReviveTime(rock.StaticObjectId, level.World.Clock.UtcNow.AddSeconds(1));
        rock.StartRevive(hands);
        level.Run(2);
        level.Hero.GetComponent<NavAgent>()!.Warp(rock.Transform.Position - 1.4f * Vector3.UnitZ);
        Assert.Equal(isGolden, level.World.RunUntil(IsTold, 10));

        bool IsTold() => MessageFactory.Instance.ActiveProducts.Any(message => message.GetComponentInChildren<Text>()!.Value == LocalizationService.Instance.GetLocalizedString("golden_luck_key"));
    }

    [Theory]
    [InlineData(10, 0, 9, 3)]
    [InlineData(10, 5, 9, 3)]
    [InlineData(10, 6, 9, 0)]
    [InlineData(2, 0, 9, 0)]
    [InlineData(10, 0, 50, 0)]
    public void WhatHeLeftLyingFollowsHimAtLastOrWaitsThere(int room, int stones, float distance, int taken)
    {
        using var arena = new Arena();
        arena.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, room);
        arena.Save.AddResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, stones, "test");
        var place = arena.Hero.Transform.Position + distance * Vector3.UnitZ;
        Resource.Create(ResourceType.Wood, place, 3, ResourceBehaviourType.Default, "test");
        arena.World.Run(9);
        Assert.Equal(0, arena.Save.Backpack.GetResource(ResourceType.Wood));
        arena.World.Run(4);
        Assert.Equal(taken, arena.Save.Backpack.GetResource(ResourceType.Wood));
        arena.World.Run(60);
        Assert.Equal(3 - taken, arena.World.FindAll<Resource>().Sum(log => log.Amount));
        arena.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        arena.Hero.GetComponent<NavAgent>()!.Warp(place);
        arena.World.Run(1);
        Assert.Equal(3, arena.Save.Backpack.GetResource(ResourceType.Wood));
    }

    [Fact]
    public void WhatAWorkerLeavesLyingIsGoneAfterAWhile()
    {
        using var island = new PlayedIsland("/Worker: { EntityId: WorkerBag, ResourceStorage:, ResourceCollector: Worker }");
        Resource.CreateSet(ResourceType.Wood, default, 3, ResourceBehaviourType.Default, "test", island.Get<ResourceCollector>("Worker"));
        island.Run(12);
        Assert.Empty(island.World.FindAll<Resource>());
        Assert.Empty(island.Save.Debts);
    }

    [Theory]
    [InlineData(ResourceType.Stone, 4.5f, true)]
    [InlineData(ResourceType.Stone, 7, false)]
    [InlineData(ResourceType.Fruit, 4.5f, false)]
    public void WhatHisTaskLacksFliesToHimFromAFewStepsAway(ResourceType type, float distance, bool isTaken)
    {
        using var level = new PlayedLevel();
        level.SkipTo("Dynamic-CollectResource-Stone-12");
        new Player(level).Begin();
        var before = level.Save.Backpack.GetResource(type);
        Resource.Create(type, level.Hero.Position + distance * Vector3.UnitX, 3, ResourceBehaviourType.Default, "test");
        level.Run(2.5f);
        Assert.Equal(isTaken ? before + 3 : before, level.Save.Backpack.GetResource(type));
    }

    [Fact]
    public void ARefusedPickupIsTakenAtTheNextVisitAndBoughtGoodsAlwaysFit()
    {
        using var island = new PlayedIsland("");
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 5);
        island.Carry(ResourceType.Stone, 5);
        island.WalkTo(0, 0);
        Resource.Create(ResourceType.Wood, island.Hero.Transform.Position, 2, ResourceBehaviourType.Static | ResourceBehaviourType.DontDestroy, "test");
        Resource.Create(ResourceType.IronOre, island.Hero.Transform.Position, 3, ResourceBehaviourType.Static | ResourceBehaviourType.DontDestroy, "gift_IAPStore");
        island.Run(1);
        Assert.Equal((0, 3), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.IronOre)));

        island.Save.RemoveResource(ResourceStorage.PlayerStorageName, ResourceType.Stone, 5, "test");
        island.Run(1);
        Assert.Equal(0, island.Bag(ResourceType.Wood));
        island.WalkTo(0, -20);
        island.WalkTo(0, 0);
        island.Run(1);
        Assert.Equal(2, island.Bag(ResourceType.Wood));
    }

    [Fact]
    public void WithoutTheToolItShowsOverTheHead()
    {
        using var island = new PlayedIsland("/Patch: { prefab: PumpkinPatch }");
        island.Hero.SetPower(UpgradeType.Sickle, 0);
        // He may be at something else there.
        island.WalkTo(0, -2.5f);
        island.Run(1);
        Assert.Empty(island.Popups);
        island.WalkTo(0, -1);
        island.Run(1);
        Assert.Equal(MessageInfoType.Icon, Assert.Single(island.Popups).Type);
        Assert.Equal(0, island.Bag(ResourceType.Vegetable));

        // He finds one on the spot.
        island.Hero.SetPower(UpgradeType.Sickle, 1);
        island.Run(3);
        Assert.Equal(2, island.Bag(ResourceType.Vegetable));
        island.WalkTo(0, -20);
        island.Run(0.5f);
        Assert.Empty(island.Popups);
    }

    [Theory]
    [InlineData(0, "")]
    [InlineData(5, "1 1 1 1 1")]
    [InlineData(7, "1 1 1 1 1 1 1")]
    [InlineData(11, "3 2 2 2 2")]
    [InlineData(13, "3 2 2 2 2 2")]
    public void LargeAmountsJumpOutInAFewParts(int amount, string parts)
    {
        using var island = new PlayedIsland("");
        var pickups = Resource.CreateSet(ResourceType.Wood, default, amount, ResourceBehaviourType.Default, "test");
        Assert.Equal(parts, string.Join(' ', pickups.Select(pickup => ((Resource)pickup).Amount)));
    }

    [Fact]
    public void GoldenGoodsCountFiveTimesAndOnlyOnce()
    {
        using var island = new PlayedIsland("");
        var log = Resource.Create(ResourceType.Wood, default, 3, ResourceBehaviourType.Golden | ResourceBehaviourType.DontWaste, "test");
        Assert.Equal(15, log.Amount);
        Assert.True(log.DontWaste(island.Hero));
        log.Destroy();
        var again = Resource.Create(ResourceType.Wood, default, 3, ResourceBehaviourType.Default, "test");
        Assert.Same(log, again);
        Assert.Equal(3, again.Amount);
        Assert.False(again.DontWaste(island.Hero));
    }
}
