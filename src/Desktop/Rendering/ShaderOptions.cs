namespace Tidemark.Desktop.Rendering;

/// <summary>What a shader has to care for. Leaving out what is not there makes it faster.</summary>
[Flags]
internal enum ShaderOptions
{
    None = 0,
    Joints = 1 << 0,
    Sway = 1 << 1,

    /// <summary>It stands in the water or close to it.</summary>
    Water = 1 << 2,

    /// <summary>See-through.</summary>
    Clear = 1 << 3,
    Lamps = 1 << 4,
    SoftShadows = 1 << 5,
}
