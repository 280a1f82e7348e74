using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>Puts textures on the graphics card and keeps them up to date.</summary>
internal sealed unsafe class Textures(GL gl, Graveyard graveyard)
{
    public void Bind(Texture texture, int unit)
    {
        gl.ActiveTexture(TextureUnit.Texture0 + unit);
        if (texture is RenderTexture target)
        {
            gl.BindTexture(TextureTarget.Texture2D, Target(target).Colors);
            return;
        }
        if (texture.DeviceCopy is not DeviceTexture copy)
            texture.DeviceCopy = copy = Create(texture);
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        if (texture is PieceTexture pieces)
            Update(pieces, unit);
    }

    /// <summary>Finds or makes the surface that holds the texture's picture.</summary>
    public DrawSurface Target(RenderTexture texture) => texture.DeviceCopy as DrawSurface ?? Target(texture, texture.Samples);

    /// <summary>Finds or makes a surface. If the old one had another number of samples, its picture is lost.</summary>
    public DrawSurface Target(RenderTexture texture, int samples)
    {
        if (texture.DeviceCopy is not DrawSurface surface || surface.Samples != samples)
            texture.DeviceCopy = surface = new DrawSurface(gl, graveyard, texture.Width, texture.Height, samples);
        return surface;
    }

    private DeviceTexture Create(Texture texture)
    {
        var copy = new DeviceTexture(graveyard, gl.GenTexture());
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        fixed (Color32* first = texture.Pixels)
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        // Letters and icons are drawn in the size in which they are shown, so the texture needs no smaller copies.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return copy;
    }

    /// <summary>Brings the bound texture up to date.</summary>
    private void Update(PieceTexture texture, int unit)
    {
        if (texture.Before is { } before)
            CopyInto(texture, before, unit);
        texture.Before = null;
        var fresh = texture.TakeFresh();
        for (var i = 0; i < fresh.Count; i++)
        {
            var (area, pixels) = fresh[i];
            gl.TexSubImage2D<Color32>(TextureTarget.Texture2D, 0, area.X, area.Y, (uint)area.Width, (uint)area.Height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
        }
    }

    private void CopyInto(PieceTexture texture, PieceTexture before, int unit)
    {
        // The last pieces of the old texture may not have been sent to the card yet.
        Bind(before, unit);
        var reader = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, reader);
        gl.FramebufferTexture2D(FramebufferTarget.ReadFramebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, ((DeviceTexture)before.DeviceCopy!).Id, 0);
        gl.BindTexture(TextureTarget.Texture2D, ((DeviceTexture)texture.DeviceCopy!).Id);
        gl.CopyTexSubImage2D(TextureTarget.Texture2D, 0, 0, 0, 0, 0, (uint)before.Width, (uint)before.Height);
        gl.DeleteFramebuffer(reader);
    }

    private sealed class DeviceTexture(Graveyard graveyard, uint id)
    {
        ~DeviceTexture() => graveyard.Add(Graveyard.Kind.Texture, id);

        public uint Id => id;
    }
}
