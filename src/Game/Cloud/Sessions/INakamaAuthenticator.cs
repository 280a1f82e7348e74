namespace Tidemark.Game.Cloud;

/// <summary>Signs the player in with one kind of id, such as that of his computer, or connects this id with his account.</summary>
public interface INakamaAuthenticator
{
    /// <returns>Null when the player has no such id.</returns>
    Task<ServerSession?> AuthenticateAsync(IGameServer server, INakamaServiceData data, ILogger logger, bool createAccount, CancellationToken token);

    Task LinkAsync(IGameServer server, ServerSession session, INakamaServiceData data, ILogger logger, CancellationToken token);

    /// <summary>False when the player has taken another id since the stored session was opened.</summary>
    bool IsSamePlayer(INakamaServiceData data) => true;
}
