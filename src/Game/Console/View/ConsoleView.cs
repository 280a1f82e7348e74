namespace Tidemark.Game;

/// <summary>All visible parts of a console: the widgets that float over the game, and the dashboard while it is open.</summary>
public sealed class ConsoleView : Component
{
    [Authored] private Canvas _canvas = null!;
    [Authored] private ConsoleOverlay _overlay = null!;
    [Authored] private ConsoleDashboard _dashboard = null!;

    public event Action? ConsoleOpening;
    public event Action? ConsoleClosed;

    public Canvas Canvas => _canvas;
    public ConsoleDashboard Dashboard => _dashboard;
    public ConsoleOverlay Overlay => _overlay;
    public bool IsDashboardOpen => _dashboard.IsOpen;
    public bool IsOverlayVisible { get => _overlay.SceneObject.IsActive; set => _overlay.SceneObject.SetActive(value); }

    public static ConsoleView Create()
    {
        var view = World.Current.Instantiate(InternalResources.Instance.ConsoleView);
        view.SceneObject.Name = "DevConsole";
        return view;
    }

    public void Init(DevConsoleConfig config)
    {
        _canvas.Order = config.Canvas.SortingOrder;
        _dashboard.CloseConsoleTriggered += Close;
    }

    /// <summary>Tells pages and widgets that all pages are there.</summary>
    public void Initialize(IDevConsoleDesigner designer) => Tell<IConsoleInitializeHandler>(_dashboard.Pages, handler => handler.OnConsoleInitialize(designer));

    public void Open()
    {
        if (IsDashboardOpen)
            return;
        ConsoleOpening?.Invoke();
        Tell<IConsoleOpeningHandler>(_dashboard.Pages, static handler => handler.OnConsoleOpening());
        _dashboard.Open();
    }

    public void Close()
    {
        if (!IsDashboardOpen)
            return;
        _dashboard.Close();
        TellBackwards<IConsoleClosedHandler>(_dashboard.Pages, static handler => handler.OnConsoleClosed());
        ConsoleClosed?.Invoke();
    }

    public void AddPage(IConsolePage page) => _dashboard.AddPage(page);
    public void MoveToPage(int index, bool animate) => _dashboard.MoveToPage(index, animate);
    public void MoveToPage(IConsolePage page, bool animate) => _dashboard.MoveToPage(page, animate);

    protected override void OnCreated() => _dashboard.Close();

    /// <summary>Tells all widgets, each container before the widgets in it.</summary>
    private static void Tell<T>(IReadOnlyList<IConsoleWidget> widgets, Action<T> tell)
    {
        foreach (var widget in widgets)
        {
            if (widget is T listener)
                tell(listener);
            if (widget is IConsoleContainerWidget container)
                Tell(container.Widgets, tell);
        }
    }

    /// <summary>Tells all widgets in the opposite order of <see cref="Tell{T}"/>.</summary>
    private static void TellBackwards<T>(IReadOnlyList<IConsoleWidget> widgets, Action<T> tell)
    {
        for (var i = widgets.Count - 1; i >= 0; i--)
        {
            if (widgets[i] is IConsoleContainerWidget container)
                TellBackwards(container.Widgets, tell);
            if (widgets[i] is T listener)
                tell(listener);
        }
    }
}
