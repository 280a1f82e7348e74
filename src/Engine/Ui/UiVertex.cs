using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>A corner of a triangle in a <see cref="UiMesh"/>, laid out as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct UiVertex
{
    public Vector2 Position;

    /// <summary>The place in the texture, from 0 to 1. In a box, the distance from its middle in units.</summary>
    public Vector2 Texture;

    /// <summary>For a box: half its width, half its height, its corner radius and the softness of its edge. All 0 for a picture.</summary>
    public Vector4 Shape;

    public Color32 Color;
}
