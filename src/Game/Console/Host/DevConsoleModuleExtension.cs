namespace Tidemark.Game;

public static class DevConsoleModuleExtension
{
    /// <summary>Adds a console of the given class to the start-up.</summary>
    /// <param name="configure">Changes how the console is opened and drawn. Called at once.</param>
    /// <param name="predicate">Whether this run has a console. Called when the start-up begins.</param>
    public static IAppHostBuilder AddDevConsole<TConsole>(this IAppHostBuilder builder, Action<DevConsoleConfig>? configure = null, Func<bool>? predicate = null)
        where TConsole : DevConsole, new()
    {
        var config = new DevConsoleConfig();
        configure?.Invoke(config);
        return builder.AddDevConsole<TConsole>(config, predicate);
    }

    /// <inheritdoc cref="AddDevConsole{TConsole}(IAppHostBuilder, Action{DevConsoleConfig}, Func{bool})"/>
    public static IAppHostBuilder AddDevConsole<TConsole>(this IAppHostBuilder builder, Func<bool> predicate) where TConsole : DevConsole, new() =>
        builder.AddDevConsole<TConsole>(new DevConsoleConfig(), predicate);

    /// <inheritdoc cref="AddDevConsole{TConsole}(IAppHostBuilder, Action{DevConsoleConfig}, Func{bool})"/>
    /// <param name="config">The settings; null for the usual ones.</param>
    public static IAppHostBuilder AddDevConsole<TConsole>(this IAppHostBuilder builder, DevConsoleConfig? config, Func<bool>? predicate = null) where TConsole : DevConsole, new() =>
        builder.AddModule(new DevConsoleModule(typeof(TConsole), config ?? new DevConsoleConfig(), predicate));
}
