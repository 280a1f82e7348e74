namespace Tidemark.Game;

/// <summary>The one switch for all input of the player.</summary>
public static class UserInputService
{
    public static IUserInputService? Instance => ServiceNullableSingleton<IUserInputService>.Instance;

    /// <summary>Registers the game's own service, unless another module has registered one.</summary>
    public static bool TryConfigureDefaultService(IAppHost host)
    {
        if (host.ServiceContainer.ContainsAbstraction<IUserInputService>())
            return false;
        host.ServiceContainer.CreateService<CommonUserInputService>().ExclusivelyBindTo<IUserInputService>().AsSingleton();
        return true;
    }

    public static void TryRunDefaultService(IAppHost host, UserInputServiceConfig config) =>
        (host.ServiceContainer.GetService<IUserInputService>() as CommonUserInputService)?.Run(config);
}
