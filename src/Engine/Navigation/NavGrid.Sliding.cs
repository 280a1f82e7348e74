using System.Numerics;

namespace Tidemark.Engine;

// Cells have corners everywhere, but walkers should slide along a wall smoothly. So each cell passes on some of its openness to its
// neighbours, and the edge of a wall runs where the openness has sunk to a half.
internal sealed partial class NavGrid
{
    private const float Edge = 0.5f;

    /// <summary>With less openness than this a walker stands inside an obstacle, not at its edge.</summary>
    private const float Inside = 0.4f;
    private const float LongestStep = 0.1f;
    private const float WayOut = 8;

    /// <summary>The height of the surface under a walker, with its steps softened; the point's own height where the grid is empty.</summary>
    public float LevelAt(Vector3 point, in WalkerKind kind)
    {
        var cell = CellAt(point);
        var own = Heights[cell];
        if ((point.Y - own > MostStep || (Areas[cell] & kind.Areas) == 0) && IsBesideLevel(cell, point.Y, kind))
            own = point.Y;
        if (float.IsNegativeInfinity(own))
            return point.Y;
        var (east, north) = (Spread(point.X), Spread(point.Z));
        var (sum, weight) = (0f, 0f);
        for (var z = -1; z <= 1; z++)
        {
            for (var x = -1; x <= 1; x++)
            {
                var near = cell + z * Width + x;
                var height = Heights[near];
                if (MathF.Abs(height - own) > MostStep || (Areas[near] & kind.Areas) == 0)
                    continue;
                var part = east[x + 1] * north[z + 1];
                sum += height * part;
                weight += part;
            }
        }
        return weight > 0 ? sum / weight : own;
    }

    private bool IsBesideLevel(int cell, float height, in WalkerKind kind)
    {
        for (var row = cell - Width; row <= cell + Width; row += Width)
        {
            for (var near = row - 1; near <= row + 1; near++)
            {
                if ((Areas[near] & kind.Areas) != 0 && MathF.Abs(Heights[near] - height) <= MostStep)
                    return true;
            }
        }
        return false;
    }

    /// <summary>Finds where a step by the offset takes a walker. He slides along edges and follows the ground.</summary>
    public Vector3 Slide(Vector3 start, Vector3 offset, in WalkerKind kind)
    {
        offset.Y = 0;
        var place = start with { Y = LevelAt(start, kind) };
        if (OpennessAt(place, kind, out _) < Inside)
            return WalkOut(place, offset, kind);
        var steps = Math.Max(1, (int)MathF.Ceiling(offset.Length() / LongestStep));
        for (var step = 0; step < steps; step++)
        {
            var next = place + offset / steps;
            if (!KeepOpen(ref next, kind))
                break;
            place = next with { Y = LevelAt(next, kind) };
        }
        return place;
    }

    /// <summary>Whether an obstacle has come up where a walker stands.</summary>
    /// <param name="way">From the walker to the nearest free place.</param>
    public bool IsInObstacle(Vector3 point, in WalkerKind kind, out Vector3 way)
    {
        way = Vector3.Zero;
        return OpennessAt(point with { Y = LevelAt(point, kind) }, kind, out _) < Inside && TryFindWayOut(point, kind, out way, out _);
    }

    /// <summary>Lets a walker leave an obstacle that has come up where he stands: whatever way he tries, he comes nearer to its edge.</summary>
    private Vector3 WalkOut(Vector3 place, Vector3 offset, in WalkerKind kind)
    {
        if (!TryFindWayOut(place, kind, out var way, out var exit))
            return place;
        // Never over the shore: a walker without a surface under him cannot move again.
        var isOwnWayGood = Vector3.Dot(way, offset) > 0 && (Areas[CellAt(place + offset)] & kind.Areas) != 0;
        var next = place + (isOwnWayGood ? offset : Vectors.Direction(way) * offset.Length());
        return HasSurface(next, kind) ? next with { Y = LevelAt(next, kind) } : exit;
    }

    private bool TryFindWayOut(Vector3 place, in WalkerKind kind, out Vector3 way, out Vector3 exit)
    {
        var isThere = TryFind(place, WayOut, kind, out exit);
        // The way leads to the middle of the free cell, since its edges may still count as a wall.
        way = isThere ? (CenterOf(CellAt(exit)) - place) with { Y = 0 } : Vector3.Zero;
        return isThere;
    }

    /// <summary>Moves a point that is too far in a wall back to its edge.</summary>
    private bool KeepOpen(ref Vector3 place, in WalkerKind kind)
    {
        for (var attempt = 0; attempt < 4; attempt++)
        {
            var openness = OpennessAt(place, kind, out var opens);
            if (openness >= Edge)
                return true;
            var slope = opens.LengthSquared();
            var back = opens * ((Edge + 0.004f - openness) / slope);
            if (slope < 1e-6f || back.LengthSquared() > LongestStep * LongestStep * 4)
                return false;
            place += new Vector3(back.X, 0, back.Y);
        }
        return OpennessAt(place, kind, out _) >= Edge - 0.01f;
    }

    /// <param name="opens">Points to where the openness grows. Its length is the openness gained in one metre.</param>
    private float OpennessAt(Vector3 point, in WalkerKind kind, out Vector2 opens)
    {
        var cell = CellAt(point);
        var (east, north) = (Spread(point.X), Spread(point.Z));
        var (eastSlope, northSlope) = (SpreadSlope(point.X), SpreadSlope(point.Z));
        var openness = 0f;
        opens = Vector2.Zero;
        for (var z = -1; z <= 1; z++)
        {
            for (var x = -1; x <= 1; x++)
            {
                var near = cell + z * Width + x;
                var cover = CoverOf(near, kind);
                if ((Areas[near] & kind.Areas) == 0 || cover >= Full || MathF.Abs(Heights[near] - point.Y) > MostStep + 0.05f
                    || (kind.Reach > 0 && !HasRoom(near, kind)))
                    continue;
                var open = 1 - cover / (float)Full;
                openness += open * east[x + 1] * north[z + 1];
                opens += open * new Vector2(eastSlope[x + 1] * north[z + 1], east[x + 1] * northSlope[z + 1]);
            }
        }
        opens /= Side;
        return openness;
    }

    /// <summary>A place gets its height and openness from three cells in a row: the one before its own, its own and the next. These are their shares.</summary>
    private static Vector3 Spread(float at)
    {
        var t = Offset(at);
        return new Vector3((0.5f - t) * (0.5f - t) / 2, 0.75f - t * t, (0.5f + t) * (0.5f + t) / 2);
    }

    private static Vector3 SpreadSlope(float at)
    {
        var t = Offset(at);
        return new Vector3(t - 0.5f, -2 * t, t + 0.5f);
    }

    /// <summary>How far a place is from the middle of its cell, from -0.5 to 0.5 of the cell's width.</summary>
    private static float Offset(float at) => at / Side - MathF.Floor(at / Side) - 0.5f;
}
