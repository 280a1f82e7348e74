namespace Tidemark.Engine;

/// <summary>The ground of a scene. Objects whose place is written with two numbers, x and z, stand on it.</summary>
public interface IGround
{
    /// <summary>The height once all lands have risen from the sea, even if some are still under water.</summary>
    float HeightAt(float x, float z);
}
