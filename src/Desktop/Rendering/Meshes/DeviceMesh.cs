namespace Tidemark.Desktop.Rendering;

/// <summary>A mesh on the graphics card: once complete, and once as a bare shape for shadows and outlines.</summary>
internal sealed class DeviceMesh
{
    /// <summary>The ways to draw one slot: with or without joints, in water or not, from above or not.</summary>
    private const int Variants = 8;

    /// <summary>Of 255. A corner with less sway than this hardly moves its shadow.</summary>
    private const int SlightSway = 64;

    private readonly MeshShelf _shelf;
    private readonly Mesh _mesh;
    private readonly MeshBatch?[] _batches;
    private readonly MeshSlot _fromAbove;
    private DeviceShape? _hull;

    public DeviceMesh(MeshShelf shelf, Mesh mesh, MeshDraft draft)
    {
        (_shelf, _mesh) = (shelf, mesh);
        var whole = new MeshSlot(0, mesh.Indices.Length);
        Slots = [.. mesh.Slots, whole, mesh.Shadow.Length > 0 && draft.Tiles is null ? new MeshSlot(whole.Count, mesh.Shadow.Length) : whole];
        IsGround = mesh.Vertices.Length > 0 && mesh.Vertices[0].Ground > 0;
        Sways = Array.Exists(mesh.Vertices, vertex => vertex.Sway > 0);
        HasSwayingShadow = Array.Exists(mesh.Vertices, vertex => vertex.Sway > SlightSway);
        _batches = new MeshBatch?[MeshBatches.Kinds * Variants * Slots.Length];
        (_fromAbove, Tiles) = (draft.FromAbove, draft.Tiles);
        Surface = shelf.MakeShape(mesh.Vertices, draft.Order);
        _hull = draft.Hull is { } hull ? MakeShape(hull) : null;
    }

    public DeviceShape Surface { get; }

    /// <summary>The bare shape, without colours.</summary>
    public DeviceShape Hull => _hull ??= MakeShape(MeshDraft.Of(_mesh, hasHull: true).Hull!);

    /// <summary>The slots of the mesh, one more that covers all of it, and one for its shadow.</summary>
    public MeshSlot[] Slots { get; }

    public int Whole => Slots.Length - 2;
    public int Shadow => Slots.Length - 1;

    /// <summary>The squares into which a wide mesh is divided; null for other meshes.</summary>
    public MeshTiles? Tiles { get; }

    public bool IsGround { get; }
    public bool Sways { get; }
    public bool HasSwayingShadow { get; }

    /// <summary>The copies of one slot that are drawn together.</summary>
    /// <param name="kind">The number of the pass.</param>
    /// <param name="fromAbove">Whether these copies stand upright, and the viewer, or the sun, looks down on them.</param>
    public MeshBatch Batch(int kind, int slot, ShaderOptions options, bool fromAbove)
    {
        fromAbove &= Slots[slot].Start == 0 && _fromAbove.Count < _mesh.Indices.Length && (options & ShaderOptions.Joints) == 0;
        var variant = ((options & ShaderOptions.Joints) != 0 ? 1 : 0) + ((options & ShaderOptions.Water) != 0 ? 2 : 0) + (fromAbove ? 4 : 0);
        ref var batch = ref _batches[(kind * Variants + variant) * Slots.Length + slot];
        return batch ??= new MeshBatch(this, fromAbove ? _fromAbove : Slots[slot], Sways ? options | ShaderOptions.Sway : options);
    }

    private DeviceShape MakeShape(MeshHull hull) => _shelf.MakeShape(hull.Vertices, hull.Indices);
}
