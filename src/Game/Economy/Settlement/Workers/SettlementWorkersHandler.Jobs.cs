namespace Tidemark.Game;

// Which jobs there are, and who may have them.
public sealed partial class SettlementWorkersHandler
{
    private Dictionary<AIResourceCollectorType, SpecialResourceMine>? _specialResourceMines;

    /// <summary>The gem mine in which a worker with this job works; null for all other jobs, and if this island has no such mine.</summary>
    public SpecialResourceMine? GetSpecialResourceMine(AIResourceCollectorType type) => (_specialResourceMines ??= FindSpecialMines()).GetValueOrDefault(type);

    public bool IsSpecialResourceCollector(AIResourceCollectorType type) => GetSpecialResourceMine(type) is not null;
    public ResourceType GetResourceType(AIResourceCollectorType type) => GetSpecialResourceMine(type)?.ResourceType ?? AIResourceCollector.GetResourceType(type);
    public int GetVacanciesCount(AIResourceCollectorType type) => IsSpecialResourceCollector(type) ? 1 : GameSettings.Instance.SettlementSameWorkersMaxCount;

    /// <summary>Whether there is anything to do in the job on this island.</summary>
    public bool IsResourceCollectorUnlocked(AIResourceCollectorType type) => GetSpecialResourceMine(type) is { } mine
        ? mine is { IsUnlocked: true, SceneObject.IsActiveInHierarchy: true }
        : !IsSpecialMineJob(type) && IslandObjectsSet.Instance?.GetAvailableResourceEmittersCount(GetResourceType(type)) > 0;

    /// <summary>Whether another worker can have the job.</summary>
    public bool IsResourceCollectorAvailable(AIResourceCollectorType type) => GetSpecialResourceMine(type) is { } mine
        ? mine.IsUnlocked && !GameSaveData.Current.IsSpecialResourceMineActive(mine.Id)
        : Container.GetSettlementWorkersCount(type) < GameSettings.Instance.SettlementSameWorkersMaxCount;

    /// <summary>The gem mine of the job, if the mine has this id.</summary>
    public SpecialResourceMine? FindFirstFreeSpecialResource(AIResourceCollectorType type, string id) => GetSpecialResourceMine(type) is { } mine && mine.Id == id ? mine : null;

    /// <summary>The gem mine of the job, if nobody works there.</summary>
    public SpecialResourceMine? FindFirstFreeSpecialResource(AIResourceCollectorType type) =>
        GetSpecialResourceMine(type) is { SceneObject.IsActiveInHierarchy: true } mine && !GameSaveData.Current.IsSpecialResourceMineActive(mine.Id) ? mine : null;

    private static bool IsSpecialMineJob(AIResourceCollectorType type) => type is >= AIResourceCollectorType.EmeraldCollector and <= AIResourceCollectorType.DiamondCollector;

    private Dictionary<AIResourceCollectorType, SpecialResourceMine> FindSpecialMines()
    {
        var mines = new Dictionary<AIResourceCollectorType, SpecialResourceMine>();
        foreach (var type in _supportedWorkerTypes)
        {
            if (IslandMissionsSet.Instance?.SpecialMines.FirstOrDefault(mine => mine.CollectorType == type) is { } found)
                mines[type] = found;
        }
        return mines;
    }
}
