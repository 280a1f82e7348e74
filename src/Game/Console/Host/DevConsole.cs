namespace Tidemark.Game;

/// <summary>The base of all consoles. A derived class adds the pages in <see cref="OnInitialize"/>.</summary>
public class DevConsole : IDevConsole
{
    private const string NotInited = "Dev console is not inited yet.";

    private ConsoleView? _viewController;
    private bool _inited;

    public virtual bool IsOpen => _viewController is { IsDashboardOpen: true };

    public ConsoleDashboard? Dashboard => _viewController?.Dashboard;
    public ConsoleOverlay? Overlay => _viewController?.Overlay;

    /// <summary>Overlays lie over the game, even while the console is closed.</summary>
    public bool IsOverlayVisible { get => _viewController is { IsOverlayVisible: true }; set => _viewController?.IsOverlayVisible = value; }

    /// <exception cref="InvalidOperationException">The console is not ready yet.</exception>
    public virtual void Open() => ReadyView.Open();

    /// <inheritdoc cref="Open"/>
    public virtual void Close() => ReadyView.Close();

    /// <summary>Turns to a page. This works while the console is open, and before it first opens.</summary>
    public void MoveToPage(int index) => _viewController?.MoveToPage(index, animate: IsOpen);

    /// <inheritdoc cref="MoveToPage(int)"/>
    public void MoveToPage(IConsolePage page) => _viewController?.MoveToPage(page, animate: IsOpen);

    public void Init(DevConsoleConfig config)
    {
        var view = _viewController = ConsoleView.Create();
        view.ConsoleOpening += OnConsoleOpening;
        view.ConsoleClosed += OnConsoleClosed;
        World.Current.Keep(view.SceneObject);
        ConsoleUtils.RoutineRunner = view;
        var designer = new DevConsoleDesigner(this);
        view.Init(config);
        OnInitialize(designer);
        view.Initialize(designer);
        if (config.ConsoleTriggers.Count == 0)
            config.ConsoleTriggers.AddRange([new HotKeyTrigger(Key.D, KeyModifiers.Ctrl), new ThreeFingersTapTrigger(), new OverlayButtonTrigger()]);
        foreach (var trigger in config.ConsoleTriggers)
            trigger.BindToDevConsole(designer, this);
        designer.InvokeInitializeActions();
        _inited = true;
    }

    protected virtual void OnInitialize(IDevConsoleDesigner designer) { }

    protected virtual void OnConsoleOpening() { }
    protected virtual void OnConsoleClosed() { }

    private ConsoleView ReadyView => _inited ? _viewController! : throw new InvalidOperationException(NotInited);
}
