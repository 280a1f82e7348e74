/*
 * Checks where agents can stand and walk: on steps, floors, water and bridges, and around walls
 * and obstacles. Tests shape the land first, then either query the world's navigation directly or
 * run the world and look where agents end up. xUnit makes a new instance for each test case, so no
 * case sees the walls of another. The expected ranges follow from the sizes placed plus the
 * clearance kept around things that block.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

public sealed class SurfaceTests : IDisposable
{
    private const int Walkable = 1;
    private static readonly int Water = 1 << NavAreas.IndexOf("Water");
    private readonly Meadow _meadow = new();

    public void Dispose() => _meadow.Dispose();

    [Fact]
    public void StepsAreFloorsButRocksAndWallsAreNot()
    {
        _meadow.Wall(5, 0, 2, 2, height: 0.3f);
        _meadow.Wall(10, 0, 2, 2, height: 1);
        // A terrace that a lower step leads up to.
        _meadow.Wall(4, 8, 2, 2, height: 0.4f);
        // The top is 0.8 above the ground but just 0.4 above the step beside it, which spans x = 3
        // to 5 and touches this one.
        _meadow.Wall(6, 8, 2, 2, height: 0.8f);
        Assert.Equal(0.3f, Sample(5, 0).Y, 0.01f);
        Assert.Equal(0.8f, Sample(6, 8).Y, 0.01f);
        var beside = Sample(10, 0.5f);
        Assert.Equal(0, beside.Y, 0.01f);
        // The wall reaches 1 from its centre, so the point found lies 0.1 to 0.6 outside its side.
        Assert.InRange(Vector3.Distance(beside, new Vector3(10, 0, 0)), 1.1f, 1.6f);
    }

    [Fact]
    public void ARoomWithoutGroundHasItsFloorAsGround()
    {
        using var beach = new Beach();
        beach.Wall(new Vector3(0, -0.5f, 0), new Vector3(10, 1, 10));
        beach.Wall(new Vector3(0, 1, 5), new Vector3(10, 2, 0.2f));
        // What belongs to a body or is an obstacle by itself does not shape the room.
        beach.Wall(new Vector3(2, 0.5f, 0), Vector3.One).SceneObject.AddComponent<RigidBody>();
        var surface = beach.Place("surface", Vector3.Zero).AddComponent<NavSurface>();
        // The query starts on top of the wall at y = 2, yet must come down to the floor at 0: a
        // wall's top is no floor here.
        Assert.True(beach.World.Navigation.TrySample(new Vector3(0, 2, 5), 4, Walkable, out var point));
        Assert.Equal(0, point.Y, 0.01f);
        Assert.True(beach.World.Navigation.TrySample(new Vector3(2, 0, 0), 0.1f, Walkable, out _));

        // Rebuilt in play: the floor is larger now.
        Assert.False(beach.World.Navigation.TrySample(new Vector3(9, 0, 0), 1, Walkable, out _));
        // The first floor ends at x = 5, too far from 9 for a reach of 1. This one spans 4 to 14,
        // and Build takes it into the surface.
        beach.Wall(new Vector3(9, -0.5f, 0), new Vector3(10, 1, 10));
        surface.Build();
        Assert.True(beach.World.Navigation.TrySample(new Vector3(9, 0, 0), 1, Walkable, out _));
        surface.Clear();
        Assert.False(beach.World.Navigation.TrySample(new Vector3(9, 0, 0), 1, Walkable, out _));
    }

    [Fact]
    public void TheWayToAThingEndsOnThisSideOfIt()
    {
        _meadow.Obstacle(0, 0, 16, 2);
        // The goal lies inside the obstacle, slightly nearer its far side. Stopping at the near
        // side takes about 6.5 metres; going round an end at x = 8 or -8 would far exceed 7.
        Assert.InRange(_meadow.World.Navigation.MeasureWay(new Vector3(0, 0, -8), new Vector3(0, 0, 0.15f), 2.5f, Walkable), 5.5f, 7);
    }

    [Fact]
    public void BoatsStayOnTheWaterAndABridgeCrossesIt()
    {
        // The sea's box reaches east to x = -7.5 and so overlaps the land, which must stay
        // walkable there.
        Area("sea", new Vector3(-17.5f, -0.7f, 0), "Water", new Vector3(20, 2, 40));
        Area("bridge", new Vector3(-17, 0, 10), "Walkable", new Vector3(5, 0.5f, 2));
        Assert.True(_meadow.World.Navigation.CanReach(new Vector3(0, 0, 10), new Vector3(-17, 0, 10), 1, Walkable));
        Assert.False(_meadow.World.Navigation.CanReach(new Vector3(0, 0, 10), new Vector3(-17, 0, -5), 1, Walkable));
        Assert.Equal(float.PositiveInfinity, _meadow.World.Navigation.MeasureWay(new Vector3(0, 0, 10), new Vector3(-17, 0, -5), 1, Walkable));
        // The straight line measures about 22.7, the root of 17² + 15²; the bend onto the bridge
        // adds a little.
        Assert.InRange(_meadow.World.Navigation.MeasureWay(new Vector3(0, 0, -5), new Vector3(-17, 0, 10), 1, Walkable), 22, 26);
        var boat = _meadow.Agent(-18, -5, agent => (agent.Areas, agent.Radius) = (Water, 1));
        var crab = _meadow.Agent(0, 10);
        boat.SetDestination(new Vector3(0, 0, -5));
        crab.SetDestination(new Vector3(-19, 0, 10));
        _meadow.World.Run(8);
        Assert.Equal(PathStatus.Partial, boat.PathStatus);
        // The shore is at x = -15 and the boat's radius is 1, so it halts near -16 with its path
        // only partial.
        Assert.InRange(boat.Transform.Position.X, -16.4f, -15.6f);
        Assert.Equal(-0.7f, boat.Transform.Position.Y, 0.01f);
        Assert.Equal(-19, crab.Transform.Position.X, 0.1f);
        Assert.Equal(0, crab.Transform.Position.Y, 0.05f);
    }

    [Fact]
    public void WhoIsLedOffABridgeKeepsHisFeetOnItsPlanks()
    {
        _meadow.Wall(-17, 10.1f, 6, 2, height: 0.1f);
        var crab = _meadow.Agent(-17, 10);
        for (var step = 0; step < 30; step++)
            crab.Move(0.08f * Vector3.UnitZ);
        // Thirty moves of 0.08 would lead to z = 12.4, but the planks end at 11.1 and the crab
        // must stop short of that.
        Assert.InRange(crab.Transform.Position.Z, 10.8f, 11.05f);
    }

    [Fact]
    public void TheFreePlacesCanBeSeenAsTriangles()
    {
        _meadow.Obstacle(0, 0, 9.4f, 9.4f);
        var (corners, areas) = (new List<Vector3>(), new List<int>());
        _meadow.World.Navigation.FindTriangles(corners, areas);
        // Half the cross product's Y is a triangle's area seen from above. It is signed, so a
        // triangle wound the other way would lower the sum.
        var covered = corners.Chunk(3).Sum(three => Vector3.Cross(three[1] - three[0], three[2] - three[0]).Y / 2);
        // 35 × 40 metres of land without ten by ten.
        Assert.Equal(1300, covered, 5f);
        Assert.Equal(corners.Count / 3, areas.Count);
        // Areas come back as indices, not masks: 0 is Walkable.
        Assert.All(areas, area => Assert.Equal(0, area));
    }

    [Fact]
    public void FurnitureBlocksOnlyWhenItStandsStill()
    {
        var table = _meadow.Obstacle(3, 0, 2, 2);
        table.OnlyWhenStill = true;
        // Not yet counted as still, the table leaves its own middle free.
        Assert.Equal(0.2f, Sample(3, 0.2f).Z, 0.01f);
        _meadow.World.Run(0.6f);
        // Now it blocks: its edge at z = 1 plus about 0.3 of clearance gives 1.3.
        Assert.Equal(1.3f, Sample(3, 0.2f).Z, 0.15f);
        table.Transform.Position += new Vector3(0, 0, 0.5f);
        _meadow.World.Run(0.3f);
        // Moved by 0.5, the table still covers z = 0.2, so finding that point free shows that the
        // move ended the blocking.
        Assert.Equal(0.2f, Sample(3, 0.2f).Z, 0.01f);
    }

    [Theory]
    [InlineData("Walkable", 1)]
    [InlineData("Not Walkable", 2)]
    [InlineData("Walkable Not Walkable EnemyGround", 19)]
    [InlineData("Walkabel", 0)]
    [InlineData("", 0)]
    public void AreasAreWrittenByName(string text, int bits)
    {
        // Zero bits stand for text that must fail to parse. "Not Walkable" is one name despite its
        // space, so the third case gives 1 + 2 + 16 = 19 and must be written back unchanged.
        Assert.Equal(bits != 0, NavAreaMask.TryParse(text, null, out var mask));
        Assert.True(bits == 0 || mask == bits);
        Assert.True(bits == 0 || mask.ToString() == text);
    }

    private Vector3 Sample(float x, float z)
    {
        // A mask of -1 has all bits set and so accepts every area.
        Assert.True(_meadow.World.Navigation.TrySample(new Vector3(x, 0, z), 4, -1, out var point));
        return point;
    }

    private void Area(string name, Vector3 place, string area, Vector3 size) =>
        _meadow.Place(name, place).AddComponent<NavArea>(added => (added.Area, added.Size) = (1 << NavAreas.IndexOf(area), size));
}
