namespace Tidemark.Game;

/// <summary>The jobs that a worker can have. It stands over him.</summary>
public sealed class WorkerTypeSelectionPopup : HoveringWindow
{
    [Authored] private Transform _itemsRoot = null!;

    private readonly List<WorkerTypeItem> _items = [];

    public static WorkerTypeSelectionPopup Create(SettlementWorkersHandler house, Transform? anchor)
    {
        var popup = WorkerTypeSelectionPopupFactory.Instance.Create();
        popup.Initialize(house, anchor);
        return popup;
    }

    public void Initialize(SettlementWorkersHandler house, Transform? anchor)
    {
        var task = MissionsManager.Instance?.CurrentMission?.Condition as AssignWorkerMissionCondition;
        foreach (var job in house.SupportedWorkerTypes)
        {
            if (!house.IsResourceCollectorUnlocked(job))
                continue;
            var item = WorkerTypeItem.Create(house, job, _itemsRoot);
            item.Transform.SiblingIndex = _itemsRoot.ChildCount - 1;
            item.ItemSelected += OnItemSelected;
            _items.Add(item);
            var isWanted = task?.Wants(job) == true;
            item.IsWanted = isWanted;
            // Keys begin where the task leads.
            if (isWanted)
                World.Ui.Focus.Goal = item.Button;
        }
        ShowOver(anchor);
    }

    public override void Destroy()
    {
        foreach (var item in _items)
        {
            if (World.Ui.Focus.Goal == item.Button)
                World.Ui.Focus.Goal = null;
            item.ItemSelected -= OnItemSelected;
            item.Destroy();
        }
        _items.Clear();
        base.Destroy();
    }

    private void OnItemSelected(WorkerTypeItem item) => Hide();
}
