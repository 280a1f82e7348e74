namespace Tidemark.Game;

/// <summary>Typed requests to any service provider.</summary>
public static class ServiceProviderExtensions
{
    public static T? GetService<T>(this IServiceProvider provider) where T : class => provider.GetService(typeof(T)) as T;

    /// <exception cref="InvalidOperationException">There is no such service.</exception>
    public static T GetRequiredService<T>(this IServiceProvider provider) where T : class => provider.GetService<T>() ?? throw Missing(typeof(T));

    /// <inheritdoc cref="GetRequiredService{T}"/>
    public static object GetRequiredService(this IServiceProvider provider, Type type) => provider.GetService(type) ?? throw Missing(type);

    /// <summary>All services bound to T, the earliest first; null when nothing is bound.</summary>
    public static IReadOnlyList<T>? GetServices<T>(this IServiceProvider provider) => (IReadOnlyList<T>?)provider.GetServices(typeof(T));

    /// <inheritdoc cref="GetServices{T}"/>
    public static object? GetServices(this IServiceProvider provider, Type type) => provider.GetService(typeof(IReadOnlyList<>).MakeGenericType(type));

    /// <exception cref="InvalidOperationException">Nothing is bound to T.</exception>
    public static IReadOnlyList<T> GetRequiredServices<T>(this IServiceProvider provider) => provider.GetServices<T>() ?? throw Missing(typeof(T));

    /// <inheritdoc cref="GetRequiredServices{T}"/>
    public static object GetRequiredServices(this IServiceProvider provider, Type type) => provider.GetServices(type) ?? throw Missing(type);

    private static InvalidOperationException Missing(Type type) => new($"There is no service of type '{type.DisplayName()}'.");
}
