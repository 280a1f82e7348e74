using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Counts the draw calls and triangles of a picture. Without a graphics card, it also lets the driver begin to draw before the picture is complete, so that all cores have work.</summary>
internal sealed class DrawLog(GL gl, bool hasCard)
{
    /// <summary>Without a graphics card, the driver begins to draw each time this many triangles have been collected.</summary>
    private const int Portion = 30_000;

    private int _waiting;

    public int DrawCalls { get; private set; }

    public int Triangles { get; private set; }

    public void Begin() => (DrawCalls, Triangles) = (0, 0);

    /// <summary>How many copies of a mesh one call may draw.</summary>
    public int MostCopies(int triangles) => hasCard ? int.MaxValue : Math.Max(1, Portion / Math.Max(triangles, 1));

    /// <summary>Counts a draw call.</summary>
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
