namespace Tidemark.Game.Cloud;

/// <summary>
/// Opens a session with one kind of identity, such as the id of the computer, and connects that identity with an account that was reached in
/// another way.
/// </summary>
public interface INakamaAuthenticator
{
    /// <returns>Null when there is no such identity.</returns>
    Task<ServerSession?> AuthenticateAsync(IGameServer server, INakamaServiceData data, ILogger logger, bool createAccount, CancellationToken token);

    Task LinkAsync(IGameServer server, ServerSession session, INakamaServiceData data, ILogger logger, CancellationToken token);

    /// <summary>Whether the identity is still the one that the stored session was opened with.</summary>
    bool IsSamePlayer(INakamaServiceData data) => true;
}
