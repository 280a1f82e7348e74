using System.Numerics;

namespace Tidemark.Benchmarks;

/// <summary>A level of 84 × 84 metres with forty walls.</summary>
internal static class Field
{
    public static void Build(World world)
    {
        Place(world, "Ground", 0, 0).AddComponent<BoxCollider>(box => (box.Size, box.Center) = (new Vector3(84, 1, 84), new Vector3(0, -0.5f, 0)));
        for (var i = 0; i < 40; i++)
        {
            var wall = Place(world, "Wall", i * 23 % 78 - 39, i * 37 % 78 - 39);
            wall.Transform.LocalRotation = Vectors.Turn(0, i * 50, 0);
            wall.AddComponent<BoxCollider>(box => box.Size = new Vector3(6, 4, 0.6f));
        }
        Place(world, "Surface", 0, 0).AddComponent<NavSurface>();
    }

    public static SceneObject Place(World world, string name, float x, float z)
    {
        var placed = world.CreateObject(name);
        placed.Transform.LocalPosition = new Vector3(x, 0, z);
        return placed;
    }
}
