using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Tidemark.Engine;

/// <summary>Tells how far a ray gets among triangles. A model takes many thousand rays, so eight boxes or triangles are tested at a time.</summary>
internal sealed class ShadeTree
{
    private const int Wide = 8;

    /// <summary>Metres by which boxes are larger than their content, so that rays along their faces meet them.</summary>
    private const float Hair = 1e-5f;

    /// <summary>Stands for an infinite slope, since infinity times a distance of 0 is not a number.</summary>
    private const float Steepest = 1e30f;

    private readonly List<Boxes> _nodes = [];

    /// <summary>What the boxes of each node hold: the index of another node, or <c>~index</c> of a pack of triangles.</summary>
    private readonly List<int> _held = [];
    private readonly List<Pack> _packs = [];

    public ShadeTree(List<MeshVertex> vertices, List<uint> indices)
    {
        var triangles = new Triangle[indices.Count / 3];
        for (var i = 0; i < triangles.Length; i++)
            triangles[i] = new Triangle(Point(i * 3), Point(i * 3 + 1), Point(i * 3 + 2));
        if (triangles.Length > 0)
            AddNode(triangles);

        Vector3 Point(int index) => vertices[(int)indices[index]].Position;
    }

    private readonly record struct Triangle(Vector3 A, Vector3 B, Vector3 C)
    {
        public float Middle(int axis) => A[axis] + B[axis] + C[axis];
    }

    private readonly record struct Boxes(
        Vector256<float> MinX, Vector256<float> MinY, Vector256<float> MinZ, Vector256<float> MaxX, Vector256<float> MaxY, Vector256<float> MaxZ);

    /// <summary>How far a ray gets, at most the given length.</summary>
    /// <param name="isStopEnough">Whether to look no further once anything stops the ray, even if something else is nearer.</param>
    public float Reach(Vector3 from, Vector3 way, float length, bool isStopEnough = false)
    {
        if (_nodes.Count == 0)
            return length;
        Span<int> waiting = stackalloc int[128];
        var count = 1;
        waiting[0] = 0;
        var slope = Vector3.Clamp(Vector3.One / way, new Vector3(-Steepest), new Vector3(Steepest));
        Vector256<float> sx = Vector256.Create(slope.X), sy = Vector256.Create(slope.Y), sz = Vector256.Create(slope.Z);
        Vector256<float> fx = Vector256.Create(from.X), fy = Vector256.Create(from.Y), fz = Vector256.Create(from.Z);
        var whole = length;
        while (count > 0 && !(isStopEnough && length < whole))
        {
            var next = waiting[--count];
            if (next < 0)
            {
                length = CollectionsMarshal.AsSpan(_packs)[~next].Reach(from, way, length);
                continue;
            }
            ref readonly var boxes = ref CollectionsMarshal.AsSpan(_nodes)[next];
            Vector256<float> ax = (boxes.MinX - fx) * sx, ay = (boxes.MinY - fy) * sy, az = (boxes.MinZ - fz) * sz;
            Vector256<float> bx = (boxes.MaxX - fx) * sx, by = (boxes.MaxY - fy) * sy, bz = (boxes.MaxZ - fz) * sz;
            var near = Largest(Vector256<float>.Zero, Vector256.MinNative(ax, bx), Vector256.MinNative(ay, by), Vector256.MinNative(az, bz));
            var far = Smallest(Vector256.Create(length), Vector256.MaxNative(ax, bx), Vector256.MaxNative(ay, by), Vector256.MaxNative(az, bz));
            for (var met = Vector256.LessThanOrEqual(near, far).ExtractMostSignificantBits(); met != 0; met &= met - 1)
                waiting[count++] = _held[next * Wide + BitOperations.TrailingZeroCount(met)];
        }
        return length;
    }

    private static Vector256<float> Largest(Vector256<float> a, Vector256<float> b, Vector256<float> c, Vector256<float> d) =>
        Vector256.MaxNative(Vector256.MaxNative(a, b), Vector256.MaxNative(c, d));

    private static Vector256<float> Smallest(Vector256<float> a, Vector256<float> b, Vector256<float> c, Vector256<float> d) =>
        Vector256.MinNative(Vector256.MinNative(a, b), Vector256.MinNative(c, d));

    private int AddNode(Span<Triangle> triangles)
    {
        var node = _nodes.Count;
        _nodes.Add(default);
        CollectionsMarshal.SetCount(_held, _held.Count + Wide);
        Span<float> sides = stackalloc float[6 * Wide];
        // Boxes that the node does not use stay endlessly far away, where no ray meets them.
        sides.Fill(float.PositiveInfinity);
        Divide(triangles, node, 0, Wide, sides);
        var vectors = MemoryMarshal.Cast<float, Vector256<float>>(sides);
        _nodes[node] = new Boxes(vectors[0], vectors[1], vectors[2], vectors[3], vectors[4], vectors[5]);
        return node;
    }

    /// <summary>Spreads triangles over the free boxes of a node, so that triangles near each other share a box.</summary>
    private void Divide(Span<Triangle> triangles, int node, int first, int free, Span<float> sides)
    {
        Vector3 min = new(float.MaxValue), max = new(float.MinValue);
        foreach (ref readonly var triangle in triangles)
        {
            min = Vector3.Min(min, Vector3.Min(triangle.A, Vector3.Min(triangle.B, triangle.C)));
            max = Vector3.Max(max, Vector3.Max(triangle.A, Vector3.Max(triangle.B, triangle.C)));
        }
        if (free == 1 || triangles.Length <= Pack.Size)
        {
            for (var axis = 0; axis < 3; axis++)
                (sides[axis * Wide + first], sides[(axis + 3) * Wide + first]) = (min[axis] - Hair, max[axis] + Hair);
            _held[node * Wide + first] = triangles.Length <= Pack.Size ? AddPack(triangles) : AddNode(triangles);
            return;
        }
        var size = max - min;
        var longest = size.X > size.Y ? size.X > size.Z ? 0 : 2 : size.Y > size.Z ? 1 : 2;
        triangles.Sort((one, other) => one.Middle(longest).CompareTo(other.Middle(longest)));
        // The first half fills whole packs, so that only the last pack has unused places.
        var half = (triangles.Length / 2 + Pack.Size - 1) / Pack.Size * Pack.Size;
        Divide(triangles[..half], node, first, free / 2, sides);
        Divide(triangles[half..], node, first + free / 2, free / 2, sides);
    }

    private int AddPack(Span<Triangle> triangles)
    {
        _packs.Add(new Pack(triangles));
        return ~(_packs.Count - 1);
    }

    /// <summary>Up to eight triangles that are tested together. Unused places hold triangles without area, which stop no ray.</summary>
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
            // Where the determinant is 0, at least one of these comparisons is false, so a triangle without area stops no ray.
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
