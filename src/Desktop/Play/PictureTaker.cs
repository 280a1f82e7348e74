using System.Numerics;
using Silk.NET.OpenGL;
using Tidemark.Desktop.Rendering;
using Tidemark.Desktop.Sprites;

namespace Tidemark.Desktop.Play;

/// <summary>Takes pictures of the world. They may be larger than the window.</summary>
internal sealed class PictureTaker : IDisposable
{
    private readonly GL _gl;
    private readonly GraphicsDevice _device;
    private readonly UiArt _art;
    private readonly DrawTarget _target;
    private readonly uint _colors;

    public PictureTaker(Stage stage, Vector2 size)
    {
        var gl = _gl = stage.Window.Gl;
        (_device, _art) = (stage.Device, stage.Art);
        _target = new DrawTarget(gl.GenFramebuffer(), (int)size.X, (int)size.Y);
        _colors = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, _colors);
        gl.RenderbufferStorage(RenderbufferTarget.Renderbuffer, InternalFormat.Rgb8, (uint)_target.Width, (uint)_target.Height);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target.Framebuffer);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, RenderbufferTarget.Renderbuffer, _colors);
    }

    public void Take(World world, string file)
    {
        var pixels = Take(world);
        if (Path.GetDirectoryName(Path.GetFullPath(file)) is { } folder)
            Directory.CreateDirectory(folder);
        File.WriteAllBytes(file, Png.Encode(pixels, _target.Width, _target.Height));
    }

    /// <summary>The pixels of the picture, in rows from the bottom up.</summary>
    public Color32[] Take(World world)
    {
        _art.Finish();
        _device.Draw(world.Graphics.Pictures, 1, _target);
        var pixels = new Color32[_target.Width * _target.Height];
        _gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, _target.Framebuffer);
        _gl.ReadPixels(0, 0, (uint)_target.Width, (uint)_target.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels.AsSpan());
        return pixels;
    }

    public void Dispose()
    {
        _gl.DeleteFramebuffer(_target.Framebuffer);
        _gl.DeleteRenderbuffer(_colors);
    }
}
