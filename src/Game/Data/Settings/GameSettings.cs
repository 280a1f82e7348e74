namespace Tidemark.Game;

/// <summary>The values by which the game is tuned. The publisher can change them from afar, see <see cref="RemoteConfigUtils"/>.</summary>
public sealed partial class GameSettings : LoomGameSettings<GameSettings>
{
    public const string DefaultWeaponID = "wooden_sword";

    [Authored] private bool _godmode;
    [Authored(Names = typeof(LevelNames))] private List<string> _debugLevels = [];
    [Authored] private bool _gameAnalyticsLog;
    [Authored] private int _startingMoney = 100;
    [Authored] private int _showRateAppAfterLevel = 1;
    [Authored] private bool _isBannerEnabled = true;
    [Authored] private bool _fogOfWar = true;
    [Authored] private float _fogOfWarPlayerRadius = 6;
    [Authored] private int _bonusXFactor = 2;
    [Authored] private int _bonusXFactorPowerToCoins = 10;
    [Authored] private List<string> _timeAddresses = [];
    [Authored] private string _locationAddress = "";
    [Authored] private string _locationKey = "";
    [Authored] private CloudSaveSettings _cloudSaveSettings = new();
    [Authored] private NoAdsScreenSettings _noAdsScreenSettings = new();

    /// <summary>Works only in test mode.</summary>
    public bool GodMode { get => IsDevelopmentBuild && _godmode; set => _godmode = value; }

    /// <summary>The levels that the console lists. The game reads them only when somebody goes there.</summary>
    public IReadOnlyList<string> DebugLevels => _debugLevels;

    public bool GameAnalyticsLog => _gameAnalyticsLog;
    public int StartingMoney => _startingMoney;

    /// <summary>The number of the mission with which the store opens. Other games ask to be rated at that moment, hence the name.</summary>
    public int ShowRateAppAfterLevel => _showRateAppAfterLevel;

    public bool IsBannerEnabled => _isBannerEnabled;
    public bool FogOfWar => _fogOfWar;

    /// <summary>How many metres the hero sees through the fog.</summary>
    public float FogOfWarPlayerRadius => _fogOfWarPlayerRadius;

    public int BonusXFactor => _bonusXFactor;

    /// <summary>Coins of the bonus offer for each unit of the hero's power.</summary>
    public int BonusXFactorPowerToCoins => _bonusXFactorPowerToCoins;

    /// <summary>Web pages that tell when the player has watched a video. All else goes by the device's own time.</summary>
    public IReadOnlyList<string> TimeAddresses => _timeAddresses;

    /// <summary>The map service that knows in which town a device is. Nothing in the game asks it at present.</summary>
    public string LocationAddress => _locationAddress;
    public string LocationKey => _locationKey;

    public CloudSaveSettings CloudSaveSettings => _cloudSaveSettings;
    public NoAdsScreenSettings NoAdsScreenSettings => _noAdsScreenSettings;

    private static GameSurroundings Around => GameSurroundings.Current;

    protected internal override void OnChanged() => _inventorySettings.ForgetTables();
}
