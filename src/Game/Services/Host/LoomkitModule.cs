namespace Tidemark.Game;

/// <summary>Registers and starts the common services, such as those for sound and input.</summary>
public sealed class LoomkitModule(LoomkitConfig config) : IAppHostModule
{
    private bool _useDefaultUserInputService;
    private bool _useDefaultAdsService;
    private bool _useDefaultHapticService;

    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder.AddConfigureAction(Configure).AddRunAction(Run);

    private void Configure(IAppHost host)
    {
        UIScreenLayout.Configure(config.UiScreen);
        _useDefaultUserInputService = UserInputService.TryConfigureDefaultService(host);
        AlertsService.TryConfigureDefaultService(host);
        AudioService.TryConfigureDefaultService(host);
        _useDefaultAdsService = AdsService.TryConfigureDefaultService(host, config.AdsService);
        _useDefaultHapticService = HapticService.TryConfigureDefaultService(host);
    }

    private void Run(IAppHost host)
    {
        // Texts come first, because nobody can play without them. If a service fails to start, those below it are not started either.
        LocalizationService.Instance.Run();
        if (_useDefaultUserInputService)
            UserInputService.TryRunDefaultService(host, config.UserInputService);
        if (_useDefaultAdsService)
            AdsService.TryRunDefaultService(host);
        if (_useDefaultHapticService)
            HapticService.TryRunDefaultService(host);
        AppReviewService.Instance.Run(config.AppReviewService);
        if (LoomGameSaveData.Instance is { } save)
            (AudioService.Instance.MuteMusic, AudioService.Instance.MuteSfx, HapticService.Instance.IsEnabled) = (save.MuteMusic, save.MuteSfx, save.IsHapticEnabled);
    }
}
