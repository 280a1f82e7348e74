namespace Tidemark.Game.Cloud;

/// <summary>Rules that choose which saves on the server are removed.</summary>
public static class NakamaServicePurgeSelectors
{
    /// <summary>Keeps this many of the newest saves, and removes all others.</summary>
    public static Func<IGameSavesRegistry, IEnumerable<string>?> CreateCountLimiter(int countLimit) =>
        registry => registry.Count <= countLimit ? null : registry.Take(registry.Count - countLimit).Select(save => save.Id);
}
