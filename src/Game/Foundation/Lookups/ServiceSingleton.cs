namespace Tidemark.Game;

/// <summary>A service that the game cannot do without.</summary>
public static class ServiceSingleton<T> where T : class
{
    /// <exception cref="InvalidOperationException">Nothing is bound to T yet.</exception>
    public static T Instance => World.Current.State<Cache>().Service ??= AppHost.ServiceContainer.GetRequiredService<T>();

    private sealed class Cache
    {
        public T? Service { get; set; }
    }
}
