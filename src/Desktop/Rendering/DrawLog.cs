using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Counts the work for a picture. Without a graphics card it also hands out the work early, so that all cores stay busy.</summary>
/// <param name="hasCard">Whether a graphics card does the drawing.</param>
internal sealed class DrawLog(GL gl, bool hasCard)
{
    /// <summary>Triangles. Without a card, they are sent off in portions of this size: other cores fill them while this thread goes on with the next ones.</summary>
    private const int Portion = 30_000;

    private int _waiting;

    public int DrawCalls { get; private set; }

    public int Triangles { get; private set; }

    public void Begin() => (DrawCalls, Triangles) = (0, 0);

    /// <summary>How many copies of a mesh to draw in one call.</summary>
    public int MostCopies(int triangles) => hasCard ? int.MaxValue : Math.Max(1, Portion / Math.Max(triangles, 1));

    /// <summary>Counts a call that draws triangles. Without a graphics card, the call is also sent off if enough triangles wait.</summary>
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
