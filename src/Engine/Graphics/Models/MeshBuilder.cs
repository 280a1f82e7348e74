using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Collects flat-shaded polygons for a <see cref="Mesh"/>.</summary>
internal sealed class MeshBuilder
{
    public List<MeshVertex> Vertices { get; } = [];
    public List<uint> Indices { get; } = [];

    /// <summary>The triangles that cast the shadow; empty when all triangles cast it.</summary>
    public List<uint> Shadow { get; } = [];
    public List<MeshJoint> Joints { get; } = [new MeshJoint("", -1, Vector3.Zero)];

    /// <summary>Adds a convex polygon. Its corners are all <see cref="Vertices"/> from the given one on.</summary>
    public void Fan(int first)
    {
        for (var i = first + 1; i + 1 < Vertices.Count; i++)
        {
            Indices.Add((uint)first);
            Indices.Add((uint)i);
            Indices.Add((uint)i + 1);
        }
    }

    /// <summary>Makes one rigid mesh of the polygons of several builders.</summary>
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

    /// <summary>Makes one rigid mesh of several, each moved by its matrix.</summary>
    public static Mesh Join(string name, List<(Mesh Mesh, Matrix4x4 Place)> parts)
    {
        var (vertices, indices) = (new MeshVertex[parts.Sum(part => part.Mesh.Vertices.Length)], new uint[parts.Sum(part => part.Mesh.Indices.Length)]);
        var (first, next) = (0, 0);
        foreach (var (mesh, place) in parts)
        {
            foreach (var index in mesh.Indices)
                indices[next++] = (uint)first + index;
            foreach (var vertex in mesh.Vertices)
            {
                vertices[first++] = vertex with
                {
                    Joint = 0,
                    Position = Vector3.Transform(vertex.Position, place),
                    Normal = Vectors.Direction(Vector3.TransformNormal(vertex.Normal, place)),
                };
            }
        }
        return new Mesh(name, vertices, indices);
    }

    public Mesh Build(string name) => new(name, [.. Vertices], [.. Indices], joints: [.. Joints], shadow: [.. Shadow]);
}
