using System.Numerics;

namespace Tidemark.Engine;

// A risen land or a new building may leave a nook between walls. No path leads into it, but the hero may have stood there.
internal sealed partial class NavGrid
{
    /// <summary>Metres. A walker who stays within so small a space may be shut in.</summary>
    public const float Nook = 0.3f;

    private const int Sides = 8;
    private const float StepToTry = 0.08f;          // metres that the running hero moves in one tick
    private const float Country = 1.2f;             // metres that a walker must be able to go from the place where he is let out
    private const int PocketCells = 40;             // a place with fewer cells shuts a walker in
    private const int CountryCells = 400;           // a place with fewer cells is no open country

    /// <summary>Whether a walker is shut in. He may stand at one end of a nook, so the limit is twice <see cref="Nook"/>.</summary>
    public bool IsNook(Vector3 place, in WalkerKind kind) => IsNook(place, 2 * Nook, kind);

    /// <summary>Whether a walker has only a few steps of room and no way out, such as on the beach behind a new hut.</summary>
    public bool IsPocket(Vector3 place, in WalkerKind kind, NavRegions regions) =>
        TryFind(place, Nook, kind, out var spot) && regions.GetSize(CellAt(spot)) is > 0 and < PocketCells;

    /// <summary>Finds the nearest place from which a walker can go on freely.</summary>
    public bool TryFindCountry(Vector3 place, in WalkerKind kind, NavRegions regions, out Vector3 exit)
    {
        exit = place;
        var (home, reach, least) = (CellAt(place), (int)(WayOut / Side), WayOut * WayOut);
        for (var z = Math.Max(home / Width - reach, 1); z <= Math.Min(home / Width + reach, Depth - 2); z++)
        {
            for (var x = Math.Max(home % Width - reach, 1); x <= Math.Min(home % Width + reach, Width - 2); x++)
            {
                var cell = z * Width + x;
                if (regions.GetSize(cell) < CountryCells || Vector3.DistanceSquared(CenterOf(cell), place) is var way && way >= least || IsNook(CenterOf(cell), Country, kind))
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
