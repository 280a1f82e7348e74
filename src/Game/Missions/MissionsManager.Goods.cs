namespace Tidemark.Game;

// What the present mission, and the next one, need of the goods.
public sealed partial class MissionsManager
{
    private const int LastPieces = 5;                       // that his task lacks, which may go beyond the limit of his backpack
    private const int LeastShare = 20;                      // of the backpack: one part of so many is worth a walk

    /// <summary>Whether the road asks for the goods just now. Then they do not keep the player waiting for long.</summary>
    public static bool AsksFor(ResourceType type) => CurrentTask?.AsksFor(type) == true;

    /// <summary>
    /// How much of the goods the present mission wants and the bridge before it, or the next one of what takes its time to be made. Nobody
    /// sells that by mistake, or gives it to another bridge.
    /// </summary>
    public static int GetReserve(ResourceType type)
    {
        if (CurrentTask is not { } task)
            return 0;
        var next = Instance!._incompleteMissions is [_, var mission, ..] && Nearest.Factory(type) is not null ? mission.GetReserve(type) : 0;
        return Math.Max(task.GetReserve(type) + CountForBridge(type), next);
    }

    /// <summary>
    /// How much of the goods the next mission wants while the reward of the present one waits on its card. He cannot know that yet, so
    /// nobody takes it from him until then.
    /// </summary>
    public static int CountUnannounced(ResourceType type) =>
        Instance?._incompleteMissions is [{ Condition.WasPerformed: true }, var next, ..] ? next.GetReserve(type) : 0;

    /// <summary>How much of the goods the bridge before his task still takes.</summary>
    public static int CountForBridge(ResourceType type) => Bridge is { IsFull: false } bridge ? bridge.GetLeftAmount(type) : 0;

    /// <summary>Whether his task takes nothing yet: its monument lacks a plan, and the card speaks of that and not of goods.</summary>
    public static bool WaitsForPlan => CurrentTask is { WantedSite.LockedByBlueprint: true };

    /// <summary>How much of the goods the present mission wants sold.</summary>
    public static int CountToSell(ResourceType type) => CurrentTask?.CountToSell(type) ?? 0;

    /// <summary>How much of the goods the player still has to get for the present mission.</summary>
    public static int CountMissing(ResourceType type) => CurrentTask?.CountMissing(type) ?? 0;

    /// <summary>Whether he lacks it, or what is made of it here and not enough for that.</summary>
    public static bool HasUseFor(ResourceType type) => CountToFetch(type) > 0 || CountSources(type) > GameSaveData.Current.Backpack.GetResource(type);

    /// <summary>How much more of it he fetches: what he lacks, and for the mill on top of that if all of it fits. Else the mill would take what he has just fetched.</summary>
    public static int CountToFetch(ResourceType type)
    {
        var (factories, bag, missing) = (IslandMissionsSet.Instance?.Factories, GameSaveData.Current.Backpack, CountMissing(type));
        if (!IsPaidWith(type))
            return missing;
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i] is not ResourceProcessingFactory { SceneObject.IsActiveInHierarchy: true } mill || !mill.SourceResourceTypes.Contains(type)
                || CountMissing(mill.TargetResourceType) is not (var products and > 0) || mill.CountWanted() is not (var sources and > 0))
                continue;
            var both = CurrentTask!.GetPrice(type) + CountForBridge(type) + sources - bag.GetResource(type);
            // The products come only when their sources are gone.
            var others = CountMissingPlaces() - CountPlaces(type, missing) - CountPlaces(mill.TargetResourceType, products);
            if (both > missing && both + others <= bag.GetAvailablePlace(type))
                return both;
        }
        return missing;
    }

    /// <summary>Whether he pays with it where the road leads now. What he only gathers he may give away.</summary>
    public static bool IsPaidWith(ResourceType type) => CurrentTask?.GetPrice(type) > 0 || CountForBridge(type) > 0;

    /// <summary>
    /// His backpack holds more than its limit. Work brings only the last few pieces beyond that, so the rest was given to him, and no gift shall keep him
    /// from his task: until he has got rid of it all that this lacks fits in too, and nothing else.
    /// </summary>
    public static bool IsOverfull => GameSaveData.Current.Backpack is var bag && bag.ResourcesTotal - (long)bag.ResourcesLimit > LastPieces;

    /// <summary>The room in his backpack for what a store hands out.</summary>
    public static int CountPlace(ResourceType type)
    {
        var bag = GameSaveData.Current.Backpack;
        return bag.TakesPlace(type) && IsOverfull ? Math.Max(CountNeeded(type), CountForBridge(type) - bag.GetResource(type)) : bag.GetAvailablePlace(type);
    }

    /// <summary>The same for what he gathers. The last few pieces that his task lacks still fit into a full one: nobody turns back for one.</summary>
    public static int CountRoom(ResourceType type)
    {
        var (bag, missing) = (GameSaveData.Current.Backpack, CountMissing(type));
        var room = CountPlace(type);
        return missing > room && missing - LastPieces <= bag.ResourcesLimit - bag.ResourcesTotal && Nearest.Factory(type) is null && Nearest.GemMine(type) is null ? missing : room;
    }

    /// <summary>Whether so much fits in, or at least a part that is worth a walk.</summary>
    public static bool HasRoomFor(ResourceType type, int count) =>
        CountRoom(type) is var room && room > 0 && (room >= count || room > GameSaveData.Current.Backpack.ResourcesLimit / LeastShare);

    /// <summary>The room in his backpack that all of them will take, or what they are made of.</summary>
    public static int CountMissingPlaces()
    {
        var places = 0;
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
            places += CountPlaces(type, CountMissing(type));
        return places;
    }

    /// <summary>The same; while his task asks for no goods, that for a bridge on his way or for the next mission, as he will hear of these in a moment.</summary>
    /// <param name="except">What comes into it now.</param>
    public static int CountPlacesAhead(ResourceType except)
    {
        if (CountMissingPlaces() is var missing && missing > 0 || CurrentTask is { WantedGoods.Count: > 0 })
            return missing;
        var (bag, places) = (GameSaveData.Current.Backpack, 0);
        var price = Bridge is { IsFull: false } bridge ? bridge.ResourceSets.Select(part => (part.Type, bridge.GetLeftAmount(part.Type)))
            : Instance?._incompleteMissions is [_, var next, ..] ? next.GetPrice() : [];
        foreach (var (type, count) in price)
            places += type != except && bag.TakesPlace(type) ? Math.Max(count - bag.GetResource(type), 0) : 0;
        return places;
    }
}
