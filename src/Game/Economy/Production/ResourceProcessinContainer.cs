namespace Tidemark.Game;

/// <summary>One kind of goods of a factory, and where it lies.</summary>
public sealed class ResourceProcessinContainer
{
    [field: Authored] public ResourceType ResourceType { get; private set; }
    [field: Authored] public ResourceStorage Storage { get; private set; } = null!;
}
