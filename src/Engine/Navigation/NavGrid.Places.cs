using System.Numerics;

namespace Tidemark.Engine;

internal sealed partial class NavGrid
{
    /// <summary>A point that is moved into a cell comes to lie this many metres inside its edge.</summary>
    private const float Inset = 0.06f;

    /// <summary>Finds the nearest place within the radius where a walker of the kind can stand.</summary>
    /// <param name="regions">When given, only places joined to <paramref name="home"/> count.</param>
    public bool TryFind(Vector3 near, float radius, in WalkerKind kind, out Vector3 point, NavRegions? regions = null, int home = 0)
    {
        point = near;
        var (centerX, centerZ) = ((int)MathF.Floor(near.X / Side) - minX, (int)MathF.Floor(near.Z / Side) - minZ);
        var furthest = Math.Max(Math.Max(centerX, Width - centerX), Math.Max(centerZ, Depth - centerZ));
        var (least, isFound) = (radius * radius, false);
        for (var ring = 0; ring <= furthest; ring++)
        {
            // The shortest possible distance to a cell of this ring. Larger rings are even further away.
            var apart = MathF.Max(0, ring - 1) * Side;
            if (apart * apart > least)
                break;
            var (south, north) = (Math.Max(centerZ - ring, 1), Math.Min(centerZ + ring, Depth - 2));
            var (west, east) = (centerX - ring, centerX + ring);
            for (var z = south; z <= north; z++)
            {
                // Of the rows between the first and the last one, only the two ends belong to the ring.
                var stride = ring == 0 || z == centerZ - ring || z == centerZ + ring ? 1 : 2 * ring;
                for (var x = west; x <= east; x += stride)
                {
                    if (x < 1 || x > Width - 2)
                        continue;
                    var cell = z * Width + x;
                    if (!IsFree(cell, kind) || (regions is not null && !regions.AreJoined(cell, home)))
                        continue;
                    var place = NearestIn(x, z, near, kind);
                    var distance = Vector3.DistanceSquared(place, near);
                    if (distance > least || (isFound && distance == least))
                        continue;
                    (point, least, isFound) = (place, distance, true);
                }
            }
        }
        return isFound;
    }

    private Vector3 NearestIn(int x, int z, Vector3 near, in WalkerKind kind)
    {
        var (west, south) = ((minX + x) * Side, (minZ + z) * Side);
        var place = new Vector3(Into(near.X, west), 0, Into(near.Z, south));
        return place with { Y = LevelAt(place, kind) };

        static float Into(float at, float start) => at < start ? start + Inset : at >= start + Side ? start + Side - Inset : at;
    }
}
