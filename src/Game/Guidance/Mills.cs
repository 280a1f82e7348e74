namespace Tidemark.Game;

/// <summary>Knows from which raw goods the mills of this island make their products.</summary>
public static class Mills
{
    public static BaseResourceProcessingFactory? Find(ResourceType product) => Nearest.Factory(product) as BaseResourceProcessingFactory;

    /// <summary>How many of these raw goods a factory on this island can still use to make what the player needs. If several factories can use them, this is the highest number.</summary>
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

    /// <summary>How many places in the backpack are taken by raw goods for products that the player needs.</summary>
    public static int CountCarried()
    {
        var (bag, count) = (GameSaveData.Current.Backpack, 0);
        foreach (var (type, held) in bag.GetResources())
            count += held > 0 && bag.TakesPlace(type) && Needs.Of(type) is var need ? Math.Clamp(held - need.Price, 0, need.ForMaking) : 0;
        return count;
    }

    /// <summary>How much room the hero needs in his backpack to get this many pieces. If a mill makes them, he can bring one kind of raw goods after the other, so only the largest load counts.</summary>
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

    /// <summary>How many places in the backpack this many pieces take. If the raw goods that their mill still lacks take more places, these are counted instead.</summary>
    public static int CountPlaces(ResourceType type, int count)
    {
        if (count <= 0 || !GameSaveData.Current.Backpack.TakesPlace(type))
            return 0;
        var (mill, places) = (Find(type), 0);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
            places += CountPlaces(mill.SourceResourceTypes[i], mill.CountLacking(mill.SourceResourceTypes[i], count));
        return Math.Max(places, count);
    }
}
