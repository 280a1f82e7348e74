namespace Tidemark.Engine;

/// <summary>The ground of a scene. Objects whose place is written with two numbers, x and z, stand on it.</summary>
public interface IGround
{
    /// <summary>With all lands risen, so that what stands on a later land has its height already.</summary>
    float HeightAt(float x, float z);
}
