using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Bakes into the alpha of each corner how open the space in front of it is, so that creases are darker.</summary>
internal static class AmbientShade
{
    private const int Rays = 40;

    /// <summary>Metres. Faces further away from a corner do not darken it.</summary>
    private const float Reach = 1.6f;

    /// <summary>The least light of a corner, so that creases stay readable instead of black.</summary>
    private const float Darkest = 0.35f;

    private static readonly Vector3[] Directions = SpreadDirections();

    /// <param name="hasGround">Whether ground at height 0 darkens the corners near it.</param>
    public static void Bake(MeshBuilder mesh, bool hasGround, ParallelOptions cores)
    {
        var tree = new ShadeTree(mesh.Vertices, mesh.Indices);
        Parallel.For(0, mesh.Vertices.Count, cores, index =>
        {
            // This writes into the list itself, which must not grow meanwhile.
            ref var vertex = ref System.Runtime.InteropServices.CollectionsMarshal.AsSpan(mesh.Vertices)[index];
            var open = MathF.Min(1, MathF.Pow(Openness(tree, vertex.Position, vertex.Normal, hasGround), 0.7f) * 1.12f);
            vertex.Color = vertex.Color with { A = (byte)(float.Lerp(Darkest, 1, open) * 255 + 0.5f) };
        });
    }

    /// <summary>Whether one of several rays from a point in front of a face gets as far as the given length.</summary>
    public static bool SeesOut(ShadeTree tree, Vector3 origin, Vector3 normal, float length)
    {
        var (tangent, other) = WaysAlong(normal);
        // Every third direction is enough, as this is asked for many points of the same face.
        for (var i = 0; i < Rays; i += 3)
        {
            var direction = Directions[i];
            if (tree.Reach(origin, tangent * direction.X + other * direction.Y + normal * direction.Z, length, isStopEnough: true) >= length)
                return true;
        }
        return false;
    }

    private static float Openness(ShadeTree tree, Vector3 position, Vector3 normal, bool hasGround)
    {
        var origin = position + normal * 0.015f;
        var (tangent, other) = WaysAlong(normal);
        var open = 0f;
        foreach (var direction in Directions)
        {
            var ray = tangent * direction.X + other * direction.Y + normal * direction.Z;
            var reach = Reach;
            if (hasGround && ray.Y < -0.01f)
                reach = MathF.Min(reach, MathF.Max(0, origin.Y) / -ray.Y);
            open += tree.Reach(origin, ray, reach) / Reach;
        }
        return open / Rays;
    }

    private static (Vector3 Tangent, Vector3 Other) WaysAlong(Vector3 normal)
    {
        var tangent = Vector3.Normalize(Vector3.Cross(MathF.Abs(normal.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY, normal));
        return (tangent, Vector3.Cross(normal, tangent));
    }

    /// <summary>Directions in a spiral around +z. They are not random, so that equal corners get equal shade.</summary>
    private static Vector3[] SpreadDirections()
    {
        const float GoldenAngle = 2.399963f;
        var directions = new Vector3[Rays];
        for (var i = 0; i < Rays; i++)
        {
            var radius = MathF.Sqrt((i + 0.5f) / Rays);
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            directions[i] = new Vector3(cos * radius, sin * radius, MathF.Sqrt(1 - radius * radius));
        }
        return directions;
    }
}
