using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Counts what a picture takes, and keeps all cores busy where a processor does the drawing.</summary>
/// <param name="hasCard">Whether a graphics card does it.</param>
internal sealed class DrawLog(GL gl, bool hasCard)
{
    /// <summary>Triangles after which a processor is sent off to fill them, while this thread goes on with the next ones.</summary>
    private const int Portion = 30_000;

    private int _waiting;

    public int DrawCalls { get; private set; }

    public int Triangles { get; private set; }

    public void Begin() => (DrawCalls, Triangles) = (0, 0);

    /// <summary>How many copies of a mesh to draw in one call.</summary>
    public int MostCopies(int triangles) => hasCard ? int.MaxValue : Math.Max(1, Portion / Math.Max(triangles, 1));

    /// <summary>Notes a call that was made.</summary>
    public void Add(int triangles)
    {
        DrawCalls++;
        Triangles += triangles;
        _waiting += triangles;
        if (hasCard || _waiting < Portion)
            return;
        _waiting = 0;
        gl.Flush();
    }
}
