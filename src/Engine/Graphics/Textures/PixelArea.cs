namespace Tidemark.Engine;

/// <summary>A part of a texture, counted from its lower left corner.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;
}
