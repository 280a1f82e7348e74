using System.Numerics;

namespace Tidemark.Game;

/// <summary>The jobs that a worker can have. It stands over him and closes on a touch elsewhere.</summary>
public sealed class WorkerTypeSelectionPopup : HoveringPopup, IBackButtonHandler
{
    private const float WindowEdge = 30;                    // units that it stays away from the edges of the window

    [Authored] private Box _rectTransform = null!;
    [Authored] private Transform _itemsRoot = null!;
    [Authored] private Box _tail = null!;

    private readonly List<WorkerTypeItem> _items = [];
    private Transform? _anchor;
    private InputAction? _touch;

    public static WorkerTypeSelectionPopup Create(SettlementWorkersHandler house, Transform? anchor)
    {
        var popup = WorkerTypeSelectionPopupFactory.Instance.Create();
        popup.Initialize(house, anchor);
        return popup;
    }

    public void Initialize(SettlementWorkersHandler house, Transform? anchor)
    {
        _anchor = anchor;
        foreach (var job in house.SupportedWorkerTypes)
        {
            if (!house.IsResourceCollectorUnlocked(job))
                continue;
            var item = WorkerTypeItem.Create(house, job, _itemsRoot);
            item.Transform.SiblingIndex = _itemsRoot.ChildCount - 1;
            item.ItemSelected += OnItemSelected;
            _items.Add(item);
        }
        World.Ui.Layout(_rectTransform);
        Follow();
        Show();
    }

    public override void Destroy()
    {
        foreach (var item in _items)
        {
            item.ItemSelected -= OnItemSelected;
            item.Destroy();
        }
        _items.Clear();
        base.Destroy();
    }

    public void OnBackButtonPressed(IBackButtonPressedEventArgs args) => Hide();

    protected override void OnEnabled()
    {
        _touch = GameInputActions.Current.General.Touch;
        _touch.Performed += OnTouched;
        GameInputActions.Current.General.Enable();
        UserInputService.Instance?.AddBackButtonHandler(this);
    }

    protected override void OnDisabled()
    {
        _touch?.Performed -= OnTouched;
        _touch = null;
        GameInputActions.Current.General.Disable();
        UserInputService.Instance?.RemoveBackButtonHandler(this);
    }

    protected override void OnLateUpdate() => Follow();

    private void OnItemSelected(WorkerTypeItem item) => Hide();

    private void OnTouched(InputAction action)
    {
        var touch = action.Read<Touch>();
        if (touch.Phase == TouchPhase.Began && !(_rectTransform.TryGetLocalPoint(touch.Position, UICamera.Instance?.Camera, out var point) && _rectTransform.Rect.Contains(point)))
            Hide();
    }

    /// <summary>It stays in the window as a whole; only its tail goes on to the worker.</summary>
    private void Follow()
    {
        if (!_anchor.IsAlive() || Transform.Parent?.GetComponent<Box>() is not { } window || !Helpers.WorldToScreenPoint(_anchor.Position, window, out var place))
            return;
        var (room, own) = (window.Rect, _rectTransform.Rect);
        var lowest = room.Min - own.Min + new Vector2(WindowEdge);
        var highest = Vector2.Max(lowest, room.Max - own.Max - new Vector2(WindowEdge));
        var held = Vector2.Clamp(place, lowest, highest);
        Transform.LocalPosition = new Vector3(held, 0);
        _tail.Position = _tail.Position with { X = Math.Clamp(place.X - held.X, own.Min.X + 2 * WindowEdge, own.Max.X - 2 * WindowEdge) };
    }
}
