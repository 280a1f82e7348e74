using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The widgets of one canvas, from back to front.</summary>
public sealed class DrawnCanvas
{
    /// <summary>Whether it stands in the world, hidden by solids, or lies over the whole window.</summary>
    public bool IsInWorld { get; set; }

    /// <summary>From the canvas's units into the world, now and one tick before; not used on the screen.</summary>
    public Matrix4x4 Now { get; set; } = Matrix4x4.Identity;
    public Matrix4x4 Before { get; set; } = Matrix4x4.Identity;

    /// <summary>Units from side to side and from bottom to top; the middle is zero.</summary>
    public Vector2 Size { get; set; }

    public List<DrawnSheet> Sheets { get; } = [];
}
