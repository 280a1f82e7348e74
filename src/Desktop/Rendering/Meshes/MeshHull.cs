using System.Numerics;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// The bare shape of a mesh: faces share their corners, since neither shadows nor outlines need colours, and each corner looks
/// the way that all its faces look together.
/// </summary>
internal sealed class MeshHull
{
    public MeshHull(Mesh mesh, uint[] order)
    {
        var known = new Dictionary<(Vector3 Position, byte Joint), int>();
        var normals = new List<Vector3>();
        var places = new int[mesh.Vertices.Length];
        for (var i = 0; i < places.Length; i++)
        {
            var vertex = mesh.Vertices[i];
            if (!known.TryGetValue((vertex.Position, vertex.Joint), out places[i]))
            {
                known.Add((vertex.Position, vertex.Joint), places[i] = Vertices.Count);
                Vertices.Add(vertex);
                normals.Add(Vector3.Zero);
            }
        }
        var indices = new List<uint>(order.Length);
        for (var i = 0; i + 2 < order.Length; i += 3)
        {
            var (a, b, c) = (places[order[i]], places[order[i + 1]], places[order[i + 2]]);
            indices.AddRange([(uint)a, (uint)b, (uint)c]);
            var face = mesh.Vertices[order[i]].Normal;
            // Two triangles of one flat face must not count twice.
            foreach (var corner in (ReadOnlySpan<int>)[a, b, c])
            {
                if (Vector3.Dot(normals[corner], face) < 0.99f * normals[corner].Length() || normals[corner] == Vector3.Zero)
                    normals[corner] += face;
            }
        }
        for (var i = 0; i < Vertices.Count; i++)
            Vertices[i] = Vertices[i] with { Normal = Vectors.Direction(normals[i]) };
        Indices = [.. indices];
    }

    public List<MeshVertex> Vertices { get; } = [];

    /// <summary>In the order that was asked for, so that slots hold here too.</summary>
    public uint[] Indices { get; }
}
