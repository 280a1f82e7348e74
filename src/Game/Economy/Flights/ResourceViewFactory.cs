namespace Tidemark.Game;

/// <summary>Hands out flying goods. What has a model needs no template of its own.</summary>
public sealed class ResourceViewFactory : TypedFactory<ResourceViewFactory, ResourceView, ResourceType>
{
    [Authored] private ResourceView _flyingResource = null!;

    private SceneObject? _shelf;

    protected override ResourceView? MakeTemplate(ResourceType type) => ModelTemplates.Make(_flyingResource, type, ref _shelf, Transform);
}
