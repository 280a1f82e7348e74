namespace Tidemark.Game;

/// <summary>A product as a store knows it.</summary>
public sealed class StoreProduct(string id, ProductType type)
{
    public string Id => id;
    public ProductType Type => type;

    public bool IsAvailable { get; set; } = true;

    public bool IsOwned { get; set; }
}
