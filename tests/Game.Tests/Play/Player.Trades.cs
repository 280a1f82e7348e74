namespace Tidemark.Game.Tests;

// The three trades: he dives after fish, hunts with the bow, and carries animals to their farm.
internal sealed partial class Player
{
    private const float BowReach = 5.5f;                    // metres at which he stops and shoots
    private const float LongestChase = 60;                  // seconds after one animal

    private static readonly ResourceType[] Fishes =
    [
        ResourceType.Herring, ResourceType.Shrims, ResourceType.Crab, ResourceType.Salmon, ResourceType.Squid,
        ResourceType.Tuna, ResourceType.Octopus, ResourceType.FireFish, ResourceType.BlueCrab,
    ];

    /// <summary>Whether goods of this kind run or swim away from the hero.</summary>
    private static bool IsWild(ResourceType type) => type == ResourceType.Meat || Fishes.Contains(type);

    private void CatchWild(Predicate<ResourceType> isWanted, Func<bool> isOver)
    {
        for (var end = Time + MissionPatience; !isOver();)
        {
            if (Time > end)
                throw new StuckException($"He catches too little. {this}");
            if (Bag.GetAvailablePlace(ResourceType.Meat) == 0)
                Sell();
            if (isWanted(ResourceType.Meat))
                Hunt(isOver);
            else
                Dive(isWanted, isOver);
        }
    }

    private void Dive(Predicate<ResourceType> isWanted, Func<bool> isOver)
    {
        bool IsCaught(FishResource fish) => !fish.IsAlive() || !fish.SceneObject.IsActiveInHierarchy || fish.Resource.WasCollected;
        if (World.FindAll<FishResource>().Where(fish => !IsCaught(fish) && isWanted(fish.ResourceType) && fish.Level <= Save.FisherLevel)
            .MinBy(fish => Distance(fish.Transform.Position, Place)) is not { } fish)
        {
            // They come back when somebody swims there.
            var water = Island.FishingPlaces.MinBy(place => Distance(place.Transform.Position, Place))!.Transform.Position;
            WalkTo(water, 1);
            Rest(1);
            return;
        }
        for (var end = Time + LongestChase; !IsCaught(fish) && !isOver();)
        {
            if (Time > end)
                throw new StuckException($"The {fish.ResourceType} is too quick. {this}");
            var place = fish.Transform.Position;
            WalkTo(place, 0.4f, () => IsCaught(fish) || isOver() || Distance(fish.Transform.Position, place) > 0.8f);
            if (!IsCaught(fish))
                Tick();
        }
    }

    private void Hunt(Func<bool> isOver)
    {
        // What has fallen into the sea he leaves there, and what he has thrown away himself.
        if (World.FindAll<Resource>().Where(piece => piece is { Type: ResourceType.Meat, IsThrownAway: false, WasCollected: false, SceneObject.IsActiveInHierarchy: true }
            && World.Navigation.CanReach(Place, piece.Transform.Position, 0.6f, Hero.Agent.Areas)).MinBy(piece => Distance(piece.Transform.Position, Place)) is { } meat)
        {
            WalkTo(meat.Transform.Position, 0.6f, () => isOver() || meat.WasCollected);
            Stand(() => isOver() || meat.WasCollected, 1);
            return;
        }
        bool IsThere(AIAnimal animal) => animal.IsAlive() && animal.Health is { SceneObject.IsActiveInHierarchy: true, Value: > 0 };
        Expect(() => World.FindAll<AIAnimal>().Exists(IsThere), GameSettings.Instance.WildAnimalRespawnTimeout + 5, "There is nothing to hunt.");
        var prey = World.FindAll<AIAnimal>().Where(IsThere).MinBy(animal => Distance(animal.Transform.Position, Place))!;
        for (var end = Time + LongestChase; IsThere(prey);)
        {
            if (Time > end)
                throw new StuckException($"The {prey.Type} is too quick. {this}");
            var place = prey.Transform.Position;
            WalkTo(place, BowReach, () => !IsThere(prey) || Distance(prey.Transform.Position, place) > 2);
            Stand(() => !IsThere(prey) || Distance(prey.Transform.Position, Place) > BowReach + 1, 3);
            Tick();
        }
    }

    private static bool HasAnimals(BaseProcessingFactory farm) => farm.SourceResourceTypes[0] is ResourceType.Sheep or ResourceType.Chicken;

    /// <summary>Brings a farm its animals, and takes what they give.</summary>
    private void Tend(BaseProcessingFactory farm, int amount)
    {
        var isSack = farm is PipelineProcessingFactory;
        var kind = isSack ? AIAnimalType.Chicken : AIAnimalType.Sheep;
        var catcher = World.Find<PlayerAnimalCatcher>()!;
        for (var end = Time + MissionPatience; Owns(farm.TargetResourceType) < amount;)
        {
            if (Time > end)
                throw new StuckException($"The farm gives too little. {this}");
            if (Bag.GetAvailablePlace(farm.TargetResourceType) == 0)
                Sell();
            // To let go of another kind he only has to fell something.
            if (catcher.CoughtAnimals.Exists(animal => animal.AIAnimalType != kind) && FindSource(source => source is { Busy: false }) is { } tree)
                WorkAt(tree, () => catcher.CoughtAnimals.Count == 0);
            // Some he may have caught in passing.
            for (var left = (isSack ? ((PipelineProcessingFactory)farm).GetAvailablePlace() : 1) - catcher.CoughtAnimals.Count; left > 0; left--)
                Catch(kind, catcher);
            var door = farm.SceneObject.Find("In")!.Transform.Position;
            WalkTo(door, 0.3f, () => catcher.CoughtAnimals.Count == 0);
            Stand(() => catcher.CoughtAnimals.Count == 0, 10);
            var (before, shelf) = (Owns(farm.TargetResourceType), farm.SceneObject.Find(isSack ? "Nests" : "Out")!.Transform.Position);
            WalkTo(shelf, 0.6f, () => Owns(farm.TargetResourceType) >= amount);
            Stand(() => Owns(farm.TargetResourceType) >= amount || farm.GetResourceCount() == 0 && Owns(farm.TargetResourceType) > before, 12);
        }
    }

    private void Catch(AIAnimalType kind, PlayerAnimalCatcher catcher)
    {
        bool IsReady(AIFarmAnimal animal) => animal.Type == kind && animal.SceneObject.IsActiveInHierarchy && animal.GetComponentInChildren<AnimalCatchTarget>() is { IsReadyToCollect: true } target
            && catcher.IsAnimalCanBeHunted(target);
        var carried = catcher.CoughtAnimals.Count;
        for (var end = Time + LongestChase; catcher.CoughtAnimals.Count == carried;)
        {
            if (Time > end)
                throw new StuckException($"No {kind} can be caught. {this}");
            if (World.FindAll<AIFarmAnimal>().Where(IsReady).MinBy(animal => Distance(animal.Transform.Position, Place)) is not { } animal)
            {
                // What he has is better than waiting.
                if (carried > 0)
                    return;
                Rest(0.5f);
                continue;
            }
            var place = animal.Transform.Position;
            WalkTo(place, 0.2f, () => catcher.CoughtAnimals.Count > carried || !IsReady(animal) || Distance(animal.Transform.Position, place) > 0.8f);
            Tick();
        }
    }

    /// <summary>Sows a field on which nothing grows any more.</summary>
    private void SowIfBare(ResourceType type)
    {
        bool Grows(ResourceEmitter plant) => plant.ResourceType == type;
        if (Island.ResourceEmitters.OfType<ResourceEmitter>().Any(plant => plant.SceneObject.IsActiveInHierarchy && Grows(plant)))
            return;
        if (World.FindAll<UnlockableByResource>().Find(field => field.Receiver is { IsFull: false, SceneObject.IsActiveInHierarchy: true } && field.Object.GetComponentsInChildren<ResourceEmitter>(includeInactive: true).Exists(Grows)) is { } field)
            PayAt(field.Receiver!);
    }

    /// <summary>Opens what the boss has guarded.</summary>
    public void TakeTreasure()
    {
        if (World.FindAll<BossChestResource>().Find(IsClosed) is not { } chest)
            return;
        Expect(chest.GetComponent<OfferResource>()!.IsReadyToCollect, 10, "The chest stays locked.");
        TakeFinds();
        Rest(2);
    }

    private static bool IsClosed(BossChestResource chest) => chest.GetComponent<OfferResource>() is { WasCollected: false } && chest.GetComponent<Collider>() is not { Enabled: false };
}
