namespace Tidemark.Game;

/// <summary>Runs the layers of the start-up, from the highest to the lowest. If a common service fails, the game goes on without it.</summary>
internal sealed class CommonAppHost(
    IServiceContainer container, IAppSplash? splash, IBootstrapLogger? logger,
    IReadOnlyCollection<AppHostLayer> layers, AppHostActionsCollection configureActions, AppHostActionsCollection runActions) : IAppHost
{
    private IAppSplash? _splash = splash;

    public IServiceContainer ServiceContainer { get; } = container;
    public IAppHostObject HostObject { get; } = CommonAppHostObject.Create();
    public IBootstrapLogger? BootstrapLogger { get; } = logger;

    public async Task RunAsync(CancellationToken token)
    {
        AppHost.AttachAppHost(this);
        BootstrapLogger?.Log("= AppHost Running Started");
        if (_splash is not null)
        {
            BootstrapLogger?.Log("== Show splash");
            await _splash.ShowAsync(token);
        }
        foreach (var layer in layers)
        {
            await Execute(configureActions.GetActions(layer), token);
            await Execute(runActions.GetActions(layer), token);
        }
        if (_splash is not null)
        {
            BootstrapLogger?.Log("== Hide splash");
            await _splash.HideAsync(token);
        }
        _splash = null;
        configureActions.Clear();
        runActions.Clear();
        BootstrapLogger?.Log("= AppHost Running Complete");
        if (BootstrapLogger is { EnableAutostop: true })
            BootstrapLogger.Stop();
    }

    private async Task Execute(IReadOnlyList<IAppHostAction> actions, CancellationToken token)
    {
        foreach (var action in actions)
        {
            BootstrapLogger?.Log($"== Execute action {action} [Layer: {action.Layer}]");
            try
            {
                await action.Execute(this, token);
            }
            catch (Exception error) when (error is not OperationCanceledException)
            {
                if (action.Layer is AppHostLayer.CommonServices or AppHostLayer.CommonServiceModules)
                {
                    Log.Error($"{action}: {error.Message}", error);
                    continue;
                }
                // The step is noted in the error, so that the log can name it.
                error.Data[TaskExtensions.PlaceKey] = $"{action}";
                throw;
            }
            token.ThrowIfCancellationRequested();
        }
    }
}
