using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>
/// Draws lines around things: where their grown shape shows beyond the shape itself. Then the shapes of those that the player must
/// not lose, on whatever hides them.
/// </summary>
internal sealed class OutlinePainter(GL gl, ShaderText texts, MeshBatches batches, MeshBatches hidden) : IDisposable
{
    private const float LeastDistance = 0.6f;       // metres; grass and flowers before his feet hide nobody
    private const int HiddenMark = 2;

    private static readonly Color HiddenColor = new(1, 0.97f, 0.9f, 0.62f);
    private static readonly Color HiddenLineColor = new(0.18f, 0.16f, 0.27f, 0.9f);

    private static readonly Action<ShaderProgram> Shape = static program => Prepare(program, 0, 0, Vector4.Zero);
    private static readonly Action<ShaderProgram> Line = static program => Prepare(program, 1, 0, Vector4.Zero);
    private static readonly Action<ShaderProgram> Hidden = static program => Prepare(program, 0, LeastDistance, HiddenColor.ToVector());
    private static readonly Action<ShaderProgram> HiddenLine = static program => Prepare(program, 1, LeastDistance, HiddenLineColor.ToVector());

    private readonly ProgramSet _programs = new(gl, texts, "outline.vert", "outline.frag");

    public void Draw()
    {
        if (!batches.IsEmpty)
            DrawLines();
        if (!hidden.IsEmpty)
            DrawHidden();
    }

    public void Dispose() => _programs.Dispose();

    private static void Prepare(ShaderProgram program, float width, float ahead, Vector4 color)
    {
        program.Set("uWidth", width);
        program.Set("uAhead", ahead);
        program.Set("uColor", color);
    }

    private void DrawLines()
    {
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

    private void DrawHidden()
    {
        gl.Enable(EnableCap.StencilTest);
        // Where he is seen is marked first: his own load and tool do not hide him. Nor does an arm before the chest count twice.
        gl.StencilFunc(StencilFunction.Notequal, HiddenMark, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.DepthMask(false);
        gl.ColorMask(false, false, false, false);
        hidden.Draw(_programs, Hidden, ShaderOptions.None, asHull: true);
        gl.ColorMask(true, true, true, true);
        gl.DepthFunc(DepthFunction.Greater);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        hidden.Draw(_programs, Hidden, ShaderOptions.None, asHull: true);
        hidden.Draw(_programs, HiddenLine, ShaderOptions.None, asHull: true);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.StencilTest);
    }
}
