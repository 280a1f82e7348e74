using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws what the world hands over after a tick.</summary>
internal sealed class GraphicsDevice(GL gl) : IGraphicsDevice, IDisposable
{
    /// <param name="between">How far the picture lies from the last but one tick (0) to the last (1).</param>
    public void Draw(IReadOnlyList<CameraPicture> pictures, float between, DrawTarget target)
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, target.Framebuffer);
        gl.Viewport(0, 0, (uint)target.Width, (uint)target.Height);
        gl.ClearColor(0.27f, 0.75f, 0.78f, 1);
        gl.Clear(ClearBufferMask.ColorBufferBit);
    }

    public void Draw(IReadOnlyList<CameraPicture> pictures) { }

    public Color32[] Read(Texture texture) => texture.Pixels ?? new Color32[texture.Width * texture.Height];

    public void Copy(Texture from, RenderTexture to, Material? material = null, int pass = 0) { }

    public void Dispose() { }
}
