using System.Numerics;

namespace Tidemark.Game;

// Where one would be in his way.
internal static partial class ChestPlace
{
    private const float Lookahead = 9;                      // metres of his way, like all here
    private const float WayReach = 1.8f;                    // so near to it he could stop at a chest
    private const float PadReach = 2.6f;                    // with a fire bowl or jug beside it
    private const float Width = 1.5f;                       // so far aside there is nothing but water on a bridge or jetty
    private const int FewestSides = 3;                      // of eight that are open on a shore

    /// <summary>Whether one can fall around him without being in his way.</summary>
    public static bool HasRoom(PlayerCharacter hero)
    {
        var (middle, next) = (hero.Transform.Position, FindNext(hero));
        for (var i = 0; i < 2 * Sides; i++)
        {
            if (TryStand(middle, middle + GetStep(Vector3.UnitX, i), out var place) && !IsTaken(place, null) && !IsInWay(place, middle, next))
                return true;
        }
        return false;
    }

    /// <summary>Where his way leads. He who works for a site goes there next, whatever the arrow still points at.</summary>
    public static Vector3? FindNext(PlayerCharacter hero)
    {
        var goal = MissionsManager.Instance?.CurrentMission?.Condition?.WantedSite?.Transform.Position ?? World.Current.Find<HintArrow>()?.Goal;
        return goal is { } place && hero.GetComponent<NavGuide>() is { } guide ? guide.FindNext(place, Lookahead) : goal;
    }

    private static bool IsInWay(Vector3 place, Vector3 hero, Vector3? next) => IsAtBusiness(place) || IsOnWay(place, hero, next) || IsOnBridge(place);

    /// <summary>Who opens it there would find the building's screen open as well, and who pays for a site, trades or fetches his goods would open it.</summary>
    private static bool IsAtBusiness(Vector3 place)
    {
        var world = World.Current;
        // A chest may still wait there when a task brings its site.
        return world.FindAll<LimitedResourceReceiverBase>(includeInactive: true).Exists(site => IsAt(site.Transform) && !GameSaveData.Current.IsProductPurchased(site.Id))
            || world.FindAll<IMat>().Exists(mat => mat is not LimitedResourceReceiverBase && IsAt(mat.Transform))
            || world.FindAll<OfferPoint>().Exists(trader => IsAt(trader.Transform))
            || world.FindAll<OfferTrigger>().Exists(stand => IsAt(stand.Transform));

        bool IsAt(Transform business) => Vector3.Distance(business.Position, place) < PadReach;
    }

    private static bool IsOnWay(Vector3 place, Vector3 hero, Vector3? next) =>
        next is { } goal && Vector3.Distance(Vectors.ClosestOnLine(place, hero, goal), place) < WayReach;

    private static bool IsOnBridge(Vector3 place)
    {
        var open = 0;
        for (var turn = 0; turn < 360; turn += 45)
            open += IsOpen(place + Vector3.Transform(Width * Vector3.UnitX, Vectors.Turn(0, turn, 0)), Areas, Slope) ? 1 : 0;
        return open < FewestSides;
    }
}
