namespace Tidemark.Game;

/// <summary>What islands are called: as the player wished, else by a text in his language.</summary>
public static class IslandNames
{
    /// <summary>The name of an island, or of the hollow under the main island. Empty for all other places.</summary>
    public static string Find(string islandId) => FindChosen(islandId) ?? FindDefault(islandId);

    /// <summary>The name that the player has given the island; none before he has.</summary>
    public static string? FindChosen(string islandId) =>
        GameSaveData.Current.GetIslandName(islandId) is { Length: > 0 } name && name != IslandDataContainer.MainIslandName ? name : null;

    /// <summary>The key of the text with the name of a far island or of the hollow.</summary>
    public static string GetKey(string islandId) => islandId.ToLowerInvariant() + "_name_key";

    /// <summary>The name of an island that the player has not named.</summary>
    private static string FindDefault(string islandId)
    {
        if (islandId == GameSaveData.LevelName)
            return GameSurroundings.Current.GetText("home_island_name_key");
        return GameSettings.Instance.IsLocationIsland(islandId, orUnderground: true) ? GameSurroundings.Current.GetText(GetKey(islandId)) : "";
    }
}
