namespace Tidemark.Game;

/// <summary>Starts the publisher's kit, and lets the game use its adverts and texts.</summary>
public sealed class ZephkitModule : IAppHostModule
{
    private const int LeastCanvasOrder = 2000;
    private const float MostStartTime = 5;                  // seconds that the game waits for the kit

    private readonly ZephkitLocalizationProvider _localizationProvider = new();

    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder
        .AddConfigureAction(AppHostLayer.CommonServiceModules, Configure)
        .AddRunAction(AppHostLayer.CommonServiceModules, RunAsync);

    private static void OnPurchaseComplete(PurchaseProductResult result)
    {
        if (result.IsSucceeded)
            Zephkit.Current.Analytics.TrackPurchase(result.EnginePurchaseEventArgs);
    }

    private void Configure(IAppHost host)
    {
        ZephkitApp.init();
        host.ServiceContainer.CreateService(new ZephkitAdsServiceModule())
            .ExclusivelyBindTo<IInterstitialAdsServiceModule>().ExclusivelyBindTo<IRewardedVideoAdsServiceModule>().ExclusivelyBindTo<IBannerAdsServiceModule>()
            .AsSingleton();
        host.ServiceContainer.CreateService(_localizationProvider).BindTo<ILocalizationProvider>().AsSingleton();
        host.ServiceContainer.CreateService<AppReviewServiceModule>().BindTo<IAppReviewServiceModule>().AsSingleton();
        IapService.Instance.PurchaseProductComplete += OnPurchaseComplete;
        RaiseCanvases();
    }

    /// <summary>Puts the kit's windows above those of the game.</summary>
    private static void RaiseCanvases()
    {
        if (ZephkitApp.Configuration is not { CanvasOrder: < LeastCanvasOrder } configuration)
            return;
        configuration.CanvasOrder = LeastCanvasOrder;
        Zephkit.Current.Core.Canvas?.Order = LeastCanvasOrder;
        Zephkit.Current.Core.BannerCanvas?.Order = LeastCanvasOrder;
    }

    private async Task RunAsync(IAppHost host, CancellationToken token)
    {
        var clock = World.Current.Clock;
        for (var end = clock.UnscaledTime + MostStartTime; !Zephkit.Current.Core.IsInitialized && clock.UnscaledTime < end;)
            await World.Current.Tasks.NextFrame(token);
        if (ZephkitApp.Configuration is { AutoBanner: true })
            Zephkit.Current.Ads.HideBanner();
        _localizationProvider.Initialize();
    }
}
