namespace Tidemark.Game;

/// <summary>So many units of one gem are taken for a single unit of something else.</summary>
public sealed class GemsExchangeRate
{
    [field: Authored] public ResourceType TypeFrom { get; private set; } = ResourceType.Sapphire;
    [field: Authored] public ResourceType TypeTo { get; private set; } = ResourceType.Ruby;
    [field: Authored] public int Price { get; private set; } = 1;
}
