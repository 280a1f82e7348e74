namespace Tidemark.Game;

/// <summary>Owns the islands of a chart.</summary>
public interface IslandsMapScreenHandler
{
    /// <summary>The player has touched an island.</summary>
    void SelectIslandMap(IslandMap islandMap);
}
