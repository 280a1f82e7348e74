namespace Tidemark.Game;

/// <summary>Hands out pickups of goods.</summary>
public sealed class ResourceFactory : TypedFactory<ResourceFactory, Resource, ResourceType>
{
    [Authored] private Resource _pickup = null!;

    protected override Resource? MakeTemplate(ResourceType type) => CopyWithModel(_pickup, type);
}
