namespace Tidemark.Desktop.Rendering;

/// <summary>What a shader has to do. Parts that are not needed are left out, which makes it faster.</summary>
[Flags]
internal enum ShaderOptions
{
    None = 0,
    Joints = 1 << 0,
    Sway = 1 << 1,

    /// <summary>The thing stands in the water or just above it.</summary>
    Water = 1 << 2,

    /// <summary>The thing is see-through.</summary>
    Clear = 1 << 3,
    Lamps = 1 << 4,
    SoftShadows = 1 << 5,

    /// <summary>The thing's material has special values, such as the height of cut grass.</summary>
    Own = 1 << 6,

    All = (1 << 7) - 1,
}
