namespace Tidemark.Game;

/// <summary>So many units of one shell are taken for a single unit of something else.</summary>
public sealed class ShellsExchangeRate
{
    [field: Authored] public ResourceType TypeFrom { get; private set; } = ResourceType.Shell;
    [field: Authored] public ResourceType TypeTo { get; private set; } = ResourceType.Gold;
    [field: Authored] public int Price { get; private set; } = 1;
}
