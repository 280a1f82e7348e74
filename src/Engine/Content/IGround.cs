namespace Tidemark.Engine;

/// <summary>The ground of a scene. Objects whose place is written with two numbers, x and z, stand on it.</summary>
public interface IGround
{
    /// <summary>The height once all lands have risen from the sea, as they do in the course of the game. An object on a land that is still under water has this height already.</summary>
    float HeightAt(float x, float z);
}
