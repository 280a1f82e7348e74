namespace Tidemark.Game;

/// <summary>Leads from a place to the mine that belongs to it.</summary>
public sealed class ResourceMineSettings : Component
{
    [Authored(IsMain = true)] private ResourceMine? _resourceMine;

    public ResourceType ResourceType => _resourceMine?.ResourceType ?? ResourceType.None;
}
