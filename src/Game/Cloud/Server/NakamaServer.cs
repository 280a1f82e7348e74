using System.Globalization;
using Nakama;

namespace Tidemark.Game.Cloud;

/// <summary>Reaches the server through its public client library. Requests run on other threads, or the game would stop while the library converts a long save.</summary>
internal sealed class NakamaServer : IGameServer
{
    private const int RequestTime = 10;                     // seconds
    private const int OwnerOnly = 1;
    private const int RetryDelay = 300;                     // milliseconds
    private const int MostRetries = 1;
    private const int LongestAnswer = 16 << 20;             // bytes
    private const int LongestRefusal = 200;                 // letters of a refusal that go to the log

    private readonly Client _client;

    /// <param name="address">The address, without a path.</param>
    public NakamaServer(Uri address, string serverKey) =>
        // A game server never redirects. Redirects are not followed, so that no other server gets the player's id.
        _client = new Client(address.Scheme, address.Host, address.Port, serverKey,
            new HttpRequestAdapter(new HttpClient(new HttpClientHandler { AllowAutoRedirect = false }) { MaxResponseContentBufferSize = LongestAnswer }), autoRefreshSession: false)
        {
            Timeout = RequestTime,
            GlobalRetryConfiguration = new RetryConfiguration(RetryDelay, MostRetries),
        };

    public ServerSession Restore(string authToken, string refreshToken)
    {
        try
        {
            return Take(Session.Restore(authToken, refreshToken));
        }
        catch (Exception error)
        {
            // Only the type of the error is told, as its message may quote the token.
            throw new FormatException($"The stored session makes no sense ({error.GetType().Name}).");
        }
    }

    public Task<ServerSession> AuthenticateDeviceAsync(string id, bool create, CancellationToken token) =>
        Ask(async () => Take(await _client.AuthenticateDeviceAsync(id, create: create, canceller: token)), token);

    public Task<ServerSession> AuthenticateCustomAsync(string id, bool create, CancellationToken token) =>
        Ask(async () => Take(await _client.AuthenticateCustomAsync(id, create: create, canceller: token)), token);

    public Task LinkDeviceAsync(ServerSession session, string id, CancellationToken token) => Tell(() => _client.LinkDeviceAsync(Give(session), id, canceller: token), token);
    public Task LinkCustomAsync(ServerSession session, string id, CancellationToken token) => Tell(() => _client.LinkCustomAsync(Give(session), id, canceller: token), token);
    public Task<string> FetchUserIdAsync(ServerSession session, CancellationToken token) => Ask(async () => (await _client.GetAccountAsync(Give(session), canceller: token)).User.Id, token);
    public Task<ServerSession> RefreshAsync(ServerSession session, CancellationToken token) => Ask(async () => Take(await _client.SessionRefreshAsync(Give(session), canceller: token)), token);
    public Task LogoutAsync(ServerSession session, CancellationToken token) => Tell(() => _client.SessionLogoutAsync(Give(session), canceller: token), token);

    public Task<IReadOnlyList<StoredObject>> ReadAsync(ServerSession session, string collection, IReadOnlyList<string> keys, CancellationToken token) => Ask(async () =>
    {
        IApiReadStorageObjectId[] ids = [.. Name(session, collection, keys)];
        return Take((await _client.ReadStorageObjectsAsync(Give(session), ids, canceller: token)).Objects);
    }, token);

    public Task<IReadOnlyList<StoredObjectAck>> WriteAsync(ServerSession session, string collection, string key, string json, CancellationToken token) => Ask<IReadOnlyList<StoredObjectAck>>(async () =>
    {
        var written = new WriteStorageObject { Collection = collection, Key = key, Value = json, PermissionRead = OwnerOnly, PermissionWrite = OwnerOnly };
        return [.. (await _client.WriteStorageObjectsAsync(Give(session), [written], canceller: token)).Acks.Select(ack => new StoredObjectAck(ack.Key, ack.Version ?? ""))];
    }, token);

    public Task DeleteAsync(ServerSession session, string collection, IReadOnlyList<string> keys, CancellationToken token) =>
        Tell(() => _client.DeleteStorageObjectsAsync(Give(session), Name(session, collection, keys), canceller: token), token);

    public Task<StoredObjectPage> ListAsync(ServerSession session, string collection, int limit, string? cursor, CancellationToken token) => Ask(async () =>
    {
        var page = await _client.ListUsersStorageObjectsAsync(Give(session), collection, session.UserId, limit, cursor, canceller: token);
        return new StoredObjectPage(Take(page.Objects), page.Cursor ?? "");
    }, token);

    public Task WriteScoreAsync(ServerSession session, string leaderboard, long score, ScoreOperator operation, CancellationToken token) =>
        Tell(() => _client.WriteLeaderboardRecordAsync(Give(session), leaderboard, score, apiOperator: (ApiOperator)operation, canceller: token), token);

    public Task<ScorePage> ListScoresAsync(ServerSession session, string leaderboard, int limit, string? cursor, CancellationToken token) =>
        Ask(async () => Take(await _client.ListLeaderboardRecordsAsync(Give(session), leaderboard, null, null, limit, cursor, canceller: token)), token);

    public Task<ScorePage> ListScoresAroundUserAsync(ServerSession session, string leaderboard, int limit, CancellationToken token) =>
        Ask(async () => Take(await _client.ListLeaderboardRecordsAroundOwnerAsync(Give(session), leaderboard, session.UserId, null, limit, canceller: token)), token);

    private static ISession Give(ServerSession session) => Session.Restore(session.AuthToken, session.RefreshToken);

    private static ServerSession Take(ISession session) => new(session.AuthToken, session.RefreshToken ?? "", session.UserId, session.Username ?? "",
        FromUnix(session.CreateTime), FromUnix(session.ExpireTime), FromUnix(session.RefreshExpireTime));

    private static DateTime FromUnix(long seconds) => DateTime.UnixEpoch.AddSeconds(seconds);

    private static StorageObjectId[] Name(ServerSession session, string collection, IReadOnlyList<string> keys) =>
        [.. keys.Select(key => new StorageObjectId { Collection = collection, Key = key, UserId = session.UserId })];

    private static IReadOnlyList<StoredObject> Take(IEnumerable<IApiStorageObject> objects) =>
        [.. objects.Select(found => new StoredObject(found.Key, found.Value, DateTime.Parse(found.CreateTime, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal | DateTimeStyles.AssumeUniversal)))];

    private static ScorePage Take(IApiLeaderboardRecordList list) =>
        new([.. list.Records.Select(record => new ScoreRecord(record.OwnerId, record.Username ?? "", ReadNumber(record.Score), ReadNumber(record.Rank)))], list.NextCursor ?? "");

    private static long ReadNumber(string? text) => long.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : 0;

    private static Task Tell(Func<Task> request, CancellationToken token) => Ask(async () =>
    {
        await request();
        return true;
    }, token);

    private static Task<T> Ask<T>(Func<Task<T>> request, CancellationToken token) => Task.Run(async () =>
    {
        try
        {
            return await request();
        }
        catch (Exception error) when (!token.IsCancellationRequested)
        {
            throw Explain(error);
        }
    }, token);

    /// <summary>
    /// Finds out what an error of the client library means. Only the game server itself can refuse a request: a proxy or the sign-in page of a hotel
    /// knows nothing about the player.
    ///</summary>
    internal static Exception Explain(Exception error)
    {
        // After several tries in vain, the client wraps the last error.
        while (error is OperationCanceledException { InnerException: { } cause })
            error = cause;
        return error switch
        {
            // A refusal by the game server has a gRPC code besides the HTTP status. One by a gateway in front of the server has only the status.
            ApiResponseException { StatusCode: >= 400 and < 500 and not (408 or 429), GrpcStatusCode: > 0 } refusal => new GameServerException(refusal.Message.Length > LongestRefusal ? refusal.Message[..LongestRefusal] : refusal.Message, refusal.StatusCode == 404, refusal),
            ApiResponseException trouble => new IOException($"The game server is in trouble ({trouble.StatusCode})."),
            OperationCanceledException or TimeoutException => new TimeoutException("The game server did not answer in time."),
            HttpRequestException or IOException => error,
            _ => new InvalidDataException("What answers at the address is no game server."),
        };
    }
}
