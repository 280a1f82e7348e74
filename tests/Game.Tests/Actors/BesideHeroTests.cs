/*
 * Checks that people and animals who appear at the hero's place, or wait where he returns, end up
 * a short way beside him on walkable ground. Each test plays a level of its own, puts somebody in
 * the hero's spot or near it, and measures the distance along the ground. The last one watches a
 * guest for a minute and a half instead of measuring once.
 */
using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Other people must not stand where the hero stands: the player could not tell them apart.</summary>
public sealed class BesideHeroTests
{
    private const float Room = 1, Reach = 1.5f;             // metres

    private static void AssertBeside(PlayedLevel level, Transform comer)
    {
        // Heights are dropped, so that a slope does not count as distance.
        Assert.InRange(Vector3.Distance(comer.Position with { Y = 0 }, level.Hero.Position with { Y = 0 }), Room, Reach);
        Assert.True(level.World.Navigation.TrySample(comer.Position, 0.2f, NavMeshLayerMask.Walkable, out _), "There is no ground for him.");
    }

    [Theory]
    [InlineData("settler")]
    [InlineData("worker")]
    [InlineData("sheep")]
    [InlineData("figure")]
    public void WhoComesWhereTheHeroStandsComesBesideHim(string who)
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        // The exact place of the hero, so whoever is created there has to be moved by at least a
        // metre.
        var here = level.Hero.Position;
        Component comer = who switch
        {
            "settler" => AINPC.Create(AINPCType.Settler_01, here),
            "worker" => AIResourceCollector.Create(AIResourceCollectorType.UnemployedCollector, here, Quaternion.Identity),
            "sheep" => AIFarmAnimal.Create(AIAnimalType.Sheep, here, Quaternion.Identity),
            _ => CreateFigure(),
        };
        AssertBeside(level, comer.Transform);

        Newcomer CreateFigure()
        {
            var figure = level.World.CreateObject("Figure");
            // Inactive until it stands in its place, so that the newcomer becomes active at the
            // hero's position and not at the origin.
            figure.SetActive(false);
            figure.Transform.Position = here;
            var comer = figure.AddComponent<Newcomer>();
            figure.SetActive(true);
            return comer;
        }
    }

    [Fact]
    public void WhoWaitsWhereTheHeroComesBackMakesRoom()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Assign_Worker_1");
        // The stored position is where the hero comes back after the restart, so he returns right
        // onto the settler.
        Location.Instance!.StoredPlayerCurrentPosition = FindSettler().Transform.Position;
        level.Restart();
        // The settler is looked up again, since the one from before the restart need not be the
        // one in the level now.
        AssertBeside(level, FindSettler().Transform);

        AIResourceCollector FindSettler() => AIResourceCollectorFactory.Instance.ActiveProducts.First(static worker => worker.Type == AIResourceCollectorType.UnemployedCollector);
    }

    /// <summary>The princess comes to the hero, and chats with him at arm's length.</summary>
    [Fact]
    public void ThePrincessStrollsNotIntoHisArms()
    {
        using var level = new PlayedLevel();
        new Player(level).Begin();
        var feast = level.World.CreateObject("Feast");
        feast.Transform.Position = level.Hero.Position;
        feast.AddComponent<Festivity>();
        var princess = AINPC.Create(AINPCType.Princess, level.Hero.Position + 2 * Vector3.UnitX).Transform;
        var rests = 0;
        for (var second = 0; second < 90; second++)
        {
            var before = princess.Position;
            level.Run(1);
            // A second in which she moved at all is skipped, because she may come closer or go
            // further while walking. Only where she stands still counts.
            if (princess.Position != before)
                continue;
            rests++;
            Assert.InRange(Vector3.Distance(princess.Position with { Y = 0 }, level.Hero.Position with { Y = 0 }), Room, 4);
        }
        // She has to do both in the 90 seconds, rest for at least 10 and walk for at least 10.
        // Without the lower limit, a princess who never stood still would pass without one
        // distance being checked.
        Assert.InRange(rests, 10, 80);
    }
}
