namespace Tidemark.Desktop.Rendering;

/// <summary>Copies of one slot of a mesh that are drawn together.</summary>
internal sealed class MeshBatch(DeviceMesh mesh, MeshSlot slot, ShaderOptions options)
{
    private MeshInstance[] _copies = new MeshInstance[4];

    public DeviceMesh Mesh { get; } = mesh;
    public MeshSlot Slot { get; } = slot;
    public ShaderOptions Options { get; } = options;
    public int Count { get; private set; }
    public ReadOnlySpan<MeshInstance> Copies => _copies.AsSpan(0, Count);

    /// <summary>The parts of the slot that are drawn.</summary>
    public List<MeshSlot> Parts { get; } = [];

    /// <summary>The number of the first copy in the buffer for the graphics card.</summary>
    public int Start { get; set; }

    public void Add(in MeshInstance copy)
    {
        if (Count == _copies.Length)
            Array.Resize(ref _copies, Count * 2);
        _copies[Count++] = copy;
    }

    /// <summary>Finds the <see cref="Parts"/> that are in sight. A single wide mesh may be drawn in part, other meshes are drawn whole.</summary>
    public void Look(Func<Bounds, bool>? sees)
    {
        Parts.Clear();
        if (sees is not null && Count == 1 && Mesh.Tiles is { } tiles)
            tiles.Find(Slot, _copies[0].ToWorld(), _copies[0].IsRising ? GroundWave.Rise : 0, sees, Parts);
        else if (Slot.Count > 0)
            Parts.Add(Slot);
    }

    public void Clear()
    {
        Count = 0;
        Parts.Clear();
    }
}
