namespace Tidemark.Game;

/// <summary>What the settings know of one product.</summary>
public abstract class ProductDescriptor
{
    [field: Authored] public string Id { get; protected set; } = "";
}
