namespace Tidemark.Game;

/// <summary>Adds up the levels of the gem mines.</summary>
internal static class GemMineLevels
{
    public static readonly ResourceType[] AllGems = [ResourceType.Sapphire, ResourceType.Emerald, ResourceType.Ruby, ResourceType.Crystal];

    public static int GetTotal(GameSaveData save, IReadOnlyList<ResourceType> gems) => gems.Sum(gem => Tracks(save).Sum(track => track.GetLevelIndex(gem)));

    /// <summary>The total when all the mines are fully improved.</summary>
    public static int GetHighest(IReadOnlyList<ResourceType> gems) => gems.Sum(static gem => GameSettings.Instance.GetSpecialMineSettings(gem) is { } mine
        ? Math.Max(0, mine.ProductionLevels.Count - 1) + Math.Max(0, mine.SpeedLevels.Count - 1) + Math.Max(0, mine.CapacityLevels.Count - 1)
        : 0);

    public static void Join(GameSaveData save, IReadOnlyList<ResourceType> gems, Action<int> listener)
    {
        foreach (var gem in gems)
        {
            foreach (var track in Tracks(save))
                track.SubscribeLevelChanged(gem, listener);
        }
    }

    public static void Leave(GameSaveData save, IReadOnlyList<ResourceType> gems, Action<int> listener)
    {
        foreach (var gem in gems)
        {
            foreach (var track in Tracks(save))
                track.UnsubscribeLevelChanged(gem, listener);
        }
    }

    private static ResourceLevelContainer[] Tracks(GameSaveData save) => [save.SpecialMineProduction, save.SpecialMineSpeed, save.SpecialMineCapacity];
}
