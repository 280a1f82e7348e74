using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Wherever the hero can stand, the stick leads him on.</summary>
public sealed class DeadEndTests
{
    private const float Grid = 0.25f;                       // metres
    private const float Step = 0.08f;                       // that he walks in a tick
    private const float Free = 0.3f;
    private const int Patience = 50;                        // steps that he pulls to one side
    private const int Samples = 12;                         // for the real stick, which takes its time

    [Theory, MemberData(nameof(PlacesTests.AllPlaces), MemberType = typeof(PlacesTests))]
    public void NoPlaceHoldsTheHeroFast(string place)
    {
        using var level = new PlayedLevel(place);
        var (world, hero) = (level.World, Location.Instance!.PlayerCharacter!);
        Assert.DoesNotContain(FindSpots(), spot => IsRooted(spot));
        foreach (var site in world.FindAll<UnlockableByResource>(includeInactive: true))
            site.Purchase();
        level.Run(4);
        Assert.DoesNotContain(FindSpots(), spot => IsRooted(spot));

        IEnumerable<Vector3> FindSpots()
        {
            for (var x = -60f; x < 60; x += Grid)
            {
                for (var z = -40f; z < 80; z += Grid)
                {
                    if (world.Navigation.TrySample(new Vector3(x, 0, z), 0.05f, hero.Agent.Areas, out var spot))
                        yield return spot;
                }
            }
        }

        bool IsRooted(Vector3 spot)
        {
            for (var side = 0; side < 8; side++)
            {
                hero.Transform.Position = spot;
                var step = Vector3.Transform(Step * Vector3.UnitZ, Vectors.Turn(0, side * 45, 0));
                for (var i = 0; i < Patience; i++)
                {
                    hero.Agent.Move(step);
                    if (Vector3.Distance(hero.Transform.Position, spot) > Free)
                        return false;
                }
            }
            return true;
        }
    }

    [Theory, MemberData(nameof(PlacesTests.AllIslands), MemberType = typeof(PlacesTests))]
    public void TheStickMovesHimEverywhere(string island)
    {
        using var level = new PlayedLevel(island);
        new Player(level).Begin();
        var (world, hero, chance) = (level.World, Location.Instance!.PlayerCharacter!, new Random(1));
        for (var left = Samples; left > 0;)
        {
            if (!world.Navigation.TrySample(new Vector3(chance.Next(-30, 30), 0, chance.Next(-20, 40)), 0.5f, hero.Agent.Areas, out var spot))
                continue;
            left--;
            Assert.True(Array.Exists([Key.Up, Key.Left, Key.Down, Key.Right], key =>
            {
                hero.Agent.Warp(spot);
                level.Walk(key, 0.5f);
                return Vector3.Distance(hero.Transform.Position, spot) > Free;
            }), $"He stands rooted at {spot}.");
        }
    }

    /// <summary>The monuments come last, between things that have long stood there, and the gaps that they leave look wide enough.</summary>
    [Theory]
    [InlineData("StoneMining", 26.6f, 11.9f, 24.2f, 12.8f)]
    [InlineData("Colossus", -5, 27.2f, -1.4f, 27.2f)]
    [InlineData("SwordInStone", 13.6f, 35, 12.2f, 33.2f)]
    public void HeSlipsPastAMonument(string name, float x, float z, float endX, float endZ)
    {
        const float Near = 0.2f, Turns = 1.6f;              // of the straight way
        using var level = new PlayedLevel();
        level.World.Find<IslandMissionsSet>()!.SceneObject.Scene!.Roots.Single(static root => root.Name == "Monuments").SetActive(true);
        foreach (var site in level.World.FindAll<UnlockableByResource>(includeInactive: true))
        {
            site.SceneObject.SetActive(true);
            if (site.SceneObject.Name != "SettlementLibrary")       // its fence is wider than its walls
                site.Purchase();
        }
        level.Run(4);
        var (start, end) = (new Vector3(x, 0, z), new Vector3(endX, 0, endZ));
        Assert.Contains(level.World.FindAll<MonumentLink>(), monument => monument.SceneObject.Name == name && Vector3.Distance(monument.Transform.Position, start) < 4);
        Assert.InRange(level.World.Navigation.MeasureWay(start, end, Near, Location.Instance!.PlayerCharacter!.Agent.Areas), 0, Vector3.Distance(start, end) * Turns);
    }

    /// <summary>The fence of a site is wider than the walls that come after it.</summary>
    [Fact]
    public void TheBackpacksLeaveAWayBesideTheStonePitThatIsBeingBuilt()
    {
        using var level = new PlayedLevel();
        foreach (var name in (string[])["Cell_04", "StoneMine"])
        {
            var site = level.World.FindAll<UnlockableByResource>(includeInactive: true).Find(site => site.SceneObject.Name == name)!;
            site.SceneObject.SetActive(true);
            if (name == "Cell_04")
                site.Purchase();
            level.Run(4);
        }
        var hero = Location.Instance!.PlayerCharacter!;
        foreach (var (start, end) in (ValueTuple<float, float>[])[(11.4f, 14.4f), (14.6f, 11.8f)])
        {
            var way = end > start ? Vector3.UnitX : -Vector3.UnitX;
            hero.Agent.Warp(new Vector3(start, 0, 11.2f));
            for (var i = 0; i < 60 && (end - hero.Transform.Position.X) * way.X > 0; i++)
                hero.Agent.Lead(Step * way);
            Assert.True((end - hero.Transform.Position.X) * way.X <= 0, $"He is held at {hero.Transform.Position}.");
        }
    }

    /// <summary>The graves lie beside the road, and look as if one could step over them.</summary>
    [Theory]
    [InlineData("Grave_1")]
    [InlineData("Grave_2")]
    [InlineData("Grave_3")]
    public void WhoRunsAgainstAGraveSlidesPastIt(string name)
    {
        const float Start = 2.2f, End = 1.9f;               // metres from its middle
        using var level = new PlayedLevel("DistantIsland_51_Dead");
        var (hero, grave) = (Location.Instance!.PlayerCharacter!, level.World.FindAll<UnlockableByResource>().Find(site => site.SceneObject.Name == name)!);
        Assert.All([false, true], isShut =>
        {
            if (isShut)
                grave.Purchase();
            level.Run(1);
            foreach (var side in (float[])[-1, 1])
            {
                for (var z = -1.2f; z < 1.3f; z += 0.4f)
                {
                    hero.Agent.Warp(grave.Transform.Position + new Vector3(Start * side, 0, z));
                    for (var i = 0; i < 180 && Ahead() < End; i++)
                        hero.Agent.Lead(-side * Step * Vector3.UnitX);
                    Assert.True(Ahead() >= End, $"It holds him at {hero.Transform.Position - grave.Transform.Position}.");
                }

                float Ahead() => (grave.Transform.Position.X - hero.Transform.Position.X) * side;
            }
        });
    }
}
