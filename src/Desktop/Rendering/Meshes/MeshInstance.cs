using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>One copy of a mesh as the graphics card takes it: 64 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct MeshInstance
{
    /// <summary>The sine of 17 degrees. A camera that looks down more steeply than that sees no undersides.</summary>
    public const float LeastFall = 0.29f;

    /// <summary>A face is an underside if the Y of its normal is less than this.</summary>
    public const float Underside = -0.96f;

    /// <summary>The rows of the matrix from the mesh into the world.</summary>
    public Vector4 Row0, Row1, Row2;

    public Color32 Tint;

    /// <summary>A colour that covers the copy; its alpha tells how much.</summary>
    public Color32 Flash;

    /// <summary>
    /// R: how much the copy shines by itself. G: the width of its outline, see <see cref="Material.Width"/>. B: whether it is metal. A: below 255 for
    /// land that comes up out of the sea.
    /// </summary>
    public Color32 Surface;

    /// <summary>Where the joints of this copy begin in the <see cref="JointBuffer"/>. Without joints, a shift in time, so that copies do not sway in step.</summary>
    public float Own;

    /// <summary>A copy that changes neither the place nor the looks of the mesh.</summary>
    public static MeshInstance Plain { get; } = new()
    {
        Row0 = Vector4.UnitX,
        Row1 = Vector4.UnitY,
        Row2 = Vector4.UnitZ,
        Tint = Color.White,
        Surface = new Color(0, new Material().Width, 0),
    };

    /// <summary>Whether the copy looks as the mesh was made.</summary>
    public readonly bool IsPlain => Tint == Plain.Tint && Flash.A == 0 && Surface == Plain.Surface;

    /// <summary>Whether a <see cref="MeshPlacer"/> can do all that the shaders would do with the copy, if it has no joints.</summary>
    public readonly bool IsSimple => Flash.A == 0 && Surface.B == 0 && !IsRising;

    /// <summary>Whether the copy is neither tilted nor stretched. It may be turned, and be larger or smaller.</summary>
    public readonly bool IsUpright
    {
        get
        {
            var (width, depth, height) = (Row0.X * Row0.X + Row2.X * Row2.X, Row0.Z * Row0.Z + Row2.Z * Row2.Z, Row1.Y * Row1.Y);
            return Row1.X == 0 && Row1.Z == 0 && Row1.Y > 0 && MathF.Abs(width - height) < 0.1f * width && MathF.Abs(depth - height) < 0.1f * depth;
        }
    }

    /// <summary>Whether the copy is land that comes up out of the sea, see <see cref="GroundWave"/>. The graphics card lifts it, so its height is not known here.</summary>
    public readonly bool IsRising => Surface.A < 255;

    /// <summary>The matrix from the mesh into the world.</summary>
    public readonly Matrix4x4 ToWorld() => Matrix4x4.Transpose(Matrix4x4.Create(Row0, Row1, Row2, Vector4.UnitW));

    /// <summary>Leaves the copy only a share of its height.</summary>
    public void Lower(float height) => (Row0.Y, Row1.Y, Row2.Y) = (Row0.Y * height, Row1.Y * height, Row2.Y * height);

    public void Place(in Matrix4x4 place)
    {
        Row0 = new Vector4(place.M11, place.M21, place.M31, place.M41);
        Row1 = new Vector4(place.M12, place.M22, place.M32, place.M42);
        Row2 = new Vector4(place.M13, place.M23, place.M33, place.M43);
    }
}
