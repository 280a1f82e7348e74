using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>The ground map as surfaces look it up. While a land rises it is mixed from the map before and the one after.</summary>
internal sealed unsafe class GroundTexture : IDisposable
{
    private const uint Size = GroundMap.Resolution;

    private readonly GL _gl;
    private readonly Graveyard _graveyard;
    private readonly Lazy<ShaderProgram> _mix;
    private readonly uint _array, _open, _mixed, _target;

    public GroundTexture(GL gl, Graveyard graveyard, ShaderText texts)
    {
        (_gl, _graveyard) = (gl, graveyard);
        _mix = new(() => new ShaderProgram(gl, texts, "copy.vert", "mixground.frag"));
        _array = gl.GenVertexArray();
        // Without a map everything lies open, far from any shore.
        _open = Create(1, [(Half)100, (Half)1, (Half)1000, Half.Zero]);
        _mixed = Create(Size, null);
        _target = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, _mixed, 0);
    }

    /// <param name="wave">As the shaders take it, like the next.</param>
    /// <param name="scale">From places in the world to those on the map.</param>
    public void Prepare(CameraPicture picture, Vector4 wave, Vector4 scale)
    {
        var texture = picture.Ground is { } map ? Texture(map) : _open;
        if (picture is { Ground: not null, GroundBefore: { } before, GroundShare: < 1 })
        {
            Mix(Texture(before), texture, picture.GroundShare, wave, scale);
            texture = _mixed;
        }
        _gl.ActiveTexture(TextureUnit.Texture0 + Units.Ground);
        _gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>Mixes once for nobody, so that the first land does not wait for the shader.</summary>
    public void Rehearse() => Mix(_open, _open, 0, Vector4.Zero, Vector4.One);

    public void Dispose()
    {
        if (_mix.IsValueCreated)
            _mix.Value.Dispose();
        _gl.DeleteVertexArray(_array);
        _gl.DeleteFramebuffer(_target);
        _gl.DeleteTexture(_mixed);
        _gl.DeleteTexture(_open);
    }

    private void Mix(uint from, uint to, float share, Vector4 wave, Vector4 scale)
    {
        _gl.ActiveTexture(TextureUnit.Texture0);
        _gl.BindTexture(TextureTarget.Texture2D, from);
        _gl.ActiveTexture(TextureUnit.Texture1);
        _gl.BindTexture(TextureTarget.Texture2D, to);
        _gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        _gl.Viewport(0, 0, Size, Size);
        _gl.Disable(EnableCap.DepthTest);
        _gl.Disable(EnableCap.Blend);
        var program = _mix.Value;
        program.Use();
        program.Set("uBefore", 0);
        program.Set("uAfter", 1);
        program.Set("uShare", share);
        program.Set("uRun", wave);
        program.Set("uMap", scale);
        _gl.BindVertexArray(_array);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, 3);
    }

    private uint Texture(GroundMap map)
    {
        if (map.DeviceCopy is not MapCopy copy)
            map.DeviceCopy = copy = new MapCopy(_graveyard, Create(Size, map.Values));
        return copy.Id;
    }

    private uint Create(uint size, Half[]? values)
    {
        var texture = _gl.GenTexture();
        _gl.ActiveTexture(TextureUnit.Texture0);
        _gl.BindTexture(TextureTarget.Texture2D, texture);
        // Maps and their mixture are of one kind: without a graphics card each kind needs shaders of its own.
        fixed (Half* first = values)
            _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, size, size, 0, PixelFormat.Rgba, PixelType.HalfFloat, first);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return texture;
    }

    private sealed class MapCopy(Graveyard graveyard, uint id)
    {
        ~MapCopy() => graveyard.Add(Graveyard.Kind.Texture, id);

        public uint Id => id;
    }
}
