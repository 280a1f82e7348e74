namespace Tidemark.Game;

/// <summary>A service that the game can do without.</summary>
public static class ServiceNullableSingleton<T> where T : class
{
    /// <summary>The service; null while nothing is bound to T, or no host has started.</summary>
    public static T? Instance => World.Current.State<Cache>().Service ??= AppHost.Instance?.ServiceContainer.GetService<T>();

    private sealed class Cache
    {
        public T? Service { get; set; }
    }
}
