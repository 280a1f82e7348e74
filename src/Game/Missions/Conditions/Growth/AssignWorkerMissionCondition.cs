namespace Tidemark.Game;

/// <summary>Asks for a settler to be given work: a certain one, or any.</summary>
public sealed class AssignWorkerMissionCondition : MissionCondition
{
    [Authored(IsMain = true)] private AIResourceCollectorType _collectorType;
    [Authored] private bool _anyType;
    [Authored] private string _level = GameSaveData.LevelName;

    private SettlementWorkerContainer? _container;
    private int _totalAnyTypes;

    public SettlementWorkerContainer Container => _container ??= Save.GetSettlementWorkerContainer(_level);

    protected override void OnInitialize()
    {
        _totalAnyTypes = Container.SettlementWorkersCount;
        if (!_anyType)
            OnSettlementWorkersCountChanged(_totalAnyTypes);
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
        else if (total > _totalAnyTypes)
            CurrentValue = 1;
        else
            _totalAnyTypes = total;
    }
}
