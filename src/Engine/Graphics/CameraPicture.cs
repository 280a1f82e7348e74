using System.Numerics;

namespace Tidemark.Engine;

/// <summary>What one camera sees after a tick, as data: nothing that happens later can disturb it.</summary>
public sealed class CameraPicture
{
    /// <summary>From the world to the camera, now and one tick before.</summary>
    public Matrix4x4 ViewNow { get; set; } = Matrix4x4.Identity;
    public Matrix4x4 ViewBefore { get; set; } = Matrix4x4.Identity;

    public Matrix4x4 Projection { get; set; } = Matrix4x4.Identity;
    public Color? Background { get; set; }
    public bool HasFog { get; set; } = true;

    /// <summary>Solids, outlines and see-through things that are in sight.</summary>
    public List<DrawnMesh> Meshes { get; } = [];

    /// <summary>Things out of sight whose shadows may fall into it.</summary>
    public List<DrawnMesh> ShadowCasters { get; } = [];

    /// <summary>Sprites, trails and particles in the world.</summary>
    public List<DrawnSheet> Sheets { get; } = [];

    public List<DrawnCanvas> Canvases { get; } = [];
}
