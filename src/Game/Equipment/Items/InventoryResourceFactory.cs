namespace Tidemark.Game;

/// <summary>Hands out equipment that lies on the ground, by its ids. What has a model needs no template of its own.</summary>
public sealed class InventoryResourceFactory : TypedFactory<InventoryResourceFactory, InventoryResource, string>
{
    [Authored] private InventoryResource _pickup = null!;

    private SceneObject? _shelf;

    protected override InventoryResource? MakeTemplate(string type) => ModelTemplates.Make(_pickup, type, ref _shelf, Transform);
}
