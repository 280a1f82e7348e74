using System.Numerics;

namespace Tidemark.Engine;

/// <summary>The corners and faces of a solid. Seen from outside, the corners of a face run clockwise.</summary>
internal sealed class SolidShape
{
    public List<Vector3> Points { get; } = [];
    public List<int[]> Faces { get; } = [];

    /// <summary>Adds a face. A corner that is named twice counts once; a face with fewer than three corners is left out.</summary>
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

    /// <summary>Adds a ring of corners. A ring that is a point has one corner for all its sides, so the faces there become triangles.</summary>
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
    /// <param name="hasEnds">Whether the first and the last ring are filled with a face.</param>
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
