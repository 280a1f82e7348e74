using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Tidemark.Engine;

/// <summary>
/// Tells how far short rays get among triangles that stop them from either side. A model takes a hundred thousand of them, so
/// it looks for nothing else, and at eight triangles at a time.
/// </summary>
internal sealed class ShadeTree
{
    private readonly List<Node> _nodes = [];
    private readonly List<Pack> _packs = [];

    public ShadeTree(List<MeshVertex> vertices, List<uint> indices)
    {
        var triangles = new Triangle[indices.Count / 3];
        for (var i = 0; i < triangles.Length; i++)
            triangles[i] = new Triangle(Point(i * 3), Point(i * 3 + 1), Point(i * 3 + 2));
        if (triangles.Length > 0)
            Sort(triangles);

        Vector3 Point(int index) => vertices[(int)indices[index]].Position;
    }

    private readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C)
    {
        public float Middle(int axis) => A[axis] + B[axis] + C[axis];
    }

    /// <param name="Pack">The triangles in it; -1 for a box that holds two others: the next one, and the one at <paramref name="Other"/>.</param>
    private readonly record struct Node(Vector3 Min, Vector3 Max, int Pack, int Other);

    /// <summary>How far a ray gets, at most the given length.</summary>
    public float Reach(Vector3 from, Vector3 way, float length)
    {
        if (_nodes.Count == 0)
            return length;
        Span<int> waiting = stackalloc int[64];
        var count = 1;
        waiting[0] = 0;
        var inverse = Vector3.One / way;
        ReadOnlySpan<Node> nodes = CollectionsMarshal.AsSpan(_nodes);
        ReadOnlySpan<Pack> packs = CollectionsMarshal.AsSpan(_packs);
        while (count > 0)
        {
            var index = waiting[--count];
            ref readonly var node = ref nodes[index];
            Vector3 one = (node.Min - from) * inverse, other = (node.Max - from) * inverse;
            Vector3 near = Vector3.Min(one, other), far = Vector3.Max(one, other);
            if (MathF.Max(0, MathF.Max(near.X, MathF.Max(near.Y, near.Z))) > MathF.Min(length, MathF.Min(far.X, MathF.Min(far.Y, far.Z))))
                continue;
            if (node.Pack >= 0)
            {
                length = packs[node.Pack].Reach(from, way, length);
                continue;
            }
            waiting[count++] = node.Other;
            waiting[count++] = index + 1;
        }
        return length;
    }

    private void Sort(Span<Triangle> triangles)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var triangle in triangles)
        {
            min = Vector3.Min(min, Vector3.Min(triangle.A, Vector3.Min(triangle.B, triangle.C)));
            max = Vector3.Max(max, Vector3.Max(triangle.A, Vector3.Max(triangle.B, triangle.C)));
        }
        if (triangles.Length <= Pack.Size)
        {
            _nodes.Add(new Node(min, max, _packs.Count, 0));
            _packs.Add(new Pack(triangles));
            return;
        }
        var size = max - min;
        var axis = size.X > size.Y ? size.X > size.Z ? 0 : 2 : size.Y > size.Z ? 1 : 2;
        triangles.Sort((one, other) => one.Middle(axis).CompareTo(other.Middle(axis)));
        var own = _nodes.Count;
        _nodes.Add(default);
        // Whole packs, except for the last one.
        var half = (triangles.Length / 2 + Pack.Size - 1) / Pack.Size * Pack.Size;
        Sort(triangles[..half]);
        _nodes[own] = new Node(min, max, -1, _nodes.Count);
        Sort(triangles[half..]);
    }

    /// <summary>Eight triangles side by side; places that stay empty hold triangles without area, which stop nothing.</summary>
    private readonly struct Pack
    {
        public const int Size = 8;

        private readonly Vector256<float> _ax, _ay, _az, _bx, _by, _bz, _cx, _cy, _cz;

        public Pack(ReadOnlySpan<Triangle> triangles)
        {
            Span<float> lanes = stackalloc float[9 * Size];
            for (var i = 0; i < triangles.Length; i++)
            {
                Vector3 corner = triangles[i].A, b = triangles[i].B - corner, c = triangles[i].C - corner;
                for (var axis = 0; axis < 3; axis++)
                    (lanes[axis * Size + i], lanes[(axis + 3) * Size + i], lanes[(axis + 6) * Size + i]) = (corner[axis], b[axis], c[axis]);
            }
            var vectors = MemoryMarshal.Cast<float, Vector256<float>>(lanes);
            (_ax, _ay, _az, _bx, _by, _bz, _cx, _cy, _cz) =
                (vectors[0], vectors[1], vectors[2], vectors[3], vectors[4], vectors[5], vectors[6], vectors[7], vectors[8]);
        }

        public float Reach(Vector3 from, Vector3 way, float length)
        {
            Vector256<float> wx = Vector256.Create(way.X), wy = Vector256.Create(way.Y), wz = Vector256.Create(way.Z);
            Vector256<float> px = wy * _cz - wz * _cy, py = wz * _cx - wx * _cz, pz = wx * _cy - wy * _cx;
            var determinant = _bx * px + _by * py + _bz * pz;
            var inverse = Vector256<float>.One / determinant;
            Vector256<float> ox = Vector256.Create(from.X) - _ax, oy = Vector256.Create(from.Y) - _ay, oz = Vector256.Create(from.Z) - _az;
            var u = (ox * px + oy * py + oz * pz) * inverse;
            Vector256<float> qx = oy * _bz - oz * _by, qy = oz * _bx - ox * _bz, qz = ox * _by - oy * _bx;
            var v = (wx * qx + wy * qy + wz * qz) * inverse;
            var distance = (_cx * qx + _cy * qy + _cz * qz) * inverse;
            // Comparisons with the results of a division by nothing are false.
            var meets = Vector256.GreaterThanOrEqual(u, Vector256<float>.Zero) & Vector256.GreaterThanOrEqual(v, Vector256<float>.Zero)
                & Vector256.LessThanOrEqual(u + v, Vector256<float>.One) & Vector256.GreaterThan(distance, Vector256.Create(1e-4f))
                & Vector256.LessThan(distance, Vector256.Create(length));
            if (meets == Vector256<float>.Zero)
                return length;
            var reached = Vector256.ConditionalSelect(meets, distance, Vector256.Create(length));
            var half = Vector128.Min(reached.GetLower(), reached.GetUpper());
            return MathF.Min(MathF.Min(half[0], half[1]), MathF.Min(half[2], half[3]));
        }
    }
}
