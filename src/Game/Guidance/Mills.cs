namespace Tidemark.Game;

/// <summary>Knows from which raw goods, or sources, the mills of this island make their products. The product of one mill may be a source of another.</summary>
public static class Mills
{
    /// <summary>The mill that makes this product here.</summary>
    public static BaseResourceProcessingFactory? Find(ResourceType product) => Nearest.Factory(product) as BaseResourceProcessingFactory;

    /// <summary>
    /// How many of these raw goods the player still has to bring to a factory here, for products that he needs. If several factories use the goods,
    /// the one that needs most of them counts. Unlimited if a factory cannot tell how many it needs.
    /// </summary>
    public static int CountSources(ResourceType type)
    {
        var (factories, most) = (IslandMissionsSet.Instance?.Factories, 0);
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i].SceneObject.IsActiveInHierarchy && factories[i].SourceResourceTypes.Contains(type) && Needs.Of(factories[i].TargetResourceType).Wanted is var products and > 0)
                most = Math.Max(most, factories[i] is BaseResourceProcessingFactory mill ? MillWork.CountWanted(mill, type, products) : int.MaxValue);
        }
        return most;
    }

    /// <summary>How many pieces in the backpack go into products that the player needs. These pieces leave the backpack before the products come.</summary>
    public static int CountCarried()
    {
        var (bag, count) = (GameSaveData.Current.Backpack, 0);
        foreach (var (type, held) in bag.GetResources())
            count += held > 0 && bag.TakesPlace(type) ? Math.Min(held, Needs.Of(type).ForMaking) : 0;
        return count;
    }

    /// <summary>
    /// The least room in the backpack with which the hero can get so many pieces. If a mill makes them, he can bring it one kind of raw goods after
    /// the other, so there need only be room for the kind that takes most.
    /// </summary>
    public static int CountLeastRoom(ResourceType type, int count = 1)
    {
        var (mill, most) = (Find(type), count);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
        {
            var source = mill.SourceResourceTypes[i];
            if (MillWork.CountWanted(mill!, source, count) - GameSaveData.Current.Backpack.GetResource(source) is var wanted and > 0)
                most = Math.Max(most, CountLeastRoom(source, wanted));
        }
        return most;
    }

    /// <summary>
    /// How many places in the backpack are needed for so many pieces, or for all their raw goods if these take more: a piece comes only when its
    /// raw goods have left the backpack. Raw goods that already lie in the mills count as well, because what is made of them takes up room while the
    /// hero fetches the rest.
    /// </summary>
    public static int CountPlaces(ResourceType type, int count)
    {
        if (count <= 0 || !GameSaveData.Current.Backpack.TakesPlace(type))
            return 0;
        var (mill, places) = (Find(type), 0);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
            places += CountPlaces(mill.SourceResourceTypes[i], mill.CountSources(count));
        return Math.Max(places, count);
    }
}
