namespace Tidemark.Benchmarks;

/// <summary>A graphics device that draws nothing, so that only the engine's work counts.</summary>
internal sealed class BlindDevice : IGraphicsDevice
{
    public GraphicsQuality Quality { get; } = new();

    public Color32[] Read(Texture texture) => [];
    public void Draw(IReadOnlyList<CameraPicture> pictures) { }
    public void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0) { }
}
