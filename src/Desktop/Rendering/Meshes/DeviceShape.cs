using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Corners and triangles on the graphics card.</summary>
internal sealed unsafe class DeviceShape
{
    private const int ChangesForMesa = 5;

    private readonly Graveyard _graveyard;
    private readonly uint _vertexBuffer, _indexBuffer;

    public DeviceShape(GL gl, Graveyard graveyard, MeshVertex[] vertices, uint[] indices)
    {
        (_graveyard, _vertexBuffer, _indexBuffer) = (graveyard, gl.GenBuffer(), gl.GenBuffer());
        Array = MakeArray(gl, _vertexBuffer, _indexBuffer);
        gl.BufferData<MeshVertex>(BufferTargetARB.ArrayBuffer, vertices, BufferUsageARB.StaticDraw);
        gl.BufferData<uint>(BufferTargetARB.ElementArrayBuffer, indices, BufferUsageARB.StaticDraw);
        // Twice a bundle's limit, as a MeshHull also holds the triangles for the mesh's shadow.
        if (indices.Length <= MeshBundle.MostTriangles * 3 * 2)
            Small = (vertices, indices);
    }

    ~DeviceShape()
    {
        _graveyard.Add(Graveyard.Kind.Buffer, _vertexBuffer);
        _graveyard.Add(Graveyard.Kind.Buffer, _indexBuffer);
        _graveyard.Add(Graveyard.Kind.VertexArray, Array);
    }

    public uint Array { get; }

    /// <summary>The same corners and triangles in memory, if they are few enough for a <see cref="MeshBundle"/>.</summary>
    public (MeshVertex[] Vertices, uint[] Indices)? Small { get; }

    /// <summary>Tells the card how corners lie in a buffer. The array and both buffers stay bound.</summary>
    public static uint MakeArray(GL gl, uint vertexBuffer, uint indexBuffer)
    {
        var array = gl.GenVertexArray();
        gl.BindVertexArray(array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertexBuffer);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indexBuffer);
        var stride = (uint)sizeof(MeshVertex);
        for (var i = 0u; i <= 10; i++)
            gl.EnableVertexAttribArray(i);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, stride, (void*)0);
        gl.VertexAttribPointer(1, 4, VertexAttribPointerType.Byte, true, stride, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)16);
        gl.VertexAttribIPointer(3, 4, VertexAttribIType.UnsignedByte, stride, (void*)20);
        for (var i = 4u; i <= 10; i++)
            gl.VertexAttribDivisor(i, 1);
        // Mesa, the usual graphics driver on Linux, may build its shaders again after a few changes to a vertex array. The loop makes these changes before the
        // mesh is drawn for the first time, so that the shaders are built only once.
        for (var change = 0; change < ChangesForMesa; change++)
        {
            MeshBatches.Point(gl, change);
            gl.DrawArrays(PrimitiveType.Triangles, 0, 0);
        }
        return array;
    }
}
