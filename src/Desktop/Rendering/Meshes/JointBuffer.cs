using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>The poses of the figures in the picture, with three rows for each joint.</summary>
internal sealed class JointBuffer : IDisposable
{
    private readonly GL _gl;
    private readonly StreamBuffer<Vector4> _rows;
    private readonly uint _texture;

    public JointBuffer(GL gl)
    {
        _gl = gl;
        _rows = new StreamBuffer<Vector4>(gl, BufferTargetARB.TextureBuffer);
        _rows.Add(Vector4.Zero);
        _rows.Send();
        _texture = gl.GenTexture();
        gl.BindTexture(TextureTarget.TextureBuffer, _texture);
        gl.TexBuffer(TextureTarget.TextureBuffer, SizedInternalFormat.Rgba32f, _rows.Id);
    }

    public void Clear() => _rows.Clear();

    /// <summary>Adds the pose of a figure at a moment between two ticks, and tells where the pose begins in the buffer.</summary>
    public int Add(DrawnMesh mesh, float between, long tick)
    {
        var start = _rows.Count;
        var (now, before) = (mesh.Joints!, mesh.JointsBefore!);
        var rows = _rows.Add(now.Length * 3);
        var moves = mesh.IsPosed(tick) && between < 1;
        for (var i = 0; i < now.Length; i++)
        {
            var m = moves ? Matrix4x4.Lerp(before[i], now[i], between) : now[i];
            rows[i * 3] = new Vector4(m.M11, m.M21, m.M31, m.M41);
            rows[i * 3 + 1] = new Vector4(m.M12, m.M22, m.M32, m.M42);
            rows[i * 3 + 2] = new Vector4(m.M13, m.M23, m.M33, m.M43);
        }
        return start;
    }

    public void Send() => _rows.Send();

    public void Bind(int unit)
    {
        _gl.ActiveTexture(TextureUnit.Texture0 + unit);
        _gl.BindTexture(TextureTarget.TextureBuffer, _texture);
    }

    public void Dispose()
    {
        _gl.DeleteTexture(_texture);
        _rows.Dispose();
    }
}
