/*
 * Plays one small level from click to reward, with the scene held in a string and the two
 * components CrabCall and TreasureChest beside it. The click sends the crab off, its collider
 * enters the trigger of the chest, and the chest turns its lid, waits and raises Paid. The test
 * drives time itself through Tick, Run and RunUntil.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>
/// An example to start from: a small level, written in place and played without a window. The player presses a button, a crab
/// walks around the rock to a chest, and the chest opens.
/// </summary>
public sealed class ExampleLevelTests
{
    private const string Beach = """
        /Floor: { BoxCollider: { size: 20 1 20, center: 0 -0.5 0 } }
        /Paths: { NavSurface }                          # agents can walk on what is solid
        /Rock: { NavObstacle: 2 }
        /Crab:
          position: -6 0 0
          layer: Player
          NavAgent: { speed: 4 }
          SphereCollider: { radius: 0.4 }
          RigidBody:                                    # one of two colliders needs a body to be noticed
        /Chest:
          position: 6 0 0
          layer: PlayerTrigger
          SphereCollider: { radius: 1, isTrigger: true }
          TreasureChest: { lid: /Lid, coins: 25 }
          /Lid:
        /Screen:
          Canvas:
          /Call:
            Box: { anchor: Bottom, size: 300 120 }
            HitArea:
            Button:
            CrabCall: { crab: ~/Crab, goal: ~/Chest }
        """;

    [Fact]
    public void ACrabFetchesTheTreasure()
    {
        var content = new ContentLibrary(typeof(ExampleLevelTests).Assembly);
        content.AddText("Beach.scene.yaml", Beach);
        using var world = new World(content) { ThrowsErrors = true };
        var beach = world.LoadScene("Beach");
        var crab = beach.Find("Crab")!.Transform;
        var coins = 0;
        beach.GetComponent<TreasureChest>()!.Paid += amount => coins += amount;
        world.Tick();

        world.Ui.Click(beach.GetComponent<Button>()!);
        world.Run(2);
        // The straight way from -6 to 6 keeps Z at 0, so only a detour gives such a distance.
        Assert.True(MathF.Abs(crab.Position.Z) > 1.5f, "The rock is in the way.");
        // At a speed of 4 the crab covers at most 8 of the 12 metres in 2 seconds.
        Assert.Equal(0, coins);

        Assert.True(world.RunUntil(() => coins == 25, seconds: 5));
        // The colliders touch at 1 + 0.4 = 1.4 metres.
        Assert.True(Vector3.Distance(crab.Position, beach.Find("Chest")!.Transform.Position) < 1.5f);
        // Turned by -100 degrees about X, the lid's up has a Z of sin(-100°), about -0.98.
        Assert.True(beach.Find("Chest/Lid")!.Transform.Up.Z < -0.9f);
    }
}
