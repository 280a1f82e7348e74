using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>A corner of a widget, a sprite or a particle that has been put into its place: 40 bytes.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal struct SheetVertex
{
    public Vector3 Position;
    public Vector2 Texture;
    public Vector4 Shape;
    public Color32 Color;
}
