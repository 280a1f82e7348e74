using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Collects flat-shaded polygons for a <see cref="Mesh"/>.</summary>
internal sealed class MeshBuilder
{
    public List<MeshVertex> Vertices { get; } = [];
    public List<uint> Indices { get; } = [];
    public List<MeshJoint> Joints { get; } = [new MeshJoint("", -1, Vector3.Zero)];

    /// <summary>Adds a convex polygon whose corners follow in <see cref="Vertices"/> from the given one on.</summary>
    public void Fan(int first)
    {
        for (var i = first + 1; i + 1 < Vertices.Count; i++)
        {
            Indices.Add((uint)first);
            Indices.Add((uint)i);
            Indices.Add((uint)i + 1);
        }
    }

    /// <summary>One rigid mesh of all that several have collected.</summary>
    public static Mesh Join(string name, MeshBuilder[] parts)
    {
        var (vertices, indices) = (new MeshVertex[parts.Sum(part => part.Vertices.Count)], new uint[parts.Sum(part => part.Indices.Count)]);
        var (first, next) = (0, 0);
        foreach (var part in parts)
        {
            part.Vertices.CopyTo(vertices, first);
            foreach (var index in part.Indices)
                indices[next++] = (uint)first + index;
            first += part.Vertices.Count;
        }
        return new Mesh(name, vertices, indices);
    }

    /// <summary>Adds another mesh as it looks when placed by the matrix; it becomes rigid.</summary>
    public void Append(Mesh other, in Matrix4x4 place)
    {
        var first = (uint)Vertices.Count;
        foreach (var vertex in other.Vertices)
        {
            var placed = vertex;
            placed.Joint = 0;
            placed.Position = Vector3.Transform(vertex.Position, place);
            placed.Normal = Vectors.Direction(Vector3.TransformNormal(vertex.Normal, place));
            Vertices.Add(placed);
        }
        foreach (var index in other.Indices)
            Indices.Add(first + index);
    }

    public Mesh Build(string name) => new(name, [.. Vertices], [.. Indices], joints: [.. Joints]);
}
