using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>A corner of a widget, a sprite or a particle, as it is sent to the graphics card. The <see cref="SheetPainter"/> tells the card at which byte each field begins.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
internal struct SheetVertex
{
    public Vector3 Position;
    public Vector2 Texture;
    public Vector4 Shape;
    public Color32 Color;
}
