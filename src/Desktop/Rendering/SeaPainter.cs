using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws the sea around the land.</summary>
internal sealed unsafe class SeaPainter : IDisposable
{
    private const float Reach = 500;

    private readonly GL _gl;
    private readonly DrawLog _log;
    private readonly ProgramSet _programs;
    private readonly uint _array, _buffer;
    private readonly Vector3[] _colors = new Vector3[4];

    // Made in the background: the first picture has no sea and should not wait for it.
    private readonly Task<Color32[]> _clouds = Task.Run(SeaNoise.Make);
    private uint _noise;

    public SeaPainter(GL gl, DrawLog log, ShaderText texts)
    {
        (_gl, _log) = (gl, log);
        _programs = new ProgramSet(gl, texts, "sea.vert", "sea.frag");
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        _buffer = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _buffer);
        ReadOnlySpan<Vector2> corners = [new(-Reach, -Reach), new(-Reach, Reach), new(Reach, -Reach), new(Reach, Reach)];
        gl.BufferData(BufferTargetARB.ArrayBuffer, corners, BufferUsageARB.StaticDraw);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 8, null);
    }

    public void Draw(CameraPicture picture)
    {
        var (sea, before) = (picture.Level.Sea, picture.LevelBefore is { HasSea: true } last ? last.Sea : picture.Level.Sea);
        for (var i = 0; i < _colors.Length; i++)
            _colors[i] = Vector3.Lerp(ColorAt(before, i), ColorAt(sea, i), picture.LevelShare);
        var program = _programs.Use(ShaderOptions.None);
        program.Set("uColors", _colors);
        _gl.ActiveTexture(TextureUnit.Texture0 + Units.Noise);
        if (_noise == 0)
            SendNoise();
        _gl.BindTexture(TextureTarget.Texture2D, _noise);
        _gl.Enable(EnableCap.Blend);
        _gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        _gl.BindVertexArray(_array);
        _gl.DrawArrays(PrimitiveType.TriangleStrip, 0, 4);
        _gl.Disable(EnableCap.Blend);
        _log.Add(2);
    }

    public void Dispose()
    {
        _programs.Dispose();
        _gl.DeleteVertexArray(_array);
        _gl.DeleteBuffer(_buffer);
        _gl.DeleteTexture(_noise);
    }

    private static Vector3 ColorAt(List<Color> sea, int step) => SceneValues.Linear(sea[Math.Min(step, sea.Count - 1)]);

    private void SendNoise()
    {
        _noise = _gl.GenTexture();
        _gl.BindTexture(TextureTarget.Texture2D, _noise);
        _gl.TexImage2D<Color32>(TextureTarget.Texture2D, 0, InternalFormat.Rgba8, SeaNoise.Size, SeaNoise.Size, 0, PixelFormat.Rgba, PixelType.UnsignedByte, _clouds.Result);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, (int)TextureMinFilter.Linear);
        _gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, (int)TextureMagFilter.Linear);
    }
}
