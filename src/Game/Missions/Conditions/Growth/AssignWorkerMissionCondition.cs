namespace Tidemark.Game;

/// <summary>Asks the player to give a settler a job: a certain one, or any.</summary>
public sealed class AssignWorkerMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private AIResourceCollectorType _collectorType;
    [Authored] private bool _anyType;
    [Authored(Names = typeof(LevelNames))] private string _level = GameSaveData.LevelName;

    private SettlementWorkerContainer? _container;
    private int _totalAnyTypes;
    private int _employed;

    public SettlementWorkerContainer Container => _container ??= Save.GetSettlementWorkerContainer(_level);

    /// <summary>The job that is asked for, unless any will do.</summary>
    public AIResourceCollectorType CollectorType => _collectorType;

    /// <summary>Whether the mission waits for a settler in just this job.</summary>
    public bool Wants(AIResourceCollectorType job) => !WasPerformed && !_anyType && job == _collectorType;

    private int Employed => Container.SettlementWorkersCount - Container.GetSettlementWorkersCount(AIResourceCollectorType.UnemployedCollector);

    public override Transform? GetCameraFocus(Transform? defaultTarget) =>
        (_anyType ? null : Follow(FindSettler)) ?? defaultTarget;

    protected override void OnInitialize()
    {
        (_totalAnyTypes, _employed) = (Container.SettlementWorkersCount, Employed);
        if (!_anyType)
            OnSettlementWorkersCountChanged(_totalAnyTypes);
        else if (_employed > 0 && !IgnorePreviousReachedTarget)
            CurrentValue = 1;
        Container.SettlementWorkersCountChanged += OnSettlementWorkersCountChanged;
    }

    protected override void OnDeInitialize()
    {
        _container?.SettlementWorkersCountChanged -= OnSettlementWorkersCountChanged;
        _container = null;
    }

    // While a settler is idle, the arrow leads to a hut of the settlement. If all settlers work, it leads to one whose job the player can change.
    private Transform? FindSettler(Transform? present)
    {
        var houses = World.FindAll<SettlementWorkersHandler>();
        return houses.Exists(static house => house.ActiveResourceCollectorType == AIResourceCollectorType.UnemployedCollector) ? null
            : Nearest.Quarry(houses.Select(static house => house.ResourceCollector).OfType<AIResourceCollector>(), present, static _ => true);
    }

    private void OnSettlementWorkersCountChanged(int total)
    {
        if (!_anyType)
            CurrentValue = Math.Min(Container.GetSettlementWorkersCount(_collectorType), 1);
        // An idle settler who gets work counts as well as a new settler.
        else if (total > _totalAnyTypes || Employed > _employed)
            CurrentValue = 1;
        else
            (_totalAnyTypes, _employed) = (total, Employed);
    }
}
