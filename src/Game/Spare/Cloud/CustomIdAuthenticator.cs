namespace Tidemark.Game.Cloud;

/// <summary>Signs the player in with a given id.</summary>
/// <param name="customId">Null for the last id that the server has accepted.</param>
public sealed class CustomIdAuthenticator(string? customId = null) : INakamaAuthenticator
{
    public const string CustomIdKey = "customId";

    private string? _customId = customId;

    public async Task<ServerSession?> AuthenticateAsync(IGameServer server, INakamaServiceData data, ILogger logger, bool createAccount, CancellationToken token)
    {
        if (GetCustomId(data) is not { Length: > 0 } id)
        {
            logger.LogInfo("Skip authentication. Missing custom ID.");
            return null;
        }
        logger.LogInfo("Authenticate with custom ID: " + Identity.Mask(id));
        var session = await server.AuthenticateCustomAsync(id, createAccount, token);
        data.SetString(CustomIdKey, id);
        return session;
    }

    public async Task LinkAsync(IGameServer server, ServerSession session, INakamaServiceData data, ILogger logger, CancellationToken token)
    {
        if (GetCustomId(data) is not { Length: > 0 } id)
        {
            logger.LogInfo("Skip linking. Missing custom ID.");
            return;
        }
        logger.LogInfo("Link custom id: " + Identity.Mask(id));
        await server.LinkCustomAsync(session, id, token);
        data.SetString(CustomIdKey, id);
    }

    private string GetCustomId(INakamaServiceData data) => string.IsNullOrEmpty(_customId) ? _customId = data.GetString(CustomIdKey, "") : _customId;
}
