using System.Numerics;

namespace Tidemark.Benchmarks.Grove;

/// <summary>Collects flat triangles with one colour each. They are given with north at -z and turned round for the engine.</summary>
internal sealed class GroveMesh
{
    private readonly List<MeshVertex> _vertices = [];
    private byte _joint;

    /// <summary>Whether the triangles differ a little in their shade.</summary>
    public bool IsShaded { get; init; }

    /// <summary>Lets the next triangles hang on a joint.</summary>
    public void HangOn(int joint) => _joint = (byte)joint;

    /// <summary>The corners run counter-clockwise, seen from outside.</summary>
    public void Add(Vector3 a, Vector3 b, Vector3 c, Vector3 color)
    {
        if (IsShaded)
            color *= 0.94f + 0.04f * (_vertices.Count / 3 % 4);
        color = Vector3.Min(color / 255, Vector3.One);
        (a.Z, b.Z, c.Z) = (-a.Z, -b.Z, -c.Z);
        var normal = Vector3.Normalize(Vector3.Cross(c - a, b - a));
        foreach (var corner in (ReadOnlySpan<Vector3>)[a, c, b])
            _vertices.Add(new MeshVertex { Position = corner, Normal = normal, Color = new Color(color.X, color.Y, color.Z), Joint = _joint });
    }

    /// <summary>Turns an outline of radius and height round the y axis.</summary>
    public void Turn(int sides, Vector3 color, params ReadOnlySpan<Vector2> outline)
    {
        for (var i = 1; i < outline.Length; i++)
        {
            var (low, high) = (outline[i - 1], outline[i]);
            for (var side = 0; side < sides; side++)
            {
                if (low.X > 0)
                    Add(Corner(low, side), Corner(high, side), Corner(low, side + 1), color);
                if (high.X > 0)
                    Add(Corner(low, side + 1), Corner(high, side), Corner(high, side + 1), color);
            }
        }

        Vector3 Corner(Vector2 point, int side)
        {
            var (sine, cosine) = MathF.SinCos(MathF.Tau * side / sides);
            return new Vector3(point.X * cosine, point.Y, point.X * sine);
        }
    }

    public void AddBox(Vector3 middle, Vector3 size, Vector3 color)
    {
        for (var face = 0; face < 6; face++)
        {
            var axis = face >> 1;
            Vector3 outward = default, across = default, along = default;
            outward[axis] = (face & 1) == 0 ? 1 : -1;
            across[(axis + 1) % 3] = 1;
            along = Vector3.Cross(outward, across);
            Vector3 Corner(float u, float v) => middle + (outward + across * u + along * v) / 2 * size;
            Add(Corner(-1, -1), Corner(1, -1), Corner(1, 1), color);
            Add(Corner(-1, -1), Corner(1, 1), Corner(-1, 1), color);
        }
    }

    public Mesh Build(string name, int joints = 1) =>
        new(name, [.. _vertices], [.. Enumerable.Range(0, _vertices.Count).Select(i => (uint)i)], null, [.. Enumerable.Range(0, joints).Select(i => new MeshJoint($"{i}", -1, Vector3.Zero))]);
}
