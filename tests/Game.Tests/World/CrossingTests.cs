using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class CrossingTests
{
    [Fact]
    public void TheArrowFirstLeadsToTheMissingBridge()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Build_TeaHouse");
        new Player(level).Begin();
        var bridge = level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver is { ProductId: "RedBridge_2" });
        Assert.True(level.World.RunUntil(() => PointsTo(level, "RedBridge_2"), 10), "The arrow does not point to the bridge.");

        // Who lacks something is led there first.
        level.Save.SetResourcesLimit(ResourceStorage.PlayerStorageName, 1000);
        foreach (var part in Site("TeaHouse").ResourceSets)
            level.Save.Backpack.AddResource(part.Type, part.Count, "test");
        bridge.Purchase();
        Assert.True(level.World.RunUntil(() => PointsTo(level, "TeaHouse"), 10), "The arrow does not point over the bridge.");
    }

    [Fact]
    public void TheArrowLeadsBackToABridgeThatWasBegun()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Clear_Camp");
        new Player(level).Begin();
        // Who lacks wood is led to the trees first.
        level.Save.Backpack.AddResource(ResourceType.Sakura, 200, "test");
        level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver is { ProductId: "RedBridge_2" }).Purchase();
        Location.Instance!.PlayerCharacter!.Agent.Warp(new Vector3(2, 0, 4.5f));
        Assert.True(level.World.RunUntil(() => PointsTo(level, "RedBridge_5"), 10), "The arrow does not point to the nearest bridge.");

        Begin("RedBridge_4");
        level.Run(2);
        Assert.True(PointsTo(level, "RedBridge_5"), "The arrow points to a bridge that leads elsewhere.");
        Begin("RedBridge_3");
        Assert.True(level.World.RunUntil(() => PointsTo(level, "RedBridge_3"), 10), "The arrow does not point to the bridge that was begun.");

        static void Begin(string product) => Site(product).ResourceStorage.AddResource(ResourceType.SakuraPlank, 1);
    }

    [Fact]
    public void OfTwoBridgesTheArrowLeadsToTheNearestOnFootAndStaysWithIt()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Clear_Camp");
        new Player(level).Begin();
        level.Save.Backpack.AddResource(ResourceType.Sakura, 200, "test");
        level.World.FindAll<UnlockableByResource>().Single(site => site.Receiver is { ProductId: "RedBridge_2" }).Purchase();
        level.Run(6);
        var between = new Vector3(0, 0, -1);
        foreach (var (place, bridge) in new[] { (new Vector3(2, 0, -2), "RedBridge_3"), (between, "RedBridge_3"), (new Vector3(2, 0, 4.5f), "RedBridge_5"), (between, "RedBridge_5"), (new Vector3(6, 0, -5), "RedBridge_3") })
        {
            Location.Instance!.PlayerCharacter!.Agent.Warp(place);
            level.Run(1.5f);
            Assert.True(PointsTo(level, bridge), $"At {place} the arrow does not point to {bridge}.");
            Assert.Equal(bridge, Guide.Current.Bridge?.ProductId);
        }
    }

    [Theory]
    [InlineData("DI_53_Clear_Cave", "RedBridge_9", "RedBridge_7", "RedBridge_2", "RedBridge_5")]
    [InlineData("DI_53_Dig_Holes", "RedBridge_8", "RedBridge_6", "RedBridge_2", "RedBridge_4")]
    public void OfTwoBridgesToTheSameShoreTheArrowLeadsToTheCheaperOne(string mission, string near, string cheap, params string[] built)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        level.Save.Backpack.AddResource(ResourceType.Sakura, 100, "test");
        level.World.FindAll<UnlockableByResource>().FindAll(site => site.Receiver is { IsFull: false } pad && built.Contains(pad.ProductId)).ForEach(static site => site.Purchase());
        Location.Instance!.PlayerCharacter!.Agent.Warp(Site(near).Transform.Position + 2 * Vector3.UnitZ);
        level.Run(6);
        Assert.True(PointsTo(level, cheap), $"The arrow leads to {level.World.Find<HintArrow>()?.Goal}.");
    }

    [Fact]
    public void EveryBridgeOfTheLakeJoinsTwoShores()
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        var bridges = level.World.FindAll<UnlockableByResource>().FindAll(static site => site.GetComponent<Crossing>() is not null);
        Assert.Equal(11, bridges.Count);
        var ground = level.World.Find<Ground>()!;
        foreach (var bridge in bridges)
        {
            var pad = bridge.Receiver!.Transform.Position;
            Assert.True(ground.SurfaceAt(pad.X, pad.Z) == 0, $"Who pays {bridge.SceneObject.Name} stands in the water.");
            var planks = bridge.Object.Transform;
            var (near, far) = (planks.TransformPoint(-5.2f * Vector3.UnitZ), planks.TransformPoint(5.2f * Vector3.UnitZ));
            Assert.False(CanCross(), $"There is a way without {bridge.SceneObject.Name}.");
            bridge.SetActive(true);
            Assert.True(CanCross(), $"Nobody gets over {bridge.SceneObject.Name}.");
            bridge.SetActive(false);

            bool CanCross() => level.World.Navigation.CanReach(near, far, 0.5f, NavMeshLayerMask.Walkable);
        }
    }

    /// <summary>The hero pays for no bridge when he only brings wood to the mill or fetches planks.</summary>
    [Fact]
    public void NobodyPaysForABridgeByMistake()
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        level.World.FindAll<UnlockableByResource>(includeInactive: true).Single(static site => site.Receiver is { ProductId: "SakuraFactory" }).Purchase();
        var bridges = level.World.FindAll<Crossing>().SelectMany(static bridge => new[] { "Pad", "OtherEnd" }.Select(end => (bridge.SceneObject.Name, bridge.SceneObject.Find(end)!.Transform.Position))).ToList();
        var pad = level.World.Find<Crossing>()!.SceneObject.Find("Pad")!.GetComponent<BoxCollider>()!;
        var mats = level.World.FindAll<ResourceExchangeTrigger>(includeInactive: true).ConvertAll(static mat => (mat.SceneObject.Name, Area: AreaOf(mat.GetComponent<BoxCollider>()!, mat.Transform.Position)));
        mats.AddRange(bridges.Select(bridge => (bridge.Name, AreaOf(pad, bridge.Position))));
        foreach (var (name, place) in bridges)
        {
            Assert.DoesNotContain(mats, mat => mat.Name != name && mat.Area.Overlaps(AreaOf(pad, place)));
            Assert.True(level.World.Find<Ground>()!.SurfaceAt(place.X, place.Z) == 0, $"Who pays {name} at {place} stands in the water.");
        }

        static Bounds AreaOf(BoxCollider mat, Vector3 place) => new(place + mat.Center - mat.Size / 2, place + mat.Center + mat.Size / 2);
    }

    /// <summary>A hero who has come over other bridges would stand before ropes that nobody sells him.</summary>
    [Fact]
    public void EachBridgeCanBePaidFromBothEnds()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Dig_Holes");
        new Player(level).Begin();
        var bridges = level.World.FindAll<UnlockableByResource>().FindAll(static site => site.GetComponent<Crossing>() is not null);
        bridges.ForEach(static bridge => bridge.Purchase());
        level.Run(4);
        foreach (var bridge in bridges)
        {
            var (pad, planks) = (bridge.Receiver!, bridge.Object.Transform);
            bridge.Unpurchase();
            foreach (var end in new[] { -5.2f, 5.2f })
            {
                Location.Instance!.PlayerCharacter!.Agent.Warp(planks.TransformPoint(end * Vector3.UnitZ));
                level.Run(1);
                Assert.InRange(Vector3.Distance(pad.Transform.Position, level.Hero.Position), 0, 4);
                Assert.True(level.World.Navigation.TrySample(pad.Transform.Position, 0.2f, NavMeshLayerMask.Walkable, out _), $"Nobody can stand where {bridge.SceneObject.Name} is paid.");
            }
            level.Save.Backpack.AddResource(ResourceType.Sakura, 200, "test");
            level.Visit(pad.Transform);
            Assert.True(level.World.RunUntil(() => pad.IsFull, 10), $"{pad.ProductId} takes nothing there.");
        }
    }

    [Theory]
    [InlineData("DistantIsland_53_Sakura", 11)]
    [InlineData("DistantIsland_52_Bamboo", 1)]
    public void NobodyStandsInTheAirWhereABridgeIsMissing(string island, int count)
    {
        using var level = new PlayedLevel(island);
        var ground = level.World.Find<Ground>()!;
        var gaps = level.World.FindAll<NavObstacle>().FindAll(static obstacle => obstacle.SceneObject.Name == "Gap");
        Assert.Equal(count, gaps.Count);
        foreach (var gap in gaps)
        {
            for (var along = -4.2f; along <= 4.2f; along += 0.2f)
            {
                var place = gap.Transform.TransformPoint(along * Vector3.UnitZ);
                if (level.World.Navigation.TrySample(place with { Y = 0 }, 0.3f, NavMeshLayerMask.Walkable, out var floor))
                    Assert.True(ground.SurfaceAt(floor.X, floor.Z) > floor.Y - 0.4f, $"There is nothing under {floor}.");
            }
        }
    }

    [Fact]
    public void FromTheOldestTreeABridgeLeadsStraightToTheMill()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_51_Close_Grave_3");
        new Player(level).Begin();
        var hero = Location.Instance!.PlayerCharacter!.Agent;
        hero.Warp(new Vector3(-5.4f, 0, 7.7f));
        level.World.Input.Hold(Key.Left);
        level.Run(2);
        Assert.InRange(level.Hero.Position.X, -7.5f, -5.4f);
        level.World.FindAll<UnlockableByResource>().Single(static site => site.Receiver is { ProductId: "Bridge_Dead2" }).Purchase();
        Assert.True(level.World.RunUntil(() => level.Hero.Position.X < -12.5f, 5), $"He is held at {level.Hero.Position}.");
    }

    /// <summary>The bridge begins at (0, -3.5) and leads up.</summary>
    [Theory]
    [InlineData("straight on", 0, -6, Key.Up)]
    [InlineData("beside it", 2.4f, -6, Key.Up)]
    [InlineData("beside it", -1.9f, -5, Key.Up)]
    [InlineData("from afar", -3, -6.5f, Key.Up, Key.Right)]
    [InlineData("along the rail", 1.9f, -2.4f, Key.Up, Key.Left)]
    public void WhoHeadsForABridgeGetsOntoIt(string way, float x, float z, params Key[] keys)
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        level.WakeUp();
        level.World.FindAll<UnlockableByResource>().Single(static site => site.Receiver is { ProductId: "RedBridge_2" }).Purchase();
        level.Run(1);
        Location.Instance!.PlayerCharacter!.Agent.Warp(new Vector3(x, 0, z));
        Array.ForEach(keys, level.World.Input.Hold);
        Assert.True(level.World.RunUntil(() => level.Hero.Position is { X: > -1 and < 1, Z: > -1.5f and < 1 }, 4), $"Who comes {way} ends at {level.Hero.Position}.");
    }

    /// <summary>The bridges begin two metres apart, and each would lead the hero onto its own planks.</summary>
    [Theory]
    [InlineData(-12.6f, 19.6f)]
    [InlineData(12.8f, 19.6f)]
    public void WhoWalksBetweenTwoBridgesGetsOverOneOfThem(float x, float z)
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        level.WakeUp();
        level.World.FindAll<UnlockableByResource>(includeInactive: true).ForEach(static site => site.Purchase());
        level.Run(4);
        Location.Instance!.PlayerCharacter!.Agent.Warp(new Vector3(x, 0, z));
        level.World.Input.Hold(Key.Down);
        Assert.True(level.World.RunUntil(() => level.Hero.Position.Z < 14, 4), $"He is held at {level.Hero.Position}.");
    }

    /// <summary>The hero walks between bridges, beside which the prices of others stand.</summary>
    [Theory]
    [InlineData("to the price in the west", -1.9f, 5.7f, -3.3f, 4, Key.Left, Key.Down)]
    [InlineData("to the price in the west", -2.5f, 6.6f, -2.5f, 4, Key.Down)]
    [InlineData("past the one in the east", 2, 7.1f, 4.6f, 7.1f, Key.Right)]
    public void WhoPassesABridgeOnOpenGroundGoesWhereHeSteers(string way, float x, float z, float endX, float endZ, params Key[] keys)
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        level.WakeUp();
        level.World.FindAll<UnlockableByResource>().FindAll(static site => site.Receiver is { ProductId: "RedBridge_2" or "RedBridge_5" }).ForEach(static site => site.Purchase());
        level.Run(4);
        Location.Instance!.PlayerCharacter!.Agent.Warp(new Vector3(x, 0, z));
        Array.ForEach(keys, level.World.Input.Hold);
        Assert.True(level.World.RunUntil(() => Vector3.Distance(level.Hero.Position with { Y = 0 }, new Vector3(endX, 0, endZ)) < 0.4f, 2), $"Who goes {way} ends at {level.Hero.Position}.");
    }

    /// <summary>Beside each bridge the shore bends back behind a cliff or the bridge's end.</summary>
    [Theory]
    [InlineData("SetPortalStone_Red", 5.2f, 38, 46)]
    [InlineData("SetPortalStone_Red", 9.6f, 38.8f, 46)]
    [InlineData("DI_47_Kill_StoneGolem", -1.5f, 9, 14)]
    public void WhoWalksStraightOnBesideABridgeIsNotHeldByItsShore(string mission, float x, float z, float far)
    {
        using var level = new PlayedLevel();
        level.SkipTo(mission);
        new Player(level).Begin();
        Location.Instance!.PlayerCharacter!.Agent.Warp(new Vector3(x, 0, z));
        level.World.Input.Hold(Key.Up);
        Assert.True(level.World.RunUntil(() => level.Hero.Position.Z > far, 3), $"He is held at {level.Hero.Position}.");
    }

    [Fact]
    public void WhoWalksAlongTheShoreIsNotHeldByABridgeThatIsNotThereYet()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Build_Monument");
        new Player(level).Begin();
        Location.Instance!.PlayerCharacter!.Agent.Warp(new Vector3(2.4f, 0, 31.3f));
        level.World.Input.Hold(Key.Left);
        Assert.True(level.World.RunUntil(() => level.Hero.Position.X < -2, 2), $"He is held at {level.Hero.Position}.");
    }

    [Fact]
    public void WhoHeadsForAPierFromItsSideComesOntoThePlanks()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Collect_Fish_1");
        var hero = Location.Instance!.PlayerCharacter!.GetComponentInChildren<NavAgent>()!;
        foreach (var (shore, side, pier) in new[] { (new Vector3(2.4f, -0.4f, -11.8f), -1, 0f), (new Vector3(-2.4f, -0.4f, -11.8f), 1, 0f), (new Vector3(-23.6f, -0.4f, -4.1f), -1, -26.4f) })
        {
            hero.Warp(shore);
            for (var step = 0; step < 120; step++)
                hero.Lead(0.05f * new Vector3(side, 0, -1));
            var end = hero.Transform.Position;
            Assert.True(MathF.Abs(end.X - pier) < 1.3f && end.Z < shore.Z - 2, $"From {shore} he only comes to {end}.");
        }
    }

    /// <summary>The sand beside the first planks of the pier lies a step lower, and the sea behind it lower still.</summary>
    [Fact]
    public void WhoWalksStraightAtThePierOfTheShipGetsAlongIt()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Build_Ship");
        var hero = Location.Instance!.PlayerCharacter!.Agent;
        for (var aside = -0.9f; aside < 1; aside += 0.15f)
        {
            hero.Warp(new Vector3(26.5f, -0.3f, -1.2f + aside));
            for (var step = 0; step < 90; step++)
                hero.Lead(0.08f * Vector3.UnitX);
            Assert.True(hero.Transform.Position.X > 32, $"Who comes {aside} m beside its middle is held at {hero.Transform.Position}.");
        }
    }

    [Fact]
    public void WhoWalksOffABridgeAlongItsRailGetsAshore()
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        level.World.FindAll<UnlockableByResource>(includeInactive: true).ForEach(static site => site.Purchase());
        level.Run(4);
        var hero = Location.Instance!.PlayerCharacter!.Agent;
        foreach (var end in level.World.FindAll<BridgeEnd>())
        {
            foreach (var (place, way) in from side in new[] { -0.6f, 0.6f } from way in new[] { Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ } select (side, way))
            {
                var shore = end.Transform.Forward;
                if (Vector3.Dot(way, shore) < 0.7f)
                    continue;
                hero.Warp(end.Transform.Position - 1.5f * shore + place * end.Transform.Right);
                for (var step = 0; step < 150; step++)
                    hero.Lead(0.08f * way);
                var last = hero.Transform.Position;
                Assert.True(Vector3.Dot(last - end.Transform.Position, shore) > 1, $"Who leaves the bridge at {end.Transform.Position} is held at {last}.");
            }
        }
    }

    /// <summary>The player has just paid and sees the planks, and holds whatever keys point to them.</summary>
    [Fact]
    public void FromItsPriceOneWalksStraightOntoEachBridge()
    {
        using var level = new PlayedLevel();
        level.SkipTo("DI_53_Dig_Holes");
        new Player(level).Begin();
        level.World.FindAll<UnlockableByResource>(includeInactive: true).ForEach(static site => site.Purchase());
        level.Run(4);
        foreach (var bridge in level.World.FindAll<UnlockableByResource>().FindAll(static site => site.GetComponent<Crossing>() is not null))
        {
            var (pad, planks) = (bridge.Receiver!.Transform.Position, bridge.Object.Transform);
            var goal = new[] { -2.6f, 2.6f }.Select(end => planks.TransformPoint(end * Vector3.UnitZ)).MinBy(end => Vector3.Distance(end, pad));
            Location.Instance!.PlayerCharacter!.Agent.Warp(pad);
            Assert.True(level.World.RunUntil(() => IsThere(goal), 3), $"From the price of {bridge.SceneObject.Name} he only gets to {level.Hero.Position}.");
        }

        bool IsThere(Vector3 goal)
        {
            var way = goal - level.Hero.Position;
            Hold(Key.Right, way.X);
            Hold(Key.Left, -way.X);
            Hold(Key.Up, way.Z);
            Hold(Key.Down, -way.Z);
            return way.Length() < 0.9f;

            void Hold(Key key, float part)
            {
                if (part > 0.38f * way.Length())
                    level.World.Input.Hold(key);
                else
                    level.World.Input.Release(key);
            }
        }
    }

    private static LimitedResourceReceiverBase Site(string product) => IslandMissionsSet.Instance!.Receivers.Single(site => site.ProductId == product);

    private static bool PointsTo(PlayedLevel level, string product) =>
        level.World.Find<HintArrow>() is { } arrow && Vector3.Distance(arrow.Goal, Site(product).Transform.Position) < 0.1f;
}
