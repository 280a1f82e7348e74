namespace Tidemark.Game;

/// <summary>Ends a registration: chooses how long the service lives, and adds it to the container.</summary>
public static class FluentGeneralExtensions
{
    public static void AsSingleton<TFluentInterface>(this IFluentGeneral<TFluentInterface> descriptor) => Apply(descriptor, ServiceLifetime.Singleton);
    public static void AsScoped<TFluentInterface>(this IFluentGeneral<TFluentInterface> descriptor) => Apply(descriptor, ServiceLifetime.Scoped);
    public static void AsTransient<TFluentInterface>(this IFluentGeneral<TFluentInterface> descriptor) => Apply(descriptor, ServiceLifetime.Transient);

    private static void Apply<TFluentInterface>(IFluentGeneral<TFluentInterface> descriptor, ServiceLifetime lifetime)
    {
        descriptor.SetLifetime(lifetime);
        descriptor.Apply();
    }
}
