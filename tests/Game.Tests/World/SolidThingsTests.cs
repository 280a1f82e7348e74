using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Whoever walks or sails is never seen inside of what is built of stone and wood.</summary>
public sealed class SolidThingsTests
{
    private const float Grid = 0.25f;                       // metres, like the next
    private const float Slope = 1;                          // that the ground lies higher or lower
    private const float Knee = 0.6f;
    private const float Headroom = 1.5f;                    // a roof that is further above is none to stand in
    private const int Corner = 4;                           // spots that a post or a step may take
    private const float Edge = 0.35f;                       // metres that something may reach into a pad

    private static readonly List<Vector3> MidPad = [Vector3.Zero, 0.7f * Vector3.UnitX, -0.7f * Vector3.UnitX, 0.6f * Vector3.UnitZ, -0.7f * Vector3.UnitZ];

    [Theory, MemberData(nameof(PlacesTests.AllIslands), MemberType = typeof(PlacesTests))]
    public void NobodyWalksThroughABuilding(string island)
    {
        using var level = new PlayedLevel(island);
        level.BuildAll();
        var walls = level.World.FindAll<BuildingFanfare>().SelectMany(static building => building.GetComponentsInChildren<Model>());
        AssertSolid(walls, Location.Instance!.PlayerCharacter!.Agent.Areas);
    }

    /// <summary>Otherwise a thing would hide the hero who stands there, and the goods would lie behind it.</summary>
    [Theory, MemberData(nameof(PlacesTests.AllIslands), MemberType = typeof(PlacesTests))]
    public void NothingStandsWhereGoodsAreBroughtOrFetched(string island)
    {
        using var level = new PlayedLevel(island);
        level.BuildAll();
        var areas = Location.Instance!.PlayerCharacter!.Agent.Areas;
        var taken = level.World.FindAll<ResourceExchangeTrigger>().FindAll(pad => !MidPad.TrueForAll(spot => level.World.Navigation.TrySample(pad.Transform.Position + spot, Slope, areas, out var free)
            && MathF.Abs(free.X - pad.Transform.Position.X - spot.X) < Edge && MathF.Abs(free.Z - pad.Transform.Position.Z - spot.Z) < Edge));
        Assert.Empty(taken.Select(static pad => pad.SceneObject.Path));
    }

    [Fact]
    public void TheBoatGoesAroundTheRocksOfTheSea()
    {
        using var level = new PlayedLevel();
        var rocks = level.World.Find<IslandMissionsSet>()!.SceneObject.Scene!.Roots.Single(static root => root.Name == "Sea").GetComponentsInChildren<Model>()
            .Where(static model => model.GetComponentInParent<RigidBody>() is null && model.GetComponent<Animator>() is null);
        AssertSolid(rocks, NavMeshLayerMask.Water);
    }

    private static void AssertSolid(IEnumerable<Model> things, int areas)
    {
        var counts = things.Select(thing => (thing.SceneObject.Path, Spots: FindSpots(thing, areas).Count(spot => IsInside(thing, spot)))).ToList();
        Assert.NotEmpty(counts);
        Assert.DoesNotContain(counts, static thing => thing.Spots > Corner);
    }

    private static IEnumerable<Vector3> FindSpots(Model thing, int areas)
    {
        var bounds = thing.Bounds;
        for (var x = bounds.Min.X; x < bounds.Max.X; x += Grid)
        {
            for (var z = bounds.Min.Z; z < bounds.Max.Z; z += Grid)
            {
                if (thing.World.Navigation.TrySample(new Vector3(x, 0, z), Slope, areas, out var spot) && spot.X == x && spot.Z == z)
                    yield return spot;
            }
        }
    }

    /// <summary>Whether the nearest surface above his knees is seen from below, as only the inside of a thing shows it.</summary>
    private static bool IsInside(Model thing, Vector3 spot)
    {
        var (mesh, place) = (thing.Mesh!, thing.Transform.LocalToWorld);
        var (nearest, isInside) = (spot.Y + Knee + Headroom, false);
        for (var i = 0; i < mesh.Indices.Length; i += 3)
        {
            var (a, b, c) = (At(i), At(i + 1), At(i + 2));
            var normal = Vector3.Cross(b - a, c - a);
            var (first, second, third) = (Side(a, b), Side(b, c), Side(c, a));
            if (normal.Y == 0 || MathF.Sign(first) != MathF.Sign(second) || MathF.Sign(second) != MathF.Sign(third))
                continue;
            var height = a.Y - (normal.X * (spot.X - a.X) + normal.Z * (spot.Z - a.Z)) / normal.Y;
            if (height > spot.Y + Knee && height < nearest)
                (nearest, isInside) = (height, normal.Y > 0);
        }
        return isInside;

        Vector3 At(int index) => Vector3.Transform(mesh.Vertices[mesh.Indices[index]].Position, place);
        float Side(Vector3 from, Vector3 to) => (to.X - from.X) * (spot.Z - from.Z) - (to.Z - from.Z) * (spot.X - from.X);
    }
}
