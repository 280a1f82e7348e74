namespace Tidemark.Game.Cloud;

/// <summary>Ways to say which saves on the server have had their time.</summary>
public static class NakamaServicePurgeSelectors
{
    /// <summary>All but the newest ones.</summary>
    public static Func<IGameSavesRegistry, IEnumerable<string>?> CreateCountLimiter(int countLimit) =>
        registry => registry.Count <= countLimit ? null : registry.Take(registry.Count - countLimit).Select(save => save.Id);
}
