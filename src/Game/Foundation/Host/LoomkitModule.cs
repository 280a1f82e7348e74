namespace Tidemark.Game;

/// <summary>Registers and starts the usual common services, each unless another module brought its own.</summary>
public sealed class LoomkitModule(LoomkitConfig config) : IAppHostModule
{
    private bool _useDefaultUserInputService;

    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder.AddConfigureAction(Configure).AddRunAction(Run);

    private void Configure(IAppHost host) => _useDefaultUserInputService = UserInputService.TryConfigureDefaultService(host);

    private void Run(IAppHost host)
    {
        if (_useDefaultUserInputService)
            UserInputService.TryRunDefaultService(host, config.UserInputService);
        LocalizationService.Instance.Run();
    }
}
