namespace Tidemark.Game;

/// <summary>Holds the service that shows adverts.</summary>
public static class AdsService
{
    public static IAdsService? Instance => ServiceNullableSingleton<IAdsService>.Instance;

    /// <summary>Shows an advert that interrupts the player, and then goes on. This edition shows none, and goes on at once.</summary>
    public static void ShowInterstitial(string placement, Action then)
    {
        if (Instance is { } adverts)
            adverts.ShowInterstitial(placement, _ => then());
        else
            then();
    }

    /// <summary>Registers the game's own service. False when another module has registered one.</summary>
    public static bool TryConfigureDefaultService(IAppHost host, AdsServiceConfig? config)
    {
        if (host.ServiceContainer.ContainsAbstraction<IAdsService>())
            return false;
        IAdsService service = LoomGameSettings.Instance.IsDevelopmentBuild ? new CommonAdsService_DevBuild(config) : new CommonAdsService_Runtime(config);
        host.ServiceContainer.CreateService(service).ExclusivelyBindTo<IAdsService>().AsSingleton();
        return true;
    }

    /// <summary>Lets the game's own service find the modules that show adverts.</summary>
    public static void TryRunDefaultService(IAppHost host)
    {
        if (host.ServiceContainer.GetService<IAdsService>() is CommonAdsService service)
            service.Run(host);
    }
}
