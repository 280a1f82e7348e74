namespace Tidemark.Game.Cloud;

/// <summary>Signs the player in with the id of <see cref="SocialUser"/>.</summary>
/// <param name="userId">Another id to sign in with; null for the player's own.</param>
public sealed class EngineSocialAuthenticator(string? userId = null) : INakamaAuthenticator
{
    private const string PlayerKey = "playerId";            // the value is a hash of the player's id

    public async Task<ServerSession?> AuthenticateAsync(IGameServer server, INakamaServiceData data, ILogger logger, bool createAccount, CancellationToken token)
    {
        if (GetUserId() is not { Length: > 0 } id)
        {
            logger.LogInfo("Skip authentication. Missing EngineSocial user ID.");
            return null;
        }
        logger.LogInfo("Authenticate with EngineSocial user ID: " + Identity.Mask(id));
        var session = await server.AuthenticateCustomAsync(id, createAccount, token);
        data.SetString(PlayerKey, Identity.Hash(id));
        return session;
    }

    public async Task LinkAsync(IGameServer server, ServerSession session, INakamaServiceData data, ILogger logger, CancellationToken token)
    {
        if (GetUserId() is not { Length: > 0 } id)
        {
            logger.LogInfo("Skip linking. Missing EngineSocial user ID.");
            return;
        }
        logger.LogInfo("Link EngineSocial user ID: " + Identity.Mask(id));
        await server.LinkCustomAsync(session, id, token);
    }

    public bool IsSamePlayer(INakamaServiceData data) => GetUserId() is not { Length: > 0 } id || data.GetString(PlayerKey, "") == Identity.Hash(id);

    private string GetUserId() => string.IsNullOrEmpty(userId) ? SocialUser.Current.Id : userId;
}
