using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class AgentTests : IDisposable
{
    private readonly Meadow _meadow = new();

    private World World => _meadow.World;

    public void Dispose() => _meadow.Dispose();

    [Fact]
    public void AnAgentWalksAroundAWallAndStopsWhereItWasSent()
    {
        _meadow.Wall(0, 0, 1, 12);
        var crab = _meadow.Agent(-5, 0);
        Assert.True(crab.SetDestination(new Vector3(5, 0, 0.1f)));
        Assert.True(crab.IsPathPending);
        Assert.Equal(float.PositiveInfinity, crab.RemainingDistance);

        World.Tick();
        Assert.False(crab.IsPathPending);
        Assert.Equal(PathStatus.Complete, crab.PathStatus);
        // Two legs of a triangle around the end of the wall.
        Assert.InRange(crab.RemainingDistance, 15.8f, 17.5f);

        World.Run(2);
        Assert.Equal(3.5f, crab.Velocity.Length(), 0.1f);
        Assert.True(Vector3.Dot(Vectors.Direction(crab.Velocity), crab.Transform.Forward) > 0.95f);
        World.Run(4);
        Assert.True(Vector3.Distance(new Vector3(5, 0, 0.1f), crab.Transform.Position) < 0.05f);
        Assert.Equal(0, crab.RemainingDistance);
        Assert.Equal(Vector3.Zero, crab.Velocity);
    }

    [Fact]
    public void AGuideShowsTheWayAroundAWallToWhoIsLed()
    {
        _meadow.Wall(0, 0, 1, 12);
        var crab = _meadow.Agent(-5, 0);
        var (guide, goal) = (crab.SceneObject.AddComponent<NavGuide>(), new Vector3(5, 0, 0.1f));
        for (var step = 0; step < 600 && Vector3.Distance(crab.Transform.Position, goal) > 0.2f; step++)
        {
            crab.Move(Vectors.Direction(guide.FindNext(goal) - crab.Transform.Position) * 0.05f);
            World.Tick();
        }
        Assert.Equal(goal, guide.FindNext(goal));
        Assert.InRange(Vector3.Distance(crab.Transform.Position, goal), 0, 0.2f);

        // An obstacle closes the way while the hero stands before it.
        _meadow.Obstacle(3, 0.5f, 1, 4);
        goal = new Vector3(1, 0, 0);
        Assert.InRange(Next().Z, -3, -1);
        _meadow.Obstacle(3, -10, 1, 17);
        Assert.InRange(Next().Z, 2, 4);

        Vector3 Next()
        {
            World.Tick();
            guide.FindNext(goal);
            World.Tick();
            return guide.FindNext(goal);
        }
    }

    /// <summary>The guide leads no way around a stump, which the player passes by himself, but early enough around a house.</summary>
    [Theory]
    [InlineData(1, 0.8f, false)]
    [InlineData(5, 0.8f, true)]
    [InlineData(5, 4, false)]
    [InlineData(12, 0.8f, true)]
    public void AGuideThatLooksAheadShowsTheCornerToWhoStandsBeforeAHouse(float width, float away, bool isCorner)
    {
        _meadow.Wall(0, 0, width, 3);
        var crab = _meadow.Agent(0.2f, 1.5f + away);
        var guide = crab.SceneObject.AddComponent<NavGuide>();
        var goal = new Vector3(0, 0, -12);
        guide.FindNext(goal);
        World.Tick();
        var way = Vectors.Direction(guide.FindNext(goal, 9, 1) - crab.Transform.Position);
        Assert.True(isCorner == way.X > 0.6f, way.ToString());

        // The guide does not send the hero back to the wall on his way around it.
        for (var step = 0; step < 400 && Vector3.Distance(crab.Transform.Position, goal) > 0.5f; step++)
        {
            crab.Lead(Vectors.Direction(guide.FindNext(goal, 9, 1) - crab.Transform.Position) * 0.08f);
            World.Tick();
        }
        Assert.InRange(Vector3.Distance(crab.Transform.Position, goal), 0, 0.5f);
    }

    /// <summary>The player looks at the arrow, holds the keys for that side for a moment, and looks again.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    [InlineData(-2)]
    public void WhoRunsAsAGuideShowedHimDoesNotRunPastAGap(float gap)
    {
        _meadow.Wall(gap - 5.9f, 0, 10, 4);
        _meadow.Wall(gap + 5.9f, 0, 10, 4);
        var crab = _meadow.Agent(0, 2.5f);
        var (guide, goal) = (crab.SceneObject.AddComponent<NavGuide>(), new Vector3(gap, 0, -12));
        guide.FindNext(goal);
        World.Tick();
        for (var look = 0; look < 4 && crab.Transform.Position.Z > -2; look++)
        {
            var way = guide.FindNext(goal, 9, 1) - crab.Transform.Position;
            var side = MathF.Round(MathF.Atan2(way.X, way.Z) / (MathF.Tau / 8)) * (MathF.Tau / 8);
            for (var step = 0; step < 50; step++)
            {
                crab.Lead(new Vector3(MathF.Sin(side), 0, MathF.Cos(side)) * 0.08f);
                World.Tick();
                guide.FindNext(goal, 9, 1);
                Assert.InRange(crab.Transform.Position.X * MathF.Sign(gap), -0.5f, MathF.Abs(gap) + 1);
            }
        }
        Assert.InRange(crab.Transform.Position.Z, -12, -2);
    }

    [Fact]
    public void AGuideKeepsAWayWhileNoOtherIsMuchShorter()
    {
        _meadow.Wall(0, 0, 1, 12);
        var palm = _meadow.Obstacle(0, -7, 1, 3);
        var crab = _meadow.Agent(-4, -0.3f);
        var (guide, goal) = (crab.SceneObject.AddComponent<NavGuide>(), new Vector3(4, 0, 0));
        Assert.True(Next() > 0);
        palm.Enabled = false;
        Assert.True(Next() > 0);
        crab.Warp(new Vector3(-4, 0, -2));
        Assert.True(Next() < 0);

        float Next()
        {
            World.Tick();
            guide.FindNext(goal);
            World.Run(0.1f);
            return guide.FindNext(goal).Z;
        }
    }

    [Fact]
    public void AGuideLeadsThroughAThicketAndAroundWhatStandsInIt()
    {
        _meadow.Obstacle(0, 0, 6, 12).IsThicket = true;
        var (crab, goal) = (_meadow.Agent(-5, 0), new Vector3(5, 0, 0));
        var guide = crab.SceneObject.AddComponent<NavGuide>();
        Assert.Equal(goal, Next());
        crab.SetDestination(goal);
        World.Run(0.1f);
        Assert.True(crab.RemainingDistance > 12);       // nobody else cuts

        var rock = _meadow.Obstacle(0, 0, 2, 4);
        Assert.InRange(MathF.Abs(Next().Z), 2, 3);
        rock.Enabled = false;
        Assert.Equal(goal, Next());

        Vector3 Next()
        {
            World.Tick();
            guide.FindNext(goal);
            World.Run(0.1f);
            return guide.FindNext(goal);
        }
    }

    [Theory]
    [InlineData(false, 4)]
    [InlineData(true, 4)]
    [InlineData(true, -0.5f)]
    public void WhatLiesAboutStopsOnlyWhoIsCareful(bool isCareful, float goal)
    {
        var crab = _meadow.Agent(-4, 0.1f);
        crab.IsCareful = isCareful;
        _meadow.Place("chest", Vector3.Zero).AddComponent<NavObstacle>(chest => (chest.Radius, chest.IsLoose) = (1, true));
        Assert.True(crab.TrySample(new Vector3(goal, 0, 0), 2, out var end));
        crab.SetDestination(end);
        var closest = float.PositiveInfinity;
        for (var step = 0; step < 300; step++)
        {
            World.Tick();
            closest = MathF.Min(closest, crab.Transform.Position.Length());
        }
        Assert.InRange(closest, isCareful ? 1.2f : 0, isCareful ? 1.6f : 0.2f);
        Assert.Equal((PathStatus.Complete, 0), (crab.PathStatus, crab.RemainingDistance));
    }

    [Theory]
    [InlineData(4, 5, true)]
    [InlineData(16, 5, false)]          // too far around
    [InlineData(4, 0, false)]           // he wants to go there
    public void AGuideLeadsPastAFloodedFieldIfThatIsNotFar(float width, float x, bool isSpared)
    {
        _meadow.Obstacle(0, 0, 6, width).IsLoose = true;
        var crab = _meadow.Agent(-5, 0.1f);
        FollowPast(crab, crab.SceneObject.AddComponent<NavGuide>(), new Vector3(x, 0, 0.1f), isSpared);
    }

    [Theory]
    [InlineData(4, 5, true)]
    [InlineData(16, 5, false)]          // too far around
    [InlineData(4, 0, false)]           // he wants to go there
    public void AGuideKeepsOutOfWhereHeWouldRatherNotGoIfThatIsNotFar(float width, float x, bool isSpared)
    {
        var marsh = 1 << NavAreas.IndexOf("EnemyGround");
        _meadow.Place("marsh", Vector3.Zero).AddComponent<NavArea>(added => (added.Area, added.Size) = (marsh, new Vector3(6, 1, width)));
        var crab = _meadow.Agent(-5, 0.1f, agent => agent.Areas = 1 | marsh);
        var guide = crab.SceneObject.AddComponent<NavGuide>(added => added.Rather = 1);
        FollowPast(crab, guide, new Vector3(x, 0, 0.1f), isSpared);
    }

    [Fact]
    public void AGuideTakesTheShorterWayAsSoonAsItOpens()
    {
        _meadow.Wall(0, 0, 1, 12);
        var palm = _meadow.Obstacle(0, 8, 1, 4);
        var (guide, goal) = (_meadow.Agent(-3, 1).SceneObject.AddComponent<NavGuide>(), new Vector3(3, 0, 1));
        Assert.True(Next() < 0);
        palm.Enabled = false;
        Assert.True(Next() > 0);            // though he still sees the first corner of the long one

        float Next()
        {
            World.Tick();
            guide.FindNext(goal);
            World.Run(0.1f);
            return guide.FindNext(goal).Z;
        }
    }

    [Fact]
    public void AGuideFindsTheShorterWayForWhoTurnsBack()
    {
        _meadow.Wall(0, 0, 1, 12);
        var crab = _meadow.Agent(-3, 2);
        var (guide, goal) = (crab.SceneObject.AddComponent<NavGuide>(), new Vector3(3, 0, 0));
        guide.FindNext(goal);
        World.Tick();
        crab.Warp(new Vector3(-3, 0, -2));  // and nobody asks on the way
        Assert.True(Walk(0) < 0);
        Assert.True(Walk(0.05f) > 0);       // though he still sees the first corner
        // The step aside is short, and then he walks on along the wall.
        Assert.InRange(guide.FindNext(goal, ahead: 6).X, guide.FindNext(goal).X + 1, 3);

        float Walk(float stride)
        {
            for (var step = 0; step < 130; step++)
            {
                guide.FindNext(goal);
                crab.Move(new Vector3(0, 0, stride));
                World.Tick();
            }
            return guide.FindNext(goal).Z;
        }
    }

    [Theory]
    [InlineData(-18, 3, -14.9f, 3)]     // in the sea
    [InlineData(8.5f, 10, 7, 10)]       // in a fenced garden
    [InlineData(90, 0, 19.9f, 0)]       // beyond the end of the world
    public void AnUnreachablePlaceLeadsToTheNearestOne(float x, float z, float endX, float endZ)
    {
        _meadow.Wall(10, 7.5f, 5, 0.2f);
        _meadow.Wall(10, 12.5f, 5, 0.2f);
        _meadow.Wall(7.5f, 10, 0.2f, 5);
        _meadow.Wall(12.5f, 10, 0.2f, 5);
        var crab = _meadow.Agent(0, 8);
        Assert.True(crab.SetDestination(new Vector3(x, 0, z)));
        World.RunUntil(() => !crab.IsPathPending, 1);
        Assert.Equal(PathStatus.Partial, crab.PathStatus);
        World.Run(8);
        Assert.True(Vector3.Distance(new Vector3(endX, 0, endZ), crab.Transform.Position) < 0.6f, crab.Transform.Position.ToString());
        Assert.Equal(0, crab.RemainingDistance);
    }

    [Fact]
    public void AClosedDoorKeepsAnAgentWaitingUntilItOpens()
    {
        _meadow.Wall(0, 10.5f, 0.5f, 19);
        _meadow.Wall(0, -10.5f, 0.5f, 19);
        var door = _meadow.Obstacle(0, 0, 0.5f, 2);
        var crab = _meadow.Agent(-4, 0);
        crab.SetDestination(new Vector3(4, 0, 0));
        World.Run(3);
        Assert.Equal(PathStatus.Partial, crab.PathStatus);
        Assert.InRange(crab.Transform.Position.X, -1.2f, -0.4f);

        door.Enabled = false;
        crab.SetDestination(new Vector3(4, 0, 0));
        World.Run(1);
        Assert.Equal(PathStatus.Complete, crab.PathStatus);
        // Closed again while it is on the way: it has to stay on its side.
        Assert.True(World.RunUntil(() => crab.Transform.Position.X > 1, 3));
        door.Enabled = true;
        World.Run(3);
        Assert.Equal(4, crab.Transform.Position.X, 0.05f);
    }

    [Fact]
    public void WhoStandsInANewObstacleLeavesIt()
    {
        var hero = _meadow.Agent(1, 0);
        World.Tick();
        _meadow.Obstacle(0, 0, 4, 4);
        // The hero cannot leave, in whatever direction he walks.
        Lead(hero, -Vector3.UnitX, 1);
        Assert.InRange(hero.Transform.Position.X, 2.2f, 2.5f);
        Assert.True(hero.IsOnMesh);
        Lead(hero, Vector3.UnitX, 1);
        Assert.InRange(hero.Transform.Position.X, 6, 8);
        Lead(hero, -Vector3.UnitX, 2);
        Assert.InRange(hero.Transform.Position.X, 2.2f, 2.5f);
    }

    [Fact]
    public void ACornerHoldsNobody()
    {
        var hero = _meadow.Agent(0.053f, 0.053f);
        World.Tick();
        _meadow.Obstacle(1.3f, 0, 2, 8);
        _meadow.Obstacle(0, 1.3f, 8, 2);
        Lead(hero, -Vector3.UnitX, 1);
        Assert.InRange(hero.Transform.Position.X, -6, -3);
    }

    [Fact]
    public void APocketBehindANewHutHoldsNobody()
    {
        var hero = _meadow.Agent(0.5f, 0);
        World.Tick();
        _meadow.Obstacle(0, 1.6f, 8, 2);
        _meadow.Obstacle(0, -1.6f, 8, 2);
        _meadow.Obstacle(2.2f, 0, 2, 8);
        _meadow.Obstacle(-2.2f, 0, 2, 8);
        Lead(hero, -Vector3.UnitX, 2);
        Assert.True(World.Navigation.CanReach(hero.Transform.Position, new Vector3(12, 0, 12), 1, hero.Areas), hero.Transform.Position.ToString());
    }

    [Theory]
    [InlineData(0)]
    [InlineData(45)]
    [InlineData(20)]
    public void TheHeroSlidesSmoothlyAlongAWall(float turn)
    {
        _meadow.Wall(0, 0, 24, 1, turn: turn);
        var along = Vector3.Transform(Vector3.UnitX, Vectors.Turn(0, turn, 0));
        var away = Vector3.Transform(-Vector3.UnitZ, Vectors.Turn(0, turn, 0));
        var hero = _meadow.Agent(0, 0);
        hero.Warp(away * 3 - along * 6);
        Lead(hero, Vector3.Normalize(along - away), 1);
        var (start, low, high) = (Vector3.Dot(hero.Transform.Position, along), float.MaxValue, 0f);
        for (var step = 0; step < 90; step++)
        {
            Lead(hero, Vector3.Normalize(along - away), 1 / 60f);
            var gap = Vector3.Dot(hero.Transform.Position, away);
            (low, high) = (MathF.Min(low, gap), MathF.Max(high, gap));
        }
        Assert.InRange(low, 0.6f, 1.1f);
        Assert.True(high - low < 0.1f, $"{low} to {high}");
        Assert.InRange(Vector3.Dot(hero.Transform.Position, along) - start, 4.5f, 5.8f);
    }

    [Fact]
    public void SixtyAgentsWithOneGoalStandAroundItWithoutOverlap()
    {
        var crabs = Enumerable.Range(0, 60).Select(i => _meadow.Agent(i % 10 * 2 - 9, i / 10 * 2 - 5)).ToArray();
        foreach (var crab in crabs)
            crab.SetDestination(new Vector3(4, 0, 4));
        World.Run(12);
        var places = crabs.Select(crab => crab.Transform.Position).ToArray();
        Assert.All(places, place => Assert.True(Vector3.Distance(place, new Vector3(4, 0, 4)) < 4.5f));
        for (var i = 0; i < places.Length; i++)
        {
            for (var j = i + 1; j < places.Length; j++)
                Assert.True(Vector3.Distance(places[i], places[j]) > 0.52f, $"{i} and {j}: {Vector3.Distance(places[i], places[j])}");
        }
    }

    [Fact]
    public void TheWayOutOfAnObstacleAtTheShoreNeverLeadsIntoTheSea()
    {
        var crab = _meadow.Agent(-14.5f, 0.5f);
        World.Tick();
        _meadow.Obstacle(-15, 0, 12, 6);
        for (var step = 0; step < 120; step++)
        {
            World.Tick();
            crab.Move(new Vector3(-0.06f, 0, 0.04f));
        }
        Assert.True(crab.IsOnMesh && crab.Transform.Position.Z > 3, crab.Transform.Position.ToString());
    }

    [Fact]
    public void TwoWhoMeetHeadOnPassEachOther()
    {
        var first = _meadow.Agent(-5, 0);
        var second = _meadow.Agent(5, 0);
        first.SetDestination(new Vector3(5, 0, 0));
        second.SetDestination(new Vector3(-5, 0, 0));
        var nearest = float.MaxValue;
        for (var tick = 0; tick < 240; tick++)
        {
            World.Tick();
            nearest = MathF.Min(nearest, Vector3.Distance(first.Transform.Position, second.Transform.Position));
        }
        Assert.InRange(nearest, 0.55f, 1.2f);
        Assert.Equal(5, first.Transform.Position.X, 0.05f);
        Assert.Equal(-5, second.Transform.Position.X, 0.05f);
    }

    [Fact]
    public void AnAgentSlipsPastOthersThatHoldItInAGap()
    {
        var crab = _meadow.Agent(-6, 1.5f, static agent => agent.Radius = 0.35f);
        World.Tick();
        _meadow.Obstacle(0, 10.9f, 2.5f, 20);
        _meadow.Obstacle(0, -10.9f, 2.5f, 20);
        _meadow.Agent(0.6f, 0.2f, static agent => agent.Radius = 0.6f);
        _meadow.Agent(-0.4f, -0.1f, static agent => agent.Radius = 0.6f);
        World.Tick();
        crab.SetDestination(new Vector3(9, 0, -2.4f));
        Assert.True(World.RunUntil(() => crab.Transform.Position.X > 8, 20), crab.Transform.Position.ToString());
    }

    [Fact]
    public void WarpHoldsForAnAgentThatIsOff()
    {
        var hero = _meadow.Agent(0, 0);
        hero.Enabled = false;
        hero.Warp(new Vector3(5, 3, 5));
        Assert.False(hero.IsOnMesh);
        hero.Enabled = true;
        World.Tick();
        Assert.True(hero.IsOnMesh);
        Assert.Equal(new Vector2(5, 5), new Vector2(hero.Transform.Position.X, hero.Transform.Position.Z));
    }

    [Fact]
    public void WalkersTakeNoMemoryAndAlwaysWalkTheSame()
    {
        var ends = new List<Vector3>();
        for (var run = 0; run < 2; run++)
        {
            using var meadow = new Meadow();
            for (var i = 0; i < 12; i++)
                meadow.Wall(i * 7 % 24 - 12, i * 5 % 30 - 15, 3, 0.5f, turn: i * 40);
            var crabs = Enumerable.Range(0, 30).Select(i => meadow.Agent(i % 6 * 3 - 8.5f, i / 6 * 3 - 7.5f)).ToArray();
            Wander(meadow.World, crabs);
            Wander(meadow.World, crabs);
            // Before they are measured, which may take some rounds more.
            ends.AddRange(crabs.Select(crab => crab.Transform.Position));
            Assert.Equal(0, Memory.TakenBy(() => Wander(meadow.World, crabs)));
        }
        Assert.Equal(ends[..30], ends[30..]);

        static void Wander(World world, NavAgent[] crabs)
        {
            for (var round = 0; round < 8; round++)
            {
                for (var i = 0; i < crabs.Length; i++)
                    crabs[i].SetDestination(new Vector3((i * 7 + round * 11) % 30 - 14, 0, (i * 13 + round * 5) % 34 - 17));
                world.Run(1);
            }
        }
    }

    /// <summary>Moves an agent as the player would, five metres a second.</summary>
    private void Lead(NavAgent agent, Vector3 direction, float seconds)
    {
        for (var step = (int)MathF.Round(seconds * 60); step > 0; step--)
        {
            agent.Move(direction * (5 * Clock.Step));
            World.Tick();
        }
    }

    /// <summary>A hero who runs against an anvil, or a stall beside a house, is led around it; a house holds him up.</summary>
    [Theory]
    [InlineData(0.9f, 0, true)]
    [InlineData(4, 0, true)]
    [InlineData(8, 0, false)]
    [InlineData(0.9f, 17, true)]        // near the end of the world
    public void WhoIsLedIntoACornerGoesAroundWhatIsNotWide(float width, float x, bool isPassed)
    {
        _meadow.Wall(x - 2.5f, 2, 4, 6);
        _meadow.Wall(x + width / 2 - 0.5f, 0, width, 0.7f);
        var crab = _meadow.Agent(x - 0.1f, 0.8f);
        for (var step = 0; step < 150; step++)
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            World.Tick();
        }
        Assert.True(isPassed == crab.Transform.Position.Z < -1, crab.Transform.Position.ToString());
    }

    [Theory]
    [InlineData(0.4f, 20, -20)]         // he only leans into it
    [InlineData(0.3f, 20, -20, 0.8f)]
    [InlineData(0.4f, 45, 0, 0.4f)]
    [InlineData(0.7f, 45, -20, 0.4f)]   // no path begins where he stands then
    public void AGapThatIsTooNarrowHoldsNobody(float gap, float left, float right, float further = 0)
    {
        _meadow.Wall(-0.6f - gap / 2, 0, 1.2f, 1.2f, turn: left);
        _meadow.Wall(0.6f + gap / 2, further, 1.2f, 1.2f, turn: right);
        var crab = _meadow.Agent(0.05f, 2.6f);
        for (var step = 0; step < 200; step++)
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            World.Tick();
        }
        Assert.True(crab.Transform.Position.Z < -1, crab.Transform.Position.ToString());
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(-2, true)]
    [InlineData(1.8f, true)]            // after a moment
    [InlineData(1.5f, false)]
    [InlineData(0, false)]
    public void WhoIsLedAgainstAWallStepsAroundItsEndIfHeOnlyBrushesIt(float x, bool isPassed)
    {
        _meadow.Wall(0, 0, 4, 0.7f);
        var crab = _meadow.Agent(x, 1);
        for (var step = 0; step < 60; step++)
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            World.Tick();
        }
        Assert.True(isPassed == crab.Transform.Position.Z < -1, crab.Transform.Position.ToString());
    }

    /// <summary>A hero is not led around a rock at which he may want to work.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(1.75f, true)]
    [InlineData(2.1f, true)]
    public void WhoIsLedAgainstTheMiddleOfATowerGoesAroundIt(float radius, bool isPassed)
    {
        _meadow.Place("tower", Vector3.Zero).AddComponent<NavObstacle>(obstacle => obstacle.Radius = radius);
        var crab = _meadow.Agent(0, radius + 0.6f);
        for (var step = 0; step < 140; step++)
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            World.Tick();
        }
        Assert.True(isPassed == crab.Transform.Position.Z < -1, crab.Transform.Position.ToString());
    }

    /// <summary>An ornament holds no hero up. A tree does, since he may want to fell it.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ASmallOrnamentBesideALedgeHoldsNobodyUp(bool isOrnament)
    {
        _meadow.Wall(-2, 0, 3, 6);
        var thing = _meadow.Place("thing", Vector3.Zero);
        thing.AddComponent<NavObstacle>(obstacle => obstacle.Radius = 0.6f);
        if (isOrnament)
            thing.AddComponent<Model>();
        var crab = _meadow.Agent(-0.3f, 1.2f);
        for (var step = 0; step < 45; step++)
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            World.Tick();
        }
        Assert.True(isOrnament == crab.Transform.Position.Z < -0.6f, crab.Transform.Position.ToString());
    }

    /// <summary>The hero stands in a bay, such as between a campfire and the sea. The player holds the keys for this side, not for the way back.</summary>
    [Theory]
    [InlineData(0.2f, true)]
    [InlineData(1.2f, false)]
    public void NoWayAroundAThingLeadsTheHeroBack(float depth, bool isPassed)
    {
        _meadow.Wall(-2.5f, 2, 4, 6);
        _meadow.Wall(0.3f, 0, 1.6f, 0.7f);
        _meadow.Wall(0.9f, 0.35f + depth / 2, 0.4f, depth);
        var crab = _meadow.Agent(0.1f, 2.6f);
        var (least, isBack) = (crab.Transform.Position.Z, false);
        for (var step = 0; step < 150; step++)
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            World.Tick();
            least = MathF.Min(least, crab.Transform.Position.Z);
            isBack |= crab.Transform.Position.Z > least + 0.8f;
        }
        Assert.False(isBack);
        Assert.True(isPassed == crab.Transform.Position.Z < -1, crab.Transform.Position.ToString());
    }

    [Fact]
    public void WhoWasCarriedElsewhereOnHisWayAroundSomethingWalksStraightOn()
    {
        _meadow.Wall(-2.5f, 2, 4, 6);
        _meadow.Wall(-0.05f, 0, 0.9f, 0.7f);
        var crab = _meadow.Agent(-0.1f, 0.8f);
        Assert.True(World.RunUntil(() => Lead().IsOnDetour, 2));
        crab.SceneObject.SetActive(false);
        crab.Transform.Position = new Vector3(8, 0, 8);
        crab.SceneObject.SetActive(true);
        World.Tick();
        for (var step = 0; step < 20; step++)
        {
            Lead();
            World.Tick();
        }
        Assert.Equal(8, crab.Transform.Position.X, 0.01f);

        NavAgent Lead()
        {
            crab.Lead(new Vector3(0, 0, -0.08f));
            return crab;
        }
    }

    private void FollowPast(NavAgent crab, NavGuide guide, Vector3 goal, bool isSpared)
    {
        var farthest = 0f;
        for (var step = 0; step < 400; step++)
        {
            crab.Move(Vectors.MoveTowards(crab.Transform.Position, guide.FindNext(goal), 0.05f) - crab.Transform.Position);
            World.Tick();
            farthest = MathF.Max(farthest, MathF.Abs(crab.Transform.Position.Z));
        }
        Assert.InRange(Vector3.Distance(crab.Transform.Position, goal), 0, 0.2f);
        Assert.InRange(farthest, isSpared ? 2 : 0, isSpared ? 3 : 0.5f);
    }
}
