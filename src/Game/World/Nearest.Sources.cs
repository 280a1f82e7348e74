using System.Numerics;

namespace Tidemark.Game;

// Trees, rocks and crops: which of them gives him something soonest.
public static partial class Nearest
{
    private const float Here = 6;                       // metres around the hero, like the next
    private const float Danger = 8;                     // around a camp of foes
    private const float Tide = 0.2f;                    // that comes in before anybody has walked there and reaped
    private const float Berth = 1.3f;                   // times as far as a foe can see: who sees only its own ring comes no farther either
    private const float Roundabout = 15;                // that nobody goes farther to keep out of it, or of a worker's way
    private const float Step = 1;                       // that shows where he is heading
    private const float Away = 0.5f;                    // by which it takes who turns his back on a place farther from it

    /// <summary>
    /// Where the goods can be gathered first on this side of the water: a place that is ready when he gets there if there is one, else one
    /// that grows back soon.
    /// </summary>
    /// <param name="includeNonReady">One that grows yet is as good.</param>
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

    /// <summary>The same, but rather the place to which he is on his way: as long as he does not walk away from it, it gives something, hurts nobody, and no other one is worth a turn.</summary>
    public static Transform? Source(ResourceType type, Transform? present)
    {
        var source = ResourceEmitter(type, includeNonReady: false) is { SceneObject.IsActiveInHierarchy: true } emitter ? emitter.CameraTarget : null;
        var isGivenUp = present.IsAlive() && World.Current.State<Pursuit>().IsGivenUp(present);
        return source != present && present.IsAlive() && present.GetComponentInParent<ResourceEmitter>() is { } place && place.ResourceType == type && IsReadyInTime(place, Lead)
            && (source is null || !isGivenUp && (Hurts(source.Position) || !Hurts(present.Position)) && !IsWorthATurn(source, present)) ? present : source;
    }

    /// <summary>Whether it can be struck when he gets there.</summary>
    /// <param name="patience">Metres that he could walk while he waits there.</param>
    public static bool IsReadyInTime(BaseResourceEmitter place, float patience = 0) =>
        place.Health > 0 || CountWait(place) is var wait && wait < float.PositiveInfinity && wait <= MeasureWay(place.Transform.Position) + patience;

    /// <summary>
    /// The way there is less than half as long as to the present one, or he has turned his back on that and goes to the other already.
    /// Who follows the arrow around a cliff sees it stay.
    /// </summary>
    public static bool IsWorthATurn(Transform other, Transform present)
    {
        var (near, far) = (MeasureWay(other.Position), MeasureWay(present.Position));
        if (near + Lead >= far)
            return false;
        var step = Step * Vectors.Direction(Location.Instance?.PlayerCharacter?.Agent.Velocity ?? Vector3.Zero);
        return 2 * near < far || step != Vector3.Zero && MeasureWay(present.Position, step) > far + Away && MeasureWay(other.Position, step) < near;
    }

    /// <summary>Whoever stands there is hurt, such as by a cold tide, or will be when that has risen a little more.</summary>
    public static bool Hurts(Vector3 place) => World.Current.FindAll<DamageZone>().Exists(zone => zone.Covers(place) || zone.Covers(place - Tide * Vector3.UnitY));

    /// <summary>Where he can strike first without being hurt; rather a little later than beside a foe, where somebody else is at work, or out of his sight.</summary>
    /// <param name="waits">Also for what has not grown back when he gets there.</param>
    private static BaseResourceEmitter? FindSoonest(List<BaseResourceEmitter> places, bool waits)
    {
        var hero = Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero;
        var (best, least) = (default(BaseResourceEmitter), float.PositiveInfinity);
        // From the nearest on, as few ways are much longer than they look.
        foreach (var place in places.OrderBy(place => Vector3.DistanceSquared(place.Transform.Position, hero)))
        {
            if (Vector3.Distance(place.Transform.Position, hero) >= least)
                break;
            var (wait, extra) = (CountWait(place), (IsDisturbed(place) ? Roundabout : 0) + (IsSeen(place.Transform.Position) ? 0 : Lead));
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

    /// <summary>Metres that he walks before it has grown back.</summary>
    private static float CountWait(BaseResourceEmitter place) => place.TimeLeft is var time and > 0 ? time * (Location.Instance?.PlayerCharacter?.Agent.Speed ?? 1) : 0;

    private static bool IsDisturbed(BaseResourceEmitter place) => place.Targets is [{ IsPlayer: false }, ..] || HasFoe(place.Transform.Position);

    /// <summary>Whom he has let come so far has no need to be sent away.</summary>
    private static bool HasFoe(Vector3 place) => Vector3.DistanceSquared(Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero, place) > Here * Here
        && Enemy.ActiveEnemies.Any(foe => Vector3.Distance(foe.Transform.Position, place) < (foe.GetComponent<AIEnemy>() is { } guard ? guard.Sight * Berth : Danger));

    private static bool IsSeen(Vector3 place) => GameplayCamera.Instance is not { } camera || camera.IsInPicture(place);
}
