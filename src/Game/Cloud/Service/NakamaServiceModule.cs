namespace Tidemark.Game.Cloud;

/// <summary>Starts the game-server service together with the common services.</summary>
/// <param name="config">Prepared beforehand; the defaults without one.</param>
/// <param name="configAction">Edits it right before the start.</param>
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
