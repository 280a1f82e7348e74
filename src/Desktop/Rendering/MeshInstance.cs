using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>One copy of a mesh as the graphics card takes it: 64 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct MeshInstance
{
    /// <summary>The three rows that give x, y and z in the world.</summary>
    public Vector4 Row0, Row1, Row2;

    public Color32 Tint;

    /// <summary>A colour to turn to; its alpha tells how far.</summary>
    public Color32 Flash;

    /// <summary>How much it shines by itself, and how wide its outline is in tenths of a metre.</summary>
    public Color32 Surface;

    /// <summary>Where the joints of this copy begin; for still models a number that makes its sway its own.</summary>
    public float Own;

    public void Place(in Matrix4x4 place)
    {
        Row0 = new Vector4(place.M11, place.M21, place.M31, place.M41);
        Row1 = new Vector4(place.M12, place.M22, place.M32, place.M42);
        Row2 = new Vector4(place.M13, place.M23, place.M33, place.M43);
    }
}
