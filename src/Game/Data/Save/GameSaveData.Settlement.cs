using Newtonsoft.Json;

namespace Tidemark.Game;

// The settlers, the museum, the castle of the prologue, and which stories were told.
public sealed partial class GameSaveData
{
    private const int CastleGates = 2;

    [JsonProperty] private Dictionary<string, SettlementWorkerContainer> _levelSettlementWorkers = [];
    [JsonProperty] private HashSet<string> _passedIntroCastleGates = [];

    // Only older saves have these values. They belong to the main island.
    [JsonProperty] private Dictionary<AIResourceCollectorType, int> _settlementWorkers = [];
    [JsonProperty] private Dictionary<string, ResourceCollectorContainer> _resourceCollectorToHouseLinks = [];

    /// <summary>The fossils that the player has used for monuments.</summary>
    [JsonProperty("_usedFossils")] public List<ResourceType> UsedFossils { get; private set; } = [];

    [JsonProperty("_libraryTutorialWasShown")] public bool LibraryTutorialWasShown { get; set; }
    [JsonProperty("_museumTutorialWasShown")] public bool MuseumTutorialWasShown { get; set; }

    /// <summary>Whether the opening story has begun.</summary>
    [JsonProperty("_startReverieWasShown")] public bool StartReverieWasShown { get; set; }

    /// <summary>Whether the king below the island has begun to talk about the stars.</summary>
    [JsonProperty("_hollowStoryWasShown")] public bool HollowStoryWasShown { get; set; }

    /// <summary>Whether the princess and the hero have begun to talk about the return of the stars.</summary>
    [JsonProperty("_afterHollowStoryWasShown")] public bool AfterHollowStoryWasShown { get; set; }

    /// <summary>Whether the player carries the fossil, or has used it for a monument.</summary>
    public bool WasFossilFound(ResourceType fossil) => UsedFossils.Contains(fossil) || Backpack.GetResource(fossil) > 0;

    public SettlementWorkerContainer GetSettlementWorkerContainer(string level) => GetOrCreate(_levelSettlementWorkers, level);

    public void PassIntroCastleGate(string gate) => _passedIntroCastleGates.Add(gate);
    public bool WasIntroCastleGatePassed(string gate) => _passedIntroCastleGates.Contains(gate);
    public bool WasAllIntroCastleGatePassed() => _passedIntroCastleGates.Count == CastleGates;

    private static T GetOrCreate<TKey, T>(Dictionary<TKey, T> records, TKey key) where TKey : notnull where T : new()
    {
        if (!records.TryGetValue(key, out var record))
            records.Add(key, record = new T());
        return record;
    }
}
