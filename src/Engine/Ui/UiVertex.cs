using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>
/// A corner of a triangle in a <see cref="UiMesh"/>: 36 bytes. With a <see cref="Shape"/> it belongs to a rounded box whose edge the
/// graphics card works out; without one it shows a texture.
/// </summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct UiVertex
{
    public Vector2 Position;

    /// <summary>The place in the texture, from 0 to 1; for a box the distance from its middle in its own units.</summary>
    public Vector2 Texture;

    /// <summary>Half width, half height, corner radius and softness of the edge; all 0 for a textured corner.</summary>
    public Vector4 Shape;

    public Color32 Color;
}
