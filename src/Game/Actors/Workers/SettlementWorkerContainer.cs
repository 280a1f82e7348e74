using Newtonsoft.Json;

namespace Tidemark.Game;

/// <summary>The settlement of one level: how many work in each job, and who works for which house.</summary>
[JsonObject(MemberSerialization.OptIn)]
public sealed class SettlementWorkerContainer
{
    [JsonProperty] private Dictionary<AIResourceCollectorType, int> _workers = [];
    [JsonProperty] private Dictionary<string, ResourceCollectorContainer> _houseLinks = [];

    /// <summary>Raised with the number of all workers when a worker comes or changes his job.</summary>
    public event Action<int>? SettlementWorkersCountChanged;

    /// <summary>All workers, idle ones included.</summary>
    public int SettlementWorkersCount => _workers.Values.Sum();

    public int GetSettlementWorkersCount(AIResourceCollectorType type) => _workers.GetValueOrDefault(type);

    public void AddSettlementWorker(AIResourceCollectorType type)
    {
        _workers[type] = GetSettlementWorkersCount(type) + 1;
        SettlementWorkersCountChanged?.Invoke(SettlementWorkersCount);
    }

    public void ReplaceSettlementWorker(AIResourceCollectorType replaced, AIResourceCollectorType type)
    {
        if (_workers.TryGetValue(replaced, out var count))
            _workers[replaced] = count - 1;
        AddSettlementWorker(type);
    }

    public void LinkResourceCollectorToHouse(string id, AIResourceCollectorType type, string houseId) =>
        _houseLinks[houseId] = new ResourceCollectorContainer(id, type);

    public ResourceCollectorContainer GetResourceCollectorContainer(string houseId) => _houseLinks.GetValueOrDefault(houseId);

    public List<ResourceCollectorContainer> GetEmployedResourceCollectors() => [.. _houseLinks.Values];

    public void SetWorkers(IReadOnlyDictionary<AIResourceCollectorType, int> workers) => _workers = new(workers);

    public void SetHouseLinks(IReadOnlyDictionary<string, ResourceCollectorContainer> links) => _houseLinks = new(links);
}
