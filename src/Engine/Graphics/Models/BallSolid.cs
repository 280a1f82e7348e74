using System.Numerics;

namespace Tidemark.Engine;

/// <summary>A ball of triangles, with random bumps and a flat bottom if wanted.</summary>
public sealed class BallSolid : Solid
{
    private static readonly Vector3[] Corners = IcosahedronCorners();

    private static readonly int[][] Triangles =
    [
        [0, 11, 5], [0, 5, 1], [0, 1, 7], [0, 7, 10], [0, 10, 11], [1, 5, 9], [5, 11, 4], [11, 10, 2], [10, 7, 6], [7, 1, 8],
        [3, 9, 4], [3, 4, 2], [3, 2, 6], [3, 6, 8], [3, 8, 9], [4, 9, 5], [2, 4, 11], [6, 2, 10], [8, 6, 7], [9, 8, 1],
    ];

    /// <summary>One radius, or one each for x, y and z.</summary>
    [field: Authored(IsMain = true)] public Vector3 Radius { get; private set; } = new(0.5f);

    /// <summary>How fine the ball is, from 0 to 3: at 0 it has 20 triangles, with each further step four times as many.</summary>
    [field: Authored] public int Detail { get; private set; } = 1;
    [field: Authored] public float Noise { get; private set; }

    /// <summary>The height of the flat bottom. Corners that would lie lower are raised to it.</summary>
    [field: Authored] public float? Floor { get; private set; }

    internal override SolidShape Build(Random random)
    {
        var shape = new SolidShape();
        shape.Points.AddRange(Corners);
        shape.Faces.AddRange(Triangles);
        for (var level = 0; level < Math.Min(Detail, 3); level++)
            Split(shape);
        for (var i = 0; i < shape.Points.Count; i++)
        {
            var point = Vector3.Normalize(shape.Points[i]) * Radius * (1 + Noise * (random.NextSingle() * 2 - 1));
            if (Floor is { } floor)
                point.Y = MathF.Max(point.Y, floor);
            shape.Points[i] = point;
        }
        return shape;
    }

    /// <summary>Divides each triangle into four.</summary>
    private static void Split(SolidShape shape)
    {
        var middles = new Dictionary<(int, int), int>();
        int[][] faces = [.. shape.Faces];
        shape.Faces.Clear();
        foreach (var face in faces)
        {
            int ab = Middle(face[0], face[1]), bc = Middle(face[1], face[2]), ca = Middle(face[2], face[0]);
            shape.Faces.AddRange([[face[0], ab, ca], [face[1], bc, ab], [face[2], ca, bc], [ab, bc, ca]]);
        }

        int Middle(int a, int b)
        {
            var edge = (Math.Min(a, b), Math.Max(a, b));
            if (!middles.TryGetValue(edge, out var middle))
            {
                shape.Points.Add(Vector3.Normalize(shape.Points[a]) + Vector3.Normalize(shape.Points[b]));
                middles.Add(edge, middle = shape.Points.Count - 1);
            }
            return middle;
        }
    }

    private static Vector3[] IcosahedronCorners()
    {
        var golden = (1 + MathF.Sqrt(5)) / 2;
        return
        [
            new(-1, golden, 0), new(1, golden, 0), new(-1, -golden, 0), new(1, -golden, 0), new(0, -1, golden), new(0, 1, golden),
            new(0, -1, -golden), new(0, 1, -golden), new(golden, 0, -1), new(golden, 0, 1), new(-golden, 0, -1), new(-golden, 0, 1),
        ];
    }
}
