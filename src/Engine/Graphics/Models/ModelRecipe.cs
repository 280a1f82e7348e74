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

    /// <summary>Where the random turns, tints and bumps begin.</summary>
    [field: Authored] public int Seed { get; private set; } = 1;

    /// <summary>The side that icons show, in degrees; 0 is the one that looks along +z.</summary>
    [field: Authored] public float Front { get; private set; }

    /// <summary>How far icons turn it to the left, in degrees: what is long fits best from corner to corner.</summary>
    [field: Authored] public float Tilt { get; private set; }

    /// <summary>Whether it never stands on the ground, so that neither darkens the other: birds and tools.</summary>
    [field: Authored] public bool Floats { get; private set; }

    [field: Authored] public List<ModelPart> Parts { get; private set; } = [];

    /// <summary>The mesh without the shade in its creases: quick to make and enough wherever nobody looks at it.</summary>
    public Mesh PlainMesh
    {
        get
        {
            lock (_baking)
                return _shaded ?? (_plain ??= ModelBaker.Bake(this, _name, shadingCores: 0));
        }
    }

    /// <summary>The joints of all its meshes, always the same list.</summary>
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

    /// <summary>Stands for all that is authored here, in the keys of what is baked with it.</summary>
    public string Key => field ??= BakeKey.Of(_name, this);

    /// <summary>The mesh as it is drawn, made once for everybody who shows it. Any thread may ask.</summary>
    public Mesh ShadedMesh(BakeCache cache)
    {
        lock (_baking)
            return _shaded ??= Shade(cache, cores: -1);
    }

    /// <summary>
    /// Makes the mesh and leaves it on the disk, where it is found quickly: all models of the game in memory would take 40 MB.
    /// It takes a single core, as others draw the game.
    /// </summary>
    public void BakeAhead(BakeCache cache)
    {
        lock (_baking)
        {
            if (_shaded is not null)
                return;
            _shaded = Shade(cache, cores: 1);
            var joints = _shaded.Joints;
            _joints ??= joints;
            // A disk that keeps nothing would have it made again, and then somebody waits.
            if (cache.Has(Key))
                _shaded = null;
        }
    }

    /// <summary>The shaded mesh where somebody looks, else the plain one.</summary>
    public Mesh MeshFor(Platform platform) => platform.IsWatched ? ShadedMesh(platform.Bakes) : PlainMesh;

    void IContentAsset.OnLoaded(string name) => _name = name;

    /// <summary>The number of the joint, or -1 when no mesh of it has one of this name.</summary>
    internal int FindJoint(string name) => Array.FindIndex(Joints, 1, joint => joint.Name == name);

    /// <summary>One of its meshes, cut up at some joints; made once for all models that are cut alike.</summary>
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
