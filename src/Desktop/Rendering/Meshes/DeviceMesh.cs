using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>A mesh on the graphics card, twice: with all that light needs, and as a bare hull for shadows and outlines.</summary>
internal sealed unsafe class DeviceMesh
{
    /// <summary>Ways to draw one slot: it may have joints, touch the water, and be seen from above only.</summary>
    private const int Variants = 8;

    private readonly Graveyard _graveyard;
    private readonly uint[] _buffers;
    private readonly MeshBatch?[] _batches;
    private readonly MeshSlot _fromAbove;

    public DeviceMesh(GL gl, Graveyard graveyard, Mesh mesh)
    {
        _graveyard = graveyard;
        Slots = [.. mesh.Slots, new MeshSlot(0, mesh.Indices.Length)];
        var indices = mesh.Slots.Length > 1 ? mesh.Indices : PutUndersidesLast(mesh, out _fromAbove);
        IsGround = mesh.Vertices.Length > 0 && mesh.Vertices[0].Ground > 0;
        Sways = Array.Exists(mesh.Vertices, vertex => vertex.Sway > 0);
        _batches = new MeshBatch?[MeshBatches.Kinds * Variants * Slots.Length];
        _buffers = [gl.GenBuffer(), gl.GenBuffer(), gl.GenBuffer(), gl.GenBuffer()];

        Surface = gl.GenVertexArray();
        gl.BindVertexArray(Surface);
        Fill(gl, mesh.Vertices, indices, _buffers[0], _buffers[1]);
        Hull = gl.GenVertexArray();
        gl.BindVertexArray(Hull);
        var hull = new MeshHull(mesh, indices);
        Fill(gl, CollectionsMarshal.AsSpan(hull.Vertices), hull.Indices, _buffers[2], _buffers[3]);
    }

    ~DeviceMesh()
    {
        foreach (var buffer in _buffers)
            _graveyard.Add(Graveyard.Kind.Buffer, buffer);
        _graveyard.Add(Graveyard.Kind.VertexArray, Surface);
        _graveyard.Add(Graveyard.Kind.VertexArray, Hull);
    }

    public uint Surface { get; }
    public uint Hull { get; }

    /// <summary>The slots of the mesh, and one more that covers all of it.</summary>
    public MeshSlot[] Slots { get; }

    public bool IsGround { get; }
    public bool Sways { get; }

    public static DeviceMesh Of(GL gl, Graveyard graveyard, Mesh mesh)
    {
        if (mesh.DeviceCopy is not DeviceMesh copy)
            mesh.DeviceCopy = copy = new DeviceMesh(gl, graveyard, mesh);
        return copy;
    }

    /// <summary>The copies of one slot that are drawn together.</summary>
    /// <param name="kind">The number of the pass.</param>
    /// <param name="fromAbove">Whether whoever looks at these copies looks down on them.</param>
    public MeshBatch Batch(int kind, int slot, ShaderOptions options, bool fromAbove)
    {
        slot = Math.Min(slot, Slots.Length - 1);
        // Only meshes with a single slot are sorted.
        fromAbove &= Slots.Length == 2 && _fromAbove.Count < Slots[0].Count && (options & ShaderOptions.Joints) == 0;
        var variant = ((options & ShaderOptions.Joints) != 0 ? 1 : 0) + ((options & ShaderOptions.Water) != 0 ? 2 : 0) + (fromAbove ? 4 : 0);
        ref var batch = ref _batches[(kind * Variants + variant) * Slots.Length + slot];
        return batch ??= new MeshBatch(this, fromAbove ? _fromAbove : Slots[slot], Sways ? options | ShaderOptions.Sway : options);
    }

    /// <summary>Sorts the triangles so that those which nobody can see from above can be left out at the end.</summary>
    private static uint[] PutUndersidesLast(Mesh mesh, out MeshSlot others)
    {
        var sorted = new uint[mesh.Indices.Length];
        var (first, last) = (0, sorted.Length);
        for (var i = 0; i + 2 < sorted.Length; i += 3)
        {
            var at = mesh.Vertices[mesh.Indices[i]].Normal.Y < MeshInstance.Underside ? last -= 3 : (first += 3) - 3;
            mesh.Indices.AsSpan(i, 3).CopyTo(sorted.AsSpan(at));
        }
        others = new MeshSlot(0, first);
        return sorted;
    }

    private static void Fill(GL gl, ReadOnlySpan<MeshVertex> vertices, ReadOnlySpan<uint> indices, uint vertexBuffer, uint indexBuffer)
    {
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BufferData(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        gl.BufferData(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        var stride = (uint)sizeof(MeshVertex);
        for (var i = 0u; i <= 10; i++)
            gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Byte, true, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)16);
        gl.VertexAttribIPointer(3, 4, VertexAttribIType.UnsignedByte, stride, (void*)20);
        for (var i = 4u; i <= 10; i++)
            gl.VertexAttribDivisor(i, 1);
    }
}
