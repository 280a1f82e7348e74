namespace Tidemark.Desktop.Rendering;

/// <summary>What is remembered about a mesh in the world from one picture to the next.</summary>
internal sealed class KnownMesh(DrawnMesh mesh)
{
    public DrawnMesh Mesh { get; } = mesh;

    /// <summary>The tick of the last move that the shadow map noticed. If the mesh itself names another tick, it has moved again.</summary>
    public long MovedAt { get; set; } = mesh.MovedAt;

    /// <summary>If the mesh does not move again, it counts as standing still from this tick on.</summary>
    public long SettlesAt { get; set; }

    public Mesh Shape { get; set; } = mesh.Mesh;
    public float Height { get; set; } = Grass.HeightOf(mesh.Slots[0]);

    /// <summary>Whether the shadow of the mesh is kept for the next pictures. The shadow of a moving mesh is drawn anew in each picture.</summary>
    public bool IsKept { get; set; }

    /// <summary>The tick of the mesh's last move before its kept shadow was drawn.</summary>
    public long KeptFrom { get; set; }

    /// <summary>The ground that the kept shadow covers.</summary>
    public Rect Ground { get; set; }

    /// <summary>The number of the picture in which the mesh last cast a shadow.</summary>
    public long CastIn { get; set; }

    /// <summary>Where the mesh's joints begin in the <see cref="JointBuffer"/>.</summary>
    public int JointStart { get; set; }

    /// <summary>The number of the picture for which <see cref="JointStart"/> was set. The buffer is filled anew for each picture.</summary>
    public long PosedIn { get; set; } = -1;

    public static KnownMesh Of(DrawnMesh mesh)
    {
        if (mesh.DeviceCopy is not KnownMesh known)
            mesh.DeviceCopy = known = new KnownMesh(mesh);
        return known;
    }
}
