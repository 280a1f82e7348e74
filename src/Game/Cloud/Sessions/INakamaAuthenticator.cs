namespace Tidemark.Game.Cloud;

/// <summary>Turns one kind of identity into a session, and ties it to an account that was reached in another way.</summary>
public interface INakamaAuthenticator
{
    /// <returns>None when it has no identity to offer.</returns>
    Task<ServerSession?> AuthenticateAsync(IGameServer server, INakamaServiceData data, ILogger logger, bool createAccount, CancellationToken token);

    Task LinkAsync(IGameServer server, ServerSession session, INakamaServiceData data, ILogger logger, CancellationToken token);

    /// <summary>Whether the identity is still the one that the stored session was opened with.</summary>
    bool IsSamePlayer(INakamaServiceData data) => true;
}
