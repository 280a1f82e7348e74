using System.Numerics;

namespace Tidemark.Game;

/// <summary>Finds what lies nearest to the hero, mostly for the arrow to point at.</summary>
public static partial class Nearest
{
    private const float ArmLength = 2.5f;               // metres; the hero reaches a thing that is so near
    private const float Margin = 3;                     // metres by which another place must at least be nearer to the hero before the arrow moves there
    private const int Plenty = 40;                      // a store with this many goods is worth the way, even if the hero lacks more
    private const float AsGood = 0.6f;                  // a much nearer tree that gives this share of a store's goods is as good as the store
    private const float Felling = 15;                   // metres that the hero could walk while he fells another tree

    /// <summary>The nearest of the places that are wanted, if there is one.</summary>
    public static T? Of<T>(IEnumerable<T>? places, Predicate<T>? isWanted = null) where T : Component
    {
        var hero = Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero;
        return places?.Where(place => place.IsAlive() && isWanted?.Invoke(place) != false).MinBy(place => Vector3.DistanceSquared(place.Transform.Position, hero));
    }

    /// <summary>The nearest of the wanted animals, fish or pickups.</summary>
    /// <param name="present">The animal, fish or pickup that the hero is after already. Another must be much nearer to take its place.</param>
    public static Transform? Quarry<T>(IEnumerable<T> quarry, Transform? present, Predicate<T> isWanted) where T : Component
    {
        var hero = Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero;
        return quarry.Where(one => isWanted(one)).Select(static one => one.Transform).MinBy(place => place == present ? MeasureTurn(place, Measure(place)) : Measure(place));

        float Measure(Transform place) => Vector3.Distance(place.Position, hero);
    }

    /// <summary>The place to which the hero has the shortest way on foot. If he can walk to none, still one of them.</summary>
    /// <param name="places">The places, each with the metres by which it counts as farther away than it is.</param>
    /// <param name="present">The place to which the hero is on his way already.</param>
    public static Transform? OnFoot(IEnumerable<(Transform Goal, float Extra)> places, Transform? present)
    {
        var (best, least) = (default(Transform), float.PositiveInfinity);
        var hero = Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero;
        // The present place comes first, as it decides how near another must be.
        var order = places.Select(place => (place.Goal, place.Extra, Nearest: place.Extra + Vector3.Distance(place.Goal.Position, hero)))
            .OrderBy(place => place.Goal != present).ThenBy(static place => place.Nearest).ToList();
        foreach (var (goal, extra, nearest) in order)
        {
            if (nearest >= least)
                break;
            if (extra + MeasureWay(goal.Position) is var cost && cost < least)
                (best, least) = (goal, goal == present ? MeasureTurn(goal, cost) : cost);
        }
        return best ?? order.FirstOrDefault().Goal;
    }

    /// <summary>Whether the other place is so much nearer that the arrow moves there from the present one.</summary>
    public static bool IsWorthATurn(Transform other, Transform present) => MeasureWay(other.Position) < MeasureTurn(present, MeasureWay(present.Position));

    /// <summary>Where the hero can gather, catch, hunt or fetch the goods.</summary>
    /// <param name="present">The place to which the hero is on his way.</param>
    public static Transform? Goods(ResourceType type, Transform? present = null) => Source(type, present) ?? Fish([type], present) ?? Game(type, present) ?? GemMine(type);

    /// <summary>A fish that the hero can catch, or the water in which such fish swim.</summary>
    /// <param name="present">The fish that the hero is after already.</param>
    public static Transform? Fish(IReadOnlyList<ResourceType> types, Transform? present) =>
        types.Select(School).FirstOrDefault(static school => school is not null) is not { } water ? null
        : Quarry(FishResourceFactory.Instance.ActiveProducts, present, fish => types.Contains(fish.ResourceType) && !fish.Resource.WasCollected && fish.Level <= GameSaveData.Current.FisherLevel) ?? water;

    /// <summary>Goods of this kind on the ground, else a wild animal that gives them.</summary>
    /// <param name="present">The pickup or animal that the hero is after already.</param>
    public static Transform? Game(ResourceType type, Transform? present) =>
        Quarry(ResourceFactory.Instance.ActiveProducts, present, pickup => pickup is { WasCollected: false, IsThrownAway: false } && pickup.Type == type && pickup.IsReadyToCollect())
        ?? (World.Current.Find<AIAnimalFactory>() is not { } animals ? null
            : Quarry(animals.ActiveProducts, present, animal => animal is AIAnimal { Health.Alive: true } prey && prey.ResourceForHunt == type));

    /// <summary>The water in which fish of this kind swim.</summary>
    public static Transform? School(ResourceType type) => (Of(IslandMissionsSet.Instance?.FishingPlaces, place => place.Has(type)) ??
        (Component?)Of(IslandMissionsSet.Instance?.SpecialFishingPlaces, place => place.Has(type)))?.Transform;

    /// <summary>Whether the hero needs no bridge, boat or key to get there.</summary>
    public static bool CanWalkTo(Vector3 place) =>
        Location.Instance?.PlayerCharacter is not { } hero || hero.World.Navigation.CanReach(hero.Transform.Position, place, ArmLength, hero.Agent.Areas);

    /// <summary>Metres that the hero has to walk to that place: endless when he needs a bridge, a boat or a key.</summary>
    public static float MeasureWay(Vector3 place) =>
        Location.Instance?.PlayerCharacter is { } hero ? hero.World.Navigation.MeasureWay(hero.Transform.Position, place, ArmLength, hero.Agent.Areas) : 0;

    /// <summary>The nearest mill that makes the goods. This is called so often that it must allocate no memory.</summary>
    public static BaseProcessingFactory? Factory(ResourceType type)
    {
        var (factories, hero) = (IslandMissionsSet.Instance?.Factories, Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero);
        var (best, least) = (default(BaseProcessingFactory), float.PositiveInfinity);
        for (var i = 0; i < factories?.Count; i++)
        {
            var factory = factories[i];
            if (factory.IsAlive() && factory.TargetResourceType == type && factory.SceneObject.IsActiveInHierarchy && Vector3.DistanceSquared(factory.Transform.Position, hero) is var way && way < least)
                (best, least) = (factory, way);
        }
        return best;
    }

    /// <summary>A store that is worth the way; null while much nearer trees give the hero about as many goods.</summary>
    /// <param name="count">How many of the goods the hero lacks.</param>
    /// <param name="present">Where the hero is going already.</param>
    public static Transform? Store(ResourceType type, int count, Transform? present = null)
    {
        var stores = World.Current.FindAll<ResourceSender>();
        var store = Of(stores, store => store.Transform == present && Holds(store, 1)) ?? Of(stores, store => Holds(store, count)) ?? Of(stores, store => Holds(store, Plenty));
        return store is not null && !HasAtHand(type, Math.Min(store.ResourceStorage.GetResource(type), count), store.Transform.Position) ? store.Transform : null;

        bool Holds(ResourceSender store, int least) => store.ResourceStorage.GetResource(type) >= least && CanWalkTo(store.Transform.Position);
    }

    /// <summary>Where the hero gets the gems that a settler digs in a mine; none while nobody works there.</summary>
    public static Transform? GemMine(ResourceType type) =>
        Of(IslandMissionsSet.Instance?.SpecialMines, mine => mine.ResourceType == type && mine.Store is not null)?.Store;

    /// <summary>A fossil for this monument that still lies on the ground.</summary>
    public static Transform? LeftFossil(string monument)
    {
        var parts = GameSettings.Instance.GetProductPrice(monument + "Blueprint");
        return Of(ResourceFactory.Instance.ActiveProducts, pickup => ResourceHelper.IsFossil(pickup.Type) && !pickup.WasCollected && pickup.IsReadyToCollect()
            && parts.Exists(part => part.Type == pickup.Type))?.Transform;
    }

    /// <summary>A gate to a cave, open or not.</summary>
    public static Transform? Cave => Of(IslandMissionsSet.Instance?.Caves, static gate => gate.SceneObject.IsActiveInHierarchy)?.Transform;

    /// <summary>A gate through which the player can go now.</summary>
    public static Transform? OpenCave =>
        Of(IslandMissionsSet.Instance?.Caves, static gate => gate.SceneObject.IsActiveInHierarchy && gate.Opened)?.Transform;

    /// <summary>Where the hero goes next in a cave, such as to the chest of the beaten boss.</summary>
    public static Transform? WayThroughCave => CaveEnemySet.Instance?.World is not { } world ? null
        : world.FindAll<CaveGate>().Select(static gate => gate.NextStep)
            .Concat(world.FindAll<DungeonDoorButtonController>().Select(static door => door.NextStep))
            .FirstOrDefault(static step => step is not null);

    /// <summary>The lighthouse, once it is built.</summary>
    public static Transform? Lighthouse => IslandMissionsSet.Instance?.GetResourceReceiversByName("SettlementLighthouse") is [{ IsFull: true } first, ..] ? first.Transform : null;

    /// <summary>The pad on which sea charts are sold; none while the next chart is still being drawn.</summary>
    public static LimitedResourceReceiverBase? ChartSale =>
        IslandMissionsSet.Instance?.GetResourceReceiversByName(nameof(ResourceType.Map)) is [{ SceneObject.IsActiveInHierarchy: true } keeper, ..] ? keeper : null;

    /// <summary>How near another place must be for the arrow to leave the present one. Without this margin the arrow would change all the time.</summary>
    private static float MeasureTurn(Transform present, float way) => Guide.Current.IsLeft(present) ? way : MathF.Min(way - Margin, way / 2);

    private static bool HasAtHand(ResourceType type, int count, Vector3 store)
    {
        if (Location.Instance?.PlayerCharacter is not { } hero || ResourceEmitter(type, includeNonReady: false) is not { Health: > 0, SceneObject.IsActiveInHierarchy: true } tree)
            return false;
        var (place, left) = (tree.Transform.Position, tree.CountLeft(hero.ResourceCollector));
        var others = left >= AsGood * count ? 0 : MathF.Ceiling((float)count / left) - 1;
        return 2 * Vector3.Distance(place, hero.Transform.Position) + Felling * others < Vector3.Distance(store, hero.Transform.Position)
            && FindEmitters(type).Count(other => other != tree && other.Health > 0 && Vector3.Distance(other.Transform.Position, place) < Nearby) >= others
            && CanWalkTo(place) && !Hurts(place) && !HasFoe(place);
    }
}
