namespace Tidemark.Engine;

/// <summary>The ground of a scene. Objects whose place is written with two numbers, x and z, stand on it.</summary>
public interface IGround
{
    /// <summary>The height with all lands risen, so that objects on a later land have their height already.</summary>
    float HeightAt(float x, float z);
}
