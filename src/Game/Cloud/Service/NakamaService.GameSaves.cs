using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Cloud;

// Whole saves on the server: some blocks, and a header that is written last. Each upload is a save of its own and harms no other.
public sealed partial class NakamaService
{
    public const string GameSavesCollection = "Game Saves";

    /// <param name="save">A record or its text. It may change again as soon as this returns.</param>
    /// <param name="metadata">What can be read of it without the whole save.</param>
    /// <returns>Its id; none without a save.</returns>
    public async Task<string?> UploadGameSave(object? save, object metadata, CancellationToken token)
    {
        if (save is null)
            return null;
        ArgumentNullException.ThrowIfNull(metadata);
        var text = save as string ?? CloudJson.Write(save);
        var header = new GameSaveHeader { Id = GameSaveHeader.GenerateId(), Metadata = JToken.Parse(CloudJson.Write(metadata)) };
        var session = await GetRequiredSessionAsync(token);
        var blocks = await Task.Run(() => GameSaveBlock.Cut(text, _blockSize), token);
        foreach (var block in blocks)
            await SetStorageObjectAsync(session, GameSavesCollection, GameSaveBlock.GetBlockStorageKey(header.Id, header.BlocksCount++), block, token);
        await SetStorageObjectAsync(session, GameSavesCollection, GameSaveHeader.GetHeaderStorageKey(header.Id), CloudJson.Write(header), token);
        if (_purgeAfterSave)
            await TryPurgeAsync(header.Id, token);
        return header.Id;
    }

    /// <exception cref="StorageObjectNotFoundException">There is no such save.</exception>
    /// <exception cref="StorageObjectConsistencyException">Parts of it are missing.</exception>
    public async Task<string> DownloadGameSave(string id, CancellationToken token)
    {
        ArgumentException.ThrowIfNullOrEmpty(id);
        var session = await GetRequiredSessionAsync(token);
        var header = await GetStorageObjectAsync<GameSaveHeader>(session, GameSavesCollection, GameSaveHeader.GetHeaderStorageKey(id), token);
        string[] keys = [.. Enumerable.Range(0, Math.Max(0, header.BlocksCount)).Select(index => GameSaveBlock.GetBlockStorageKey(id, index))];
        var blocks = keys.Length == 0 ? [] : await _server!.ReadAsync(session, GameSavesCollection, keys, token);
        if (keys.Length == 0 || blocks.Count != keys.Length)
            throw new StorageObjectConsistencyException($"Save '{id}' is missing or broken.");
        return await Task.Run(() => GameSaveBlock.Join([.. blocks.OrderBy(block => Array.IndexOf(keys, block.Key)).Select(block => block.Value)]), token);
    }

    /// <inheritdoc cref="DownloadGameSave(string, CancellationToken)"/>
    public async Task<T> DownloadGameSave<T>(string id, CancellationToken token)
    {
        var text = await DownloadGameSave(id, token);
        return await Task.Run(() => CloudJson.Read<T>(text), token);
    }

    /// <summary>Whether the save is still there. This costs far less than the registry.</summary>
    internal async Task<bool> HasGameSaveAsync(string id, CancellationToken token) =>
        await FindAsync(await GetRequiredSessionAsync(token), GameSavesCollection, GameSaveHeader.GetHeaderStorageKey(id), token) is not null;

    public async Task RemoveGameSaveAsync(string? id, CancellationToken token)
    {
        if (string.IsNullOrEmpty(id))
            return;
        var session = await GetRequiredSessionAsync(token);
        var key = GameSaveHeader.GetHeaderStorageKey(id);
        if (await GetStorageObjectOrDefaultAsync<GameSaveHeader?>(session, GameSavesCollection, key, null, token) is { } header)
            await _server!.DeleteAsync(session, GameSavesCollection, [key, .. Enumerable.Range(0, header.BlocksCount).Select(index => GameSaveBlock.GetBlockStorageKey(id, index))], token);
    }

    /// <param name="newest">Stays in any case. The server's clock may not tell it from the one before.</param>
    private async Task TryPurgeAsync(string newest, CancellationToken token)
    {
        try
        {
            await PurgeGameSavesAsync(saves => _defaultGameSavesPurgeSelector(saves)?.Where(id => id != newest), token);
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            _logger.LogError("Failed to autoremove old saves. Skipped.\n" + Describe(error));
        }
    }
}
