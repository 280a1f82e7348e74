namespace Tidemark.Game;

/// <summary>An island of the islands map.</summary>
public sealed class IslandMapContainer
{
    /// <summary>The island's level, which is also its id.</summary>
    [field: Authored(Names = typeof(LevelNames))] public string LevelName { get; private set; } = "";

    [field: Authored] public IslandMapType Type { get; private set; } = IslandMapType.None;

    /// <summary>The resources that the map shows for the island.</summary>
    [field: Authored] public List<ResourceType> Resourcetypes { get; private set; } = [];
}
