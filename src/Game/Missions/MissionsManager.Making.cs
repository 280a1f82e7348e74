namespace Tidemark.Game;

// What its goods are made of, where one mill works for the next, too.
public sealed partial class MissionsManager
{
    /// <summary>How much of it goes into what the present mission lacks and is made here. Without end where nobody can say.</summary>
    public static int CountSources(ResourceType type)
    {
        var (factories, most) = (IslandMissionsSet.Instance?.Factories, 0);
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i].SceneObject.IsActiveInHierarchy && factories[i].SourceResourceTypes.Contains(type) && CountNeeded(factories[i].TargetResourceType) is var products and > 0)
                most = Math.Max(most, (factories[i] as BaseResourceProcessingFactory)?.CountWanted(type, products) ?? int.MaxValue);
        }
        return most;
    }

    /// <summary>How much he carries that goes into it. That leaves his backpack before the product comes.</summary>
    public static int CountCarriedSources()
    {
        var (bag, count) = (GameSaveData.Current.Backpack, 0);
        for (var type = ResourceType.Money; type < ResourceType.Count; type++)
            count += bag.TakesPlace(type) && bag.GetResource(type) is var held and > 0 ? Math.Min(held, CountSources(type)) : 0;
        return count;
    }

    /// <summary>The room without which he can't get so many of them: also for what their mill still wants for these and he does not have, one kind after the other.</summary>
    public static int CountLeastRoom(ResourceType type, int count = 1)
    {
        var (mill, most) = (FindMill(type), count);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
        {
            var source = mill.SourceResourceTypes[i];
            if (mill.CountWanted(source, count) - GameSaveData.Current.Backpack.GetResource(source) is var wanted and > 0)
                most = Math.Max(most, CountLeastRoom(source, wanted));
        }
        return most;
    }

    /// <summary>The one that makes it here.</summary>
    public static BaseResourceProcessingFactory? FindMill(ResourceType product)
    {
        var factories = IslandMissionsSet.Instance?.Factories;
        for (var i = 0; i < factories?.Count; i++)
        {
            if (factories[i] is BaseResourceProcessingFactory { SceneObject.IsActiveInHierarchy: true } mill && mill.TargetResourceType == product)
                return mill;
        }
        return null;
    }

    /// <summary>
    /// The room for so many of them, or for all that they are made of: they come only when that is gone. What the mills have already counts too, as the
    /// first products take room while he still fetches for the last.
    /// </summary>
    private static int CountPlaces(ResourceType type, int count)
    {
        if (count <= 0 || !GameSaveData.Current.Backpack.TakesPlace(type))
            return 0;
        var (mill, places) = (FindMill(type), 0);
        for (var i = 0; i < mill?.SourceResourceTypes.Count; i++)
            places += CountPlaces(mill.SourceResourceTypes[i], (count + mill.ToCount - 1) / mill.ToCount * mill.FromCount);
        return Math.Max(places, count);
    }

    private static int CountNeeded(ResourceType type) => Math.Max(CountMissing(type), CountSources(type) - GameSaveData.Current.Backpack.GetResource(type));
}
