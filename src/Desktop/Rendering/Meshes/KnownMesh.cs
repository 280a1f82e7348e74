namespace Tidemark.Desktop.Rendering;

/// <summary>What is remembered about a mesh in the world from one picture to the next.</summary>
internal sealed class KnownMesh(DrawnMesh mesh)
{
    public DrawnMesh Mesh { get; } = mesh;

    /// <summary>The tick of the last move that was noticed. From the tick <see cref="SettlesAt"/> on, the mesh counts as standing still.</summary>
    public long MovedAt { get; set; } = mesh.MovedAt;
    public long SettlesAt { get; set; }
    public Mesh Shape { get; set; } = mesh.Mesh;
    public float Height { get; set; } = Grass.HeightOf(mesh.Slots[0]);

    /// <summary>Whether the shadow of the mesh is kept, the <see cref="MovedAt"/> for which it was drawn, and the ground that it covers.</summary>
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
