namespace Tidemark.Game;

/// <summary>Hands out equipment that lies on the ground.</summary>
public sealed class InventoryResourceFactory : TypedFactory<InventoryResourceFactory, InventoryResource, string>
{
    [Authored] private InventoryResource _pickup = null!;

    protected override InventoryResource? MakeTemplate(string type) => CopyWithModel(_pickup, type);
}
