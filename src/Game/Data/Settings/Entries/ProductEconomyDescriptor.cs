namespace Tidemark.Game;

/// <summary>What a product costs, which products must be bought before it, and which it unlocks. A product is a thing that the player can buy, for example a building.</summary>
public class ProductEconomyDescriptor : ProductDescriptor
{
    [field: Authored] public List<GameSettings.ResourceSet> Price { get; private set; } = [];

    [field: Authored] public int Xp { get; private set; }
    [field: Authored] public bool BlueprintRequired { get; private set; }

    /// <summary>Products that stay closed until this one is bought.</summary>
    [field: Authored(Names = typeof(ProductNames))] public List<string> LockedProducts { get; private set; } = [];

    /// <summary>Products that must be bought before this one.</summary>
    [field: Authored(Names = typeof(ProductNames))] public List<string> ParentProducts { get; private set; } = [];

    public static ProductEconomyDescriptor Create(string id) => new() { Id = id };
}
