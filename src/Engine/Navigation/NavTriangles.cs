using System.Numerics;

namespace Tidemark.Engine;

/// <summary>
/// Turns the walkable cells of a grid into triangles, so that developers can see them in the game. Cells of one area and height in a row
/// become one strip.
/// </summary>
internal static class NavTriangles
{
    private const float SameHeight = 0.02f;

    public static void Find(NavGrid grid, List<Vector3> corners, List<int> areas)
    {
        var kind = WalkerKind.Of(~0);
        for (var first = 0; first < grid.Count; first++)
        {
            if (!grid.IsFree(first, kind))
                continue;
            var last = first;
            while (grid.IsFree(last + 1, kind) && grid.Areas[last + 1] == grid.Areas[first] && MathF.Abs(grid.Heights[last + 1] - grid.Heights[first]) < SameHeight)
                last++;
            AddStrip(grid.CenterOf(first), grid.CenterOf(last), corners);
            var area = BitOperations.Log2(grid.Areas[first]);
            areas.Add(area);
            areas.Add(area);
            first = last;
        }
    }

    private static void AddStrip(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        const float Half = NavGrid.Side / 2;
        var (southWest, northEast) = (from - new Vector3(Half, 0, Half), to + new Vector3(Half, 0, Half));
        var (northWest, southEast) = (southWest with { Z = northEast.Z }, northEast with { Z = southWest.Z });
        corners.AddRange([southWest, northWest, northEast, southWest, northEast, southEast]);
    }
}
