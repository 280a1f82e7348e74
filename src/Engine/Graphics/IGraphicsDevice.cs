namespace Tidemark.Engine;

/// <summary>What only a graphics device can do.</summary>
public interface IGraphicsDevice
{
    GraphicsQuality Quality { get; }

    GraphicsInfo Info => new();

    /// <summary>Prepares a large mesh on the calling thread, so that its first picture comes in time. It must not be shown yet.</summary>
    void Prepare(Mesh mesh, bool castsShadow) { }

    /// <summary>The pixels of a texture, rows from the bottom up. It waits for the device, so it is nothing for every tick.</summary>
    Color32[] Read(Texture texture);

    /// <summary>Draws pictures now, those with a target into it.</summary>
    void Draw(IReadOnlyList<CameraPicture> pictures);

    /// <summary>Draws one texture over a whole other one through a material.</summary>
    /// <param name="pass">Which of the material's steps, where it has several.</param>
    void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0);
}
