using System.Numerics;

namespace Tidemark.Game;

// Places where a chest would be in the hero's way.
internal static partial class ChestPlace
{
    private const float Lookahead = 9;                      // metres of the hero's way that are kept free
    private const float WayReach = 1.8f;                    // metres; a chest so near to the hero's way would stop him
    private const float PadReach = 2.6f;                    // metres that a chest should keep from a pad, a trader or a building
    private const float PadHalf = 1.5f;                     // metres; a hero who opens a chest so near to a pad stands on the pad
    private const float SpotDistance = 1.5f;                // metres from a chest to each of the eight spots around it, see IsOnBridge
    private const int FewestLandSpots = 3;                  // if fewer of the eight spots are land, the chest lies on a bridge or jetty

    /// <summary>Whether a chest can fall around the hero without being in his way.</summary>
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

    /// <summary>The next place on the hero's way to his goal; null if he has no goal.</summary>
    public static Vector3? FindNext(PlayerCharacter hero)
    {
        var goal = MissionsManager.Instance?.CurrentMission?.Condition?.WantedSite?.Transform.Position ?? World.Current.Find<HintArrow>()?.Goal;
        return goal is { } place && hero.GetComponent<NavGuide>() is { } guide ? guide.FindNext(place, Lookahead) : goal;
    }

    private static bool IsInWay(Vector3 place, Vector3 hero, Vector3? next) => IsAtBusiness(place, PadReach) || IsOnWay(place, hero, next) || IsOnBridge(place);

    /// <summary>Whether the hero pays or trades there, and might open a chest by mistake.</summary>
    private static bool IsAtBusiness(Vector3 place, float reach)
    {
        var world = World.Current;
        // Sites and buildings that a mission has yet to bring count too: the chest may still lie there when they appear.
        return world.FindAll<LimitedResourceReceiverBase>(includeInactive: true).Exists(site => IsAt(site.Transform) && !GameSaveData.Current.IsProductPurchased(site.Id))
            || world.FindAll<BuildingFanfare>(includeInactive: true).Exists(building => IsAt(building.Transform))
            || world.FindAll<IMat>().Exists(mat => mat is not LimitedResourceReceiverBase && IsAt(mat.Transform))
            || world.FindAll<OfferPoint>().Exists(trader => IsAt(trader.Transform))
            || world.FindAll<OfferTrigger>().Exists(stand => IsAt(stand.Transform));

        bool IsAt(Transform business) => Vector3.Distance(business.Position, place) < reach;
    }

    private static bool IsOnWay(Vector3 place, Vector3 hero, Vector3? next) =>
        next is { } goal && Vector3.Distance(Vectors.ClosestOnLine(place, hero, goal), place) < WayReach;

    private static bool IsOnBridge(Vector3 place)
    {
        var open = 0;
        for (var turn = 0; turn < 360; turn += 45)
            open += IsOpen(place + Vector3.Transform(SpotDistance * Vector3.UnitX, Vectors.Turn(0, turn, 0)), Areas, Slope) ? 1 : 0;
        return open < FewestLandSpots;
    }
}
