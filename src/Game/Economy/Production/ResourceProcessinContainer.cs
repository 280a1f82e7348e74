namespace Tidemark.Game;

/// <summary>One kind of goods that a factory uses or makes, and where they lie.</summary>
public sealed class ResourceProcessinContainer
{
    [field: Authored] public ResourceType ResourceType { get; init; }
    [field: Authored] public ResourceStorage Storage { get; init; } = null!;

    public int Amount => Storage.GetResource(ResourceType);
    public int Room => Storage.GetAvailablePlace(ResourceType);
}
