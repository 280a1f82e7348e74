namespace Tidemark.Game;

/// <summary>Registers the device's vibrations before the common services look for them.</summary>
public sealed class LoomVibrationsModule : IAppHostModule
{
    public void AttachToAppHostBuilder(IAppHostBuilder builder) => builder
        .AddConfigureAction(AppHostLayer.CommonServiceModules, Configure)
        .AddRunAction(AppHostLayer.CommonServiceModules, Run);

    private static void Configure(IAppHost host) => host.ServiceContainer.CreateService<LoomVibrationsService_Android>()
        .ExclusivelyBindTo<LoomVibrationsService>().ExclusivelyBindTo<IHapticServiceModule>().AsSingleton();

    private static void Run(IAppHost host) => (host.ServiceContainer.GetService<IHapticServiceModule>() as LoomVibrationsService)?.Run();
}
