using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>The meshes of one pass. Equal meshes are drawn together.</summary>
/// <param name="kind">The number of the pass, below <see cref="Kinds"/>.</param>
/// <param name="asHull">Whether the pass needs only the bare shapes of the meshes.</param>
internal sealed unsafe class MeshBatches(GL gl, DrawLog log, StreamBuffer<MeshInstance> instances, int kind, bool asHull) : IDisposable
{
    public const int Kinds = 9;

    private const int MostParts = 64;

    private readonly List<MeshBatch>[] _byOptions = [.. Enumerable.Range(0, (int)ShaderOptions.All + 1).Select(_ => new List<MeshBatch>())];
    private readonly MeshSlot[] _bundled = new MeshSlot[(int)ShaderOptions.All + 1];
    private readonly MeshBundle _bundle = new(gl);
    private int _bundleCopy;

    public bool IsEmpty { get; private set; } = true;

    /// <summary>Whether everything is seen from above, so that undersides can be left out.</summary>
    public bool LooksDown { get; set; }

    /// <summary>The place of the viewer, or with w = 0 the direction towards him; zero in a pass that does not need it.</summary>
    public Vector4 Viewer { get; set; }

    /// <summary>Tells whether the pass needs the part of a wide mesh that lies within some bounds; null to draw wide meshes whole.</summary>
    public Func<Bounds, bool>? Sees { get; init; }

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

    public void Add(DeviceMesh mesh, int slot, ShaderOptions options, in MeshInstance copy)
    {
        var batch = mesh.Batch(kind, slot, options, LooksDown && copy.IsUpright);
        if (batch.Count == 0)
            _byOptions[(int)batch.Options].Add(batch);
        batch.Add(copy);
        IsEmpty = false;
    }

    /// <summary>Puts the copies into the buffer, which must be sent to the graphics card before they are drawn.</summary>
    public void Pack()
    {
        _bundle.Clear();
        for (var options = 0; options < _byOptions.Length; options++)
        {
            var start = _bundle.Count;
            foreach (var batch in _byOptions[options])
            {
                if (TryBundle(batch))
                    continue;
                batch.Look(Sees);
                batch.Start = instances.Count;
                batch.Copies.CopyTo(instances.Add(batch.Count));
            }
            _bundled[options] = new MeshSlot(start, _bundle.Count - start);
        }
        if (_bundle.Count == 0)
            return;
        _bundle.Send();
        _bundleCopy = instances.Count;
        instances.Add(MeshInstance.Plain);
    }

    /// <param name="prepare">Gives each program the values that this pass needs.</param>
    /// <param name="common">Options that hold for the whole picture.</param>
    public void Draw(ProgramSet programs, Action<ShaderProgram>? prepare, ShaderOptions common)
    {
        for (var options = 0; options < _byOptions.Length; options++)
        {
            if (_byOptions[options].Count == 0)
                continue;
            var program = programs.Use((ShaderOptions)options | common);
            prepare?.Invoke(program);
            foreach (var batch in _byOptions[options])
            {
                if (batch.Parts.Count == 1)
                    Draw(ShapeOf(batch).Array, batch.Parts[0], batch.Start, batch.Count);
                else if (batch.Parts.Count > 1)
                    DrawParts(batch);
            }
            if (_bundled[options].Count > 0)
                Draw(_bundle.Array, _bundled[options], _bundleCopy, 1);
        }
    }

    public void Dispose() => _bundle.Dispose();

    /// <summary>Tells the graphics card where the copies of the bound mesh begin in the bound buffer.</summary>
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

    private DeviceShape ShapeOf(MeshBatch batch) => asHull ? batch.Mesh.Hull : batch.Mesh.Surface;

    /// <summary>Moves the copies into the <see cref="MeshBundle"/>, if they are few and simple.</summary>
    private bool TryBundle(MeshBatch batch)
    {
        if ((batch.Options & ShaderOptions.Joints) != 0 || batch.Count * batch.Slot.Count > MeshBundle.MostTriangles * 3
            || ShapeOf(batch).Small is not var (vertices, indices))
        {
            return false;
        }
        foreach (ref readonly var copy in batch.Copies)
        {
            if (Viewer == default ? !copy.IsPlain : !copy.IsSimple)
                return false;
        }
        // The bundle leaves out the faces that look away from the viewer. Without a viewer, it keeps all faces.
        // The shadow of the ground needs them all, and so do things that sway, since the wind may turn their faces.
        var viewer = batch.Mesh.IsGround || (batch.Options & ShaderOptions.Sway) != 0 ? default : Viewer;
        foreach (ref readonly var copy in batch.Copies)
            _bundle.Add(vertices, indices.AsSpan(batch.Slot.Start, batch.Slot.Count), copy, viewer);
        batch.Clear();
        return true;
    }

    /// <summary>Draws the parts of a wide mesh that are in sight, up to <see cref="MostParts"/> with one call.</summary>
    private void DrawParts(MeshBatch batch)
    {
        var parts = CollectionsMarshal.AsSpan(batch.Parts);
        Span<uint> counts = stackalloc uint[MostParts];
        var starts = stackalloc nint[MostParts];
        gl.BindVertexArray(ShapeOf(batch).Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances.Id);
        Point(gl, batch.Start);
        for (var first = 0; first < parts.Length; first += MostParts)
        {
            var some = parts[first..Math.Min(first + MostParts, parts.Length)];
            var corners = 0;
            for (var i = 0; i < some.Length; i++)
            {
                (counts[i], starts[i]) = ((uint)some[i].Count, some[i].Start * sizeof(uint));
                corners += some[i].Count;
            }
            gl.MultiDrawElements(PrimitiveType.Triangles, counts, DrawElementsType.UnsignedInt, (void**)starts, (uint)some.Length);
            log.Add(corners / 3);
        }
    }

    /// <param name="start">Where the copies begin in the buffer for the graphics card.</param>
    private void Draw(uint array, MeshSlot slot, int start, int copies)
    {
        var triangles = slot.Count / 3;
        var most = log.MostCopies(triangles);
        for (var first = 0; first < copies; first += most)
        {
            var count = Math.Min(copies - first, most);
            gl.BindVertexArray(array);
            gl.BindBuffer(BufferTargetARB.ArrayBuffer, instances.Id);
            Point(gl, start + first);
            gl.DrawElementsInstanced(PrimitiveType.Triangles, (uint)slot.Count, DrawElementsType.UnsignedInt, (void*)(slot.Start * sizeof(uint)), (uint)count);
            log.Add(triangles * count);
        }
    }
}
