using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Joins small things of many kinds into one mesh. This takes less time than a draw call for each kind.</summary>
internal sealed class MeshBundle : IDisposable
{
    /// <summary>Triangles that the copies of one mesh may have together.</summary>
    public const int MostTriangles = 1000;

    private readonly GL _gl;
    private readonly StreamBuffer<MeshVertex> _vertices;
    private readonly StreamBuffer<uint> _indices;
    private uint[] _moved = [];

    public MeshBundle(GL gl)
    {
        _gl = gl;
        _vertices = new StreamBuffer<MeshVertex>(gl, BufferTargetARB.ArrayBuffer);
        _indices = new StreamBuffer<uint>(gl, BufferTargetARB.ElementArrayBuffer);
        Array = DeviceShape.MakeArray(gl, _vertices.Id, _indices.Id);
    }

    public uint Array { get; }

    public int Count => _indices.Count;

    public void Clear()
    {
        _vertices.Clear();
        _indices.Clear();
    }

    /// <summary>Adds a copy without the faces that look away from the viewer.</summary>
    /// <param name="viewer">The place of the viewer with w = 1, or the direction towards him with w = 0. If all four numbers are 0, no faces are left out.</param>
    public void Add(ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> indices, in MeshInstance copy, Vector4 viewer)
    {
        if (_moved.Length < vertices.Length)
            _moved = new uint[vertices.Length * 2];
        // For each corner its number in the bundle plus one, or 0 until a triangle needs it.
        var moved = _moved.AsSpan(0, vertices.Length);
        moved.Clear();
        var placer = new MeshPlacer(copy, viewer);
        for (var i = 0; i + 2 < indices.Length; i += 3)
        {
            if (!placer.IsSeen(vertices[(int)indices[i]].Position, vertices[(int)indices[i + 1]].Position, vertices[(int)indices[i + 2]].Position))
                continue;
            foreach (var corner in indices.Slice(i, 3))
            {
                ref var number = ref moved[(int)corner];
                if (number == 0)
                {
                    _vertices.Add(placer.Place(vertices[(int)corner]));
                    number = (uint)_vertices.Count;
                }
                _indices.Add(number - 1);
            }
        }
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
}
