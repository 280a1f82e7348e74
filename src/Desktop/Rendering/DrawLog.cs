using Silk.NET.OpenGL;

namespace Tidemark.Desktop.Rendering;

/// <summary>Counts the draw calls and triangles of a picture. Without a graphics card it also sends them off early, so that all cores have work.</summary>
internal sealed class DrawLog(GL gl, bool hasCard)
{
    /// <summary>Triangles that are collected before they are sent off, if there is no graphics card.</summary>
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
