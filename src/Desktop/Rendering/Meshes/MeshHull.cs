using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// The bare shape of a mesh: faces share their corners, since neither shadows nor outlines need colours,
/// and each corner looks the way that all its faces look together.
/// </summary>
internal sealed class MeshHull
{
    private readonly List<MeshVertex> _vertices = [];
    private readonly uint[] _indices;

    /// <param name="order">The corners of its triangles.</param>
    public MeshHull(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> order)
    {
        var places = JoinCorners(vertices);
        var normals = new Vector3[_vertices.Count];
        _indices = new uint[order.Length];
        for (var i = 0; i < order.Length; i++)
        {
            var corner = _indices[i] = places[order[i]];
            var face = vertices[(int)order[i - i % 3]].Normal;
            ref var normal = ref normals[corner];
            // Two triangles of one flat face must not count twice.
            if (Vector3.Dot(normal, face) < 0.99f * normal.Length() || normal == Vector3.Zero)
                normal += face;
        }
        for (var i = 0; i < _vertices.Count; i++)
            _vertices[i] = _vertices[i] with { Normal = Vectors.Direction(normals[i]) };
    }

    public ReadOnlySpan<MeshVertex> Vertices => CollectionsMarshal.AsSpan(_vertices);

    /// <summary>In the order that was asked for, so that slots hold here too.</summary>
    public ReadOnlySpan<uint> Indices => _indices;

    /// <summary>Finds for each corner of a face the one that it shares with others.</summary>
    private uint[] JoinCorners(ReadOnlySpan<MeshVertex> vertices)
    {
        var known = new Dictionary<(Vector3 Position, byte Joint), uint>(vertices.Length / 3);
        var places = new uint[vertices.Length];
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(known, (vertex.Position, vertex.Joint), out var isKnown);
            if (!isKnown)
            {
                place = (uint)_vertices.Count;
                _vertices.Add(vertex);
            }
            places[i] = place;
        }
        return places;
    }
}
