namespace Tidemark.Game;

/// <summary>Starts the reminders with the other common services.</summary>
/// <param name="config">The settings; null for the usual ones.</param>
/// <param name="configAction">Completes the settings right before the service starts.</param>
public sealed class LocalNotificationsModule(LocalNotificationsServiceConfig? config, Action<LocalNotificationsServiceConfig>? configAction) : IAppHostModule
{
    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder.AddRunAction(RunAsync);

    private Task RunAsync(IAppHost host, CancellationToken token)
    {
        var chosen = config ?? new LocalNotificationsServiceConfig();
        configAction?.Invoke(chosen);
        return LocalNotificationsService.Instance.RunAsync(host.HostObject, chosen, token);
    }
}
