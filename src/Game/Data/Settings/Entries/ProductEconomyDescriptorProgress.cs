namespace Tidemark.Game;

/// <summary>How much dearer a product becomes each time it is bought.</summary>
public sealed class ProductEconomyDescriptorProgress
{
    [field: Authored(IsMain = true)] public List<GameSettings.ResourceSet> Progress { get; private set; } = [];

    public GameSettings.ResourceSet? Find(ResourceType type) => Progress.Find(part => part.Type == type);
}
