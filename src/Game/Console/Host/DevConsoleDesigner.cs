namespace Tidemark.Game;

internal sealed class DevConsoleDesigner(DevConsole console) : IDevConsoleDesigner
{
    private const int MostPasses = 512;

    private Action<IDevConsoleDesigner>? _initializeAction;

    public IConsoleDashboardDesigner? Dashboard => console.Dashboard;
    public IConsoleOverlayDesigner? Overlay => console.Overlay;

    public void AddPage(IConsolePage page) => console.Dashboard?.AddPage(page);
    public void AddInitializeAction(Action<IDevConsoleDesigner> action) => _initializeAction += action;

    /// <summary>Runs all waiting actions, and the actions that these add, until none is left.</summary>
    /// <exception cref="InvalidOperationException">The actions add further ones without end.</exception>
    public void InvokeInitializeActions()
    {
        for (var pass = 1; _initializeAction is { } action; pass++)
        {
            if (pass > MostPasses)
                throw new InvalidOperationException($"Invokation cycle detected. {action}");
            _initializeAction = null;
            action(this);
        }
    }
}
