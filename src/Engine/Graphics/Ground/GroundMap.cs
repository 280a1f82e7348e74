using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// What the sea and the ground's light need to know of every place: a square picture. Rows run from south
/// to north, and each texel holds three numbers: metres to the shore or to what stands in the water (negative on land),
/// openness to the sky from 0 to 1, and metres to land that still waits under the sea.
/// </summary>
public sealed class GroundMap(Vector2 center, float size, float sea, Half[] values)
{
    /// <summary>Texels along each side.</summary>
    public const int Resolution = 512;

    /// <summary>Numbers in a texel. The last is unused: drivers would repack three into four, which stops the picture.</summary>
    public const int Channels = 4;

    /// <summary>The middle of the map, x east and z north.</summary>
    public Vector2 Center { get; } = center;

    /// <summary>Metres along each side.</summary>
    public float Size { get; } = size;

    /// <summary>The height of the water.</summary>
    public float Sea { get; } = sea;

    public Half[] Values { get; } = values;

    /// <summary>What the renderer keeps for this map.</summary>
    public object? DeviceCopy { get; set; }
}
