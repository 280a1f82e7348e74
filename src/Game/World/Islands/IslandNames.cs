namespace Tidemark.Game;

/// <summary>What islands are called: as the player wished, else by a text in his language.</summary>
public static class IslandNames
{
    /// <summary>Empty for a place that is no island.</summary>
    public static string Find(string islandId) =>
        GameSaveData.Current.GetIslandName(islandId) is { Length: > 0 } name && name != IslandDataContainer.MainIslandName ? name : FindDefault(islandId);

    /// <summary>That of an island which the player has not named.</summary>
    private static string FindDefault(string islandId)
    {
        var islands = GameSettings.Instance.IslandMapContainers;
        for (var i = 0; i < islands.Count; i++)
        {
            if (islands[i].LevelName == islandId)
                return i == 0 ? GameSurroundings.Current.GetText("home_island_name_key") : string.Format(LocalizationService.Instance.CurrentCulture, GameSurroundings.Current.GetText("far_island_name_key"), i);
        }
        return "";
    }
}
