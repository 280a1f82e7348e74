using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// The whole life of a player. Everybody changes it through its methods; it is written by the <see cref="StorageService"/> and
/// with <see cref="SaveSafely"/>. Each topic has a file. Keys that the save holds are fixed for ever: they are those of the
/// fields and properties marked for it.
/// </summary>
public sealed partial class GameSaveData : LoomGameSaveData, IVersionedRecord
{
    /// <summary>The version of the format; older saves are converted when they are read.</summary>
    public const int StructureVersion = 8;

    // Scenes that the save knows by name. Those of distant islands contain the last one.
    public const string LevelName = "Level";
    public const string HomeName = "Home";
    public const string UndergroundLevelName = "UndergroundLevel";
    public const string DistantIslandMask = "DistantIsland";

    [JsonProperty] private int _levelIndex;

    /// <summary>None before the save is loaded. Code that only runs in a level can ask <see cref="Current"/>.</summary>
    public static new GameSaveData? Instance => LoomGameSaveData.Instance as GameSaveData;

    /// <summary>The save of the running game.</summary>
    /// <exception cref="InvalidOperationException">No save is loaded yet.</exception>
    public static GameSaveData Current => Instance ?? throw new InvalidOperationException("No save is loaded yet.");

    [JsonProperty] private int DataVersion { get; set; } = StructureVersion;

    bool IVersionedRecord.IsOfNewerGame => DataVersion > StructureVersion;

    [JsonProperty] public string PlayerName { get; set; } = "";

    /// <summary>Unix time at which the subscription ends; 0 without one.</summary>
    [JsonProperty("sbts")] public int SubscriptionTimestamp { get; set; }

    /// <summary>Ticks of the UTC time.</summary>
    [JsonProperty] public long LastDailyTicketsGiftTime { get; set; }

    [JsonProperty] public bool IsRateAppShown { get; set; }
    [JsonProperty] public int NoAdsOfferImpressions { get; set; }

    [JsonProperty] public bool ZephkitIsPremium { get; set; }
    [JsonProperty("_islandStepData")] public IslandStepData IslandStepData { get; private set; } = new();

    /// <summary>The level of the main progress, from 0 on.</summary>
    public int LevelIndex
    {
        get => _levelIndex;
        set
        {
            if (_levelIndex == value)
                return;
            _levelIndex = value;
            Around.LevelUp(LevelNumber);
        }
    }

    public int LevelNumber => _levelIndex + 1;

    private static GameSettings Settings => GameSettings.Instance;
    private static GameSurroundings Around => GameSurroundings.Current;

    /// <summary>Starts the statistics of the island anew.</summary>
    public void ClearIslandStepData() => IslandStepData = new IslandStepData();

    public override void OnAfterLoad()
    {
        base.OnAfterLoad();
        DoMigrations();
    }
}
