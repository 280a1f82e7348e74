namespace Tidemark.Game;

/// <summary>A service that the game can do without.</summary>
public static class ServiceNullableSingleton<T> where T : class
{
    /// <summary>Null while there is no such service.</summary>
    public static T? Instance => World.Current.State<Cache>().Service ??= AppHost.Instance?.ServiceContainer.GetService<T>();

    private sealed class Cache
    {
        public T? Service { get; set; }
    }
}
