using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Takes away faces that lie inside other parts of a model, where nobody sees them.</summary>
internal static class HiddenFaces
{
    /// <summary>Metres. A face stays if a ray from it gets so far, so the inner walls of a house stay.</summary>
    private const float Reach = 1;

    /// <summary>Metres between the points of a face from which rays start, at most.</summary>
    private const float Spacing = 0.08f;
    private const int FewestSteps = 5;
    private const int MostSteps = 12;

    /// <summary>Metres in front of the face at which the rays start.</summary>
    private const float Ahead = 0.002f;

    /// <summary>Of 255. A face with more ambient light at a corner stays without a test.</summary>
    private const byte OpenLight = 178;

    /// <param name="mesh">A model that <see cref="AmbientShade"/> has shaded.</param>
    public static void Remove(MeshBuilder mesh, ParallelOptions cores)
    {
        var isHidden = new bool[mesh.Indices.Count / 3];
        // Only parts on the same joint hide a face for good: one on another joint may move away.
        foreach (var joint in Enumerable.Range(0, isHidden.Length).GroupBy(face => mesh.Vertices[(int)mesh.Indices[face * 3]].Joint))
        {
            var faces = joint.ToArray();
            var tree = new ShadeTree(mesh.Vertices, [.. faces.SelectMany(face => mesh.Indices.GetRange(face * 3, 3))]);
            Parallel.ForEach(faces, cores, face => isHidden[face] = IsHidden(tree, mesh, face));
        }
        if (isHidden.Contains(true))
            Keep(mesh, face => !isHidden[face]);
    }

    private static bool IsHidden(ShadeTree tree, MeshBuilder mesh, int face)
    {
        var (first, second, third) = (Corner(0), Corner(1), Corner(2));
        Vector3 a = first.Position, b = second.Position, c = third.Position;
        var longest = MathF.Max(Vector3.Distance(a, b), MathF.Max(Vector3.Distance(b, c), Vector3.Distance(c, a)));
        var steps = Math.Clamp((int)MathF.Ceiling(longest / Spacing), FewestSteps, MostSteps);
        if (longest > Spacing * MostSteps || Math.Max(first.Color.A, Math.Max(second.Color.A, third.Color.A)) > OpenLight)
            return false;
        for (var i = 0; i <= steps; i++)
        {
            for (var j = 0; j <= steps - i; j++)
            {
                // No ray starts at an edge, where the face may touch the part that hides it.
                var (u, v) = (float.Lerp(1 / 3f, (float)i / steps, 0.98f), float.Lerp(1 / 3f, (float)j / steps, 0.98f));
                if (AmbientShade.SeesOut(tree, a + (b - a) * u + (c - a) * v + first.Normal * Ahead, first.Normal, Reach))
                    return false;
            }
        }
        return true;

        MeshVertex Corner(int number) => mesh.Vertices[(int)mesh.Indices[face * 3 + number]];
    }

    private static void Keep(MeshBuilder mesh, Func<int, bool> isKept)
    {
        var (vertices, indices) = (mesh.Vertices.ToArray(), mesh.Indices.ToArray());
        var moved = new int[vertices.Length];
        Array.Fill(moved, -1);
        mesh.Vertices.Clear();
        mesh.Indices.Clear();
        for (var i = 0; i < indices.Length; i++)
        {
            if (!isKept(i / 3))
                continue;
            ref var place = ref moved[indices[i]];
            if (place < 0)
            {
                place = mesh.Vertices.Count;
                mesh.Vertices.Add(vertices[indices[i]]);
            }
            mesh.Indices.Add((uint)place);
        }
    }
}
