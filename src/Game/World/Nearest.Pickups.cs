using System.Numerics;

namespace Tidemark.Game;

// Finds goods that lie on the ground.
public static partial class Nearest
{
    private const float Nearby = 8;                     // metres; the arrow turns to goods on the ground only if they are nearer to the hero than this

    /// <summary>Goods on the ground near the hero that the player still needs, unless a tree with such goods is much nearer.</summary>
    /// <param name="present">The goods to which the hero is on his way.</param>
    public static Transform? Pickup(Transform? present)
    {
        if (Location.Instance?.PlayerCharacter is not { SceneObject.IsActiveInHierarchy: true } hero || World.Current.Find<ResourceFactory>() is not { } factory)
            return null;
        var (best, least, course) = (default(Transform), Nearby, hero.Agent.Velocity);
        for (var i = 0; i < factory.ActiveProducts.Count; i++)
        {
            var pickup = factory.ActiveProducts[i];
            var (place, isPresent) = (pickup.Transform.Position, pickup.Transform == present);
            var way = (place - hero.Transform.Position) with { Y = 0 };
            // The hero need not walk to goods within this reach: they fly to him by themselves.
            if (way.Length() is var straight && straight < pickup.CallReach || !isPresent && (straight >= least || Vector3.Dot(way, course) < 0))
                continue;
            if (IsWanted(pickup, hero.ResourceCollector) && !Hurts(place) && !HasFoe(place) && MeasureWay(place) is var cost && (isPresent ? MeasureTurn(present!, cost) : cost) is var effort && effort < least)
                (best, least) = (pickup.Transform, effort);
        }
        return best?.GetComponent<Resource>() is { Type: var type } && ResourceEmitter(type, includeNonReady: false) is { Health: > 0, SceneObject.IsActiveInHierarchy: true } tree
            && IsWorthATurn(tree.Transform, best) ? null : best;
    }

    private static bool IsWanted(Resource pickup, ResourceCollector hands) => pickup is { WasCollected: false, IsThrownAway: false }
        && pickup.IsReadyToCollect() && Needs.Of(pickup.Type).IsUseful && hands.CountRoomFor(pickup.Type) > 0;
}
