using Newtonsoft.Json.Linq;

namespace Tidemark.Game.Cloud;

// Whole saves on the server: some blocks, and a header that is written last. An upload that breaks off leaves the earlier saves whole.
public sealed partial class NakamaService
{
    public const string GameSavesCollection = "Game Saves";

    private const int MostBlocks = 1000;                    // far more blocks than any save has

    /// <param name="save">A record or its text. It may change again while the upload runs.</param>
    /// <param name="metadata">What can be read about the save without downloading it.</param>
    /// <returns>The id of the new save; null without a save.</returns>
    public async Task<string?> UploadGameSave(object? save, object metadata, CancellationToken token)
    {
        if (save is null)
            return null;
        var id = GameSaveHeader.GenerateId();
        await UploadGameSave(id, save, metadata, token);
        return id;
    }

    /// <exception cref="StorageObjectNotFoundException">There is no such save.</exception>
    /// <exception cref="StorageObjectConsistencyException">The save is broken.</exception>
    public async Task<string> DownloadGameSave(string id, CancellationToken token)
    {
        ArgumentException.ThrowIfNullOrEmpty(id);
        var session = await GetRequiredSessionAsync(token);
        var header = await GetStorageObjectAsync<GameSaveHeader>(session, GameSavesCollection, GameSaveHeader.GetHeaderStorageKey(id), token);
        if (header.BlocksCount is < 1 or > MostBlocks)
            throw new StorageObjectConsistencyException($"Save '{id}' is missing or broken.");
        string[] keys = [.. Enumerable.Range(0, header.BlocksCount).Select(index => GameSaveBlock.GetBlockStorageKey(id, index))];
        var blocks = await ReadAsync(session, GameSavesCollection, keys, token);
        if (blocks.Count != keys.Length)
            throw new StorageObjectConsistencyException($"Save '{id}' is missing or broken.");
        return await Task.Run(() => GameSaveBlock.Join([.. blocks.OrderBy(block => Array.IndexOf(keys, block.Key)).Select(block => block.Value)]), token);
    }

    /// <inheritdoc cref="DownloadGameSave(string, CancellationToken)"/>
    public async Task<T> DownloadGameSave<T>(string id, CancellationToken token)
    {
        var text = await DownloadGameSave(id, token);
        return await Task.Run(() => CloudJson.Read<T>(text), token);
    }

    /// <summary>Uploads a save, see <see cref="UploadGameSave(object, object, CancellationToken)"/>.</summary>
    /// <param name="id">A new id, by which the caller can find the save even if the server's last answer is lost.</param>
    internal async Task UploadGameSave(string id, object save, object metadata, CancellationToken token)
    {
        ArgumentNullException.ThrowIfNull(metadata);
        var text = save as string ?? CloudJson.Write(save);
        var header = new GameSaveHeader { Id = id, Metadata = JToken.Parse(CloudJson.Write(metadata)) };
        var session = await GetRequiredSessionAsync(token);
        var blocks = await Task.Run(() => GameSaveBlock.Cut(text, _blockSize), token);
        foreach (var block in blocks)
            await SetStorageObjectAsync(session, GameSavesCollection, GameSaveBlock.GetBlockStorageKey(id, header.BlocksCount++), block, token);
        await SetStorageObjectAsync(session, GameSavesCollection, GameSaveHeader.GetHeaderStorageKey(id), CloudJson.Write(header), token);
        if (_purgeAfterSave)
            await TryPurgeAsync(id, token);
    }

    /// <summary>Whether the save is still there. This costs far less than reading the list of all saves.</summary>
    internal async Task<bool> HasGameSaveAsync(string id, CancellationToken token) =>
        await FindAsync(await GetRequiredSessionAsync(token), GameSavesCollection, GameSaveHeader.GetHeaderStorageKey(id), token) is not null;

    public async Task RemoveGameSaveAsync(string? id, CancellationToken token)
    {
        if (string.IsNullOrEmpty(id))
            return;
        var session = await GetRequiredSessionAsync(token);
        await RemoveGameSaveAsync(session, await ListGameSaveObjectsAsync(session, token), id, token);
    }

    /// <summary>Removes a save. The request lists only parts that exist: if one were missing, the server would remove nothing at all.</summary>
    private Task RemoveGameSaveAsync(ServerSession session, GameSaveObjects objects, string id, CancellationToken token) =>
        objects.HeaderIds.Contains(id)
            ? DeleteAsync(session, GameSavesCollection, [GameSaveHeader.GetHeaderStorageKey(id), .. objects.Blocks.Where(block => block.Id == id).Select(block => block.Key)], token)
            : Task.CompletedTask;

    /// <param name="newest">The save that has just been written.</param>
    /// <exception cref="StorageObjectConsistencyException">The newest save is not complete.</exception>
    private async Task TryPurgeAsync(string newest, CancellationToken token)
    {
        try
        {
            await PurgeAsync<object>(_defaultGameSavesPurgeSelector, newest, token);
        }
        catch (Exception error) when (error is not StorageObjectConsistencyException && !token.IsCancellationRequested)
        {
            _logger.LogError("Failed to autoremove old saves. Skipped.\n" + Describe(error));
        }
    }
}
