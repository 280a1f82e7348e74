namespace Tidemark.Game;

/// <summary>What is added to the plain price of a product.</summary>
public sealed class ProductEconomyDescriptorProgress
{
    [field: Authored(IsMain = true)] public List<GameSettings.ResourceSet> Progress { get; private set; } = [];

    public GameSettings.ResourceSet? Find(ResourceType type) => Progress.Find(part => part.Type == type);
}
