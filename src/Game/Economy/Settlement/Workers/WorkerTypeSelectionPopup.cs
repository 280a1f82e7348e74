namespace Tidemark.Game;

/// <summary>The popup with the jobs that a worker can have.</summary>
public sealed class WorkerTypeSelectionPopup : HoveringWindow
{
    [Authored] private Transform _itemsRoot = null!;

    private readonly List<WorkerTypeItem> _items = [];
    private Button? _start;                             // the button that a key would press first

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
            // Keys begin at the job that the mission asks for. If it asks for none, they begin at the worker's own job, so that a press by mistake changes nothing.
            if (isWanted || _start is null && item.ActiveState == WorkerTypeItem.State.Selected)
                _start = item.Button;
        }
        // An idle settler has no job yet, so keys begin at one that is free.
        _start ??= _items.Find(static item => item.Button.IsInteractable)?.Button;
        if (_start is not null)
            World.Ui.Focus.Goal = _start;
        ShowOver(anchor);
    }

    public override void Destroy()
    {
        if (_start is not null && World.Ui.Focus.Goal == _start)
            World.Ui.Focus.Goal = null;
        _start = null;
        foreach (var item in _items)
        {
            item.ItemSelected -= OnItemSelected;
            item.Destroy();
        }
        _items.Clear();
        base.Destroy();
    }

    private void OnItemSelected(WorkerTypeItem item) => Hide();
}
