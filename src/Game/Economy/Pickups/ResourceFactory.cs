namespace Tidemark.Game;

/// <summary>Hands out pickups of goods. What has a model needs no template of its own.</summary>
public sealed class ResourceFactory : TypedFactory<ResourceFactory, Resource, ResourceType>
{
    [Authored] private Resource _pickup = null!;

    private SceneObject? _shelf;

    protected override Resource? MakeTemplate(ResourceType type) => ModelTemplates.Make(_pickup, type, ref _shelf, Transform);
}
