namespace Tidemark.Game;

/// <summary>Starts the purchase service together with the game.</summary>
/// <param name="config">The settings; null for the usual ones.</param>
/// <param name="configure">Completes the settings right before the service starts.</param>
public sealed class EngineIapModule(EngineIapConfig? config, Action<EngineIapConfig>? configure) : IAppHostModule
{
    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder
        .AddConfigureAction(static host => host.ServiceContainer.CreateService(IapService.Instance).ExclusivelyBindTo<IapService>().AsSingleton())
        .AddRunAction(Run);

    private void Run(IAppHost host)
    {
        var chosen = config ?? new EngineIapConfig();
        configure?.Invoke(chosen);
        IapService.Instance.Run(chosen);
    }
}
