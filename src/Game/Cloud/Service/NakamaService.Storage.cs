namespace Tidemark.Game.Cloud;

// Objects that the server keeps for the player. Nobody else can read them.
public sealed partial class NakamaService
{
    /// <exception cref="StorageObjectNotFoundException">There is no such object.</exception>
    public async Task<T> GetStorageObjectAsync<T>(ServerSession session, string collection, string key, CancellationToken token) =>
        await FindAsync(session, collection, key, token) is { } json ? CloudJson.Read<T>(json) : throw new StorageObjectNotFoundException(collection, key);

    public async Task<T> GetStorageObjectOrDefaultAsync<T>(ServerSession session, string collection, string key, T defaultValue, CancellationToken token) =>
        await FindAsync(session, collection, key, token) is { } json ? CloudJson.Read<T>(json) : defaultValue;

    public Task<IReadOnlyList<StoredObjectAck>> SetStorageObjectAsync(ServerSession session, string collection, string key, string json, CancellationToken token) =>
        AskAsync(session, present => _server!.WriteAsync(present, collection, key, json, token), token);

    public Task RemoveStorageObjectAsync(ServerSession session, string collection, string key, CancellationToken token) => DeleteAsync(session, collection, [key], token);

    private Task<IReadOnlyList<StoredObject>> ReadAsync(ServerSession session, string collection, IReadOnlyList<string> keys, CancellationToken token) =>
        AskAsync(session, present => _server!.ReadAsync(present, collection, keys, token), token);

    /// <summary>Removes all these objects, or none of them if one is missing.</summary>
    private Task DeleteAsync(ServerSession session, string collection, IReadOnlyList<string> keys, CancellationToken token) =>
        TellAsync(session, present => _server!.DeleteAsync(present, collection, keys, token), token);

    private async Task<string?> FindAsync(ServerSession session, string collection, string key, CancellationToken token) =>
        (await ReadAsync(session, collection, [key], token)) is [{ Value.Length: > 0 } found, ..] ? found.Value : null;
}
