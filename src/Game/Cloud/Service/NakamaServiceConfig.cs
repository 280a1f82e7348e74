namespace Tidemark.Game.Cloud;

/// <summary>How the game reaches its server, signs players in and uploads saves.</summary>
public sealed class NakamaServiceConfig
{
    /// <summary>Bytes of memory, two for each character. Most servers refuse a request of more than 256 KB, and escaped quotation marks can double a text on its way.</summary>
    public const int DefaultBlockSize = 204800;
    public const int DefaultPort = 7350;

    /// <summary>The address, with or without a port. Without a scheme it is https.</summary>
    public string ServerUrl { get; set; } = "";

    public string ServerKey { get; set; } = "";

    /// <summary>Used when the address has no port.</summary>
    public int Port { get; set; } = DefaultPort;

    /// <summary>The most bytes of a block, two for each character. Longer saves are cut into several blocks.</summary>
    public int BlockSize { get; set; } = DefaultBlockSize;

    /// <summary>A session is renewed once less than this is left of it.</summary>
    public TimeSpan TokenExpirationOverlap { get; set; } = TimeSpan.FromMinutes(5);

    /// <summary>Removes old saves after each upload.</summary>
    public bool PurgeAfterSave { get; set; }

    public List<ILogger> Loggers { get; } = [];

    /// <summary>The ways to sign a player in, tried in this order.</summary>
    public List<INakamaAuthenticator> Authenticators { get; } = [];

    /// <summary>Chooses the saves that a purge removes. If this is null, only the newest four stay.</summary>
    public Func<IGameSavesRegistry, IEnumerable<string>?>? GameSavesPurgeSelector { get; set; }

    /// <summary>Tells whether there is a network. If this is null, the service finds out itself.</summary>
    public Func<bool>? HasNetwork { get; set; }
}
