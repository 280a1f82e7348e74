namespace Tidemark.Game;

/// <summary>Hands out flying goods.</summary>
public sealed class ResourceViewFactory : TypedFactory<ResourceViewFactory, ResourceView, ResourceType>
{
    [Authored] private ResourceView _flyingResource = null!;

    protected override ResourceView? MakeTemplate(ResourceType type) => CopyWithModel(_flyingResource, type);
}
