namespace Tidemark.Game;

/// <summary>How many coins a batch of goods is worth.</summary>
public sealed class ResourceExchangeRate
{
    [field: Authored] public ResourceType Type { get; private set; } = ResourceType.None;
    [field: Authored] public int Count { get; private set; } = 1;
    [field: Authored] public int Price { get; private set; } = 1;

    public static ResourceExchangeRate Create(ResourceType type, int count, int price) => new() { Type = type, Count = count, Price = price };
}
