using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Engine;

/// <summary>A corner of a mesh as the graphics card takes it: 24 bytes.</summary>
[StructLayout(LayoutKind.Sequential, Pack = 1)]
public struct MeshVertex
{
    public Vector3 Position;
    public sbyte NormalX, NormalY, NormalZ, Unused;

    /// <summary>The sRGB colour; alpha holds the ambient light that reaches this corner.</summary>
    public Color32 Color;

    /// <summary>The joint that carries the corner, 0 for the model itself.</summary>
    public byte Joint;

    /// <summary>How far the wind moves the corner.</summary>
    public byte Sway;

    /// <summary>How much the corner shines by itself.</summary>
    public byte Glow;

    /// <summary>255 in a mesh of the ground, else 0. Where the graphics device joins small things into one mesh, this number keeps them from swaying in step.</summary>
    public byte Ground;

    public Vector3 Normal
    {
        readonly get => new Vector3(NormalX, NormalY, NormalZ) / 127;
        set => (NormalX, NormalY, NormalZ) = ((sbyte)MathF.Round(value.X * 127), (sbyte)MathF.Round(value.Y * 127), (sbyte)MathF.Round(value.Z * 127));
    }
}
