namespace Tidemark.Game.Cloud;

/// <summary>Starts the game-server service together with the common services.</summary>
/// <param name="config">The settings; null for the defaults.</param>
/// <param name="configAction">Changes the settings right before the start.</param>
public sealed class NakamaServiceModule(NakamaServiceConfig? config, Action<NakamaServiceConfig>? configAction) : IAppHostModule
{
    private NakamaServiceConfig? _config = config;

    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder.AddRunAction(AppHostLayer.CommonServices, RunAsync);

    public Task RunAsync(IAppHost host, CancellationToken token)
    {
        _config ??= new NakamaServiceConfig();
        configAction?.Invoke(_config);
        NakamaService.Instance.Run(_config, token);
        return Task.CompletedTask;
    }
}
