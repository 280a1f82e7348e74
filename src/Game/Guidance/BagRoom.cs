namespace Tidemark.Game;

/// <summary>What still fits into the player's backpack.</summary>
public static class BagRoom
{
    private const int LastPieces = 5;                       // the last goods for a task fit in even if the backpack goes this many pieces over its limit
    private const float LeastShare = 0.05f;                 // the hero is sent for more goods while more than this share of the backpack is free
    private const float KeptShare = 0.25f;                  // up to this share of the backpack is kept free for goods that the player needs

    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>Whether the backpack is filled far beyond its limit, such as by a gift. It then still takes the goods that the task lacks, or the player would be stuck.</summary>
    public static bool IsOverfull => Bag.ResourcesTotal - (long)Bag.ResourcesLimit > LastPieces;

    public static int Count(ResourceType type)
    {
        if (!Bag.TakesPlace(type) || !IsOverfull)
            return Bag.GetAvailablePlace(type);
        var need = Needs.Of(type);
        return Math.Max(need.Wanted, need.ForBridge - Bag.GetResource(type));
    }

    /// <summary>How many pieces fit in when the player gathers them. The last few for his task may exceed the limit.</summary>
    public static int CountForWork(ResourceType type)
    {
        var (room, lacking) = (Count(type), Needs.Of(type).Lacking);
        return lacking > room && lacking - LastPieces <= Bag.ResourcesLimit - Bag.ResourcesTotal && Nearest.Factory(type) is null && Nearest.GemMine(type) is null ? lacking : room;
    }

    /// <summary>Whether enough of these pieces would fit in to make a walk worth it.</summary>
    public static bool IsWorthAWalk(ResourceType type, int count) =>
        CountForWork(type) is var room && room >= Mills.CountLeastRoom(type) && (room >= count || room > Bag.ResourcesLimit * LeastShare);

    /// <summary>How many pieces fit in if some places stay free for other goods.</summary>
    /// <param name="places">How many places the other goods will take.</param>
    /// <param name="leavesAll">Whether all these places stay free, even if they are most of the backpack.</param>
    public static int CountBeside(ResourceType type, int places, bool leavesAll = false) =>
        Bag.TakesPlace(type) && !IsOverfull ? Math.Max(Count(type) - (leavesAll ? places : Math.Min(places, (int)(Bag.ResourcesLimit * KeptShare))), 0) : Count(type);

    /// <summary>How many places in the backpack the player needs for what his task still lacks.</summary>
    public static int CountLacking()
    {
        if (Guide.Current.Task is not { } task)
            return 0;
        var places = 0;
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
            places += Mills.CountPlaces(type, task.CountMissing(type));
        return places;
    }

    /// <summary>How many places in the backpack should stay free for what the player needs next.</summary>
    /// <param name="except">Goods that do not count, unless the task lacks them.</param>
    /// <param name="looksAhead">Whether goods for the next mission may count.</param>
    public static int CountTaken(ResourceType except, bool looksAhead)
    {
        var guide = Guide.Current;
        // The raw goods that the hero carries need no more room: they leave the backpack before the product comes.
        if (CountLacking() is var taken && taken > 0 || guide.Task is { WantedGoods.Count: > 0 })
            return Math.Max(taken - Mills.CountCarried(), 0);
        var price = guide.Bridge is { IsFull: false } bridge ? bridge.ResourceSets.Select(part => (part.Type, bridge.GetLeftAmount(part.Type)))
            : looksAhead && MissionsManager.Instance?.IncompleteMissions is [_, var next, ..] ? next.GetPrice() : [];
        foreach (var (type, count) in price)
            taken += type != except && Bag.TakesPlace(type) ? Math.Max(count - Bag.GetResource(type), 0) : 0;
        return taken;
    }
}
