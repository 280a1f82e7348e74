namespace Tidemark.Game;

internal sealed class CommonAppHostBuilder : IAppHostBuilder
{
    private readonly HashSet<IAppHostPlugin> _plugins = [];
    private readonly HashSet<IAppHostModule> _modules = [];
    private readonly SortedSet<AppHostLayer> _layers = new(Comparer<AppHostLayer>.Create((a, b) => b.CompareTo(a)));
    private readonly AppHostActionsCollection _configureActions = new();
    private readonly AppHostActionsCollection _runActions = new();
    private IServiceContainer? _serviceContainer;
    private IAppSplash? _appSplash;
    private IBootstrapLogger? _logger;

    public IServiceContainer ServiceContainer => _serviceContainer ??= new ServiceContainer();

    public IAppHostBuilder SetServiceContainer(IServiceContainer container)
    {
        // An unused container has three registrations: itself, under three names.
        if (_serviceContainer is { Count: > 3 })
            throw new InvalidOperationException("Failed to change a ServiceContainer implementation because current implementation is already in use. To avoid this issue you should call SetServiceContainer on top before any other methods of IAppHostBuilder.");
        _serviceContainer = container;
        return this;
    }

    public IAppHostBuilder SetApplicationSplash(IAppSplash? splash)
    {
        _appSplash = splash;
        return this;
    }

    public IAppHostBuilder SetBootstrapLogger(IBootstrapLogger? logger)
    {
        _logger?.Stop();
        _logger = logger;
        if (logger is { IsRunning: false })
            logger.Start();
        return this;
    }

    public IAppHostBuilder AddConfigureAction(IAppHostAction? action) => Add(action, _configureActions, "configure");
    public IAppHostBuilder AddConfigureAction(AppHostLayer layer, IAppHostAction? action) => AddConfigureAction(action);
    public IAppHostBuilder AddAppInitializeAction(IAppHostAction? action) => AddConfigureAction(action);

    public IAppHostBuilder AddRunAction(IAppHostAction? action) => Add(action, _runActions, "run");
    public IAppHostBuilder AddRunAction(AppHostLayer layer, IAppHostAction? action) => AddRunAction(action);
    public IAppHostBuilder AddAppLaunchAction(IAppHostAction? action) => AddRunAction(action);

    public IAppHostBuilder AddModule(IAppHostModule? module)
    {
        if (module is null)
            return this;
        ThrowIfKnown(module);
        _logger?.Log($"Add module {module}");
        _modules.Add(module);
        module.AttachToAppHostBuilder(this);
        return this;
    }

    public IAppHostBuilder AddPlugin(IAppHostPlugin? plugin)
    {
        if (plugin is null)
            return this;
        ThrowIfKnown(plugin);
        _plugins.Add(plugin);
        foreach (var layer in plugin.Layers)
        {
            _configureActions.Add(new AppHostActionAsync<AppHostLayer>(layer, plugin.ConfigureAsync, layer));
            _runActions.Add(new AppHostActionAsync<AppHostLayer>(layer, plugin.RunAsync, layer));
            _layers.Add(layer);
        }
        return this;
    }

    public IAppHost Build()
    {
        _modules.Clear();
        _plugins.Clear();
        return new CommonAppHost(ServiceContainer, _appSplash, _logger, _layers, _configureActions, _runActions);
    }

    private CommonAppHostBuilder Add(IAppHostAction? action, AppHostActionsCollection actions, string kind)
    {
        if (action is null)
            return this;
        _logger?.Log($"Add {kind} action {action}");
        actions.Add(action);
        _layers.Add(action.Layer);
        return this;
    }

    private void ThrowIfKnown(object part)
    {
        if (part is IAppHostModule module && _modules.Contains(module))
            throw new InvalidOperationException($"Module '{part.GetType().Name}' already exists.");
        if (part is IAppHostPlugin plugin && _plugins.Contains(plugin))
            throw new InvalidOperationException($"Plugin '{part.GetType().Name}' already exists.");
    }
}
