namespace Tidemark.Game;

/// <summary>What goods are made of on this island, where one mill works for the next, too.</summary>
public static class Mills
{
    /// <summary>The one that makes it here.</summary>
    public static BaseResourceProcessingFactory? Find(ResourceType product)
    {
        var factories = IslandMissionsSet.Instance?.Factories;
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i] is BaseResourceProcessingFactory { SceneObject.IsActiveInHierarchy: true } mill && mill.TargetResourceType == product)
                return mill;
        }
        return null;
    }

    /// <summary>How much of it goes into what the player could use and is made here. Without end where nobody can say.</summary>
    public static int CountSources(ResourceType type)
    {
        var (factories, most) = (IslandMissionsSet.Instance?.Factories, 0);
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i].SceneObject.IsActiveInHierarchy && factories[i].SourceResourceTypes.Contains(type) && Needs.Of(factories[i].TargetResourceType).Wanted is var products and > 0)
                most = Math.Max(most, (factories[i] as BaseResourceProcessingFactory)?.CountWanted(type, products) ?? int.MaxValue);
        }
        return most;
    }

    /// <summary>How much he carries that goes into it. That leaves his backpack before the product comes.</summary>
    public static int CountCarried()
    {
        var (bag, count) = (GameSaveData.Current.Backpack, 0);
        foreach (var (type, held) in bag.GetResources())
            count += held > 0 && bag.TakesPlace(type) ? Math.Min(held, Needs.Of(type).ForMaking) : 0;
        return count;
    }

    /// <summary>The room without which he can't get so many of them: also for what their mill still wants for these and he does not have, one kind after the other.</summary>
    public static int CountLeastRoom(ResourceType type, int count = 1)
    {
        var (mill, most) = (Find(type), count);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
        {
            var source = mill.SourceResourceTypes[i];
            if (mill.CountWanted(source, count) - GameSaveData.Current.Backpack.GetResource(source) is var wanted and > 0)
                most = Math.Max(most, CountLeastRoom(source, wanted));
        }
        return most;
    }

    /// <summary>
    /// The room for so many of them, or for all that they are made of: they come only when that is gone. What the mills have already counts too, as the
    /// first products take room while he still fetches for the last.
    /// </summary>
    public static int CountPlaces(ResourceType type, int count)
    {
        if (count <= 0 || !GameSaveData.Current.Backpack.TakesPlace(type))
            return 0;
        var (mill, places) = (Find(type), 0);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
            places += CountPlaces(mill.SourceResourceTypes[i], (count + mill.ToCount - 1) / mill.ToCount * mill.FromCount);
        return Math.Max(places, count);
    }
}
