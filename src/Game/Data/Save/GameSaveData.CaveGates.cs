using Newtonsoft.Json;

namespace Tidemark.Game;

// Which cave lies behind each gate.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<string, string> _caveGates = [];
    [JsonProperty] private List<string> _randomCaves = [];
    [JsonProperty] private Dictionary<IslandMapType, List<string>> _randomDistantIslandCaves = [];
    [JsonProperty] private List<string> _firstCaves = [];

    /// <summary>The caves by their gates.</summary>
    public IReadOnlyDictionary<string, string> GetCaveGates()
    {
        foreach (var (gate, cave) in _caveGates)
        {
            if (!Settings.IsCaveKnown(cave))
                _caveGates.Remove(gate);
        }
        return _caveGates;
    }

    public void SetCaveGate(string gate, string cave) => _caveGates[gate] = cave;
    public bool IsCaveGateUsed(string gate) => GetCaveGates().ContainsKey(gate);

    /// <summary>Lets every gate that leads to the cave choose another.</summary>
    public void ClearCaveGate(string cave)
    {
        foreach (var (gate, other) in _caveGates)
        {
            if (other == cave)
                _caveGates.Remove(gate);
        }
    }

    public void CompleteOneOfFirstCaves(string cave) => AddOnce(_firstCaves, cave);

    /// <summary>
    /// Chooses a cave for a gate. On the main island, the first caves come in a fixed order. After them, a gate keeps the cave that it has. A gate without one
    /// gets a random cave, if possible one that was not chosen before. The caller stores the choice with <see cref="SetCaveGate"/>.
    /// </summary>
    public string GetNextCave(string gate)
    {
        if (LastIslandLocation == LevelName && Settings.FirstCaves.Find(cave => !_firstCaves.Contains(cave)) is { } first)
        {
            AddOnce(_randomCaves, first);
            return first;
        }

        var (caves, used) = GetCaves();
        var gates = GetCaveGates();
        if (gates.TryGetValue(gate, out var present))
            return present;

        var free = caves.Where(cave => !gates.Values.Contains(cave)).ToList();
        var next = free.Where(cave => !used.Contains(cave)).RandomOrDefault();
        if (next is null)
        {
            used.Clear();
            next = free.RandomOrDefault() ?? caves.RandomOrDefault() ?? "";
        }
        AddOnce(used, next);
        return next;
    }

    /// <summary>The caves of the player's island, and those among them that were already chosen.</summary>
    private (IReadOnlyList<string> Caves, List<string> Used) GetCaves()
    {
        var island = Settings.GetIslandMapTypeByLevelName(LastIslandLocation);
        return Settings.GetDistantIslandCaves(island) is { Count: > 0 } caves ? (caves, GetOrCreate(_randomDistantIslandCaves, island)) : (Settings.Caves, _randomCaves);
    }
}
