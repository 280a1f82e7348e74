using System.Numerics;
using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Draws outlines around things. Also draws the hero and other important figures when something hides them, so that the player still sees them.</summary>
/// <param name="marked">Outlines of things that were drawn between <see cref="BeginMarks"/> and <see cref="EndMarks"/>.</param>
/// <param name="hidden">Outlines of figures that are drawn through whatever hides them.</param>
/// <param name="ghosts">The figures that are drawn through whatever hides them, in their own colours.</param>
internal sealed class OutlinePainter(GL gl, ShaderText texts, MeshBatches batches, MeshBatches marked, MeshBatches hidden, MeshBatches ghosts) : IDisposable
{
    /// <summary>The number of passes that draw a figure through whatever hides it.</summary>
    public const int HiddenPasses = 3;

    private const float Foremost = 0.6f;            // a hidden figure is moved this share of the way to the eye, so that nothing hides it
    private const float Lowest = -10000;            // metres; lower than anything in the world
    private const int SeenMark = 2;
    private const int HiddenMark = 4;

    private static readonly Color HiddenLineColor = new(0.18f, 0.16f, 0.27f, 0.9f);

    private static readonly Action<ShaderProgram> Shape = static program => Prepare(program, 0, 0, Vector4.Zero);
    private static readonly Action<ShaderProgram> Line = static program => Prepare(program, 1, 0, Vector4.Zero);
    private static readonly Action<ShaderProgram> Hidden = static program => program.Set("uAhead", Foremost);

    private readonly ProgramSet _programs = new(gl, texts, "outline.vert", "outline.frag");
    private readonly ProgramSet _ghosts = new(gl, texts, "ghost.vert", "outline.frag");

    /// <summary>A rehearsal lowers this for a moment, so that the shaders of the passes are made one after the other.</summary>
    public int MostHiddenPasses { get; set; } = HiddenPasses;

    /// <summary>A height in the world. Only things that reach above it can hide a figure.</summary>
    public float HidesFrom { get; set; }

    private Action<ShaderProgram> Seen => field ??= program => PrepareHidden(program, 0, Vector4.Zero);
    private Action<ShaderProgram> HiddenLine => field ??= program => PrepareHidden(program, 1, HiddenLineColor.ToVector());

    public void Draw()
    {
        if (!batches.IsEmpty || !marked.IsEmpty)
            DrawLines();
        if (!hidden.IsEmpty)
            DrawHidden();
    }

    /// <summary>From now on, things that are drawn mark their pixels, so that no outline is drawn over them.</summary>
    public void BeginMarks()
    {
        gl.Enable(EnableCap.StencilTest);
        gl.StencilFunc(StencilFunction.Always, 1, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
    }

    public void EndMarks() => gl.Disable(EnableCap.StencilTest);

    public void Dispose()
    {
        _programs.Dispose();
        _ghosts.Dispose();
    }

    private static void Prepare(ShaderProgram program, float width, float ahead, Vector4 color)
    {
        program.Set("uWidth", width);
        program.Set("uAhead", ahead);
        program.Set("uAbove", Lowest);
        program.Set("uColor", color);
    }

    private void PrepareHidden(ShaderProgram program, float width, Vector4 color)
    {
        Prepare(program, width, Sightline.Least, color);
        program.Set("uAbove", HidesFrom);
    }

    private void DrawLines()
    {
        BeginMarks();
        gl.ColorMask(false, false, false, false);
        gl.DepthMask(false);
        gl.Enable(EnableCap.PolygonOffsetFill);
        gl.PolygonOffset(-1, -4);
        batches.Draw(_programs, Shape, ShaderOptions.None);
        gl.Disable(EnableCap.PolygonOffsetFill);
        gl.ColorMask(true, true, true, true);
        gl.DepthMask(true);
        gl.StencilFunc(StencilFunction.Notequal, 1, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Keep);
        batches.Draw(_programs, Line, ShaderOptions.None);
        marked.Draw(_programs, Line, ShaderOptions.None);
        EndMarks();
    }

    private void DrawHidden()
    {
        gl.Enable(EnableCap.StencilTest);
        // Marks the pixels where a figure is seen. Its own load and tool do not hide it.
        gl.StencilFunc(StencilFunction.Always, SeenMark, 0xff);
        gl.StencilOp(StencilOp.Keep, StencilOp.Keep, StencilOp.Replace);
        gl.DepthMask(false);
        gl.ColorMask(false, false, false, false);
        hidden.Draw(_programs, Seen, ShaderOptions.None);
        gl.ColorMask(true, true, true, true);
        gl.Enable(EnableCap.Blend);
        gl.BlendFuncSeparate(BlendingFactor.SrcAlpha, BlendingFactor.OneMinusSrcAlpha, BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);

        // Depths are written here, so that the figure's arm stays before its chest.
        gl.StencilFunc(StencilFunction.Equal, HiddenMark, SeenMark);
        gl.DepthMask(true);
        if (MostHiddenPasses > 1)
            ghosts.Draw(_ghosts, Hidden, ShaderOptions.None);

        gl.StencilFunc(StencilFunction.Equal, 0, SeenMark | HiddenMark);
        gl.DepthMask(false);
        gl.DepthFunc(DepthFunction.Greater);
        if (MostHiddenPasses > 2)
            hidden.Draw(_programs, HiddenLine, ShaderOptions.None);
        gl.Disable(EnableCap.Blend);
        gl.DepthMask(true);
        gl.DepthFunc(DepthFunction.Lequal);
        gl.Disable(EnableCap.StencilTest);
    }
}
