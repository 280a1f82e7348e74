using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>The <see cref="GroundMap"/> as a texture for the shaders. While the ground changes, the texture is mixed from two maps.</summary>
internal sealed unsafe class GroundTexture : IDisposable
{
    private const uint Size = GroundMap.Resolution;

    private readonly GL _gl;
    private readonly Lazy<ShaderProgram> _mix;
    private readonly uint _array, _open, _mixed, _target;

    /// <summary>The maps that were used last.</summary>
    private readonly MapCopy[] _maps = new MapCopy[3];
    private long _uses;

    public GroundTexture(GL gl, ShaderText texts)
    {
        _gl = gl;
        _mix = new(() => new ShaderProgram(gl, texts, "copy.vert", "mixground.frag"));
        _array = gl.GenVertexArray();
        // Without a map, everything lies under the open sky and far from any shore.
        _open = Create(1, [(Half)100, (Half)1, (Half)1000, Half.Zero]);
        _mixed = Create(Size, null);
        _target = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, _target);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, _mixed, 0);
    }

    /// <param name="wave">The wave of the rising land, see <see cref="SceneValues.WaveOf"/>.</param>
    /// <param name="scale">Turns places in the world into places on the map, see <see cref="SceneValues.Ground"/>.</param>
    public void Prepare(CameraPicture picture, Vector4 wave, Vector4 scale)
    {
        var texture = picture.Ground is { } map ? Texture(map) : _open;
        if (picture is { Ground: not null, GroundBefore: { } before, GroundShare: < 1 })
        {
            Mix(Texture(before), texture, picture.GroundShare, wave, scale);
            texture = _mixed;
        }
        if (picture.Ground is not null)
            CreateNext();
        _gl.ActiveTexture(TextureUnit.Texture0 + Units.Ground);
        _gl.BindTexture(TextureTarget.Texture2D, texture);
    }

    /// <summary>Uses the shader once, so that the first land that rises need not wait for it.</summary>
    public void Rehearse() => Mix(_open, _open, 0, Vector4.Zero, Vector4.One);

    public void Dispose()
    {
        if (_mix.IsValueCreated)
            _mix.Value.Dispose();
        _gl.DeleteVertexArray(_array);
        _gl.DeleteFramebuffer(_target);
        _gl.DeleteTexture(_mixed);
        _gl.DeleteTexture(_open);
        foreach (var copy in _maps)
            _gl.DeleteTexture(copy.Id);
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
        var name = map.DeviceCopy ??= new object();
        var oldest = 0;
        for (var i = 0; i < _maps.Length; i++)
        {
            if (_maps[i].Map == name)
            {
                _maps[i].UsedAt = ++_uses;
                return _maps[i].Id;
            }
            if (_maps[i].UsedAt < _maps[oldest].UsedAt)
                oldest = i;
        }
        ref var copy = ref _maps[oldest];
        if (copy.Id == 0)
            copy.Id = Create(Size, null);
        Replace(copy.Id, map.Values);
        (copy.Map, copy.UsedAt) = (name, ++_uses);
        return copy.Id;
    }

    /// <summary>Creates the texture for the next map before it is needed. Otherwise the game would stop for a moment when land rises.</summary>
    private void CreateNext()
    {
        var next = Array.FindIndex(_maps, static copy => copy.Id == 0);
        if (next >= 0)
            _maps[next].Id = Create(Size, null);
    }

    private void Replace(uint texture, Half[] values)
    {
        _gl.ActiveTexture(TextureUnit.Texture0);
        _gl.BindTexture(TextureTarget.Texture2D, texture);
        _gl.TexSubImage2D<Half>(TextureTarget.Texture2D, 0, 0, 0, Size, Size, PixelFormat.Rgba, PixelType.HalfFloat, values);
    }

    private uint Create(uint size, Half[]? values)
    {
        var texture = _gl.GenTexture();
        _gl.ActiveTexture(TextureUnit.Texture0);
        _gl.BindTexture(TextureTarget.Texture2D, texture);
        // Maps and their mixture have the same format: without a graphics card each format needs shaders of its own.
        fixed (Half* first = values)
            _gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba16f, size, size, 0, PixelFormat.Rgba, PixelType.HalfFloat, first);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, (int)TextureWrapMode.ClampToEdge);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, (int)TextureWrapMode.ClampToEdge);
        return texture;
    }

    /// <param name="Map">An object that stands for the map. The map itself would keep its many values in memory.</param>
    private record struct MapCopy(uint Id, object? Map, long UsedAt);
}
