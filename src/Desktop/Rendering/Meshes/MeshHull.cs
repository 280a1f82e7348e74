using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>The bare shape of a mesh, for shadows and outlines. Its faces share their corners, as they need no colours.</summary>
internal sealed class MeshHull
{
    /// <param name="order">The corners of the mesh's triangles.</param>
    /// <param name="shadow">The corners of the triangles for its shadow, which are put behind the others.</param>
    public MeshHull(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> order, ReadOnlySpan<uint> shadow)
    {
        var places = new uint[vertices.Length];
        Vertices = JoinCorners(vertices, places);
        Indices = new uint[order.Length + shadow.Length];
        var normals = new Vector3[Vertices.Length];
        for (var i = 0; i < order.Length; i++)
        {
            var corner = Indices[i] = places[order[i]];
            var face = vertices[(int)order[i - i % 3]].Normal;
            ref var normal = ref normals[corner];
            // Two triangles of one flat face must not count twice.
            if (Vector3.Dot(normal, face) < 0.99f * normal.Length() || normal == Vector3.Zero)
                normal += face;
        }
        for (var i = 0; i < shadow.Length; i++)
            Indices[order.Length + i] = places[shadow[i]];
        for (var i = 0; i < Vertices.Length; i++)
            Vertices[i] = Vertices[i] with { Normal = Vectors.Direction(normals[i]) };
    }

    public MeshVertex[] Vertices { get; }

    /// <summary>The corners in the order of the mesh, so that the slots of the mesh hold for the hull, too.</summary>
    public uint[] Indices { get; }

    /// <summary>Joins corners that lie at the same place and follow the same joint. <paramref name="places"/> gets the new number of each corner.</summary>
    private static MeshVertex[] JoinCorners(ReadOnlySpan<MeshVertex> vertices, Span<uint> places)
    {
        var joined = new List<MeshVertex>();
        var known = new Dictionary<(Vector3 Position, byte Joint), uint>(vertices.Length / 3);
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            ref var place = ref CollectionsMarshal.GetValueRefOrAddDefault(known, (vertex.Position, vertex.Joint), out var isKnown);
            if (!isKnown)
            {
                place = (uint)joined.Count;
                joined.Add(vertex);
            }
            places[i] = place;
        }
        return [.. joined];
    }
}
