namespace Tidemark.Game;

public static class AlertsService
{
    public static IAlertsService Instance => ServiceSingleton<IAlertsService>.Instance;

    /// <summary>Registers the game's own service, unless another module has registered one.</summary>
    public static bool TryConfigureDefaultService(IAppHost host)
    {
        if (host.ServiceContainer.ContainsAbstraction<IAlertsService>())
            return false;
        host.ServiceContainer.CreateService<CommonAlertsService>().ExclusivelyBindTo<IAlertsService>().AsSingleton();
        return true;
    }
}
