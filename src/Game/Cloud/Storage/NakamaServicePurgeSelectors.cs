namespace Tidemark.Game.Cloud;

/// <summary>Rules for the saves on the server that may be removed.</summary>
public static class NakamaServicePurgeSelectors
{
    /// <summary>Removes all but the newest saves.</summary>
    public static Func<IGameSavesRegistry, IEnumerable<string>?> CreateCountLimiter(int countLimit) =>
        registry => registry.Count <= countLimit ? null : registry.Take(registry.Count - countLimit).Select(save => save.Id);
}
