using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>A texture of depths that can be drawn into.</summary>
internal sealed unsafe class ShadowTarget : IDisposable
{
    private readonly GL _gl;
    private readonly uint _map, _target;
    private (int Width, int Height) _size;

    /// <param name="isCompared">Whether shaders only ask if a place is lit; otherwise they read the depth itself.</param>
    public ShadowTarget(GL gl, bool isCompared)
    {
        _gl = gl;
        _map = gl.GenTexture();
        Resize(3, 3);
        var filter = isCompared ? (int)TextureMinFilter.Linear : (int)TextureMinFilter.Nearest;
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, filter);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        if (isCompared)
        {
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareMode, (int)TextureCompareMode.CompareRefToTexture);
            gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureCompareFunc, (int)DepthFunction.Lequal);
        }
        _target = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, _map, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public void Resize(int width, int height)
    {
        if (_size == (width, height))
            return;
        _size = (width, height);
        BindMap(Units.Picture);
        _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent16, (uint)width, (uint)height, 0, PixelFormat.DepthComponent, PixelType.UnsignedShort, null);
    }

    public void BindMap(int unit)
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.Texture2D, _map);
    }

    /// <summary>Lets everything from now on be drawn into a part of the texture.</summary>
    public void Bind(PixelArea part)
    {
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        _gl.Viewport(part.X, part.Y, (uint)part.Width, (uint)part.Height);
    }

    public void Clear(PixelArea part)
    {
        _gl.Enable(EnableCap.ScissorTest);
        _gl.Scissor(part.X, part.Y, (uint)part.Width, (uint)part.Height);
        _gl.Clear(ClearBufferMask.DepthBufferBit);
        _gl.Disable(EnableCap.ScissorTest);
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_target);
        _gl.DeleteTexture(_map);
    }
}
