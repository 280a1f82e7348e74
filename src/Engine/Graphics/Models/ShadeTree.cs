using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// Tells how far short rays get among triangles that stop them from either side. A model takes a hundred thousand of them, so
/// it looks for nothing else.
/// </summary>
internal sealed class ShadeTree
{
    private const int MostInLeaf = 6;

    private readonly Triangle[] _triangles;
    private readonly List<Node> _boxes = [];

    public ShadeTree(IReadOnlyList<MeshVertex> vertices, IReadOnlyList<uint> indices)
    {
        _triangles = new Triangle[indices.Count / 3];
        for (var i = 0; i < _triangles.Length; i++)
        {
            Vector3 a = Point(i * 3), b = Point(i * 3 + 1), c = Point(i * 3 + 2);
            _triangles[i] = new Triangle(a, b - a, c - a);
        }
        if (_triangles.Length > 0)
            Sort(0, _triangles.Length);

        Vector3 Point(int index) => vertices[(int)indices[index]].Position;
    }

    private readonly record struct Triangle(Vector3 Corner, Vector3 Edge1, Vector3 Edge2);

    /// <param name="Count">None for a box that holds two others: the next one, and the one at <paramref name="Start"/>.</param>
    private readonly record struct Node(Vector3 Min, Vector3 Max, int Start, int Count);

    /// <summary>How far a ray gets, at most the given length.</summary>
    public float Reach(Vector3 from, Vector3 way, float length)
    {
        if (_boxes.Count == 0)
            return length;
        Span<int> waiting = stackalloc int[64];
        var count = 1;
        waiting[0] = 0;
        var inverse = Vector3.One / way;
        var boxes = System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_boxes);
        while (count > 0)
        {
            var index = waiting[--count];
            ref readonly var box = ref boxes[index];
            Vector3 one = (box.Min - from) * inverse, other = (box.Max - from) * inverse;
            Vector3 near = Vector3.Min(one, other), far = Vector3.Max(one, other);
            if (MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) > MathF.Min(length, MathF.Min(far.X, MathF.Min(far.Y, far.Z))))
                continue;
            if (box.Count == 0)
            {
                waiting[count++] = box.Start;
                waiting[count++] = index + 1;
                continue;
            }
            foreach (ref readonly var triangle in _triangles.AsSpan(box.Start, box.Count))
                length = MathF.Min(length, Meet(triangle, from, way));
        }
        return length;
    }

    private static float Meet(in Triangle triangle, Vector3 from, Vector3 way)
    {
        var p = Vector3.Cross(way, triangle.Edge2);
        var determinant = Vector3.Dot(triangle.Edge1, p);
        if (MathF.Abs(determinant) < 1e-9f)
            return float.MaxValue;
        var offset = from - triangle.Corner;
        var u = Vector3.Dot(offset, p) / determinant;
        if (u is < 0 or > 1)
            return float.MaxValue;
        var q = Vector3.Cross(offset, triangle.Edge1);
        var v = Vector3.Dot(way, q) / determinant;
        if (v < 0 || u + v > 1)
            return float.MaxValue;
        var distance = Vector3.Dot(triangle.Edge2, q) / determinant;
        return distance > 1e-4f ? distance : float.MaxValue;
    }

    private void Sort(int start, int count)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var triangle in _triangles.AsSpan(start, count))
        {
            Vector3 a = triangle.Corner, b = a + triangle.Edge1, c = a + triangle.Edge2;
            min = Vector3.Min(min, Vector3.Min(a, Vector3.Min(b, c)));
            max = Vector3.Max(max, Vector3.Max(a, Vector3.Max(b, c)));
        }
        if (count <= MostInLeaf)
        {
            _boxes.Add(new Node(min, max, start, count));
            return;
        }
        var size = max - min;
        var axis = size.X > size.Y ? size.X > size.Z ? 0 : 2 : size.Y > size.Z ? 1 : 2;
        _triangles.AsSpan(start, count).Sort((one, other) => Middle(one).CompareTo(Middle(other)));
        var own = _boxes.Count;
        _boxes.Add(default);
        Sort(start, count / 2);
        _boxes[own] = new Node(min, max, _boxes.Count, 0);
        Sort(start + count / 2, count - count / 2);

        float Middle(in Triangle triangle) => 3 * triangle.Corner[axis] + triangle.Edge1[axis] + triangle.Edge2[axis];
    }
}
