using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// Finds the bare shape of one mesh after another: faces share their corners, since neither shadows nor outlines need colours,
/// and each corner looks the way that all its faces look together.
/// </summary>
internal sealed class MeshHull
{
    private readonly Dictionary<(Vector3 Position, byte Joint), uint> _known = [];
    private readonly List<MeshVertex> _vertices = [];
    private readonly List<Vector3> _normals = [];
    private readonly List<uint> _places = [], _indices = [];

    public ReadOnlySpan<MeshVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>In the order that was asked for, so that slots hold here too.</summary>
    public ReadOnlySpan<uint> Indices => CollectionsMarshal.AsSpan(_indices);

    public void Wrap(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> order)
    {
        JoinCorners(vertices);
        _indices.Clear();
        var normals = CollectionsMarshal.AsSpan(_normals);
        for (var i = 0; i < order.Length; i++)
        {
            var corner = _places[(int)order[i]];
            _indices.Add(corner);
            var face = vertices[(int)order[i - i % 3]].Normal;
            ref var normal = ref normals[(int)corner];
            // Two triangles of one flat face must not count twice.
            if (Vector3.Dot(normal, face) < 0.99f * normal.Length() || normal == Vector3.Zero)
                normal += face;
        }
        for (var i = 0; i < _vertices.Count; i++)
            _vertices[i] = _vertices[i] with { Normal = Vectors.Direction(normals[i]) };
    }

    private void JoinCorners(ReadOnlySpan<MeshVertex> vertices)
    {
        _known.Clear();
        _vertices.Clear();
        _normals.Clear();
        _places.Clear();
        foreach (ref readonly var vertex in vertices)
        {
            ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(_known, (vertex.Position, vertex.Joint), out var isKnown);
            if (!isKnown)
            {
                place = (uint)_vertices.Count;
                _vertices.Add(vertex);
                _normals.Add(Vector3.Zero);
            }
            _places.Add(place);
        }
    }
}
