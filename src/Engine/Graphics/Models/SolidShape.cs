using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The corners and faces of a solid. The cross product of a face's first two edges points outward.</summary>
internal sealed class SolidShape
{
    public List<Vector3> Points { get; } = [];
    public List<int[]> Faces { get; } = [];

    /// <summary>Adds a face in which each corner counts once, though it may be named twice. A face with less than three corners is left out.</summary>
    public void AddFace(params ReadOnlySpan<int> corners)
    {
        Span<int> kept = stackalloc int[corners.Length];
        var count = 0;
        foreach (var corner in corners)
        {
            if (!kept[..count].Contains(corner))
                kept[count++] = corner;
        }
        if (count >= 3)
            Faces.Add(kept[..count].ToArray());
    }

    /// <summary>Adds a ring of corners. Where it has shrunk to a point all its sides share one corner, so that the faces become triangles.</summary>
    public int[] AddRing(int sides, bool isPoint, Func<int, Vector3> corner)
    {
        var ring = new int[sides];
        for (var side = 0; side < sides; side++)
        {
            if (side == 0 || !isPoint)
                Points.Add(corner(side));
            ring[side] = Points.Count - 1;
        }
        return ring;
    }

    /// <summary>Spans a wall from each ring to the next one. All rings have equally many corners.</summary>
    /// <param name="hasEnds">Whether the first and the last ring are closed.</param>
    public void AddWall(IReadOnlyList<int[]> rings, bool hasEnds = true)
    {
        for (var i = 1; i < rings.Count; i++)
        {
            var (ring, next) = (rings[i - 1], rings[i]);
            for (var side = 0; side < ring.Length; side++)
            {
                var after = (side + 1) % ring.Length;
                AddFace(ring[side], ring[after], next[after], next[side]);
            }
        }
        if (!hasEnds || rings.Count == 0)
            return;
        AddFace([.. rings[0].Reverse()]);
        AddFace(rings[^1]);
    }
}
