namespace Tidemark.Game;

/// <summary>Decides what the hero does next at a mill.</summary>
public static class MillWork
{
    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>The part of the mill to which the hero goes.</summary>
    /// <param name="products">How much of the product the player needs.</param>
    /// <param name="present">The place to which the hero is on his way.</param>
    public static Transform FindPad(BaseResourceProcessingFactory mill, int products = 0, Transform? present = null) =>
        FindSupply(mill, products, present) ?? (FindLack(mill) ?? FindRoomMaker(mill))?.Storage.Transform ?? mill.ProductPlace;

    /// <summary>Raw goods that the mill lacks for a batch; none if the hero need not bring them now.</summary>
    public static ResourceProcessinContainer? FindLack(BaseResourceProcessingFactory mill) =>
        mill.Output.Amount > 0 || mill.IsAtWork && CountCarried(mill) == 0 ? null : mill.Inputs.Find(input => input.Amount < mill.FromCount);

    /// <summary>Where the hero brings raw goods that he can spare; none if he has too few or the mill has enough.</summary>
    /// <param name="products">How much of the product the player needs.</param>
    /// <param name="present">The place to which the hero is on his way. If that is a pad of this mill, he also brings goods there that he needs elsewhere.</param>
    public static Transform? FindSupply(BaseResourceProcessingFactory mill, int products, Transform? present)
    {
        foreach (var input in mill.Inputs)
        {
            var (type, pad) = (input.ResourceType, input.Storage.Transform);
            if (Bag.GetResource(type) - (pad == present ? 0 : Needs.Of(type).Kept) >= mill.FromCount && mill.CountLacking(type, products) > 0 && input.Room > 0)
                return pad;
        }
        return null;
    }

    /// <summary>How many of these raw goods the player still has to bring for so many products.</summary>
    public static int CountWanted(BaseResourceProcessingFactory mill, ResourceType source, int products) =>
        Math.Max(mill.CountLacking(source, products), FindRoomMaker(mill)?.ResourceType == source ? products : 0);

    /// <summary>Whether the hero gets enough room in his backpack when he brings the mill its raw goods.</summary>
    /// <param name="lacking">How much of the product the player still needs.</param>
    public static bool MakesRoom(BaseResourceProcessingFactory mill, int lacking) => CountCarried(mill) is var carried and > 0 && Bag.IsWorthTheWay(carried, lacking);

    /// <summary>How many raw goods the hero carries for the mill, of the kinds for which it has room.</summary>
    public static int CountCarried(BaseResourceProcessingFactory mill)
    {
        var count = 0;
        foreach (var input in mill.Inputs)
            count += input.Room > 0 ? Bag.GetResource(input.ResourceType) : 0;
        return count;
    }

    /// <summary>Raw goods that the hero can bring to make room for the product in his backpack.</summary>
    private static ResourceProcessinContainer? FindRoomMaker(BaseResourceProcessingFactory mill)
    {
        foreach (var input in mill.Inputs)
        {
            if (input.Room > 0 && Bag.GetResource(input.ResourceType) > 0)
                return BagRoom.Count(mill.TargetResourceType) == 0 ? input : null;
        }
        return null;
    }
}
