namespace Tidemark.Game;

/// <summary>Adds a console to the start-up. Its log also shows messages from before the console was there.</summary>
/// <param name="consoleType">A class derived from <see cref="DevConsole"/>.</param>
/// <param name="predicate">Whether this run has a console; null for yes.</param>
public sealed class DevConsoleModule(Type consoleType, DevConsoleConfig config, Func<bool>? predicate) : IAppHostModule
{
    private Func<bool>? _predicate = predicate;
    private bool? _enabled;
    private bool _binded;

    private bool IsEnabled => _enabled ??= _predicate?.Invoke() ?? true;

    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder
        .AddConfigureAction(AppHostLayer.Core, CaptureLog)
        .AddConfigureAction(AppHostLayer.CommonServices, Register)
        .AddRunAction(AppHostLayer.CommonServices, Start);

    private void CaptureLog(IAppHost host)
    {
        if (!IsEnabled)
            return;
        new LogRecordsCache().TrySetAsCurrent();
        LogRecordsCache.Current!.IncReference();
    }

    private void Register(IAppHost host)
    {
        if (!IsEnabled)
            return;
        host.ServiceContainer.CreateService().SetImplementationType(consoleType).ExclusivelyBindTo<IDevConsole>().AsSingleton();
        _predicate = null;
        _binded = true;
    }

    private void Start(IAppHost host)
    {
        if (_binded)
            ((DevConsole)host.ServiceContainer.GetRequiredService<IDevConsole>()).Init(config);
        // Gives back the reference from CaptureLog. A page that shows the log has its own by now.
        LogRecordsCache.Current?.DecReference();
    }
}
