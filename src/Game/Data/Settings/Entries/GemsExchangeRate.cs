namespace Tidemark.Game;

/// <summary>How many gems of one kind the exchange takes for one piece of other goods.</summary>
public sealed class GemsExchangeRate
{
    [field: Authored] public ResourceType TypeFrom { get; private set; } = ResourceType.Sapphire;
    [field: Authored] public ResourceType TypeTo { get; private set; } = ResourceType.Ruby;
    [field: Authored] public int Price { get; private set; } = 1;
}
