namespace Tidemark.Game.Cloud;

// Which saves there are, and which have had their time.
public sealed partial class NakamaService
{
    private const int PageLength = 5;

    /// <summary>An upload may still write its blocks.</summary>
    private static readonly TimeSpan LongestUpload = TimeSpan.FromMinutes(1);

    public async Task<IGameSavesRegistry> GetGameSavesRegistryAsync(CancellationToken token) => await ReadRegistryAsync<object>(token);

    /// <typeparam name="T">What their uploader has said about them.</typeparam>
    public async Task<IGameSavesRegistry<T>> GetGameSavesRegistryAsync<T>(CancellationToken token) => await ReadRegistryAsync<T>(token);

    public Task PurgeGameSavesAsync(CancellationToken token) => PurgeGameSavesAsync(_defaultGameSavesPurgeSelector, token);

    /// <summary>Removes the saves that the selector names, and blocks of uploads that never came to their end.</summary>
    public Task PurgeGameSavesAsync(Func<IGameSavesRegistry, IEnumerable<string>?> selector, CancellationToken token) => PurgeAsync<object>(selector, token);

    /// <inheritdoc cref="PurgeGameSavesAsync(Func{IGameSavesRegistry, IEnumerable{string}}, CancellationToken)"/>
    public Task PurgeGameSavesAsync<T>(Func<IGameSavesRegistry<T>, IEnumerable<string>?> selector, CancellationToken token) => PurgeAsync<T>(selector, token);

    private async Task PurgeAsync<T>(Func<GameSavesRegistry<T>, IEnumerable<string>?> selector, CancellationToken token)
    {
        var session = await GetRequiredSessionAsync(token);
        var objects = await ListGameSaveObjectsAsync(session, token);
        foreach (var id in selector(GameSavesRegistry<T>.CreateFromHeaders(objects.Headers)) ?? [])
            await RemoveGameSaveAsync(id, token);
        await RemoveUnusedGameSaveBlocksAsync(session, objects, token);
    }

    private async Task RemoveUnusedGameSaveBlocksAsync(ServerSession session, GameSaveObjects objects, CancellationToken token)
    {
        var latest = Now - LongestUpload;
        var known = objects.Headers.Select(header => header.Id).ToHashSet();
        string[] unused = [.. objects.Blocks.Where(block => block.CreateTime <= latest && !known.Contains(block.Id)).Select(block => block.Key).Distinct()];
        if (unused.Length > 0)
            await _server!.DeleteAsync(session, GameSavesCollection, unused, token);
    }

    private async Task<GameSavesRegistry<T>> ReadRegistryAsync<T>(CancellationToken token) =>
        GameSavesRegistry<T>.CreateFromHeaders((await ListGameSaveObjectsAsync(await GetRequiredSessionAsync(token), token)).Headers);

    private async Task<GameSaveObjects> ListGameSaveObjectsAsync(ServerSession session, CancellationToken token)
    {
        var objects = new GameSaveObjects([], []);
        for (string? cursor = null; cursor != "";)
        {
            var page = await _server!.ListAsync(session, GameSavesCollection, PageLength, cursor, token);
            foreach (var stored in page.Objects)
                Sort(stored, objects);
            cursor = page.Cursor;
        }
        return objects;
    }

    private void Sort(StoredObject stored, GameSaveObjects objects)
    {
        if (GameSaveBlock.Create(stored) is { } block)
        {
            objects.Blocks.Add(block);
            return;
        }
        if (!GameSaveHeader.IsHeaderStorageKey(stored.Key))
        {
            _logger.LogDebug($"Skipped object with key = '{stored.Key}'");
            return;
        }
        try
        {
            objects.Headers.Add(GameSaveHeader.Deserialize(stored));
        }
        catch (Exception error)
        {
            _logger.LogError($"Failed to deserialize GameSaveHeader (storage object key: '{stored.Key}'). Skipped.\n{Describe(error)}");
        }
    }

    /// <summary>All that one look at the server has found.</summary>
    private sealed record GameSaveObjects(List<GameSaveHeader> Headers, List<GameSaveBlock> Blocks);
}
