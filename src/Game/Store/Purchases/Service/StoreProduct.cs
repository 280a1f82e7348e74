namespace Tidemark.Game;

/// <summary>A product as a store knows it.</summary>
public sealed class StoreProduct(string id, ProductType type)
{
    public string Id => id;
    public ProductType Type => type;

    /// <summary>Whether it can be bought now.</summary>
    public bool IsAvailable { get; set; } = true;

    /// <summary>Whether the player has it already.</summary>
    public bool IsOwned { get; set; }
}
