namespace Tidemark.Game;

/// <summary>What still fits into the player's backpack. That depends on what he needs.</summary>
public static class BagRoom
{
    private const int LastPieces = 5;                       // that his task lacks, which may go beyond the limit
    private const int LeastShare = 20;                      // of the backpack, like the next: one part of so many is worth a walk
    private const int KeptShare = 4;                        // and so much is left free for what he needs

    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>
    /// It holds more than its limit. Work brings only the last few pieces beyond that, so the rest was given to him, and no gift shall keep him
    /// from his task: until he has got rid of it all that this lacks fits in too, and nothing else.
    /// </summary>
    public static bool IsOverfull => Bag.ResourcesTotal - (long)Bag.ResourcesLimit > LastPieces;

    /// <summary>For what is handed to him.</summary>
    public static int Count(ResourceType type)
    {
        if (!Bag.TakesPlace(type) || !IsOverfull)
            return Bag.GetAvailablePlace(type);
        var need = Needs.Of(type);
        return Math.Max(need.Wanted, need.ForBridge - Bag.GetResource(type));
    }

    /// <summary>For what he gathers. The last few pieces that his task lacks still fit into a full one: nobody turns back for one.</summary>
    public static int CountForWork(ResourceType type)
    {
        var (room, lacking) = (Count(type), Needs.Of(type).Lacking);
        return lacking > room && lacking - LastPieces <= Bag.ResourcesLimit - Bag.ResourcesTotal && Nearest.Factory(type) is null && Nearest.GemMine(type) is null ? lacking : room;
    }

    /// <summary>Whether so much of what he gathers fits in, or at least a part that is worth a walk. What one piece is made of has to fit in, too.</summary>
    public static bool IsWorthAWalk(ResourceType type, int count) =>
        CountForWork(type) is var room && room >= Mills.CountLeastRoom(type) && (room >= count || room > Bag.ResourcesLimit / LeastShare);

    /// <summary>For what he does not need. It leaves so many places to the rest, but not more than a fair part of the backpack.</summary>
    /// <param name="leavesAll">All of them.</param>
    public static int CountBeside(ResourceType type, int places, bool leavesAll = false) =>
        Bag.TakesPlace(type) && !IsOverfull ? Math.Max(Count(type) - (leavesAll ? places : Math.Min(places, Bag.ResourcesLimit / KeptShare)), 0) : Count(type);

    /// <summary>What all that his task lacks will take, or what that is made of.</summary>
    public static int CountLacking()
    {
        if (Guide.Current.Task is not { } task)
            return 0;
        var places = 0;
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
            places += Mills.CountPlaces(type, task.CountMissing(type));
        return places;
    }

    /// <summary>The same; while his task asks for no goods, that for a bridge on his way or for the next mission, as he will hear of these in a moment.</summary>
    /// <param name="except">What comes into it now.</param>
    public static int CountTaken(ResourceType except)
    {
        var guide = Guide.Current;
        if (CountLacking() is var taken && taken > 0 || guide.Task is { WantedGoods.Count: > 0 })
            return taken;
        var price = guide.Bridge is { IsFull: false } bridge ? bridge.ResourceSets.Select(part => (part.Type, bridge.GetLeftAmount(part.Type)))
            : MissionsManager.Instance?.IncompleteMissions is [_, var next, ..] ? next.GetPrice() : [];
        foreach (var (type, count) in price)
            taken += type != except && Bag.TakesPlace(type) ? Math.Max(count - Bag.GetResource(type), 0) : 0;
        return taken;
    }
}
