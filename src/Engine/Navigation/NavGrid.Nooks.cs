using System.Numerics;

namespace Tidemark.Engine;

// Land that rises and buildings may leave a nook between walls. Nobody walks in there, but somebody may have stood there.
internal sealed partial class NavGrid
{
    /// <summary>Whoever comes no further than so many metres to any side is shut in.</summary>
    public const float Nook = 0.3f;

    private const int Sides = 8;
    private const float StepToTry = 0.08f;          // as long as that of a hero who runs
    private const float Country = 1.2f;             // metres that he can go from where he comes out

    /// <summary>Cells of a place where nobody would stay.</summary>
    private const int Pocket = 40;

    /// <summary>Cells of a place where one can live.</summary>
    private const int Plain = 400;

    /// <summary>Whether somebody is shut in. From one end of a nook he can go as far again to the other.</summary>
    public bool IsNook(Vector3 place, in WalkerKind kind) => IsNook(place, 2 * Nook, kind);

    /// <summary>Whether he has a few steps of his own, such as the beach behind a new hut, and no way from there.</summary>
    public bool IsPocket(Vector3 place, in WalkerKind kind, NavRegions regions) =>
        TryFind(place, Nook, kind, out var spot) && regions.GetSize(CellAt(spot)) is > 0 and < Pocket;

    /// <summary>Finds the nearest open country.</summary>
    public bool TryFindCountry(Vector3 place, in WalkerKind kind, NavRegions regions, out Vector3 exit)
    {
        exit = place;
        var (home, reach, least) = (CellAt(place), (int)(WayOut / Side), WayOut * WayOut);
        for (var z = Math.Max(home / Width - reach, 1); z <= Math.Min(home / Width + reach, Depth - 2); z++)
        {
            for (var x = Math.Max(home % Width - reach, 1); x <= Math.Min(home % Width + reach, Width - 2); x++)
            {
                var cell = z * Width + x;
                if (regions.GetSize(cell) < Plain || Vector3.DistanceSquared(CenterOf(cell), place) is var way && way >= least || IsNook(CenterOf(cell), Country, kind))
                    continue;
                (exit, least) = (CenterOf(cell), way);
            }
        }
        return exit != place;
    }

    private bool IsNook(Vector3 place, float room, in WalkerKind kind)
    {
        for (var side = 0; side < Sides; side++)
        {
            var (sine, cosine) = MathF.SinCos(side * MathF.Tau / Sides);
            var (step, end) = (new Vector3(sine, 0, cosine) * StepToTry, place);
            for (var way = 0f; way < 2 * room; way += StepToTry)
                end = Slide(end, step, kind);
            if (Vector3.DistanceSquared(end, place) > room * room)
                return false;
        }
        return true;
    }
}
