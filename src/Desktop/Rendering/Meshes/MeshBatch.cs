namespace Tidemark.Desktop.Rendering;

/// <summary>All copies of one slot of a mesh that are in the picture: one call draws them.</summary>
internal sealed class MeshBatch(DeviceMesh mesh, MeshSlot slot, ShaderOptions options)
{
    private MeshInstance[] _copies = new MeshInstance[4];

    public DeviceMesh Mesh { get; } = mesh;
    public MeshSlot Slot { get; } = slot;
    public ShaderOptions Options { get; } = options;
    public int Count { get; private set; }
    public ReadOnlySpan<MeshInstance> Copies => _copies.AsSpan(0, Count);

    /// <summary>Where the copies begin in the buffer that was sent.</summary>
    public int Start { get; set; }

    public void Add(in MeshInstance copy)
    {
        if (Count == _copies.Length)
            Array.Resize(ref _copies, Count * 2);
        _copies[Count++] = copy;
    }

    public void Clear() => Count = 0;
}
