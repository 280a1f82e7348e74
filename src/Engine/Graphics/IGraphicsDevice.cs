namespace Tidemark.Engine;

/// <summary>What only a graphics device can do.</summary>
public interface IGraphicsDevice
{
    GraphicsQuality Quality { get; }

    GraphicsInfo Info => new();

    /// <summary>Prepares a mesh that is not shown yet, so that it does not hold up its first picture. Any thread may call this.</summary>
    void Prepare(Mesh mesh, bool castsShadow) { }

    /// <summary>The pixels of a texture, rows from the bottom up. The call waits for the device, so it must not come in every tick.</summary>
    Color32[] Read(Texture texture);

    /// <summary>Draws pictures at once, in the middle of a tick. Each must have a target.</summary>
    void Draw(IReadOnlyList<CameraPicture> pictures);

    /// <summary>Draws a texture over the whole of another one.</summary>
    /// <param name="pass">The number of the pass, for a <see cref="Paint"/> that has several.</param>
    void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0);
}
