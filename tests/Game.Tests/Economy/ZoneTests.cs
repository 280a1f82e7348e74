using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ZoneTests
{
    private const string Shore = """
        /Managers: { ResourceSpawnPointManager:, ResourceHoleManager:, BigTreeManager:, FossilResourceHoleDropController: }
        /Shore:
          EntityId: Shore
          Zone:
          /A: { EntityId: A, ResourceSpawnPoint:, position: -10 0 0 }
          /B: { EntityId: B, ResourceSpawnPoint: { useFirst: true }, position: 10 0 0 }
          /Hole: { prefab: Hole, EntityId: Hole, position: 0 0 20 }
          /Tree: { prefab: BigTree, EntityId: Tree, position: 0 0 40 }

        """;

    [Fact]
    public void TheSeaBringsOneShellAtATime()
    {
        using var island = new PlayedIsland(Shore);
        var (a, b) = (island.Get<ResourceSpawnPoint>("Shore/A"), island.Get<ResourceSpawnPoint>("Shore/B"));
        Assert.Equal((false, true), (a.Active, b.Active));
        island.WalkTo(10, 0);
        island.Run(1);
        Assert.False(b.Active);
        island.WalkTo(0, -30);
        island.Run(110);
        Assert.False(a.Active || b.Active);
        island.Run(15);
        Assert.True(a.Active ^ b.Active);
    }

    [Fact]
    public void TheFirstHoleHidesAHelmetAndTheNextAFossil()
    {
        using var island = new PlayedIsland(Shore);
        var hole = island.Get<ResourceHole>("Shore/Hole");
        Assert.True(hole.Active);
        island.WalkTo(0, 19);
        island.Run(4);
        Assert.Equal((1, "leather_helmet"), (island.Save.CollectedHoleCount, Assert.Single(island.Save.GetInventory()).ID));

        island.WalkTo(0, -30);
        island.Run(130);
        island.WalkTo(0, 17.6f);            // from as far as he fells a tree
        island.Run(4);
        Assert.Equal(2, island.Save.CollectedHoleCount);
        Assert.Single(island.Save.GetResources(ResourceStorage.PlayerStorageName), held => ResourceHelper.IsFossil(held.Key) && held.Value == 1);
    }

    [Fact]
    public void HolesDugAtOnceHideDifferentFossils()
    {
        using var island = new PlayedIsland(Shore);
        var holes = FossilResourceHoleDropController.Instance!;
        var found = Enumerable.Range(0, 5).SelectMany(_ => holes.DropContents(new Vector3(0, 0, 30), "")).OfType<Resource>()
            .Select(thing => thing.Type).Where(ResourceHelper.IsFossil).ToList();
        Assert.InRange(found.Count, 4, 5);
        Assert.Distinct(found);
    }

    [Fact]
    public void ADugDiamondComesAlongInAFullBackpack()
    {
        using var island = new PlayedIsland(Shore);
        island.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 10);
        island.Carry(ResourceType.Wood, 10);
        island.WalkTo(0, 28);
        var holes = FossilResourceHoleDropController.Instance!;
        var dug = Enumerable.Range(0, 60).SelectMany(_ => holes.DropContents(new Vector3(0, 0, 30), "")).OfType<Resource>().Count(static find => find.Type == ResourceType.Diamond);
        island.Run(4);
        Assert.NotEqual(0, dug);
        Assert.Equal((10, dug), (island.Bag(ResourceType.Wood), island.Bag(ResourceType.Diamond)));
    }

    [Fact]
    public void ABigTreeIsGoneForAWhileOnceItIsFelled()
    {
        using var island = new PlayedIsland(Shore);
        var tree = island.Get<BigTree>("Shore/Tree");
        Assert.True(tree.Active);
        island.WalkTo(0, 38.4f);
        var wood = tree.GetComponentInChildren<ResourceEmitter>()!;
        island.World.RunUntil(() => wood.Health <= BaseResourceEmitter.PartHealth, 8);
        island.Run(0.5f);
        Assert.True(wood.Root!.GetComponentsInChildren<Renderer>().Max(static part => part.Bounds.Max.Y) > 1.5f, "A blow is left, but only a stump is seen.");
        island.Run(3);
        Assert.Equal((false, 10), (tree.Active, island.Bag(ResourceType.Wood)));
        island.WalkTo(0, -30);
        island.Run(280);
        Assert.False(tree.Active);
        island.Run(30);
        Assert.True(tree.Active);
    }

    /// <summary>Also if the player was away from the island meanwhile.</summary>
    [Fact]
    public void TheStumpOfABigTreeStaysUntilTheNextGrowsBeforeHisEyes()
    {
        var (save, now) = FellAndLeave();
        using var island = new PlayedIsland(Shore, save, now);
        var (tree, stump) = (island.Get<BigTree>("Shore/Tree"), island.Get<Model>("Shore/Tree/Stump").SceneObject);
        island.Run(0.1f);
        Assert.Equal((false, true), (tree.Active, stump.IsActive));
        Assert.InRange(island.Get<ResourceReviveTimer>("Shore/Tree/ReviveTimer").Progress, 0.45f, 0.55f);

        Assert.True(island.World.RunUntil(() => tree.Active, 160));
        var wood = tree.GetComponentInChildren<ResourceEmitter>()!;
        Assert.Equal((false, true), (stump.IsActive, wood.Busy));
        Assert.InRange(wood.Root!.LocalScale.Y, 0, 0.5f);
        island.Run(2);
        Assert.Equal((1, false), (wood.Root.LocalScale.Y, wood.Busy));

        static (GameSaveData Save, DateTime Now) FellAndLeave()
        {
            using var island = new PlayedIsland(Shore);
            island.WalkTo(0, 38.4f);
            Assert.True(island.World.RunUntil(() => !island.Get<BigTree>("Shore/Tree").Active, 12));
            island.WalkTo(0, -30);
            island.Run(150 - (float)island.World.Clock.Time);
            return (island.Save, island.World.Clock.UtcNow);
        }
    }

    [Fact]
    public void ABigTreeWhoseTimeComesAsItFallsIsNotMissed()
    {
        using var island = new PlayedIsland(Shore);
        var tree = island.Get<BigTree>("Shore/Tree");
        island.WalkTo(0, 38.4f);
        Assert.True(island.World.RunUntil(() => island.Save.BigTreeUpdate.HasClearedElement("Shore"), 12));
        island.WalkTo(0, -30);
        IslandDropManager<BigTree>.Instance!.Renew();
        island.Run(20);
        Assert.True(tree.Active);
        Assert.False(tree.GetComponentInChildren<ResourceEmitter>()!.Busy);
    }
}
