using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// The save: what the player has and has done. Each topic has a file of its own. If a saved member gets another name, its
/// <c>[JsonProperty]</c> must keep the old one, or older saves lose the value.
/// </summary>
public sealed partial class GameSaveData : LoomGameSaveData, IVersionedRecord
{
    /// <summary>The version of the format; older saves are converted when they are read.</summary>
    public const int StructureVersion = 8;

    // Scenes. The names of most distant islands contain DistantIslandMask.
    public const string LevelName = "Level";
    public const string HomeName = "Home";
    public const string UndergroundLevelName = "UndergroundLevel";
    public const string DistantIslandMask = "DistantIsland";

    [JsonProperty] private int _levelIndex;

    /// <summary>The save; null before it is loaded.</summary>
    public static new GameSaveData? Instance => LoomGameSaveData.Instance as GameSaveData;

    public static GameSaveData Current => Instance ?? throw new InvalidOperationException("No save is loaded yet.");

    [JsonProperty] private int DataVersion { get; set; } = StructureVersion;

    bool IVersionedRecord.IsOfNewerGame => DataVersion > StructureVersion;

    [JsonProperty] public string PlayerName { get; set; } = "";

    /// <summary>Unix time at which the subscription ends.</summary>
    [JsonProperty("sbts")] public int SubscriptionTimestamp { get; set; }

    /// <summary>When the player last got the tickets that come with a subscription, in UTC ticks.</summary>
    [JsonProperty] public long LastDailyTicketsGiftTime { get; set; }

    [JsonProperty] public bool IsRateAppShown { get; set; }
    [JsonProperty] public int NoAdsOfferImpressions { get; set; }

    [JsonProperty] public bool ZephkitIsPremium { get; set; }
    [JsonProperty("_islandStepData")] public IslandStepData IslandStepData { get; private set; } = new();

    /// <summary>The place of the present mission in the list of its island, from 0 on.</summary>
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

    /// <summary>Starts the statistics for the next mission.</summary>
    public void ClearIslandStepData() => IslandStepData = new IslandStepData();

    public override void OnAfterLoad()
    {
        base.OnAfterLoad();
        DoMigrations();
    }
}
