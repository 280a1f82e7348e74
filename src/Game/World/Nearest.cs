using System.Numerics;

namespace Tidemark.Game;

/// <summary>What lies nearest to the hero, for whoever wants to point at it.</summary>
public static class Nearest
{
    private const float ArmLength = 2.5f;               // metres

    /// <summary>None when no place is wanted.</summary>
    public static T? Of<T>(IEnumerable<T>? places, Predicate<T>? isWanted = null) where T : Component
    {
        var hero = Location.Instance?.RealPlayerCurrentPosition ?? Vector3.Zero;
        return places?.Where(place => place.IsAlive() && isWanted?.Invoke(place) != false).MinBy(place => Vector3.DistanceSquared(place.Transform.Position, hero));
    }

    /// <summary>Where the goods can be gathered: a place that is ready if there is one, and on this side of the water.</summary>
    /// <param name="includeNonReady">One that grows yet is as good.</param>
    public static BaseResourceEmitter? ResourceEmitter(ResourceType type, bool includeNonReady)
    {
        var places = IslandMissionsSet.Instance?.ResourceEmitters.Where(place => place is ResourceEmitter emitter && emitter.ResourceType == type).ToList();
        var near = places?.FindAll(static place => place.SceneObject.IsActiveInHierarchy && CanWalkTo(place.Transform.Position));
        return Of(near, place => includeNonReady || place.Health > 0)
            ?? Of(near)
            ?? Of(places, static place => place.SceneObject.IsActiveInHierarchy)
            ?? Of(places);
    }

    /// <summary>The water in which that fish swims.</summary>
    public static Transform? School(ResourceType type) => (Of(IslandMissionsSet.Instance?.FishingPlaces, place => place.Has(type)) ??
        (Component?)Of(IslandMissionsSet.Instance?.SpecialFishingPlaces, place => place.Has(type)))?.Transform;

    /// <summary>Whether the hero needs no bridge, boat or key to get there.</summary>
    public static bool CanWalkTo(Vector3 place) =>
        Location.Instance?.PlayerCharacter is not { } hero || hero.World.Navigation.CanReach(hero.Transform.Position, place, ArmLength, hero.Agent.Areas);

    /// <summary>Who makes the goods.</summary>
    public static BaseProcessingFactory? Factory(ResourceType type) => Of(
        IslandMissionsSet.Instance?.Factories, factory => factory.SceneObject.IsActiveInHierarchy && factory.TargetResourceType == type);

    /// <summary>A gate to a cave; none where the level has no gates.</summary>
    public static Transform? Cave => Of(IslandMissionsSet.Instance?.Caves, static gate => gate.SceneObject.IsActiveInHierarchy)?.Transform;

    /// <summary>A gate through which the player can go now.</summary>
    public static Transform? OpenCave =>
        Of(IslandMissionsSet.Instance?.Caves, static gate => gate.SceneObject.IsActiveInHierarchy && gate.Opened)?.Transform;

    /// <summary>In a cave whose boss has fallen what is left to do there.</summary>
    public static Transform? WayOutOfCave => CaveEnemySet.Instance?.World.FindAll<CaveGate>().Select(static gate => gate.NextStep).FirstOrDefault(static step => step is not null);

    /// <summary>The lighthouse, once it is built.</summary>
    public static Transform? Lighthouse => IslandMissionsSet.Instance?.GetResourceReceiversByName("SettlementLighthouse") is [{ IsFull: true } first, ..] ? first.Transform : null;
}
