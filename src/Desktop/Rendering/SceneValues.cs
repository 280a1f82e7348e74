using System.Numerics;
using System.Runtime.InteropServices;

namespace Tidemark.Desktop.Rendering;

/// <summary>What all surfaces of one picture share, in the order of the shaders' block of that name.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct SceneValues
{
    public const int MostLamps = 4;

    public Matrix4x4 View;
    public Vector4 Eye, SunFrom, Sun, Sky, Bounce, Haze, HazeRange, ShadowSlant, ShadowScale, Ground;
    public LampValues LampPlaces, LampColors;

    [System.Runtime.CompilerServices.InlineArray(MostLamps)]
    public struct LampValues
    {
        private Vector4 _first;
    }
}
