using System.Numerics;

namespace Tidemark.Game;

/// <summary>Finds the next place on the hero's way to what a farm gives.</summary>
internal static class FarmWork
{
    private const float Doorstep = 2.4f;                // metres; an arrow over an animal so near to a farm's door would seem to point at the door

    /// <summary>Where the hero goes next to get a farm's product: to an animal, to the farm's door, or to the place of the product.</summary>
    /// <param name="count">How many of the farm's products the hero still lacks.</param>
    /// <param name="present">The place to which the hero is on his way.</param>
    public static Transform FindNextPlace(BaseProcessingFactory farm, int count, Transform? present)
    {
        if (FindDoor(farm) is null || World.Current.Find<PlayerAnimalCatcher>() is not { } catcher)
            return farm.ProductPlace;
        var carried = catcher.CoughtAnimals.Count;
        // If the hero carries animals for another farm, he has to bring them there first.
        var isForOther = false;
        if (carried > 0 && FindFarm(catcher.CoughtAnimals[0].ResourceType) is { } carriedTo)
            (farm, isForOther) = (carriedTo, carriedTo != farm);
        if (farm is IFillable { CanBeFilled: false } || carried == 0 && !farm.IsIdle)
            return farm.ProductPlace;
        var hasEnough = isForOther || (farm is PipelineProcessingFactory nests && carried >= CountWanted(nests, count));
        var door = FindDoor(farm);
        return (hasEnough ? null : FindQuarry(IsInOpen) ?? FindQuarry(IsWanted)) ?? door ?? farm.ProductPlace;

        Transform? FindQuarry(Predicate<AIBaseAnimal> isMeant) => Nearest.Quarry(AIAnimalFactory.Instance.ActiveProducts, present, isMeant);

        bool IsInOpen(AIBaseAnimal animal) => IsWanted(animal) && (door is null || Vector3.DistanceSquared(animal.Transform.Position, door.Position) > Doorstep * Doorstep);

        bool IsWanted(AIBaseAnimal animal) => animal.GetComponentInChildren<AnimalCatchTarget>() is { IsReadyToCollect: true } target
            && farm.SourceResourceTypes.Contains(target.GetAnimalResourceType) && catcher.IsAnimalCanBeHunted(target);
    }

    // A single animal is enough for an idle farm while the hero has none of its product. So he soon learns where to bring animals.
    private static int CountWanted(PipelineProcessingFactory nests, int count) =>
        nests.IsIdle && GameSaveData.Current.Backpack.GetResource(nests.TargetResourceType) == 0 ? 1 : Math.Min(nests.GetAvailablePlace(), count - nests.CountAtWork());

    /// <summary>The farm where this animal gives what the hero's mission still lacks; null if there is none.</summary>
    public static BaseProcessingFactory? FindNeedy(ResourceType animal) =>
        FindFarm(animal) is { } farm && Needs.Of(farm.TargetResourceType).Lacking > 0 ? farm : null;

    private static Transform? FindDoor(BaseProcessingFactory farm) =>
        (farm.GetComponentInChildren<AnimalReceiver>() ?? (Component?)farm.GetComponentInChildren<AnimalSackReciever>())?.Transform;

    private static BaseProcessingFactory? FindFarm(ResourceType animal) =>
        Nearest.Of(IslandMissionsSet.Instance?.Factories, farm => farm.SceneObject.IsActiveInHierarchy && farm.SourceResourceTypes.Contains(animal));
}
