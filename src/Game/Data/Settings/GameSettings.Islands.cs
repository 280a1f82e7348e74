namespace Tidemark.Game;

public sealed partial class GameSettings
{
    [Authored] private WildIslandSettings _wildIslandSettings = new();

    // The price of the first voyage to an island.
    public ResourceType WildIslandTripPriceType => _wildIslandSettings.WildIslandTripPriceType;
    public int WildIslandTripPriceAmount => _wildIslandSettings.WildIslandTripPriceAmount;

    /// <summary>The islands on the map, in the order in which they open.</summary>
    public IReadOnlyList<IslandMapContainer> IslandMapContainers => _wildIslandSettings.IslandMapContainers;

    /// <summary>Resources for which hints lead to the ship.</summary>
    public IReadOnlyList<ResourceType> DistantResources => _wildIslandSettings.DistantResources;

    public bool IsLocationIsland(string? location, bool orUnderground)
    {
        if (string.IsNullOrWhiteSpace(location))
            return false;
        return _wildIslandSettings.IslandMapContainers.Exists(island => island.LevelName == location)
            || IsSpecialDistantIsland(location)
            || orUnderground && location == GameSaveData.UndergroundLevelName;
    }

    /// <summary>The kind of an island; None for the main island.</summary>
    public IslandMapType GetIslandMapTypeByLevelName(string? location) =>
        string.IsNullOrWhiteSpace(location) || location == GameSaveData.LevelName ? IslandMapType.None
            : _wildIslandSettings.IslandMapContainers.Find(island => island.LevelName == location)?.Type ?? IslandMapType.None;

    public string? GetPreviousIsland(string? islandId)
    {
        var index = string.IsNullOrWhiteSpace(islandId) ? -1 : _wildIslandSettings.IslandMapContainers.FindIndex(island => island.LevelName == islandId);
        return index > 0 ? _wildIslandSettings.IslandMapContainers[index - 1].LevelName : null;
    }

    /// <summary>The first island that is not done yet, or else the last one.</summary>
    public string? GetLastUnlockedIsland()
    {
        var save = GameSaveData.Instance;
        var islands = _wildIslandSettings.IslandMapContainers;
        return (islands.Find(island => save is null || !save.WasIslandCompleted(island.LevelName)) ?? islands.LastOrDefault())?.LevelName;
    }

    public bool ShowMapAfterExploreIsland(string islandId) => true;

    private sealed class WildIslandSettings
    {
        [field: Authored] public ResourceType WildIslandTripPriceType { get; private set; } = ResourceType.Map;
        [field: Authored] public int WildIslandTripPriceAmount { get; private set; } = 1;
        [field: Authored] public List<IslandMapContainer> IslandMapContainers { get; private set; } = [];
        [field: Authored] public List<ResourceType> DistantResources { get; private set; } = [];
    }
}
