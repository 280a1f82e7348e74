namespace Tidemark.Engine;

/// <summary>Takes the place of a graphics device when nothing is drawn.</summary>
public sealed class HeadlessGraphics : IGraphicsDevice
{
    /// <summary>How often the game has asked for a picture in a texture. Tests check this number.</summary>
    public int DrawCount { get; private set; }

    public GraphicsQuality Quality { get; } = new();

    public Color32[] Read(Texture texture) => texture.Pixels ?? new Color32[texture.Width * texture.Height];
    public void Draw(IReadOnlyList<CameraPicture> pictures) => DrawCount++;
    public void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0) => DrawCount++;
}
