namespace Tidemark.Game;

/// <summary>Hands out equipment that lies on the ground, by its ids. An item with a model needs no template of its own.</summary>
public sealed class InventoryResourceFactory : TypedFactory<InventoryResourceFactory, InventoryResource, string>
{
    [Authored] private InventoryResource _pickup = null!;

    protected override InventoryResource? MakeTemplate(string type) => CopyWithModel(_pickup, type);
}
