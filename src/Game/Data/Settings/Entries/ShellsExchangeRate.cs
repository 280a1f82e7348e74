namespace Tidemark.Game;

/// <summary>How many shells of one kind the exchange takes for one piece of other goods.</summary>
public sealed class ShellsExchangeRate
{
    [field: Authored] public ResourceType TypeFrom { get; private set; } = ResourceType.Shell;
    [field: Authored] public ResourceType TypeTo { get; private set; } = ResourceType.Gold;
    [field: Authored] public int Price { get; private set; } = 1;
}
