namespace Tidemark.Game;

/// <summary>Hands out pickups of goods. Goods that have a model need no template of their own.</summary>
public sealed class ResourceFactory : TypedFactory<ResourceFactory, Resource, ResourceType>
{
    [Authored] private Resource _pickup = null!;

    protected override Resource? MakeTemplate(ResourceType type) => CopyWithModel(_pickup, type);
}
