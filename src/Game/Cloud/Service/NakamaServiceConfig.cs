namespace Tidemark.Game.Cloud;

/// <summary>How the game reaches its server, and what it keeps there.</summary>
public sealed class NakamaServiceConfig
{
    /// <summary>A server as it comes takes no request above 256 KB, and quotes take more room on their way.</summary>
    public const int DefaultBlockSize = 204800;
    public const int DefaultPort = 7350;

    /// <summary>With or without a scheme, https then, and with or without a port.</summary>
    public string ServerUrl { get; set; } = "";

    public string ServerKey { get; set; } = "";

    /// <summary>Taken when the address has none.</summary>
    public int Port { get; set; } = DefaultPort;

    /// <summary>The most bytes of a stored object. Longer saves are cut.</summary>
    public int BlockSize { get; set; } = DefaultBlockSize;

    /// <summary>How long before its end a session is renewed.</summary>
    public TimeSpan TokenExpirationOverlap { get; set; } = TimeSpan.FromMinutes(5);

    /// <summary>Removes old saves after each upload.</summary>
    public bool PurgeAfterSave { get; set; }

    public List<ILogger> Loggers { get; } = [];

    /// <summary>Asked in this order when a player signs in.</summary>
    public List<INakamaAuthenticator> Authenticators { get; } = [];

    /// <summary>Says which saves a purge removes; all but the newest four without one.</summary>
    public Func<IGameSavesRegistry, IEnumerable<string>?>? GameSavesPurgeSelector { get; set; }

    /// <summary>Whether there is a network at all; the system's answer without one.</summary>
    public Func<bool>? HasNetwork { get; set; }
}
