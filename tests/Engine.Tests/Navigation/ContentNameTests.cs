/*
 * Loads one level written as text and checks that its names and short forms reach the fields of
 * the components. The text enters a content library under a file name, a world over that library
 * loads the scene by the first part of that name, and the test reads the components off the
 * objects it finds.
 */
using System.Numerics;

namespace Tidemark.Engine.Tests;

/// <summary>The names that levels use for physics and navigation.</summary>
public sealed class ContentNameTests
{
    private const string Level = """
        /Sea: { NavArea: Water, position: 0 -0.7 30 }
        /Shelf: { NavArea: { area: Not Walkable, size: 2, center: 0 1 0 } }
        /Palm:
          layer: PlayerTrigger
          SphereCollider: { radius: 2.2, isTrigger: true, surface: HomeTable }
          NavObstacle: { radius: 0.4, onlyWhenStill: true }
        /Gap: { NavObstacle: { size: 3 2 6 }, BoxCollider: 4 1 4 }
        /Chip: { RigidBody: { isKinematic: false, hasGravity: false }, CapsuleCollider: { radius: 0.2, height: 1, center: 0 1 0 } }
        /Crab: { RigidBody, NavAgent: { speed: 4, acceleration: 9, angularSpeed: 300, radius: 0.5, areas: Walkable EnemyGround, priority: 20 } }
        /Nav: { NavSurface, MeshCollider }
        """;

    [Fact]
    public void LevelsWriteThemAsFields()
    {
        var content = new ContentLibrary();
        content.AddText("Level.scene.yaml", Level);
        using var world = new World(content) { ThrowsErrors = true };
        var scene = world.LoadScene("Level");
        var crab = scene.Find("Crab")!.GetComponent<NavAgent>()!;
        // Areas is a bit mask: Walkable is bit 0 and EnemyGround bit 4, so 1 + 16 = 17.
        Assert.Equal((4, 17, 20), (crab.Speed, crab.Areas, crab.Priority));
        Assert.True(scene.Find("Crab")!.GetComponent<RigidBody>()!.IsKinematic);
        Assert.False(scene.Find("Chip")!.GetComponent<RigidBody>()!.HasGravity);
        // The level writes this collider as a bare 4 1 4, which must land in Size.
        Assert.Equal(new Vector3(4, 1, 4), scene.Find("Gap")!.GetComponent<BoxCollider>()!.Size);
        Assert.Equal(2.2f, scene.Find("Palm")!.GetComponent<SphereCollider>()!.Radius);
        world.Run(0.1f);
    }
}
