using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HomeshoreTests
{
    [Fact]
    public void TheHeroReachesEveryPieceOfLandAndNeverWalksOnTheSea()
    {
        using var level = new PlayedLevel("Level");
        foreach (var land in Enumerable.Range(1, 12).Select(number => $"Cell_{number:00}"))
        {
            var pad = IslandMissionsSet.Instance!.GetResourceReceiversByName(land)[0];
            Assert.True(Reaches(level, pad.Transform.Position), $"Nobody can pay {land}.");
            pad.SceneObject.SetActive(true);            // some come only with a building
            pad.Unlock();
            level.Visit(pad.Transform);
            Assert.True(level.World.RunUntil(() => level.World.FindAll<Land>().Exists(found => found.Piece == land), 1), $"{land} never rose.");
            level.Run(0.5f);
            SeeThatNobodyWalksOnTheSea(level);
        }
        // The portal stands on an islet, and waits for its bridge.
        var bridge = IslandMissionsSet.Instance!.GetResourceReceiversByName("Bridge_Portal")[0];
        Assert.True(Reaches(level, bridge.Transform.Position), "Nobody can pay the bridge.");
        bridge.SceneObject.SetActive(true);
        bridge.Unlock();
        level.Visit(bridge.Transform);
        level.Run(1);
        SeeThatNobodyWalksOnTheSea(level);
        Assert.All(IslandMissionsSet.Instance!.Receivers, site => Assert.True(Reaches(level, site.Transform.Position), $"Nobody can pay {site.ProductId}."));
    }

    [Fact]
    public void AMeadowThatHasMadeWayForASiteDoesNotGrowBack()
    {
        using var level = new PlayedLevel("Level");
        level.Save.TutorialWasCompletedInternal("Build_House");
        level.Restart();
        level.Run(1);
        var meadows = level.World.FindAll<Model>().Select(model => model.SceneObject.Name).ToList();
        Assert.Contains("MarketMeadow", meadows);
        Assert.DoesNotContain("HouseMeadow", meadows);
    }

    [Fact]
    public void NoLandThatStillWaitsClosesAPartOfTheFirstMeadow()
    {
        using var level = new PlayedLevel("Level");
        var meadow = level.World.Find<ISolidGround>()!.Without(level.World.FindAll<Land>(includeInactive: true).Select(land => land.Piece));
        var metres = Enumerable.Range(-9, 19).ToList();
        Assert.Empty(metres.SelectMany(x => metres.Where(z => !meadow.IsLand(x, z)).Select(z => $"{x} {z}")));
    }

    /// <summary>The hero works at whatever is in reach and pays where he stands, so he must be able to stand where only one of them is meant.</summary>
    [Fact]
    public void WhatIsWorkedAtStandsApart()
    {
        const float Reach = 4, Pad = 2.8f;
        using var level = new PlayedLevel("Level");
        var sources = IslandMissionsSet.Instance!.ResourceEmitters.OfType<ResourceEmitter>().ToList();
        Assert.Empty(sources.SelectMany(source => sources.Where(other => other.ResourceType < source.ResourceType && Distance(source, other) < Reach)
            .Select(other => $"{other.SceneObject.Path} at {other.Transform.Position} is too near to {source.SceneObject.Path} at {source.Transform.Position}")));
        Assert.Empty(sources.SelectMany(source => IslandMissionsSet.Instance.Receivers.Where(pad => Distance(source, pad) < Pad)
            .Select(pad => $"The pad of {pad.ProductId} at {pad.Transform.Position} is too near to {source.SceneObject.Path} at {source.Transform.Position}")));
    }

    /// <summary>The arrow leads that way from the pier, the museum and the armory.</summary>
    [Fact]
    public void NothingStandsInTheWayOfWhoRunsPastTheArmory()
    {
        using var level = new PlayedLevel("Level");
        foreach (var mission in (string[])["Build_Lighthouse", "Build_Armory", "Buy_Equipment_1"])
            level.Save.TutorialWasCompletedInternal(mission);
        level.Restart();
        foreach (var site in level.World.FindAll<UnlockableByResource>(includeInactive: true))
            site.Purchase();
        level.Run(4);
        Assert.NotNull(level.World.Find<ItemsShopScreenTrigger>());
        SeeThatHeRuns(new Vector3(27, 0, 9.6f), -10 * Vector3.UnitX);         // along the beach
        SeeThatHeRuns(new Vector3(22.3f, 0, 10.4f), -5 * Vector3.UnitX);      // on the grass above it
        SeeThatHeRuns(new Vector3(18.9f, 0, 1.5f), 10 * Vector3.UnitZ);       // between the lighthouse and the cliff

        void SeeThatHeRuns(Vector3 start, Vector3 way)
        {
            const int Steps = 125;
            var hero = level.Hero.GetComponent<NavAgent>()!;
            hero.Warp(start);
            for (var i = 0; i < Steps; i++)
                hero.Move(way / Steps);
            Assert.True(Vector3.Distance(level.Hero.Position, start + way) < 1, $"On his way from {start} he is held up at {level.Hero.Position}.");
        }
    }

    private static float Distance(Component one, Component other) =>
        Vector2.Distance(new Vector2(one.Transform.Position.X, one.Transform.Position.Z), new Vector2(other.Transform.Position.X, other.Transform.Position.Z));

    private static bool Reaches(PlayedLevel level, Vector3 place) => level.World.Navigation.CanReach(level.Hero.Position, place, 0.5f, NavMeshLayerMask.Walkable);

    private static void SeeThatNobodyWalksOnTheSea(PlayedLevel level)
    {
        const float Sea = -0.7f, Wading = 0.3f, Step = 0.5f;
        var world = level.World;
        for (var x = -35f; x < 40; x += Step)
        {
            for (var z = -20f; z < 60; z += Step)
            {
                if (world.Navigation.TrySample(new Vector3(x, 0, z), Step / 2, NavMeshLayerMask.Walkable, out var place) && Reaches(level, place))
                    Assert.True(world.Physics.Raycast(place + 3 * Vector3.UnitY, -Vector3.UnitY, out var hit, hitTriggers: false) && hit.Point.Y > Sea - Wading, $"At {x} {z} the hero walks on the sea.");
            }
        }
    }
}
