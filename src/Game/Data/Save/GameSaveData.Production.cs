using Newtonsoft.Json;

namespace Tidemark.Game;

// Farm animals, mines and factories.
public sealed partial class GameSaveData
{
    [JsonProperty] private Dictionary<AIAnimalType, int> _animalCounts = [];
    [JsonProperty] private Dictionary<string, ResourceMineContainer> _resourceMineContainers = [];
    [JsonProperty] private List<string> _activeSpecialResourceMines = [];

    /// <summary>Older saves have one count of improvements for all gem mines. <see cref="SplitMineGrades"/> divides it among the mines and leaves -1 here.</summary>
    [JsonProperty] private int _resourceMinesGradesLevel = -1;

    public event Action<AIAnimalType, int>? AnimalCountUpdated;
    public event Action<string, bool>? SpecialResourceMineStateChanged;

    /// <summary>Whether the hero carries an animal.</summary>
    [JsonProperty] public bool IsHoldingAnimal { get; set; }

    // The levels of each gem's mine.
    [JsonProperty("_specialMineProduction")] public ResourceLevelContainer SpecialMineProduction { get; private set; } = new();
    [JsonProperty("_specialMineSpeed")] public ResourceLevelContainer SpecialMineSpeed { get; private set; } = new();
    [JsonProperty("_specialMineCapacity")] public ResourceLevelContainer SpecialMineCapacity { get; private set; } = new();

    public int GetAnimalCount(AIAnimalType type) => _animalCounts.GetValueOrDefault(type);

    public void SetAnimalCount(AIAnimalType type, int count)
    {
        if (GetAnimalCount(type) == count)
            return;
        Around.LogEvent(GameEventType.AnimalPurchase, type.ToString());
        _animalCounts[type] = count;
        AnimalCountUpdated?.Invoke(type, count);
    }

    /// <summary>The clock that says when a mine or factory has made new goods.</summary>
    public ResourceMineContainer GetResourceMineContainer(string mineId) => GetOrCreate(_resourceMineContainers, mineId);

    public bool IsSpecialResourceMineActive(string mineId) => _activeSpecialResourceMines.Contains(mineId);

    public void SetSpecialResourceMineActive(string mineId, bool isActive)
    {
        if (IsSpecialResourceMineActive(mineId) == isActive)
            return;
        if (isActive)
            _activeSpecialResourceMines.Add(mineId);
        else
            _activeSpecialResourceMines.Remove(mineId);
        SpecialResourceMineStateChanged?.Invoke(mineId, isActive);
    }
}
