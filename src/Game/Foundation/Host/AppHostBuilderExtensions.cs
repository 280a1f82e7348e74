namespace Tidemark.Game;

/// <summary>Adds plain methods as steps of the start-up, and starts it.</summary>
public static class AppHostBuilderExtensions
{
    public static IAppHostBuilder AddConfigureAction(this IAppHostBuilder builder, AppHostLayer layer, Action<IAppHost> action) =>
        builder.AddConfigureAction(new AppHostAction(layer, action));
    public static IAppHostBuilder AddConfigureAction(this IAppHostBuilder builder, AppHostLayer layer, Func<IAppHost, CancellationToken, Task> action) =>
        builder.AddConfigureAction(new AppHostActionAsync(layer, action));
    public static IAppHostBuilder AddConfigureAction(this IAppHostBuilder builder, Action<IAppHost> action) =>
        builder.AddConfigureAction(AppHostLayer.CommonServices, action);
    public static IAppHostBuilder AddConfigureAction(this IAppHostBuilder builder, Func<IAppHost, CancellationToken, Task> action) =>
        builder.AddConfigureAction(AppHostLayer.CommonServices, action);

    public static IAppHostBuilder AddRunAction(this IAppHostBuilder builder, AppHostLayer layer, Action<IAppHost> action) =>
        builder.AddRunAction(new AppHostAction(layer, action));
    public static IAppHostBuilder AddRunAction(this IAppHostBuilder builder, AppHostLayer layer, Func<IAppHost, CancellationToken, Task> action) =>
        builder.AddRunAction(new AppHostActionAsync(layer, action));
    public static IAppHostBuilder AddRunAction(this IAppHostBuilder builder, Action<IAppHost> action) =>
        builder.AddRunAction(AppHostLayer.CommonServices, action);
    public static IAppHostBuilder AddRunAction(this IAppHostBuilder builder, Func<IAppHost, CancellationToken, Task> action) =>
        builder.AddRunAction(AppHostLayer.CommonServices, action);

    public static IAppHostBuilder AddAppInitializeAction(this IAppHostBuilder builder, Action<IAppHost> action) =>
        builder.AddAppInitializeAction(new AppHostAction(AppHostLayer.Application, action));
    public static IAppHostBuilder AddAppInitializeAction(this IAppHostBuilder builder, Func<IAppHost, CancellationToken, Task> action) =>
        builder.AddAppInitializeAction(new AppHostActionAsync(AppHostLayer.Application, action));
    public static IAppHostBuilder AddAppInitializeAction<T>(this IAppHostBuilder builder, Action<IAppHost, T> action, T value) =>
        builder.AddAppInitializeAction(new AppHostAction<T>(AppHostLayer.Application, action, value));
    public static IAppHostBuilder AddAppInitializeAction<T>(this IAppHostBuilder builder, Func<IAppHost, T, CancellationToken, Task> action, T value) =>
        builder.AddAppInitializeAction(new AppHostActionAsync<T>(AppHostLayer.Application, action, value));

    public static IAppHostBuilder AddAppLaunchAction(this IAppHostBuilder builder, Action<IAppHost> action) =>
        builder.AddAppLaunchAction(new AppHostAction(AppHostLayer.Application, action));
    public static IAppHostBuilder AddAppLaunchAction(this IAppHostBuilder builder, Func<IAppHost, CancellationToken, Task> action) =>
        builder.AddAppLaunchAction(new AppHostActionAsync(AppHostLayer.Application, action));

    public static Task RunAsync(this IAppHostBuilder builder) => builder.Build().RunAsync();

    /// <summary>Runs the start-up. Returns as soon as a step has to wait; the other steps then follow by themselves.</summary>
    /// <param name="launched">Called when the start-up has ended, well or not.</param>
    public static void Run(this IAppHostBuilder builder, Action<IAppHost>? launched = null)
    {
        var host = builder.Build();
        var walk = host.RunAsync();
        if (launched is not null)
            walk.ContinueInContextWith(_ => launched(host));
        walk.ApplyExceptionLogger();
    }
}
