using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class HomeshoreFoesTests
{
    [Fact]
    public void FoesComeWithTheLandAndTheTrainingYard()
    {
        using var level = new PlayedLevel(GameSaveData.LevelName);
        Assert.Empty(AIEnemyFactory.Instance.ActiveProducts);
        Buy("Cell_01", "Cell_04", "Cell_04/Land/TrainingYard");
        var turtle = Assert.Single(AIEnemyFactory.Instance.ActiveProducts);
        Assert.Equal(AIEnemyType.TurtleShell, turtle.Type);
        Assert.InRange(Vector3.Distance(turtle.Transform.Position, new Vector3(13, 0, 18)), 0, 1);
        Assert.True(turtle.IsOnNavMesh);

        Buy("Cell_05", "Cell_06", "Cell_07");
        Assert.Equal(2, AIEnemyFactory.Instance.ActiveProducts.Count(enemy => enemy is { Type: AIEnemyType.Slime, IsOnNavMesh: true }));

        void Buy(params string[] sites)
        {
            foreach (var path in sites)
            {
                var site = level.World.ActiveScene.Find(path)!;
                site.SetActive(true);               // as its mission does
                site.GetComponent<UnlockableByResource>()!.Purchase();
                level.Run(1);
            }
        }
    }

    [Fact]
    public void NewLandBuriesNobodyWhoHasFallenOnTheBeach()
    {
        using var level = new PlayedLevel(GameSaveData.LevelName);
        var (ground, beach) = (level.World.Find<ISolidGround>()!, new Vector3(0, 0, 11.5f));
        beach.Y = ground.SurfaceAt(beach.X, beach.Z);
        var slime = AIEnemy.Create(AIEnemyType.Slime, beach, Quaternion.Identity, disableDrop: true);
        slime.Transform.Position = beach;
        var body = AIEnemyDeath.Create(AIEnemyType.Slime, 0, slime.Transform, fast: false);
        level.Run(1);
        Assert.Equal(beach.Y, body.Transform.Position.Y);
        level.World.ActiveScene.Find("Cell_01")!.GetComponent<UnlockableByResource>()!.Purchase();
        level.Run(1);
        Assert.InRange(ground.SurfaceAt(beach.X, beach.Z), beach.Y + 0.2f, 1);
        Assert.Equal(ground.SurfaceAt(beach.X, beach.Z), body.Transform.Position.Y, 0.01f);
    }
}
