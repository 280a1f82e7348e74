namespace Tidemark.Engine;

/// <summary>A texture that a camera draws into. Only the device knows its pixels.</summary>
/// <param name="samples">0, 2, 4 or 8: more make smoother edges.</param>
public sealed class RenderTexture(int width, int height, int samples = 0) : Texture(width, height)
{
    public int Samples { get; } = samples;
}
