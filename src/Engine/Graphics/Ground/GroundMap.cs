using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// A square picture of the ground. Its rows run from south to north, and each texel holds metres to the shore (negative on land),
/// openness to the sky from 0 to 1, and metres to land that is still under the sea.
/// </summary>
public sealed class GroundMap(Vector2 center, float size, float sea, Half[] values)
{
    /// <summary>Texels along each side.</summary>
    public const int Resolution = 512;

    /// <summary>Numbers in a texel. The last one is unused, but with three the drivers would be slow.</summary>
    public const int Channels = 4;

    /// <summary>The middle of the map, x east and z north.</summary>
    public Vector2 Center { get; } = center;

    /// <summary>Metres along each side.</summary>
    public float Size { get; } = size;

    /// <summary>The height of the water.</summary>
    public float Sea { get; } = sea;

    public Half[] Values { get; } = values;

    /// <summary>An object by which the graphics device finds its copy of this map.</summary>
    public object? DeviceCopy { get; set; }
}
