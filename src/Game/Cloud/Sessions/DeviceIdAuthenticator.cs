namespace Tidemark.Game.Cloud;

/// <summary>Signs the player in with an id that stands for his computer.</summary>
public sealed class DeviceIdAuthenticator : INakamaAuthenticator
{
    public const string DeviceIdKey = "deviceId";

    public async Task<ServerSession?> AuthenticateAsync(IGameServer server, INakamaServiceData data, ILogger logger, bool createAccount, CancellationToken token)
    {
        var id = GetDeviceId(data);
        logger.LogInfo("Authenticate with device ID: " + Identity.Mask(id));
        return await server.AuthenticateDeviceAsync(id, createAccount, token);
    }

    public Task LinkAsync(IGameServer server, ServerSession session, INakamaServiceData data, ILogger logger, CancellationToken token)
    {
        var id = GetDeviceId(data);
        logger.LogInfo("Link device ID: " + Identity.Mask(id));
        return server.LinkDeviceAsync(session, id, token);
    }

    /// <summary>A random id for this computer, kept until the player signs out.</summary>
    public static string GetDeviceId(INakamaServiceData data)
    {
        if (data.GetString(DeviceIdKey, "") is { Length: > 0 } known)
            return known;
        var id = Guid.NewGuid().ToString();
        data.SetString(DeviceIdKey, id);
        return id;
    }
}
