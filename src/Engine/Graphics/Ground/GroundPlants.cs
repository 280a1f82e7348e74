using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>The plants and other small models that are strewn over the ground.</summary>
internal sealed class GroundPlants
{
    /// <summary>Metres. A lower plant casts no shadow: the shade baked into its mesh is enough.</summary>
    private const float ShadowHeight = 0.5f;

    /// <summary>Metres that a plant keeps from the things on the ground.</summary>
    private const float Clearance = 0.35f;

    /// <summary>Metres that a bush keeps from a pad for new land, or the bush would hide the hero on the pad.</summary>
    private const float Elbowroom = 1.9f;

    /// <summary>Metres. The second plant of a group stands no further than this from the first. Later ones may stand further out.</summary>
    private const float GroupReach = 0.6f;

    private const int MostTries = 6000;

    private readonly Dictionary<(string Land, bool IsLarge), List<(Mesh Mesh, Matrix4x4 Place)>> _meshes = [];

    public Mesh? Small(string land) => _meshes.TryGetValue((land, false), out var plants) ? MeshBuilder.Join("Plants " + land, plants) : null;
    public Mesh? Large(string land) => _meshes.TryGetValue((land, true), out var plants) ? MeshBuilder.Join("Bushes " + land, plants) : null;

    /// <param name="feet">Where things touch the ground.</param>
    /// <param name="marks">Where the pads for new land lie.</param>
    public static GroundPlants Strew(Terrain terrain, GroundShape[] feet, GroundShape[] marks, BakeCache cache)
    {
        var plants = new GroundPlants();
        // Places are found on the finished island, so that no flower moves when another land rises.
        var finished = terrain.Recipe.Whole;
        foreach (var scatter in terrain.Recipe.Scatter.Where(scatter => scatter.Models.Count > 0))
        {
            var layer = terrain.Recipe.Layers.FindIndex(layer => layer.Name == scatter.Layer);
            var random = new Random(scatter.Seed);
            var (left, group, first) = (scatter.Count, 0, Vector2.Zero);
            for (var tries = 0; tries < MostTries && left > 0; tries++)
            {
                var at = new Vector2(random.NextSingle(), random.NextSingle());
                at = group > 0 ? first + Around(at, group) : Anywhere(at, scatter, terrain.Recipe, tries);
                var (turn, size, model) = (random.NextSingle() * 360, scatter.Scale.At(random.NextSingle()), scatter.Models[random.Next(scatter.Models.Count)]);
                if (!IsInShape(scatter, at) || !finished.IsOpen(layer, at, scatter.Margin) || IsNear(feet, at, Clearance)
                    || IsLarge(model.PlainMesh) && IsNear(marks, at, Elbowroom))
                {
                    // The group ends here: better a small one than one that is pressed against a border.
                    group = 0;
                    continue;
                }
                left--;
                first = group == 0 ? at : first;
                group = (group + 1) % scatter.Together;
                if (terrain.IsOpen(layer, at, scatter.Margin))
                    plants.Add(terrain.Owner(at), model.ShadedMesh(cache), ModelBaker.Place(new Vector3(at.X, terrain.Height(at), at.Y), new Vector3(0, turn, 0), new Vector3(size)));
            }
        }
        return plants;
    }

    private static bool IsLarge(Mesh mesh) => mesh.Bounds.Max.Y > ShadowHeight;

    /// <summary>A random place on the whole map, or in the rectangle around a shape.</summary>
    private static Vector2 Anywhere(Vector2 chance, GroundScatter scatter, GroundRecipe ground, int turn)
    {
        if (scatter.Shape.Count == 0)
            return chance * ground.Size + ground.Corner;
        var (min, max) = scatter.Shape[turn % scatter.Shape.Count].Reach();
        return min + chance * (max - min);
    }

    private static bool IsInShape(GroundScatter scatter, Vector2 place) => scatter.Shape.Count == 0 || IsNear(CollectionsMarshal.AsSpan(scatter.Shape), place, 0);

    private static bool IsNear(ReadOnlySpan<GroundShape> shapes, Vector2 place, float distance)
    {
        foreach (ref readonly var shape in shapes)
        {
            if (shape.Distance(place) < distance)
                return true;
        }
        return false;
    }

    /// <summary>A random way from the first plant of a group to another one.</summary>
    private static Vector2 Around(Vector2 chance, int number)
    {
        var (sin, cos) = MathF.SinCos(chance.X * MathF.Tau);
        return new Vector2(cos, sin) * (GroupReach * MathF.Sqrt(number) * (0.5f + 0.5f * chance.Y));
    }

    private void Add(string land, Mesh mesh, Matrix4x4 place)
    {
        var group = (land, IsLarge(mesh));
        if (!_meshes.TryGetValue(group, out var plants))
            _meshes.Add(group, plants = []);
        plants.Add((mesh, place));
    }
}
