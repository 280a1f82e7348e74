using System.Numerics;

namespace Tidemark.Benchmarks.Grove;

/// <summary>The shapes of the things in the grove.</summary>
internal static class GroveShapes
{
    public static Mesh Ground()
    {
        var mesh = new GroveMesh();
        for (var tile = 0; tile < 400; tile++)
        {
            var (column, row) = (tile % 20, tile / 20);
            var corner = new Vector3(-80 + 8 * column, 0, -80 + 8 * row);
            var color = (column + row) % 2 == 0 ? new Vector3(112, 150, 78) : new Vector3(104, 142, 72);
            var (east, south) = (new Vector3(8, 0, 0), new Vector3(0, 0, 8));
            mesh.Add(corner, corner + south, corner + east, color);
            mesh.Add(corner + east, corner + south, corner + east + south, color);
        }
        return mesh.Build("Ground");
    }

    public static Mesh Tree()
    {
        var mesh = new GroveMesh { IsShaded = true };
        mesh.Turn(6, new Vector3(110, 78, 52), new Vector2(0.22f, 0), new Vector2(0.15f, 1.3f));
        for (var tier = 0; tier < 3; tier++)
        {
            var (radius, foot) = (1.35f - 0.32f * tier, 0.9f + 1.05f * tier);
            mesh.Turn(16, new Vector3(62 + 11 * tier, 118 + 14 * tier, 58 + 7 * tier),
                new Vector2(0, foot + 0.15f), new Vector2(radius, foot), new Vector2(0.62f * radius, foot + 0.6f), new Vector2(0.3f * radius, foot + 1.1f), new Vector2(0, foot + 1.6f));
        }
        return mesh.Build("Tree");
    }

    /// <summary>A ball of twenty faces, each cut into four, flattened and dented.</summary>
    public static Mesh Rock()
    {
        var mesh = new GroveMesh { IsShaded = true };
        var golden = (1 + MathF.Sqrt(5)) / 2;
        // Twelve corners: three golden rectangles that stand across each other.
        var corners = new List<Vector3>();
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            foreach (var end in (ReadOnlySpan<float>)[-golden, golden])
                corners.AddRange([new Vector3(side, end, 0), new Vector3(0, side, end), new Vector3(end, 0, side)]);
        }
        for (var a = 0; a < corners.Count; a++)
        {
            for (var b = a + 1; b < corners.Count; b++)
            {
                for (var c = b + 1; c < corners.Count; c++)
                {
                    if (AreNeighbours(corners[a], corners[b]) && AreNeighbours(corners[b], corners[c]) && AreNeighbours(corners[c], corners[a]))
                        AddFace(mesh, corners[a], corners[b], corners[c]);
                }
            }
        }
        return mesh.Build("Rock");

        static bool AreNeighbours(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < 2.1f;
    }

    private static void AddFace(GroveMesh mesh, Vector3 a, Vector3 b, Vector3 c)
    {
        if (Vector3.Dot(Vector3.Cross(b - a, c - a), a) < 0)
            (b, c) = (c, b);
        var (ab, bc, ca) = ((a + b) / 2, (b + c) / 2, (c + a) / 2);
        foreach (var (u, v, w) in (ReadOnlySpan<(Vector3, Vector3, Vector3)>)[(a, ab, ca), (b, bc, ab), (c, ca, bc), (ab, bc, ca)])
            mesh.Add(Dent(u), Dent(v), Dent(w), new Vector3(128, 126, 120));
    }

    private static Vector3 Dent(Vector3 corner)
    {
        var v = Vector3.Normalize(corner);
        return v * new Vector3(1, 0.7f, 1) * (1 + 0.12f * MathF.Sin(5 * v.X + 3 * v.Y + 7 * v.Z));
    }
}
