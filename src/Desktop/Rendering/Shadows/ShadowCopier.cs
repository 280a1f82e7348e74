using System.Numerics;
using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Copies parts of one shadow map into another.</summary>
internal sealed unsafe class ShadowCopier : IDisposable
{
    private readonly GL _gl;
    private readonly ShaderProgram _program;
    private readonly StreamBuffer<Vector2> _corners;
    private readonly uint _array;

    public ShadowCopier(GL gl, ShaderText texts)
    {
        _gl = gl;
        _program = new ShaderProgram(gl, texts, "restore.vert", "restore.frag");
        _program.Use();
        _program.Set("uStillMap", Units.StillShadow);
        _corners = new StreamBuffer<Vector2>(gl, BufferTargetARB.ArrayBuffer);
        _array = gl.GenVertexArray();
        gl.BindVertexArray(_array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, _corners.Id);
        gl.EnableVertexAttribArray(0);
        gl.VertexAttribPointer(0, 2, VertexAttribPointerType.Float, false, 8, null);
    }

    /// <summary>Copies into the bound map, which has the same size.</summary>
    public void Copy(ShadowTarget from, List<ShadowPart> parts, Vector2 size)
    {
        if (parts.Count == 0)
            return;
        _corners.Clear();
        foreach (var (part, _) in CollectionsMarshal.AsSpan(parts))
        {
            var min = new Vector2(part.X, part.Y) / size * 2 - Vector2.One;
            var max = new Vector2(part.X + part.Width, part.Y + part.Height) / size * 2 - Vector2.One;
            var corners = _corners.Add(6);
            (corners[0], corners[1], corners[2]) = (min, new Vector2(min.X, max.Y), max);
            (corners[3], corners[4], corners[5]) = (min, max, new Vector2(max.X, min.Y));
        }
        _corners.Send();
        from.BindMap(Units.StillShadow);
        _gl.DepthFunc(DepthFunction.Always);
        _gl.Disable(EnableCap.PolygonOffsetFill);
        _program.Use();
        _gl.BindVertexArray(_array);
        _gl.DrawArrays(PrimitiveType.Triangles, 0, (uint)_corners.Count);
        _gl.Enable(EnableCap.PolygonOffsetFill);
        _gl.DepthFunc(DepthFunction.Lequal);
    }

    public void Dispose()
    {
        _program.Dispose();
        _corners.Dispose();
        _gl.DeleteVertexArray(_array);
    }
}
