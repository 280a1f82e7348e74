using Newtonsoft.Json;

namespace Tidemark.Game;

// The islands and their flags.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<string, IslandDataContainer> _islandsData = [];
    [JsonProperty] private HashSet<string> _completedIslands = [];
    [JsonProperty] private List<string> _unlockedPremiumColors = [];
    [JsonProperty] private List<string> _unlockedPremiumEmblems = [];
    [JsonProperty] private List<string> _unlockedPremiumPatterns = [];

    public event Action? FlagUpdated;
    public event Action? IslandNameUpdated;

    /// <summary>Raised when the editor for flags was closed.</summary>
    public event Action? VavazovoScreenWasShown;

    /// <summary>The island that was finished since the map was last open; null if there is none.</summary>
    [JsonProperty("_lastCompletedIsland")] public string? LastCompletedIsland { get; private set; } = LevelName;

    /// <summary>The share of the island's missions that are done, in percent.</summary>
    public int GetIslandProgressValue(string island) => GetIsland(island)?.Progress ?? 0;
    public void SetIslandProgressValue(string island, int progress) => GetIsland(island)?.Progress = progress;

    public string GetIslandName(string island) => GetIsland(island)?.Name ?? "";
    public void SetIslandName(string island, string name) => GetIsland(island)?.Name = name;

    public bool GetIslandWasVisitedValue(string island) => GetIsland(island) is { WasVisited: true };
    public void SetIslandWasVisitedValue(string island, bool wasVisited) => GetIsland(island)?.WasVisited = wasVisited;

    /// <summary>The island's flag itself, not a copy.</summary>
    public FlagDataContainer? GetIslandFlagData(string island) => GetIsland(island)?.FlagData;
    public void SetIslandFlagData(string island, FlagDataContainer flag) => GetIsland(island)?.FlagData = flag;

    public bool GetIslandCaveGiftWasDroppedValue(string island) => GetIsland(island) is { CaveGiftWasDropped: true };
    public void SetIslandCaveGiftWasDroppedValue(string island, bool wasDropped) => GetIsland(island)?.CaveGiftWasDropped = wasDropped;

    /// <summary>The main island counts as done from the start.</summary>
    public bool WasIslandCompleted(string island) => island == LevelName || _completedIslands.Contains(island);

    public void IslandWasCompleted(string island)
    {
        if (string.IsNullOrWhiteSpace(island) || !_completedIslands.Add(island))
            return;
        LastCompletedIsland = island;
        Around.TrackTutorialStep("island_complete", island);
    }

    public void ClearLastCompletedIsland() => LastCompletedIsland = null;

    public void FlagUpdateEvent() => FlagUpdated?.Invoke();
    public void IslandNameUpdateEvent() => IslandNameUpdated?.Invoke();
    public void VavazovoScreenWasShownEvent() => VavazovoScreenWasShown?.Invoke();

    // The parts of flags that were bought.
    public bool IsPremiumColorUnlocked(VavazovoColorType color) => _unlockedPremiumColors.Contains(color.ToString());
    public bool IsPremiumEmblemUnlocked(VavazovoEmblemType emblem) => _unlockedPremiumEmblems.Contains(emblem.ToString());
    public bool IsPremiumPatternUnlocked(VavazovoPatternType pattern) =>
        _unlockedPremiumPatterns.Exists(name => SavedName.TryParse<VavazovoPatternType>(name, out var unlocked) && unlocked == pattern);

    public void SetPremiumColorUnlocked(VavazovoColorType color) => AddOnce(_unlockedPremiumColors, color.ToString());
    public void SetPremiumEmblemUnlocked(VavazovoEmblemType emblem) => AddOnce(_unlockedPremiumEmblems, emblem.ToString());

    public void SetPremiumPatternUnlocked(VavazovoPatternType pattern)
    {
        if (!IsPremiumPatternUnlocked(pattern))
            _unlockedPremiumPatterns.Add(pattern.ToString());
    }

    private IslandDataContainer? GetIsland(string island)
    {
        if (string.IsNullOrWhiteSpace(island))
            return null;
        if (!_islandsData.TryGetValue(island, out var data))
            _islandsData.Add(island, data = new IslandDataContainer(island, CreateFlag()));
        return data;
    }

    private static FlagDataContainer CreateFlag() => new()
    {
        FlagColorType = Settings.DefaultVavazovoColorType,
        FlagEmblemType = Settings.DefaultVavazovoEmblemType,
        FlagEmblemColorType = Settings.DefaultVavazovoEmblemColorType,
        FlagPatternType = Settings.DefaultVavazovoPatternType,
        FlagPatternColorType = Settings.DefaultVavazovoPatternColorType,
    };
}
