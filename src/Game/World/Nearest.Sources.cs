using System.Numerics;

namespace Tidemark.Game;

// Finds the tree, rock or crop that gives the hero something soonest.
public static partial class Nearest
{
    private const float NearHero = 6;                   // metres; once the hero is this near to a place, a foe there no longer sends him elsewhere
    private const float Danger = 8;                     // metres; a place this near to a building of an enemy camp is not safe
    private const float Tide = 0.2f;                    // metres that the tide may rise while the hero walks to a place and works there
    private const float Berth = 1.3f;                   // a place is safe from a guard if it lies this many times as far away as he can see
    private const float Roundabout = 15;                // metres; a place with a foe or a worker counts as this much farther away

    /// <summary>The tree, rock or crop where the hero gets the goods soonest. If he can walk to none, it may be one beyond the water, or one on land that he has not paid for yet.</summary>
    /// <param name="includeNonReady">Whether a place that still grows is as good.</param>
    public static BaseResourceEmitter? ResourceEmitter(ResourceType type, bool includeNonReady)
    {
        var places = FindEmitters(type).ToList();
        var near = places.FindAll(static place => place.SceneObject.IsActiveInHierarchy && CanWalkTo(place.Transform.Position));
        return includeNonReady ? Of(near) ?? Of(places, static place => place.SceneObject.IsActiveInHierarchy) ?? Of(places)
            : FindSoonest(near, waits: false)
            ?? Of(near, static place => place.Health > 0)
            ?? FindSoonest(near, waits: true)
            ?? Of(near)
            ?? Of(places, static place => place.SceneObject.IsActiveInHierarchy)
            ?? Of(places);
    }

    /// <summary>As <see cref="ResourceEmitter"/>, but never on land that is still to be paid. Keeps the place to which the hero is on his way while it is about as good.</summary>
    public static Transform? Source(ResourceType type, Transform? present)
    {
        var source = ResourceEmitter(type, includeNonReady: false) is { SceneObject.IsActiveInHierarchy: true } emitter ? emitter.CameraTarget : null;
        return source != present && present.IsAlive() && present.GetComponentInParent<ResourceEmitter>() is { } place && place.ResourceType == type && IsReadyInTime(place, Margin)
            && (source is null || (Hurts(source.Position) || !Hurts(present.Position)) && !IsWorthATurn(source, present)) ? present : source;
    }

    /// <summary>Whether the hero can gather at the place when he gets there.</summary>
    /// <param name="patience">How long the hero may wait there, in metres that he could walk meanwhile.</param>
    public static bool IsReadyInTime(BaseResourceEmitter place, float patience = 0) =>
        place.Health > 0 || CountWait(place) is var wait && wait < float.PositiveInfinity && wait <= MeasureWay(place.Transform.Position) + patience;

    /// <summary>Whether the hero is hurt at this place, or soon will be, as when the tide rises.</summary>
    public static bool Hurts(Vector3 place) => World.Current.FindAll<DamageZone>().Exists(zone => zone.Covers(place) || zone.Covers(place - Tide * Vector3.UnitY));

    /// <summary>Where the hero can gather soonest without being hurt. Places with a foe or a worker count as farther away.</summary>
    /// <param name="waits">Whether places count that have not grown back when the hero gets there.</param>
    private static BaseResourceEmitter? FindSoonest(List<BaseResourceEmitter> places, bool waits)
    {
        var hero = Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero;
        var (best, least) = (default(BaseResourceEmitter), float.PositiveInfinity);
        // The nearest places come first, so that the search can stop early.
        foreach (var place in places.OrderBy(place => Vector3.DistanceSquared(place.Transform.Position, hero)))
        {
            if (Vector3.Distance(place.Transform.Position, hero) >= least)
                break;
            var (wait, extra) = (CountWait(place), (IsDisturbed(place) ? Roundabout : 0) + (IsSeen(place.Transform.Position) ? 0 : Margin));
            if (wait + extra >= least || Hurts(place.Transform.Position))
                continue;
            var way = MeasureWay(place.Transform.Position);
            if ((waits || wait <= way) && MathF.Max(way, wait) + extra is var cost && cost < least)
                (best, least) = (place, cost);
        }
        return best;
    }

    private static IEnumerable<BaseResourceEmitter> FindEmitters(ResourceType type) =>
        IslandMissionsSet.Instance?.ResourceEmitters.Where(place => place is ResourceEmitter emitter && emitter.ResourceType == type) ?? [];

    /// <summary>Metres that the hero can walk before the place has grown back.</summary>
    private static float CountWait(BaseResourceEmitter place) => place.TimeLeft is var time and > 0 ? time * (Location.Instance?.PlayerCharacter?.Agent.Speed ?? 1) : 0;

    private static bool IsDisturbed(BaseResourceEmitter place) => place.Targets is [{ IsPlayer: false }, ..] || HasFoe(place.Transform.Position);

    /// <summary>Whether a foe is near the place. False if the hero is almost there already.</summary>
    private static bool HasFoe(Vector3 place) => Vector3.DistanceSquared(Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero, place) > NearHero * NearHero
        && Enemy.ActiveEnemies.Any(foe => Vector3.Distance(foe.Transform.Position, place) < (foe.GetComponent<AIEnemy>() is { } guard ? guard.Sight * Berth : Danger));

    private static bool IsSeen(Vector3 place) => GameplayCamera.Instance is not { } camera || camera.IsInPicture(place);
}
