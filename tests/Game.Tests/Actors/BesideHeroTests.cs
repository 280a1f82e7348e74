using System.Numerics;

namespace Tidemark.Game.Tests;

/// <summary>Nobody could tell two apart who stand in one place.</summary>
public sealed class BesideHeroTests
{
    private const float Room = 1, Reach = 1.5f;             // metres

    private static void AssertBeside(PlayedLevel level, Transform comer)
    {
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
        Location.Instance!.StoredPlayerCurrentPosition = FindSettler().Transform.Position;
        level.Restart();
        AssertBeside(level, FindSettler().Transform);

        AIResourceCollector FindSettler() => AIResourceCollectorFactory.Instance.ActiveProducts.First(static worker => worker.Type == AIResourceCollectorType.UnemployedCollector);
    }
}
