using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The triangles of a mesh in nested boxes, so that a ray has to be compared with only a few of them.</summary>
internal sealed class TriangleTree
{
    private const int FewTriangles = 4;
    private readonly Triangle[] _triangles;
    private readonly List<Node> _nodes = [];

    public TriangleTree(Mesh mesh)
    {
        _triangles = new Triangle[mesh.Indices.Length / 3];
        for (var i = 0; i < _triangles.Length; i++)
            _triangles[i] = new Triangle(Corner(i * 3), Corner(i * 3 + 1), Corner(i * 3 + 2));
        if (_triangles.Length > 0)
            Build(0, _triangles.Length);

        Vector3 Corner(int index) => mesh.Vertices[mesh.Indices[index]].Position;
    }

    public ReadOnlySpan<Triangle> Triangles => _triangles;

    public bool Raycast(Vector3 from, Vector3 direction, float length, out float distance, out Vector3 normal)
    {
        (distance, normal) = (length, default);
        var isHit = false;
        for (var at = 0; at < _nodes.Count;)
        {
            var node = _nodes[at];
            var (start, end) = (0f, distance);
            if (!node.Bounds.Cut(from, direction, ref start, ref end))
            {
                at = node.Next;
                continue;
            }
            foreach (ref readonly var triangle in _triangles.AsSpan(node.Start, node.Count))
            {
                if (!triangle.Raycast(from, direction, distance, out var nearer, out var facing))
                    continue;
                (distance, normal, isHit) = (nearer, facing, true);
            }
            at++;
        }
        return isHit;
    }

    /// <summary>Appends the numbers of the triangles whose boxes touch the area.</summary>
    public void Find(in Bounds area, List<int> found)
    {
        for (var at = 0; at < _nodes.Count;)
        {
            var node = _nodes[at];
            if (!node.Bounds.Overlaps(area))
            {
                at = node.Next;
                continue;
            }
            for (var i = node.Start; i < node.Start + node.Count; i++)
            {
                if (_triangles[i].Bounds.Overlaps(area))
                    found.Add(i);
            }
            at++;
        }
    }

    private void Build(int start, int count)
    {
        var bounds = _triangles[start].Bounds;
        foreach (ref readonly var triangle in _triangles.AsSpan(start, count))
            bounds = bounds.Include(triangle.Bounds);
        var at = _nodes.Count;
        var isLeaf = count <= FewTriangles;
        _nodes.Add(new Node(bounds, start, isLeaf ? count : 0, 0));
        if (!isLeaf)
        {
            var size = bounds.Size;
            var axis = size.X >= size.Y && size.X >= size.Z ? 0 : size.Y >= size.Z ? 1 : 2;
            _triangles.AsSpan(start, count).Sort((a, b) => a.Bounds.Center[axis].CompareTo(b.Bounds.Center[axis]));
            Build(start, count / 2);
            Build(start + count / 2, count - count / 2);
        }
        _nodes[at] = _nodes[at] with { Next = _nodes.Count };
    }

    /// <summary>A box around triangles. The smaller boxes in it follow it in the list, up to the index <paramref name="Next"/>.</summary>
    private readonly record struct Node(Bounds Bounds, int Start, int Count, int Next);
}
