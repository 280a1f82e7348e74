namespace Tidemark.Game;

/// <summary>What the player pays for a product, such as a building or a blueprint, and what depends on it.</summary>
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
