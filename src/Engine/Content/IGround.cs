namespace Tidemark.Engine;

/// <summary>The ground of a scene. Objects whose place is written with two numbers, x and z, stand on it.</summary>
public interface IGround
{
    /// <summary>With all lands risen, so that what stands on a later land has its height already.</summary>
    float HeightAt(float x, float z);

    /// <summary>Metres to the waterline with all lands risen: negative on land, positive where a boat can go.</summary>
    float ShoreAt(float x, float z) => float.NegativeInfinity;

    /// <summary>The height of the water.</summary>
    float Sea => float.NegativeInfinity;

    /// <summary>The side of the square around the origin that the ground covers, in metres.</summary>
    float Size => float.PositiveInfinity;
}
