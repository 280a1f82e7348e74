namespace Tidemark.Game;

/// <summary>Asks for a settler to be given work: a certain one, or any.</summary>
public sealed class AssignWorkerMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private AIResourceCollectorType _collectorType;
    [Authored] private bool _anyType;
    [Authored(Names = typeof(LevelNames))] private string _level = GameSaveData.LevelName;

    private SettlementWorkerContainer? _container;
    private int _totalAnyTypes;
    private int _employed;

    public SettlementWorkerContainer Container => _container ??= Save.GetSettlementWorkerContainer(_level);

    /// <summary>The job that is asked for; any other is as good when it asks for nobody in particular.</summary>
    public AIResourceCollectorType CollectorType => _collectorType;

    private int Employed => Container.SettlementWorkersCount - Container.GetSettlementWorkersCount(AIResourceCollectorType.UnemployedCollector);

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

    private void OnSettlementWorkersCountChanged(int total)
    {
        if (!_anyType)
            CurrentValue = Math.Min(Container.GetSettlementWorkersCount(_collectorType), 1);
        // Somebody who was idle until now has got work, too, though nobody new has come.
        else if (total > _totalAnyTypes || Employed > _employed)
            CurrentValue = 1;
        else
            (_totalAnyTypes, _employed) = (total, Employed);
    }
}
