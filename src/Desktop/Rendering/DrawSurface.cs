using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>A picture in memory to draw into, with smooth edges if wanted.</summary>
internal sealed unsafe class DrawSurface
{
    private readonly GL _gl;
    private readonly Graveyard _graveyard;
    private readonly uint _framebuffer, _depth, _smooth, _smoothColors;

    /// <param name="samples">Samples for each pixel, for smooth edges; 0 for none.</param>
    public DrawSurface(GL gl, Graveyard graveyard, int width, int height, int samples)
    {
        (_gl, _graveyard, Width, Height, Samples) = (gl, graveyard, width, height, samples);
        Colors = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Colors);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, null);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        _framebuffer = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _framebuffer);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Colors, 0);
        if (samples > 0)
        {
            _smooth = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, _smooth);
            _smoothColors = Attach(FramebufferAttachment.ColorAttachment0, InternalFormat.Rgba8);
        }
        _depth = Attach(FramebufferAttachment.DepthStencilAttachment, InternalFormat.Depth24Stencil8);
    }

    ~DrawSurface()
    {
        _graveyard.Add(Graveyard.Kind.Texture, Colors);
        _graveyard.Add(Graveyard.Kind.Framebuffer, _framebuffer);
        _graveyard.Add(Graveyard.Kind.Renderbuffer, _depth);
        if (_smooth == 0)
            return;
        _graveyard.Add(Graveyard.Kind.Framebuffer, _smooth);
        _graveyard.Add(Graveyard.Kind.Renderbuffer, _smoothColors);
    }

    public int Width { get; }
    public int Height { get; }
    public int Samples { get; }

    /// <summary>The texture that holds the picture after <see cref="Finish"/>.</summary>
    public uint Colors { get; }

    public DrawTarget Target => new(_smooth != 0 ? _smooth : _framebuffer, Width, Height);

    /// <summary>Makes one colour of all samples of a pixel.</summary>
    public void Finish()
    {
        if (_smooth != 0)
            Copy(_smooth, new DrawTarget(_framebuffer, Width, Height), BlitFramebufferFilter.Nearest);
    }

    /// <summary>Copies the picture, stretched where the sizes differ.</summary>
    public void CopyTo(DrawTarget target)
    {
        // The samples must be joined first, as the window's colours may have another format.
        Finish();
        Copy(_framebuffer, target, target.Width == Width && target.Height == Height ? BlitFramebufferFilter.Nearest : BlitFramebufferFilter.Linear);
    }

    private void Copy(uint from, DrawTarget to, BlitFramebufferFilter filter)
    {
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        _gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to.Framebuffer);
        _gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, to.Width, to.Height, ClearBufferMask.ColorBufferBit, filter);
    }

    private uint Attach(FramebufferAttachment attachment, InternalFormat format)
    {
        var buffer = _gl.GenRenderbuffer();
        _gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        _gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, (uint)Samples, format, (uint)Width, (uint)Height);
        _gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }
}
