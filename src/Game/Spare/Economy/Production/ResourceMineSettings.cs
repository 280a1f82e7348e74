namespace Tidemark.Game;

/// <summary>Tells which goods a mine gives.</summary>
public sealed class ResourceMineSettings : Component
{
    [Authored(IsMain = true)] private ResourceMine? _resourceMine;

    public ResourceType ResourceType => _resourceMine?.ResourceType ?? ResourceType.None;
}
