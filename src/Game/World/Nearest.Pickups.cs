using System.Numerics;

namespace Tidemark.Game;

// What lies on the ground.
public static partial class Nearest
{
    private const float Around = 8;                     // metres on foot that he turns aside for it

    /// <summary>
    /// Goods that his task lacks and that lie beside him, free to take. None behind his back while he walks on, and none while he has a
    /// tree of them much nearer: they come after that.
    /// </summary>
    /// <param name="present">Those to which he is on his way.</param>
    public static Transform? Pickup(Transform? present)
    {
        if (Location.Instance?.PlayerCharacter is not { SceneObject.IsActiveInHierarchy: true } hero || World.Current.Find<ResourceFactory>() is not { } factory)
            return null;
        var (best, least, course) = (default(Transform), Around, hero.Agent.Velocity);
        for (var i = 0; i < factory.ActiveProducts.Count; i++)
        {
            var pickup = factory.ActiveProducts[i];
            var (place, isPresent) = (pickup.Transform.Position, pickup.Transform == present);
            var (way, lead) = ((place - hero.Transform.Position) with { Y = 0 }, isPresent ? Lead : 0);
            // What lies near flies to him already, or had no room.
            if (way.Length() is var straight && (straight < pickup.CallReach || straight - lead >= least) || !isPresent && Vector3.Dot(way, course) < 0)
                continue;
            if (IsWanted(pickup, hero.ResourceCollector) && !Hurts(place) && !HasFoe(place) && MeasureWay(place) - lead is var cost && cost < least)
                (best, least) = (pickup.Transform, cost);
        }
        return best?.GetComponent<Resource>() is { Type: var type } && ResourceEmitter(type, includeNonReady: false) is { Health: > 0, SceneObject.IsActiveInHierarchy: true } tree
            && IsWorthATurn(tree.Transform, best) ? null : best;
    }

    private static bool IsWanted(Resource pickup, ResourceCollector hands) => pickup is { WasCollected: false, IsThrownAway: false }
        && pickup.IsReadyToCollect() && Needs.Of(pickup.Type).IsUseful && hands.CountRoomFor(pickup.Type) > 0;
}
