namespace Tidemark.Desktop.Rendering;

/// <summary>Remembers a mesh in the world from picture to picture: whether it moves, and where its shadow and its joints are.</summary>
internal sealed class KnownMesh(DrawnMesh mesh)
{
    public DrawnMesh Mesh { get; } = mesh;

    /// <summary>
    /// The tick of the last move that was noticed. From the tick <see cref="SettlesAt"/> on, the mesh counts as standing still again.
    /// </summary>
    public long MovedAt { get; set; } = mesh.MovedAt;
    public long SettlesAt { get; set; }
    public Mesh Shape { get; set; } = mesh.Mesh;
    public float Height { get; set; } = Grass.HeightOf(mesh.Slots[0]);

    /// <summary>
    /// Whether the kept shadows show the mesh, the <see cref="MovedAt"/> for which they were drawn, and the ground that its shadow covers.
    /// </summary>
    public bool IsKept { get; set; }
    public long KeptFrom { get; set; }
    public Rect Ground { get; set; }

    /// <summary>The number of the picture in which the mesh last cast a shadow.</summary>
    public long CastIn { get; set; }

    /// <summary>Where the mesh's joints begin in the <see cref="JointBuffer"/>, and the picture for which that holds.</summary>
    public int JointStart { get; set; }
    public long PosedIn { get; set; } = -1;

    public static KnownMesh Of(DrawnMesh mesh)
    {
        if (mesh.DeviceCopy is not KnownMesh known)
            mesh.DeviceCopy = known = new KnownMesh(mesh);
        return known;
    }
}
