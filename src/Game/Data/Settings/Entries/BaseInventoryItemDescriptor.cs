namespace Tidemark.Game;

/// <summary>What the settings know of one item.</summary>
public abstract class BaseInventoryItemDescriptor
{
    [field: Authored] public string Id { get; private set; } = "";
}
