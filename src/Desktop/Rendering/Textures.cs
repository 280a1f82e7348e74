using System.Runtime.InteropServices;
using Silk.NET.OpenGL;
using Texture = Tidemark.Engine.Texture;

namespace Tidemark.Desktop.Rendering;

/// <summary>Keeps textures on the graphics card in step with their pixels.</summary>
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
        var copy = texture.DeviceCopy as DeviceTexture;
        if (copy is null)
            texture.DeviceCopy = copy = Create(texture);
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        if (copy.Version != texture.Version)
            Update(texture, copy);
    }

    /// <summary>What a camera draws into.</summary>
    public DrawSurface Target(RenderTexture texture) => texture.DeviceCopy as DrawSurface ?? Target(texture, texture.Samples);

    /// <summary>The same with so many samples. If it had others, what it showed is lost.</summary>
    public DrawSurface Target(RenderTexture texture, int samples)
    {
        if (texture.DeviceCopy is not DrawSurface surface || surface.Samples != samples)
            texture.DeviceCopy = surface = new DrawSurface(gl, graveyard, texture.Width, texture.Height, samples);
        return surface;
    }

    private DeviceTexture Create(Texture texture)
    {
        var copy = new DeviceTexture(graveyard, gl.GenTexture()) { Version = texture.Version };
        gl.BindTexture(TextureTarget.Texture2D, copy.Id);
        texture.TakeChanges();
        fixed (Color32* first = texture.Pixels ?? new Color32[texture.Width * texture.Height])
            gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, (uint)texture.Width, (uint)texture.Height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, first);
        // Letters and icons are there in the size in which they are shown; smaller copies would be made anew for each of them.
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return copy;
    }

    private void Update(Texture texture, DeviceTexture copy)
    {
        copy.Version = texture.Version;
        var changed = texture.TakeChanges();
        if (changed.IsEmpty || texture.Pixels is not { } pixels)
            return;
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, texture.Width);
        fixed (Color32* first = &MemoryMarshal.GetArrayDataReference(pixels))
        {
            gl.TexSubImage2D(TextureTarget.Texture2D, 0, changed.X, changed.Y, (uint)changed.Width, (uint)changed.Height, PixelFormat.Rgba, PixelType.UnsignedByte,
                first + changed.Y * texture.Width + changed.X);
        }
        gl.PixelStore(PixelStoreParameter.UnpackRowLength, 0);
    }

    private sealed class DeviceTexture(Graveyard graveyard, uint id)
    {
        ~DeviceTexture() => graveyard.Add(Graveyard.Kind.Texture, id);

        public uint Id => id;
        public int Version { get; set; }
    }
}
