using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// Flat coloured and textured triangles: a widget, a sprite, a soft particle. The corners are in the sheet's own space and
/// stay as they are while it moves, so an unchanged widget costs nothing.
/// </summary>
public sealed class DrawnSheet
{
    public UiMesh Mesh { get; } = new();

    /// <summary>Where it stands after this tick, and where it stood one tick before: in its canvas, or in the world.</summary>
    public Matrix4x4 Now { get; set; } = Matrix4x4.Identity;
    public Matrix4x4 Before { get; set; } = Matrix4x4.Identity;

    /// <summary>What the groups above leave of its opacity.</summary>
    public float Alpha { get; set; } = 1;

    /// <summary>What of the canvas it may cover; everything without one.</summary>
    public Rect? Clip { get; set; }

    /// <summary>None for plain shapes.</summary>
    public Texture? Texture { get; set; }

    /// <summary>None for the usual way to draw it.</summary>
    public Material? Material { get; set; }
}
