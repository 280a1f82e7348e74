namespace Tidemark.Engine;

/// <summary>A picture that surfaces and widgets show.</summary>
public class Texture(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Rows from the bottom up. Null if the pixels are kept only on the graphics device.</summary>
    public Color32[]? Pixels { get; init; }

    /// <summary>What the graphics device keeps for this texture.</summary>
    public object? DeviceCopy { get; set; }
}
