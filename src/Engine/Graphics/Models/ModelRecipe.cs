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

    /// <summary>The side that icons show, in degrees; 0 is the one that looks along +z.</summary>
    [field: Authored] public float Front { get; private set; }

    /// <summary>How far icons turn the model to the left, in degrees: a long one fits best from corner to corner.</summary>
    [field: Authored] public float Tilt { get; private set; }

    /// <summary>Whether the model and the ground never darken each other, as with birds, tools and marks.</summary>
    [field: Authored] public bool Floats { get; private set; }

    [field: Authored] public List<ModelPart> Parts { get; private set; } = [];

    /// <summary>The mesh without the shade in its creases, unless the shaded one is there already. It is quick to make, and enough for particles, to measure the model, and when nothing is drawn.</summary>
    public Mesh PlainMesh
    {
        get
        {
            lock (_baking)
                return _shaded ?? (_plain ??= ModelBaker.Bake(this, _name, shadingCores: 0));
        }
    }

    /// <summary>The joints, which are the same in the plain and the shaded mesh.</summary>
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

    /// <summary>A text that changes with anything written in the recipe. The cache finds the baked mesh by it.</summary>
    public string Key => field ??= BakeKey.Of(_name, this);

    /// <summary>The mesh as it is drawn, made once for all that show it. Any thread may ask.</summary>
    public Mesh ShadedMesh(BakeCache cache)
    {
        lock (_baking)
            return _shaded ??= Shade(cache, cores: -1);
    }

    /// <summary>
    /// Makes the mesh and leaves it on the disk, where it is found quickly: all models of the game in memory would take 40 MB.
    /// Only one core works on it, as the others draw the game.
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
            // Kept in memory if the disk has not taken the mesh: it would have to be made again while the player waits.
            if (cache.Has(Key))
                _shaded = null;
        }
    }

    /// <summary>The shaded mesh when the game is drawn, else the plain one.</summary>
    public Mesh MeshFor(Platform platform) => platform.IsWatched ? ShadedMesh(platform.Bakes) : PlainMesh;

    void IContentAsset.OnLoaded(string name) => _name = name;

    /// <summary>The number of the joint, or -1 when the model has none of this name.</summary>
    internal int FindJoint(string name) => Array.FindIndex(Joints, 1, joint => joint.Name == name);

    /// <summary>One of the model's meshes, cut up at some joints; made once for all models that are cut alike.</summary>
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
