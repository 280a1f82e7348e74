namespace Tidemark.Game;

/// <summary>Tells what is dug in the mine that belongs to this place.</summary>
public sealed class ResourceMineSettings : Component
{
    [Authored(IsMain = true)] private ResourceMine? _resourceMine;

    public ResourceType ResourceType => _resourceMine?.ResourceType ?? ResourceType.None;
}
