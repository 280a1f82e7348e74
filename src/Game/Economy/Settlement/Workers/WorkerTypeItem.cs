using System.Globalization;

namespace Tidemark.Game;

/// <summary>One job in the popup of a worker.</summary>
public sealed class WorkerTypeItem : FactoryProduct
{
    [Authored] private LoomButton _defaultStateButton = null!;
    [Authored] private Image _defaultStateIcon = null!;
    [Authored] private LoomButton _selectedStateButton = null!;             // does nothing, as the worker has the job already
    [Authored] private Image _selectedStateIcon = null!;
    [Authored] private SceneObject _wantedMark = null!;
    [Authored] private Text _normalDescription = null!;
    [Authored] private SceneObject _maxLimitDescription = null!;

    private SettlementWorkersHandler? _handler;
    private AIResourceCollectorType _resourceCollectorType;
    private State _activeState;

    /// <summary>Raised when the player has given the worker this job.</summary>
    public event Action<WorkerTypeItem>? ItemSelected;

    public enum State
    {
        None = 0,
        Default = 1,
        Selected = 2,
    }

    /// <summary>The button that gives the worker this job, or shows that he has it.</summary>
    public Button Button => _activeState == State.Selected ? _selectedStateButton : _defaultStateButton;

    /// <summary>Whether the mission asks for this job.</summary>
    public bool IsWanted { set => _wantedMark.SetActive(value); }

    public AIResourceCollectorType ResourceCollectorType => _resourceCollectorType;

    public State ActiveState
    {
        get => _activeState;
        private set
        {
            if (_activeState == value)
                return;
            _activeState = value;
            _defaultStateButton.SceneObject.SetActive(value == State.Default);
            _selectedStateButton.SceneObject.SetActive(value == State.Selected);
        }
    }

    public static WorkerTypeItem Create(SettlementWorkersHandler house, AIResourceCollectorType job, Transform parent)
    {
        var item = WorkerTypeItemFactory.Instance.Create(parent);
        item.Initialize(house, job);
        return item;
    }

    protected override void OnCreated() => _defaultStateButton.OnClick += ItemClicked;

    protected override void OnDisabled()
    {
        _handler?.ActiveResourceCollectorTypeChanged -= OnJobChanged;
        _handler = null;
    }

    private void Initialize(SettlementWorkersHandler house, AIResourceCollectorType job)
    {
        (_handler, _resourceCollectorType) = (house, job);
        house.ActiveResourceCollectorTypeChanged += OnJobChanged;
        _defaultStateIcon.Sprite = _selectedStateIcon.Sprite = GameSettings.Instance.GetResourceIcon(house.GetResourceType(job));
        OnJobChanged(house, house.ActiveResourceCollectorType);
        // The worker's own job stays available to him when it is full.
        var isAvailable = job == house.ActiveResourceCollectorType || house.IsResourceCollectorAvailable(job);
        if (isAvailable)
            _normalDescription.Value = string.Create(CultureInfo.InvariantCulture, $"{house.Container.GetSettlementWorkersCount(job)}/{house.GetVacanciesCount(job)}");
        _normalDescription.SceneObject.SetActive(isAvailable);
        _maxLimitDescription.SetActive(!isAvailable);
        _defaultStateButton.SetUseful(isAvailable);
    }

    private void OnJobChanged(SettlementWorkersHandler house, AIResourceCollectorType job) => ActiveState = job == _resourceCollectorType ? State.Selected : State.Default;

    private void ItemClicked()
    {
        if (_handler is not { } house || !house.IsResourceCollectorAvailable(_resourceCollectorType))
            return;
        Edition.MyGameTj.self_Plaque("activity_fail", "1");
        Edition.AD.OpenPlaque("activity_fail");
        house.SwitchResourceCollector(_resourceCollectorType);
        ItemSelected?.Invoke(this);
    }
}
