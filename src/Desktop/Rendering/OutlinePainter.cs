using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws lines around things: where their grown shape shows beyond the shape itself.</summary>
internal sealed class OutlinePainter(GL gl, ShaderText texts, MeshBatches batches) : IDisposable
{
    private static readonly Action<ShaderProgram> Shape = static program => program.Set("uWidth", 0f);
    private static readonly Action<ShaderProgram> Line = static program => program.Set("uWidth", 1f);

    private readonly ProgramSet _programs = new(gl, texts, "outline.vert", "outline.frag");

    public void Draw()
    {
        if (batches.IsEmpty)
            return;
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(StencilFunction.Always, 1, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.ColorMask(false, false, false, false);
        gl.DepthMask(false);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -4);
        batches.Draw(_programs, Shape, ShaderOptions.None, asHull: true);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.StencilFunc(StencilFunction.Notequal, 1, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        batches.Draw(_programs, Line, ShaderOptions.None, asHull: true);
        gl.Disable(EnableCap.StencilTest);
    }

    public void Dispose() => _programs.Dispose();
}
