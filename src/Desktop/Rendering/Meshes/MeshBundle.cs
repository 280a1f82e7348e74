using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// Small things of many kinds as one mesh, made anew for every picture: putting a few hundred corners into their places costs less
/// than a call of their own.
/// </summary>
internal sealed class MeshBundle : IDisposable
{
    /// <summary>Triangles that all copies of one kind have together at most.</summary>
    public const int MostTriangles = 500;

    private readonly GL _gl;
    private readonly StreamBuffer<MeshVertex> _vertices;
    private readonly StreamBuffer<uint> _indices;

    public MeshBundle(GL gl)
    {
        _gl = gl;
        _vertices = new StreamBuffer<MeshVertex>(gl, BufferTargetARB.ArrayBuffer);
        _indices = new StreamBuffer<uint>(gl, BufferTargetARB.ElementArrayBuffer);
        Array = DeviceShape.MakeArray(gl, _vertices.Id, _indices.Id);
    }

    public uint Array { get; }

    /// <summary>Indices that it has.</summary>
    public int Count => _indices.Count;

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
    }

    public void Add(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> indices, in MeshInstance copy)
    {
        var first = (uint)_vertices.Count;
        Place(vertices, copy, _vertices.Add(vertices.Length));
        var shifted = _indices.Add(indices.Length);
        for (var i = 0; i < indices.Length; i++)
            shifted[i] = first + indices[i];
    }

    public void Send()
    {
        _gl.BindVertexArray(Array);
        _vertices.Send();
        _indices.Send();
    }

    public void Dispose()
    {
        _gl.DeleteVertexArray(Array);
        _vertices.Dispose();
        _indices.Dispose();
    }

    /// <summary>Does to the corners what the shaders do with the place of a copy.</summary>
    internal static void Place(ReadOnlySpan<MeshVertex> vertices, in MeshInstance copy, Span<MeshVertex> placed)
    {
        var place = copy.ToWorld();
        var ahead = (byte)(int)MathF.Round(copy.Own / MathF.Tau * 256);
        for (var i = 0; i < vertices.Length; i++)
        {
            ref readonly var vertex = ref vertices[i];
            ref var corner = ref placed[i];
            corner = vertex;
            if (vertex.Sway > 0)
                corner.Ground = ahead;
            corner.Position = Vector3.Transform(vertex.Position, place);
            // The corners of a face follow each other.
            if (i > 0 && vertices[i - 1] is var last && (last.NormalX, last.NormalY, last.NormalZ) == (vertex.NormalX, vertex.NormalY, vertex.NormalZ))
                (corner.NormalX, corner.NormalY, corner.NormalZ) = (placed[i - 1].NormalX, placed[i - 1].NormalY, placed[i - 1].NormalZ);
            else
                corner.Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, place));
        }
    }
}
