namespace Tidemark.Engine;

/// <summary>A model written as a tree of coloured solids. Feet stand at y = 0, the front looks along +z.</summary>
[ContentFile("model")]
public sealed class ModelRecipe : IContentAsset
{
    private readonly Lock _baking = new();
    private readonly Dictionary<(Mesh, uint), ModelPieces> _pieces = [];
    private string _name = "";
    private MeshJoint[]? _joints;
    private Mesh? _plain;
    private Mesh? _shaded;

    /// <summary>The seed of the random turns, tints and bumps.</summary>
    [field: Authored] public int Seed { get; private set; } = 1;

    /// <summary>Degrees from the model's front to the side that icons show.</summary>
    [field: Authored] public float Front { get; private set; }

    /// <summary>Degrees by which icons tilt the model: a long one fits best from corner to corner.</summary>
    [field: Authored] public float Tilt { get; private set; }

    /// <summary>Whether no shade is baked between the model and the ground, as with birds and tools.</summary>
    [field: Authored] public bool Floats { get; private set; }

    [field: Authored] public List<ModelPart> Parts { get; private set; } = [];

    /// <summary>A mesh that may lack the shade in its creases. It is quick to make, and enough to measure the model.</summary>
    public Mesh PlainMesh
    {
        get
        {
            lock (_baking)
                return _shaded ?? (_plain ??= ModelBaker.Bake(this, _name, shadingCores: 0));
        }
    }

    internal MeshJoint[] Joints
    {
        get
        {
            lock (_baking)
                return _joints ??= PlainMesh.Joints;
        }
    }

    /// <summary>Whether <see cref="ShadedMesh"/> answers at once.</summary>
    internal bool IsBaked => _shaded is not null;

    /// <summary>The key of the mesh in the <see cref="BakeCache"/>. It changes with anything written in the recipe.</summary>
    public string Key => field ??= BakeKey.Of(_name, this);

    /// <summary>The mesh as it is drawn. Any thread may ask for it.</summary>
    public Mesh ShadedMesh(BakeCache cache)
    {
        lock (_baking)
            return _shaded ??= Shade(cache, cores: -1);
    }

    /// <summary>Puts the mesh on the disk before it is needed. One core works on it, as the others draw the game.</summary>
    public void BakeAhead(BakeCache cache)
    {
        lock (_baking)
        {
            if (_shaded is not null)
                return;
            _shaded = Shade(cache, cores: 1);
            var joints = _shaded.Joints;
            _joints ??= joints;
            // All models in memory would take 40 MB, so a mesh is let go once it is on the disk.
            if (cache.Has(Key))
                _shaded = null;
        }
    }

    /// <summary>The shaded mesh when the game is drawn, else the plain one.</summary>
    public Mesh MeshFor(Platform platform) => platform.IsWatched ? ShadedMesh(platform.Bakes) : PlainMesh;

    void IContentAsset.OnLoaded(string name) => _name = name;

    /// <summary>The number of the joint, or -1 when the model has none of this name.</summary>
    internal int FindJoint(string name) => Array.FindIndex(Joints, 1, joint => joint.Name == name);

    internal ModelPieces Pieces(Mesh mesh, uint cuts)
    {
        lock (_baking)
        {
            if (!_pieces.TryGetValue((mesh, cuts), out var pieces))
                _pieces.Add((mesh, cuts), pieces = new ModelPieces(mesh, cuts));
            return pieces;
        }
    }

    private Mesh Shade(BakeCache cache, int cores) => cache.FindOrMake(Key, MeshFile.Read, MeshFile.Write, () => ModelBaker.Bake(this, _name, cores));
}
