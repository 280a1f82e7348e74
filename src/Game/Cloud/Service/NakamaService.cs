using System.Net.NetworkInformation;

namespace Tidemark.Game.Cloud;

/// <summary>Keeps the player signed in on the game server, and stores his saves there.</summary>
public sealed partial class NakamaService
{
    private const int LeastBlockSize = 1024;
    private const int KeptSaves = 4;
    private const float NetworkPeriod = 5;                  // seconds between two checks for a network

    private static readonly TimeSpan LeastOverlap = TimeSpan.FromSeconds(10);

    private readonly World _world = World.Current;
    private ILogger _logger = new MultipleLoggers([]);
    private IGameServer? _server;
    private IReadOnlyList<INakamaAuthenticator> _authenticators = [];
    private Func<IGameSavesRegistry, IEnumerable<string>?> _defaultGameSavesPurgeSelector = NakamaServicePurgeSelectors.CreateCountLimiter(KeptSaves);
    private Func<bool> _hasNetwork = static () => false;
    private TimeSpan _tokenExpirationOverlap;
    private int _blockSize = NakamaServiceConfig.DefaultBlockSize;
    private bool _purgeAfterSave;

    public static NakamaService Instance => World.Current.State<NakamaService>();

    /// <summary>Whether the game knows the address of a server. The server itself may be out of reach.</summary>
    public bool IsEnabled { get; private set; }

    private DateTime Now => _world.Clock.UtcNow;

    /// <summary>The attempt to go on with the session of the last run.</summary>
    internal Task Connecting { get; private set; } = Task.CompletedTask;

    /// <summary>Starts the service, without waiting for the server to answer.</summary>
    internal void Run(NakamaServiceConfig config, CancellationToken token)
    {
        ArgumentNullException.ThrowIfNull(config);
        _logger = config.Loggers is [var single] ? single : new MultipleLoggers(config.Loggers);
        if (NakamaServiceUtils.ParseServerAddress(config.ServerUrl, config.Port) is not { } address)
        {
            _logger.LogError($"Server url is invalid '{config.ServerUrl}'");
            return;
        }
        Take(config);
        // A server on this computer can be reached without any network.
        _hasNetwork = config.HasNetwork ?? (() => address.IsLoopback || NetworkInterface.GetIsNetworkAvailable());
        _server = new NakamaServer(address, config.ServerKey);
        _data = NakamaServiceData.LoadOrCreate();
        LoadSessionFromData();
        IsEnabled = true;
        Connecting = AutoConnectAsync(token);
    }

    private void Take(NakamaServiceConfig config)
    {
        _blockSize = config.BlockSize;
        if (_blockSize < LeastBlockSize)
        {
            _logger.LogWarning("Block size cannot be less than 1024 bytes.");
            _blockSize = NakamaServiceConfig.DefaultBlockSize;
        }
        _tokenExpirationOverlap = config.TokenExpirationOverlap;
        if (_tokenExpirationOverlap < LeastOverlap)
        {
            _logger.LogWarning("Token expiration time cannot be less than 10 seconds.");
            _tokenExpirationOverlap = LeastOverlap;
        }
        if (config.Authenticators.Count == 0)
        {
            _logger.LogWarning("Missing authenticators.Added DeviceIdAuthenticator by default.");
            config.Authenticators.Add(new DeviceIdAuthenticator());
        }
        _authenticators = config.Authenticators;
        _purgeAfterSave = config.PurgeAfterSave;
        _defaultGameSavesPurgeSelector = config.GameSavesPurgeSelector ?? _defaultGameSavesPurgeSelector;
    }
}
