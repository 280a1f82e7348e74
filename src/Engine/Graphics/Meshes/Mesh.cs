using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Coloured triangles. A mesh does not change once it is made, so many renderers may share it.</summary>
public sealed class Mesh
{
    private Bounds?[]? _parts;                      // for each joint the bounds of its corners, without any pose

    /// <param name="indices">Three vertices for each triangle.</param>
    /// <param name="slots">For each material the indices that it covers; null if one material covers all.</param>
    /// <param name="joints">The joints that move its parts; null for a rigid mesh.</param>
    /// <param name="shadow">The corners of the triangles that cast the shadow; null if all triangles do.</param>
    public Mesh(string name, MeshVertex[] vertices, uint[] indices, MeshSlot[]? slots = null, MeshJoint[]? joints = null, uint[]? shadow = null)
    {
        Name = name;
        Vertices = vertices;
        Indices = indices;
        Shadow = shadow ?? [];
        Slots = slots ?? [new MeshSlot(0, indices.Length)];
        Joints = joints ?? [new MeshJoint("", -1, Vector3.Zero)];
        Bounds = FindBounds(vertices);
    }

    public string Name { get; }
    public MeshVertex[] Vertices { get; }
    public uint[] Indices { get; }

    /// <summary>Fewer triangles that cast nearly the same shadow; empty when all triangles cast it.</summary>
    public uint[] Shadow { get; }

    public MeshSlot[] Slots { get; }
    public MeshJoint[] Joints { get; }
    public Bounds Bounds { get; }

    /// <summary>What the graphics device keeps for this mesh.</summary>
    public object? DeviceCopy { get; set; }

    /// <summary>The bounds of the mesh in a pose, which has one matrix for each joint.</summary>
    public Bounds FindReach(ReadOnlySpan<Matrix4x4> pose)
    {
        _parts ??= FindParts();
        Bounds? reach = null;
        for (var i = 0; i < Math.Min(pose.Length, _parts.Length); i++)
        {
            if (_parts[i]?.Transform(pose[i]) is { } part)
                reach = reach?.Include(part) ?? part;
        }
        return reach ?? Bounds;
    }

    /// <summary>Sends a ray the same way from each start, and counts those that hit the mesh. It is slow, and meant for checks of the content.</summary>
    public int CountHits(IEnumerable<Vector3> starts, Vector3 way, float length)
    {
        ShadeTree? tree = null;
        return starts.Count(start =>
        {
            var (from, to) = (0f, length);
            return Bounds.Cut(start, way, ref from, ref to) && (tree ??= new ShadeTree([.. Vertices], [.. Indices])).Reach(start, way, length, isStopEnough: true) < length;
        });
    }

    private Bounds?[] FindParts()
    {
        var parts = new Bounds?[Joints.Length];
        foreach (ref readonly var vertex in Vertices.AsSpan())
            parts[vertex.Joint] = parts[vertex.Joint]?.Include(vertex.Position) ?? new Bounds(vertex.Position, vertex.Position);
        return parts;
    }

    private static Bounds FindBounds(MeshVertex[] vertices)
    {
        if (vertices.Length == 0)
            return default;
        var bounds = new Bounds(vertices[0].Position, vertices[0].Position);
        foreach (ref readonly var vertex in vertices.AsSpan(1))
            bounds = bounds.Include(vertex.Position);
        return bounds;
    }
}
