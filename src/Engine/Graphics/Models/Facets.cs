using System.Numerics;

namespace Tidemark.Engine;

/// <summary>Cuts the faces of solids into flat triangles.</summary>
internal static class Facets
{
    /// <summary>Cuts a bent face of four corners into two triangles, so that each has its own light. All other faces stay whole.</summary>
    public static ReadOnlySpan<int[]> Flatten(int[] face, Vector3[] points)
    {
        if (face.Length != 4)
            return new[] { face };
        Vector3 a = points[face[0]], b = points[face[1]], c = points[face[2]], d = points[face[3]];
        var bend = MathF.Abs(Vector3.Dot(b - a, Vectors.Direction(Vector3.Cross(c - a, d - b))));
        return bend < 0.004f * Vector3.Distance(a, c)
            ? new[] { face }
            : new[] { [face[0], face[1], face[2]], new[] { face[0], face[2], face[3] } };
    }

    /// <summary>The direction in which the face points; zero when it has no area.</summary>
    public static Vector3 Normal(int[] facet, Vector3[] points)
    {
        var sum = Vector3.Zero;
        for (var i = 1; i + 1 < facet.Length; i++)
            sum += Vector3.Cross(points[facet[i]] - points[facet[0]], points[facet[i + 1]] - points[facet[0]]);
        return Vectors.Direction(sum);
    }

    /// <summary>Cuts the facet into triangles: three corners for each, numbered within the facet. Its outline may bend inward.</summary>
    public static List<int> Triangulate(int[] facet, Vector3[] points, Vector3 normal)
    {
        var left = Enumerable.Range(0, facet.Length).ToList();
        var result = new List<int>((facet.Length - 2) * 3);
        while (left.Count > 3)
        {
            var ear = 0;
            while (ear < left.Count && !IsEar(ear))
                ear++;
            // An ear is a corner that can be cut off. Corners in one line have none; then any corner will do.
            ear %= left.Count;
            var (before, after) = Neighbours(ear);
            result.AddRange([before, left[ear], after]);
            left.RemoveAt(ear);
        }
        result.AddRange(left);
        return result;

        (int Before, int After) Neighbours(int index) => (left[(index + left.Count - 1) % left.Count], left[(index + 1) % left.Count]);

        bool IsEar(int index)
        {
            var (before, after) = Neighbours(index);
            var tip = left[index];
            return Turn(before, tip, after) > 0
                && !left.Exists(p => p != before && p != tip && p != after && Turn(before, tip, p) > 0 && Turn(tip, after, p) > 0 && Turn(after, before, p) > 0);
        }

        float Turn(int a, int b, int c) =>
            Vector3.Dot(Vector3.Cross(points[facet[b]] - points[facet[a]], points[facet[c]] - points[facet[a]]), normal);
    }
}
