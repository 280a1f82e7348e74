namespace Tidemark.Game;

/// <summary>Registers and starts the usual common services, each unless another module brought its own.</summary>
public sealed class LoomkitModule(LoomkitConfig config) : IAppHostModule
{
    private bool _useDefaultUserInputService;
    private bool _useDefaultAdsService;

    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder.AddConfigureAction(Configure).AddRunAction(Run);

    private void Configure(IAppHost host)
    {
        _useDefaultUserInputService = UserInputService.TryConfigureDefaultService(host);
        _useDefaultAdsService = AdsService.TryConfigureDefaultService(host, config.AdsService);
    }

    private void Run(IAppHost host)
    {
        if (_useDefaultUserInputService)
            UserInputService.TryRunDefaultService(host, config.UserInputService);
        if (_useDefaultAdsService)
            AdsService.TryRunDefaultService(host);
        AppReviewService.Instance.Run(config.AppReviewService);
        LocalizationService.Instance.Run();
    }
}
