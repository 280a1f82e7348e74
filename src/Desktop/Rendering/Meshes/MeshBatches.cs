using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>The meshes of one pass, equal ones together.</summary>
/// <param name="kind">A number of its own, below <see cref="Kinds"/>.</param>
internal sealed unsafe class MeshBatches(GL gl, DrawLog log, StreamBuffer<MeshInstance> instances, int kind)
{
    public const int Kinds = 8;

    private readonly List<MeshBatch>[] _byOptions = [.. Enumerable.Range(0, (int)ShaderOptions.All + 1).Select(_ => new List<MeshBatch>())];

    public bool IsEmpty { get; private set; } = true;

    public void Clear()
    {
        IsEmpty = true;
        foreach (var batches in _byOptions)
        {
            foreach (var batch in batches)
                batch.Clear();
            batches.Clear();
        }
    }

    /// <summary>Whether all is seen from above in this picture, so that the undersides of upright things can be left out.</summary>
    public bool LooksDown { get; set; }

    public void Add(DeviceMesh mesh, int slot, ShaderOptions options, in MeshInstance copy)
    {
        var batch = mesh.Batch(kind, slot, options, LooksDown && copy.IsUpright);
        if (batch.Count == 0)
            _byOptions[(int)batch.Options].Add(batch);
        batch.Add(copy);
        IsEmpty = false;
    }

    /// <summary>Puts all copies into the buffer, which is to be sent before they are drawn.</summary>
    public void Pack()
    {
        foreach (var batches in _byOptions)
        {
            foreach (var batch in batches)
            {
                batch.Start = instances.Count;
                batch.Copies.CopyTo(instances.Add(batch.Count));
            }
        }
    }

    /// <param name="prepare">Gives each program what it needs beside the common values.</param>
    /// <param name="common">Options that hold for the whole picture.</param>
    public void Draw(ProgramSet programs, Action<ShaderProgram>? prepare, ShaderOptions common, bool asHull)
    {
        for (var options = 0; options < _byOptions.Length; options++)
        {
            if (_byOptions[options].Count == 0)
                continue;
            var program = programs.Use((ShaderOptions)options | common);
            prepare?.Invoke(program);
            foreach (var batch in _byOptions[options])
                Draw(batch, asHull);
        }
    }

    private void Draw(MeshBatch batch, bool asHull)
    {
        gl.BindVertexArray(asHull ? batch.Mesh.Hull : batch.Mesh.Surface);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances.Id);
        var triangles = batch.Slot.Count / 3;
        var most = log.MostCopies(triangles);
        for (var first = 0; first < batch.Count; first += most)
        {
            var count = Math.Min(batch.Count - first, most);
            Point(gl, batch.Start + first);
            gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)batch.Slot.Count, DrawElementsType.UnsignedInt, (void*)(batch.Slot.Start * sizeof(uint)), (uint)count);
            log.Add(triangles * count);
        }
    }

    /// <summary>Lets the bound mesh read its copies from a place in the bound buffer.</summary>
    public static void Point(GL gl, int start)
    {
        var stride = (uint)sizeof(MeshInstance);
        var offset = start * sizeof(MeshInstance);
        for (var row = 0u; row < 3; row++)
            gl.VertexAttribPointer(4 + row, 4, VertexAttribPointerType.Float, false, stride, (void*)(offset + row * 16));
        for (var color = 0u; color < 3; color++)
            gl.VertexAttribPointer(7 + color, 4, VertexAttribPointerType.UnsignedByte, true, stride, (void*)(offset + 48 + color * 4));
        gl.VertexAttribPointer(10, 1, VertexAttribPointerType.Float, false, stride, (void*)(offset + 60));
    }
}
