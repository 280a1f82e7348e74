using System.Numerics;

namespace Tidemark.Game;

/// <summary>Builds one shape out of corners that each show a point of a sprite.</summary>
/// <param name="outer">Where the sprite lies in its texture.</param>
/// <param name="isPlain">Whether there is no texture at all.</param>
internal readonly ref struct SpriteShape(UiMesh mesh, Rect outer, bool isPlain, Color color)
{
    /// <param name="x">In the units of the element, as <paramref name="y"/>.</param>
    /// <param name="u">The point of the sprite, from 0 to 1, as <paramref name="v"/>.</param>
    public void AddCorner(float x, float y, float u, float v)
    {
        if (isPlain)
            mesh.AddCorner(new Vector2(x, y), color);
        else
            mesh.AddCorner(new Vector2(x, y), outer.Min + outer.Size * new Vector2(u, v), color);
    }

    /// <param name="corners">Three for each triangle.</param>
    /// <param name="first">The number of the corner that the triangles call 0.</param>
    public void AddTriangles(ReadOnlySpan<byte> corners, int first = 0)
    {
        foreach (var corner in corners)
            mesh.Indices.Add((ushort)(first + corner));
    }

    public void AddTriangle(int a, int b, int c)
    {
        mesh.Indices.Add((ushort)a);
        mesh.Indices.Add((ushort)b);
        mesh.Indices.Add((ushort)c);
    }
}
