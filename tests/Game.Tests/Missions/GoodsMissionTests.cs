using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class GoodsMissionTests
{
    private const string Bag = ResourceStorage.PlayerStorageName;

    [Theory]
    [InlineData(true, "0/10", "3/10", "3/10", "5/10")]
    [InlineData(false, "4/10", "7/10", "7/10", "9/10")]
    public void GoodsThatWereOnlyMovedAreNoGain(bool isNew, params string[] states)
    {
        using var trial = new MissionTrial("CollectResourceMissionCondition: { resourceType: Wood, targetValue: 10 }", isNew: isNew, prepare: island => island.Carry(ResourceType.Wood, 4));
        Assert.Equal(states[0], trial.State);
        trial.Save.AddResource(Bag, ResourceType.Wood, 3, "palm");
        Assert.Equal(states[1], trial.State);
        trial.Save.AddResource(Bag, ResourceType.Wood, 5, "container_move");
        Assert.Equal(states[2], trial.State);
        trial.Save.RemoveResource(Bag, ResourceType.Wood, 6, "container_move");
        trial.Save.AddResource(Bag, ResourceType.Wood, 2, "palm");
        Assert.Equal(states[3], trial.State);
        // That is the room which his backpack keeps for it.
        Assert.Equal(10 - trial.Condition.CurrentValue, trial.Condition.CountMissing(ResourceType.Wood));
    }

    [Fact]
    public void WhatHeThrewAwayCountsWhenHeTakesItBackUnlessItHasCountedAlready()
    {
        using var trial = new MissionTrial("CollectResourceMissionCondition: { resourceType: Wood, targetValue: 10 }");
        trial.Save.AddResource(Bag, ResourceType.Wood, 3, "palm");
        trial.Save.RemoveResource(Bag, ResourceType.Wood, 3, InventoryScreen.DropPlacement);
        trial.Save.AddResource(Bag, ResourceType.Wood, 2, InventoryScreen.ReturnPlacement);
        Assert.Equal("3/10", trial.State);
        // Some lay there before he had this task.
        trial.Save.AddResource(Bag, ResourceType.Wood, 5, InventoryScreen.ReturnPlacement);
        Assert.Equal("7/10", trial.State);
        trial.Save.RemoveResource(Bag, ResourceType.Wood, 7, InventoryScreen.DropPlacement);
        trial.Save.AddResource(Bag, ResourceType.Wood, 7, InventoryScreen.ReturnPlacement);
        Assert.Equal("7/10", trial.State);
    }

    [Theory]
    [InlineData(false, "5/8", "2/8")]
    [InlineData(true, "5/8", "5/8")]                                // the save remembers the best
    public void SetsThatCountEarlierGoodsFollowThePresentSum(bool isKept, string before, string after)
    {
        using var trial = new MissionTrial("CollectResourceSetMissionCondition: { resourceTypes: [Fish, Fish2], targetValue: 8 }", isKept, isNew: false, prepare: island => island.Carry(ResourceType.Fish, 3));
        trial.Save.AddResource(Bag, ResourceType.Fish2, 2, "boat");
        Assert.Equal(before, trial.State);
        trial.Save.RemoveResource(Bag, ResourceType.Fish, 3, "site");
        Assert.Equal(after, trial.State);
        trial.Save.AddResource(Bag, ResourceType.Fish, 6, "boat");
        Assert.Equal("8/8 done", trial.State);
    }

    [Fact]
    public void OnlyWhatLeavesTheBagIsSold()
    {
        using var trial = new MissionTrial("SellResourceSetMissionCondition: { resourceTypes: [Wood, Stone], targetValue: 20 }", isNew: false, prepare: island =>
        {
            island.Carry(ResourceType.Wood, 25);
            island.Carry(ResourceType.Stone, 5);
        });
        Assert.Equal("0/20", trial.State);
        trial.Save.RemoveResource(Bag, ResourceType.Wood, 12, "site");
        trial.Condition.DeInitialize();
        trial.Save.RemoveResource(Bag, ResourceType.Stone, 5, "market");
        trial.Travel();
        Assert.Equal("17/20", trial.State);
    }

    [Fact]
    public void WhatTheNewMarketBoughtAtOnceCountsAsSold()
    {
        using var trial = new MissionTrial(
            "SellResourceMissionCondition: { resourceType: Wood, targetValue: 20 }",
            scene: """
                /Stall: { layer: PlayerTrigger, SphereCollider: { radius: 2, isTrigger: true }, ResourceConverter: }
                /Trial: { IslandMissionLink: { interactableObjects: ~/Stall } }
                /Island: { IslandMissionsSet: { missionLinks: ~/Trial } }
                """,
            prepare: island => Sell(island, 6));
        Assert.Equal("6/20", trial.State);
        Sell(trial.Island, 4);
        trial.Travel();
        Assert.Equal("10/20", trial.State);

        static void Sell(PlayedIsland island, int count)
        {
            island.Carry(ResourceType.Wood, count);
            island.WalkTo(0, 0);
            island.Run(2);
            island.WalkTo(0, -9);
        }
    }

    [Fact]
    public void TheArrowGoesOnToTheNextTree()
    {
        using var trial = new MissionTrial(
            "CollectResourceMissionCondition: { resourceType: Wood, targetValue: 9 }",
            scene: "/Palm: { prefab: Palm, at: [0 -4, 0 -12] }\n/Far: { active: false, /Palm: { prefab: Palm, position: 0 0 1 } }\n/Island: { IslandMissionsSet: { resourceEmitters: ~/* } }");
        var (near, next) = (trial.Island.Get<Transform>("Palm"), trial.Island.Get<Transform>("Palm 2"));
        Assert.Same(near, trial.Condition.GetCameraFocus(null));
        trial.Island.WalkTo(0, -5.5f);
        trial.Island.Run(6);
        Assert.Equal(1, trial.ArrowMoves);
        Assert.Same(next, trial.Condition.GetCameraFocus(null));
        // So does the tip at a building site.
        Assert.Same(next, new ResourceTip(ResourceType.Wood).Target);

        // What is over asks for no arrow, whatever happens to the tree.
        trial.Condition.DeInitialize();
        trial.Island.WalkTo(0, -13.5f);
        trial.Island.Run(6);
        Assert.Equal(1, trial.ArrowMoves);
    }

    [Fact]
    public void TheArrowLeavesOutMeatThatWasThrownAway()
    {
        using var trial = new MissionTrial("HuntMissionCondition: { resourceType: Meat, targetValue: 2 }", scene: "/Creatures: { prefab: CreaturePools }\n/Island: { IslandMissionsSet: }");
        Drop(ResourceBehaviourType.ThrownAway);
        Assert.Null(trial.Condition.GetCameraFocus(null));
        Drop(ResourceBehaviourType.DontDestroy);
        Assert.NotNull(trial.Condition.GetCameraFocus(null));

        void Drop(ResourceBehaviourType behaviour)
        {
            Resource.CreateSet(ResourceType.Meat, new Vector3(0, 0, 12), 1, behaviour, "boar");
            trial.Island.Run(2);
        }
    }

    [Fact]
    public void TheArrowGoesOnToTheNextHole()
    {
        using var trial = new MissionTrial(
            "DigHoleMissionCondition: { targetValue: 2 }",
            scene: "/Finds: { ResourceHoleManager:, FossilResourceHoleDropController: }\n/Hole: { prefab: Hole, EntityId: A, position: 0 0 4 }\n/Hole 2: { prefab: Hole, EntityId: B, position: 0 0 14 }\n/Island: { IslandMissionsSet: { holes: ~/* } }");
        var (near, next) = (trial.Island.Get<Transform>("Hole"), trial.Island.Get<Transform>("Hole 2"));
        // Content names the first one.
        Assert.Same(near, trial.Condition.GetCameraFocus(near));
        trial.Island.WalkTo(0, 3);
        trial.Island.Run(4);
        Assert.Equal(("1/2", 1), (trial.State, trial.ArrowMoves));
        Assert.Same(next, trial.Condition.GetCameraFocus(near));
    }

    [Fact]
    public void TheArrowGoesFromHoleToHoleWhereContentNamesTheirPlace()
    {
        using var trial = new MissionTrial(
            "DigResourceSetMissionCondition: { resourceTypes: [FossilHeart1, FossilHeart2], targetValue: 2 }",
            scene: "/Finds: { ResourceHoleManager:, FossilResourceHoleDropController: }\n/Digs: { /Hole: { prefab: Hole, EntityId: A, position: 0 0 4 }, /Hole 2: { prefab: Hole, EntityId: B, position: 0 0 14 } }\n/Elsewhere: { prefab: Hole, EntityId: C, position: 0 0 -3 }\n/Island: { IslandMissionsSet: { holes: ~/* } }");
        var (place, near, next) = (trial.Island.Get<Transform>("Digs"), trial.Island.Get<Transform>("Digs/Hole"), trial.Island.Get<Transform>("Digs/Hole 2"));
        Assert.Same(near, trial.Condition.GetCameraFocus(place));
        trial.Island.WalkTo(0, 3);
        trial.Island.Run(4);
        Assert.Equal(1, trial.ArrowMoves);
        Assert.Same(next, trial.Condition.GetCameraFocus(place));
    }

    [Fact]
    public void AFishInAPricePointsAtItsSchool()
    {
        using var island = new PlayedIsland("""
            /Crabs: { layer: PlayerTrigger, SphereCollider: { isTrigger: true }, FishingPlace: { fishCollection: [{ type: Crab, count: 1 }] } }
            /Herrings: { layer: PlayerTrigger, SphereCollider: { isTrigger: true }, FishingPlace: { fishCollection: [{ type: Herring, count: 1 }] } }
            /Island: { IslandMissionsSet: }
            """);
        Assert.Same(island.Get<Transform>("Herrings"), new ResourceTip(ResourceType.Herring).Target);
        Assert.Null(new ResourceTip(ResourceType.Tuna).Target);
    }
}
