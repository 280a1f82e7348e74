using System.Numerics;

namespace Tidemark.Game.Tests;

public sealed class ShoreTests
{
    [Fact]
    public void NoChestHangsOverTheShoreOfAnIslet()
    {
        using var level = new PlayedLevel("DistantIsland_53_Sakura");
        var ground = level.World.Find<Ground>()!;
        for (var step = 0; step < 80; step++)
        {
            var (hero, way) = (new Vector3(14 + step % 5 * 0.6f, 0, 2.6f + step / 5 % 4 * 0.6f), new Vector3(-1, 0, step / 20 * 0.5f));
            var chest = ChestPlace.Find(hero, way);
            Assert.All([-0.6f, 0.6f], side => Assert.True(ground.SurfaceAt(chest.X + side, chest.Z) > chest.Y - 0.4f, $"The chest at {chest} hangs over the edge."));
        }
    }

    [Fact]
    public void WhoHasARodRowsOutFishesAndLandsAgain()
    {
        using var log = new LogCapture();
        using var level = new PlayedLevel();
        level.SkipTo("PurchaseFishingRod");
        var player = new Player(level);
        player.Begin();
        Assert.False(player.Shows("Cell_11/Boat"));
        player.PlayMission();
        player.PlayMission();
        var save = level.Save;
        // Striped ones count as well.
        Assert.True(save.GetResource(ResourceStorage.PlayerStorageName, ResourceType.Fish) >= 6);
        Assert.True(Location.Instance!.PlayerCharacter!.Agent.IsOnMesh);
        StepAshoreEverywhere(level);
        Assert.Empty(log.Errors);
    }

    /// <summary>The boat is hidden at first if the island was loaded before the hero had the fishing rod.</summary>
    [Fact]
    public void WhoRestsOnTheOpenSeaStaysAboardABoatThatWasHiddenBefore()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Collect_Fish_1");
        var player = new Player(level);
        player.Begin();
        var boat = PlayerBoat.Instance!;
        boat.SceneObject.SetActive(false);
        level.Run(0.1f);
        boat.SceneObject.SetActive(true);
        player.Board();
        level.Walk(Key.Left, 3);
        level.Walk(Key.Right, 0.5f);
        level.Run(1.5f);
        Assert.True(boat.Active);
    }

    [Fact]
    public void AHeroWhoBoardsWithAKeyHeldDownStaysAboardWhenItIsReleased()
    {
        using var level = new PlayedLevel();
        level.SkipTo("Collect_Fish_1");
        new Player(level).Begin();
        var boat = PlayerBoat.Instance!;
        level.World.Input.Hold(Key.Down);
        level.Run(0.1f);
        boat.Enter(Location.Instance!.PlayerCharacter!.ResourceCollector);
        level.Run(0.1f);
        level.World.Input.Release(Key.Down);
        level.Run(2);
        Assert.True(boat.Active);
    }

    private static void StepAshoreEverywhere(PlayedLevel level)
    {
        var (hero, landings) = (Location.Instance!.PlayerCharacter!, 0);
        foreach (var beach in level.World.FindAll<Sand>())
        {
            for (var turn = 0; turn < 360; turn += 20)
            {
                var sea = beach.Transform.Position + Vector3.Transform(12 * Vector3.UnitZ, Vectors.Turn(0, turn, 0));
                if (!level.World.Navigation.TrySample(sea, 1, NavMeshLayerMask.Water, out var boat))
                    continue;
                hero.ResourceCollector.OnExitFromBoat(beach.GetExit(boat));
                Assert.True(hero.Agent.IsOnMesh, $"Who comes from {boat} does not get ashore at {hero.Transform.Position}.");
                landings++;
            }
        }
        Assert.NotEqual(0, landings);
    }
}
