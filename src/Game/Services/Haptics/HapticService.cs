namespace Tidemark.Game;

/// <summary>The service that shakes the player's device.</summary>
public static class HapticService
{
    public static IHapticService Instance => ServiceSingleton<IHapticService>.Instance;

    /// <summary>Registers the game's own service, unless another module has registered one.</summary>
    public static bool TryConfigureDefaultService(IAppHost host)
    {
        if (host.ServiceContainer.ContainsAbstraction<IHapticService>())
            return false;
        host.ServiceContainer.CreateService<CommonHapticService>().ExclusivelyBindTo<IHapticService>().AsSingleton();
        return true;
    }

    public static void TryRunDefaultService(IAppHost host) => (host.ServiceContainer.GetService<IHapticService>() as CommonHapticService)?.Run();
}
