using System.Numerics;

namespace Tidemark.Game;

// Finds goods that lie on the ground.
public static partial class Nearest
{
    private const float Around = 8;                     // metres on foot that the hero turns aside for goods on the ground; trees so near to each other count as one group

    /// <summary>
    /// Goods that the player still needs and that lie beside the hero, free to take. While he walks on, those behind his back count only if he was
    /// on his way to them. None while a tree of the same goods is much nearer: the tree comes first then.
    /// </summary>
    /// <param name="present">The goods to which the hero is on his way.</param>
    public static Transform? Pickup(Transform? present)
    {
        if (Location.Instance?.PlayerCharacter is not { SceneObject.IsActiveInHierarchy: true } hero || World.Current.Find<ResourceFactory>() is not { } factory)
            return null;
        var (best, least, course) = (default(Transform), Around, hero.Agent.Velocity);
        for (var i = 0; i < factory.ActiveProducts.Count; i++)
        {
            var pickup = factory.ActiveProducts[i];
            var (place, isPresent) = (pickup.Transform.Position, pickup.Transform == present);
            var way = (place - hero.Transform.Position) with { Y = 0 };
            // Goods that lie near fly to the hero already, or had no room in his backpack.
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
