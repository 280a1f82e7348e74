namespace Tidemark.Desktop.Rendering;

/// <summary>A part of the shadow map, and the ground that it shows.</summary>
internal readonly record struct ShadowPart(PixelArea Pixels, Rect Ground)
{
    public int Tiles => Pixels.Width * Pixels.Height / (ShadowTiles.Side * ShadowTiles.Side);
}
