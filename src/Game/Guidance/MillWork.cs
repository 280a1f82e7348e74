namespace Tidemark.Game;

/// <summary>What the hero does next at a mill: he brings what it lacks, gives it more to make room in his backpack for the product, or takes the product.</summary>
public static class MillWork
{
    private static ResourceStorageContainer Bag => GameSaveData.Current.Backpack;

    /// <summary>The part of the mill to which the hero goes.</summary>
    /// <param name="products">How much of the product the player needs.</param>
    /// <param name="present">The place to which the hero is on his way.</param>
    public static Transform FindPad(BaseResourceProcessingFactory mill, int products = 0, Transform? present = null) =>
        FindSupply(mill, products, present) ?? (FindLack(mill) ?? FindRoomMaker(mill))?.Storage.Transform ?? mill.ProductPlace;

    /// <summary>The raw goods without which the mill stands still. None while products lie ready there, or while it works and the hero carries nothing for it.</summary>
    public static ResourceProcessinContainer? FindLack(BaseResourceProcessingFactory mill) =>
        mill.Output.Amount > 0 || mill.IsAtWork && CountCarried(mill) == 0 ? null : mill.Inputs.Find(input => input.Amount < mill.FromCount);

    /// <summary>Where the hero brings the raw goods that he can spare, before he takes the products. Null if he has too few, or the mill has enough.</summary>
    /// <param name="products">How much of the product the player needs.</param>
    /// <param name="present">The place to which the hero is on his way. If he brings raw goods there, he also gives those that his mission costs.</param>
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

    /// <summary>How many raw goods of a kind the player still has to bring for so many products, and to have room for these in his backpack.</summary>
    public static int CountWanted(BaseResourceProcessingFactory mill, ResourceType source, int products) =>
        Math.Max(mill.CountLacking(source, products), FindRoomMaker(mill)?.ResourceType == source ? products : 0);

    /// <summary>Whether the hero makes room in a full backpack by bringing raw goods to the mill. With only a few of them the backpack would soon be full again.</summary>
    /// <param name="lacking">How much of the product the player still needs.</param>
    public static bool MakesRoom(BaseResourceProcessingFactory mill, int lacking) => CountCarried(mill) is var carried and > 0 && Bag.IsWorthTheWay(carried, lacking);

    /// <summary>How many pieces in the backpack are raw goods for the mill. A kind counts in full as long as the mill has any room for it.</summary>
    public static int CountCarried(BaseResourceProcessingFactory mill)
    {
        var count = 0;
        foreach (var input in mill.Inputs)
            count += input.Room > 0 ? Bag.GetResource(input.ResourceType) : 0;
        return count;
    }

    /// <summary>The raw goods that the hero brings to the mill to make room in his backpack, as the product does not fit in.</summary>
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
