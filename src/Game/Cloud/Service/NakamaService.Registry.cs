namespace Tidemark.Game.Cloud;

// Lists the saves on the server, and removes old ones.
public sealed partial class NakamaService
{
    private const int PageLength = 5;
    private const int MostPages = 1000;                     // far more pages than the saves of any player fill

    /// <summary>After so long without a new block, an upload counts as broken off.</summary>
    private static readonly TimeSpan LongestPause = TimeSpan.FromMinutes(1);

    public async Task<IGameSavesRegistry> GetGameSavesRegistryAsync(CancellationToken token) => await ReadRegistryAsync<object>(token);

    /// <typeparam name="T">The description that was uploaded with each save.</typeparam>
    public async Task<IGameSavesRegistry<T>> GetGameSavesRegistryAsync<T>(CancellationToken token) => await ReadRegistryAsync<T>(token);

    public Task PurgeGameSavesAsync(CancellationToken token) => PurgeGameSavesAsync(_defaultGameSavesPurgeSelector, token);

    /// <summary>Removes the saves that the selector names, and the blocks of uploads that were never completed.</summary>
    public Task PurgeGameSavesAsync(Func<IGameSavesRegistry, IEnumerable<string>?> selector, CancellationToken token) => PurgeAsync<object>(selector, null, token);

    /// <inheritdoc cref="PurgeGameSavesAsync(Func{IGameSavesRegistry, IEnumerable{string}}, CancellationToken)"/>
    public Task PurgeGameSavesAsync<T>(Func<IGameSavesRegistry<T>, IEnumerable<string>?> selector, CancellationToken token) => PurgeAsync<T>(selector, null, token);

    /// <param name="newest">The save that has just been written, if any. Older ones are removed only when it is complete.</param>
    private async Task PurgeAsync<T>(Func<GameSavesRegistry<T>, IEnumerable<string>?> selector, string? newest, CancellationToken token)
    {
        var session = await GetRequiredSessionAsync(token);
        var objects = await ListGameSaveObjectsAsync(session, token);
        if (newest is not null && objects.Headers.Find(header => header.Id == newest)?.BlocksCount != objects.Blocks.Count(block => block.Id == newest))
        {
            // Another computer has removed the new save, or some of its blocks.
            await RemoveGameSaveAsync(session, objects, newest, token);
            throw new StorageObjectConsistencyException($"Save '{newest}' is missing or broken.");
        }
        foreach (var id in selector(GameSavesRegistry<T>.CreateFromHeaders(objects.Headers, newest)) ?? [])
        {
            try
            {
                await RemoveGameSaveAsync(session, objects, id, token);
            }
            catch (GameServerException refusal)
            {
                // Another computer may have removed the save meanwhile.
                _logger.LogWarning($"The old save '{id}' stays.\n{Describe(refusal)}");
            }
        }
        await RemoveUnusedGameSaveBlocksAsync(session, objects, token);
    }

    private async Task RemoveUnusedGameSaveBlocksAsync(ServerSession session, GameSaveObjects objects, CancellationToken token)
    {
        // The time of the newest object stands for the present, as the player's clock may be wrong.
        var latest = objects.LatestTime - LongestPause;
        string[] unused = [.. objects.Blocks.GroupBy(block => block.Id)
            .Where(save => !objects.HeaderIds.Contains(save.Key) && save.Max(block => block.CreateTime) <= latest).SelectMany(save => save).Select(block => block.Key).Distinct()];
        if (unused.Length > 0)
            await DeleteAsync(session, GameSavesCollection, unused, token);
    }

    private async Task<GameSavesRegistry<T>> ReadRegistryAsync<T>(CancellationToken token) =>
        GameSavesRegistry<T>.CreateFromHeaders((await ListGameSaveObjectsAsync(await GetRequiredSessionAsync(token), token)).Headers);

    private async Task<GameSaveObjects> ListGameSaveObjectsAsync(ServerSession session, CancellationToken token)
    {
        var objects = new GameSaveObjects();
        string? cursor = null;
        for (var pages = 0; cursor != ""; pages++)
        {
            if (pages == MostPages)
                throw new InvalidDataException("The server's list of saves has no end.");
            var page = await AskAsync(session, present => _server!.ListAsync(present, GameSavesCollection, PageLength, cursor, token), token);
            foreach (var stored in page.Objects)
                Add(stored, objects);
            cursor = page.Cursor;
        }
        return objects;
    }

    private void Add(StoredObject stored, GameSaveObjects objects)
    {
        if (stored.CreateTime > objects.LatestTime)
            objects.LatestTime = stored.CreateTime;
        if (GameSaveBlock.Create(stored) is { } block)
        {
            objects.Blocks.Add(block);
            return;
        }
        if (GameSaveHeader.GetId(stored.Key) is not { } id)
        {
            _logger.LogDebug($"Skipped object with key = '{stored.Key}'");
            return;
        }
        objects.HeaderIds.Add(id);
        try
        {
            objects.Headers.Add(GameSaveHeader.Deserialize(stored));
        }
        catch (Exception error)
        {
            _logger.LogError($"Failed to deserialize GameSaveHeader (storage object key: '{stored.Key}'). Skipped.\n{Describe(error)}");
        }
    }

    /// <summary>The headers and blocks of the player's saves on the server.</summary>
    private sealed class GameSaveObjects
    {
        public List<GameSaveHeader> Headers { get; } = [];
        public List<GameSaveBlock> Blocks { get; } = [];

        /// <summary>The ids of all saves with a header, even if this game cannot read the header.</summary>
        public HashSet<string> HeaderIds { get; } = [];

        public DateTime LatestTime { get; set; }
    }
}
