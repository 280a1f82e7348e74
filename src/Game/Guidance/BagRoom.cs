namespace Tidemark.Game;

/// <summary>What still fits into the player's backpack. That depends on what he needs.</summary>
public static class BagRoom
{
    private const int LastPieces = 5;                       // pieces beyond the limit that still fit in, if they are the last that the task lacks
    private const int LeastShare = 20;                      // a walk is worth it if it fills 1/LeastShare of the backpack
    private const int KeptShare = 4;                        // usually at most 1/KeptShare of the backpack is kept free for what the player needs

    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>
    /// Whether gifts have filled the backpack far beyond its limit; the player's work brings only a few pieces too many. No gift shall keep him from
    /// his task: until he has got rid of the surplus, the goods that the task lacks still fit in, and no others.
    /// </summary>
    public static bool IsOverfull => Bag.ResourcesTotal - (long)Bag.ResourcesLimit > LastPieces;

    /// <summary>How many pieces fit in when they are given to the player.</summary>
    public static int Count(ResourceType type)
    {
        if (!Bag.TakesPlace(type) || !IsOverfull)
            return Bag.GetAvailablePlace(type);
        var need = Needs.Of(type);
        return Math.Max(need.Wanted, need.ForBridge - Bag.GetResource(type));
    }

    /// <summary>How many pieces fit in when the player gathers them. The last few that his task lacks fit even into a full backpack.</summary>
    public static int CountForWork(ResourceType type)
    {
        var (room, lacking) = (Count(type), Needs.Of(type).Lacking);
        return lacking > room && lacking - LastPieces <= Bag.ResourcesLimit - Bag.ResourcesTotal && Nearest.Factory(type) is null && Nearest.GemMine(type) is null ? lacking : room;
    }

    /// <summary>
    /// Whether it is worth a walk to get so many pieces. The raw goods for one piece must fit in. Besides, either all the pieces fit in, or more than
    /// 1/LeastShare of the backpack is free.
    /// </summary>
    public static bool IsWorthAWalk(ResourceType type, int count) =>
        CountForWork(type) is var room && room >= Mills.CountLeastRoom(type) && (room >= count || room > Bag.ResourcesLimit / LeastShare);

    /// <summary>How many pieces fit in when some places stay free for other goods, which the player needs more.</summary>
    /// <param name="places">How many places the other goods will take.</param>
    /// <param name="leavesAll">Whether all these places stay free, even if they are most of the backpack.</param>
    public static int CountBeside(ResourceType type, int places, bool leavesAll = false) =>
        Bag.TakesPlace(type) && !IsOverfull ? Math.Max(Count(type) - (leavesAll ? places : Math.Min(places, Bag.ResourcesLimit / KeptShare)), 0) : Count(type);

    /// <summary>How many places in the backpack will go to the goods that the task still lacks, or to the raw goods for them.</summary>
    public static int CountLacking()
    {
        if (Guide.Current.Task is not { } task)
            return 0;
        var places = 0;
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
            places += Mills.CountPlaces(type, task.CountMissing(type));
        return places;
    }

    /// <summary>As <see cref="CountLacking"/>. While the task asks for no goods, counts those for a bridge on the way.</summary>
    /// <param name="except">The goods that come into the backpack now. They are left out when the price of a bridge or of the next mission is counted.</param>
    /// <param name="looksAhead">Whether the goods for the next mission count if neither task nor bridge asks for any.</param>
    public static int CountTaken(ResourceType except, bool looksAhead)
    {
        var guide = Guide.Current;
        if (CountLacking() is var taken && taken > 0 || guide.Task is { WantedGoods.Count: > 0 })
            return taken;
        var price = guide.Bridge is { IsFull: false } bridge ? bridge.ResourceSets.Select(part => (part.Type, bridge.GetLeftAmount(part.Type)))
            : looksAhead && MissionsManager.Instance?.IncompleteMissions is [_, var next, ..] ? next.GetPrice() : [];
        foreach (var (type, count) in price)
            taken += type != except && Bag.TakesPlace(type) ? Math.Max(count - Bag.GetResource(type), 0) : 0;
        return taken;
    }
}
