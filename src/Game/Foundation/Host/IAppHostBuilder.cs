namespace Tidemark.Game;

/// <summary>Collects the steps of the start-up.</summary>
public interface IAppHostBuilder
{
    IServiceContainer ServiceContainer { get; }

    /// <exception cref="InvalidOperationException">Services have already been registered.</exception>
    IAppHostBuilder SetServiceContainer(IServiceContainer container);

    IAppHostBuilder SetApplicationSplash(IAppSplash? splash);
    IAppHostBuilder SetBootstrapLogger(IBootstrapLogger? logger);

    /// <summary>Adds a step that prepares services. In each layer these steps come before all <see cref="AddRunAction(IAppHostAction?)"/> steps.</summary>
    IAppHostBuilder AddConfigureAction(IAppHostAction? action);

    IAppHostBuilder AddRunAction(IAppHostAction? action);

    IAppHostBuilder AddModule(IAppHostModule? module);

    /// <param name="layer">Not used: the action knows its own layer.</param>
    IAppHostBuilder AddConfigureAction(AppHostLayer layer, IAppHostAction? action);

    /// <inheritdoc cref="AddConfigureAction(AppHostLayer, IAppHostAction?)"/>
    IAppHostBuilder AddRunAction(AppHostLayer layer, IAppHostAction? action);

    IAppHostBuilder AddPlugin(IAppHostPlugin? plugin);
    IAppHostBuilder AddAppInitializeAction(IAppHostAction? action);
    IAppHostBuilder AddAppLaunchAction(IAppHostAction? action);

    IAppHost Build();
}
