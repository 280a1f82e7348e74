namespace Tidemark.Game;

/// <summary>The host that started this run.</summary>
public static class AppHost
{
    public static IAppHost? Instance => Current.Host;

    /// <exception cref="InvalidOperationException">No host has started yet.</exception>
    public static IServiceContainer ServiceContainer =>
        Instance?.ServiceContainer ?? throw new InvalidOperationException("There are no services yet: no application host is attached.");

    private static Attached Current => World.Current.State<Attached>();

    public static IAppHostBuilder CreateDefault() => new CommonAppHostBuilder();

    /// <exception cref="InvalidOperationException">Another host is attached.</exception>
    public static void AttachAppHost(IAppHost host)
    {
        ArgumentNullException.ThrowIfNull(host);
        if (Instance == host)
            return;
        if (Instance is not null)
            throw new InvalidOperationException("Another application host is already attached.");
        host.ServiceContainer.CreateService<IAppHost>(host).ExclusivelyBindTo<IAppHost>().AsSingleton();
        Current.Host = host;
    }

    public static void DetachAppHost(IAppHost host)
    {
        if (Instance == host)
            Current.Host = null;
        else
            Log.Warning("Failed to detach application host because it is not attached.");
    }

    private sealed class Attached
    {
        public IAppHost? Host { get; set; }
    }
}
