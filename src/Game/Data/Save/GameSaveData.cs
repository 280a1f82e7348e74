using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>
/// All that is saved of a player. Other code changes it through its methods; the <see cref="StorageService"/> and <see cref="SaveSafely"/>
/// write it. Each topic has a file of its own. The keys in the save never change: a marked field or property that gets another name
/// keeps the old one in its mark.
/// </summary>
public sealed partial class GameSaveData : LoomGameSaveData, IVersionedRecord
{
    /// <summary>The version of the format; older saves are converted when they are read.</summary>
    public const int StructureVersion = 8;

    // The scenes that the save knows by name. The last is a part of the name of each distant island's scene.
    public const string LevelName = "Level";
    public const string HomeName = "Home";
    public const string UndergroundLevelName = "UndergroundLevel";
    public const string DistantIslandMask = "DistantIsland";

    [JsonProperty] private int _levelIndex;

    /// <summary>The save; null before it is loaded. Code that only runs in a level can use <see cref="Current"/>.</summary>
    public static new GameSaveData? Instance => LoomGameSaveData.Instance as GameSaveData;

    /// <summary>The save of the running game.</summary>
    /// <exception cref="InvalidOperationException">No save is loaded yet.</exception>
    public static GameSaveData Current => Instance ?? throw new InvalidOperationException("No save is loaded yet.");

    [JsonProperty] private int DataVersion { get; set; } = StructureVersion;

    bool IVersionedRecord.IsOfNewerGame => DataVersion > StructureVersion;

    [JsonProperty] public string PlayerName { get; set; } = "";

    /// <summary>Unix time at which the subscription ends; 0 without one.</summary>
    [JsonProperty("sbts")] public int SubscriptionTimestamp { get; set; }

    /// <summary>When the player last got the tickets that come with a subscription, in UTC ticks.</summary>
    [JsonProperty] public long LastDailyTicketsGiftTime { get; set; }

    [JsonProperty] public bool IsRateAppShown { get; set; }
    [JsonProperty] public int NoAdsOfferImpressions { get; set; }

    [JsonProperty] public bool ZephkitIsPremium { get; set; }
    [JsonProperty("_islandStepData")] public IslandStepData IslandStepData { get; private set; } = new();

    /// <summary>The place of the present mission in the list of its island, from 0 on. The statistics call a mission a level.</summary>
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

    /// <summary>Begins anew to count for the statistics what the player does until his next mission is done.</summary>
    public void ClearIslandStepData() => IslandStepData = new IslandStepData();

    public override void OnAfterLoad()
    {
        base.OnAfterLoad();
        DoMigrations();
    }
}
