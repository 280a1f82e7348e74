namespace Tidemark.Game.Cloud;

/// <summary>The requests that the game makes of its server. A request that the server refuses throws a <see cref="GameServerException"/>.</summary>
public interface IGameServer
{
    /// <exception cref="FormatException">The texts are no tokens.</exception>
    ServerSession Restore(string authToken, string refreshToken);

    /// <param name="create">Whether to make an account for an id that the server does not know.</param>
    Task<ServerSession> AuthenticateDeviceAsync(string id, bool create, CancellationToken token);

    /// <inheritdoc cref="AuthenticateDeviceAsync"/>
    Task<ServerSession> AuthenticateCustomAsync(string id, bool create, CancellationToken token);

    Task LinkDeviceAsync(ServerSession session, string id, CancellationToken token);
    Task LinkCustomAsync(ServerSession session, string id, CancellationToken token);

    Task<string> FetchUserIdAsync(ServerSession session, CancellationToken token);

    Task<ServerSession> RefreshAsync(ServerSession session, CancellationToken token);
    Task LogoutAsync(ServerSession session, CancellationToken token);

    /// <summary>Reads the user's objects with these keys, in any order. Leaves out keys without an object.</summary>
    Task<IReadOnlyList<StoredObject>> ReadAsync(ServerSession session, string collection, IReadOnlyList<string> keys, CancellationToken token);

    /// <summary>Writes an object that only its user can read and change.</summary>
    Task<IReadOnlyList<StoredObjectAck>> WriteAsync(ServerSession session, string collection, string key, string json, CancellationToken token);

    Task DeleteAsync(ServerSession session, string collection, IReadOnlyList<string> keys, CancellationToken token);

    /// <param name="cursor">The cursor of the page before; null for the first page.</param>
    Task<StoredObjectPage> ListAsync(ServerSession session, string collection, int limit, string? cursor, CancellationToken token);

    Task WriteScoreAsync(ServerSession session, string leaderboard, long score, ScoreOperator operation, CancellationToken token);
    Task<ScorePage> ListScoresAsync(ServerSession session, string leaderboard, int limit, string? cursor, CancellationToken token);

    /// <summary>The score of the session's user, with those above and below it.</summary>
    Task<ScorePage> ListScoresAroundUserAsync(ServerSession session, string leaderboard, int limit, CancellationToken token);
}
