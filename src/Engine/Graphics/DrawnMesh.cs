using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// One slot of a renderer as it is to be drawn. It lives as long as the renderer is on and changes only with it, so what
/// stands still costs nothing.
/// </summary>
public sealed class DrawnMesh
{
    public Mesh Mesh { get; set; } = null!;
    public int Slot { get; set; }
    public Material Material { get; set; } = null!;

    /// <summary>Where it stands after this tick, and where it stood one tick before; pictures are drawn between the two.</summary>
    public Matrix4x4 Now { get; set; } = Matrix4x4.Identity;
    public Matrix4x4 Before { get; set; } = Matrix4x4.Identity;

    /// <summary>One matrix a joint, in the space of the model; none for what is rigid.</summary>
    public Matrix4x4[]? Joints { get; set; }
    public Matrix4x4[]? JointsBefore { get; set; }

    /// <summary>Multiplies all colours.</summary>
    public Color MainColor { get; set; } = Color.White;

    /// <summary>A colour to turn to, and how far: the flash of a hit.</summary>
    public Color ColorToLerp { get; set; } = Color.White;
    public float LerpValue { get; set; }

    public int Layer { get; set; }
    public int Order { get; set; }
    public bool CastsShadow { get; set; } = true;

    /// <summary>Around everything that is drawn, in the world.</summary>
    public Bounds Bounds { get; set; }
}
