namespace Tidemark.Game;

/// <summary>Begins a registration: <c>container.CreateService&lt;T&gt;().ExclusivelyBindTo&lt;I&gt;().AsSingleton();</c> The service can then be requested as I, but not as T.</summary>
public static class ServiceFluentDescriptorExtensions
{
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container) => new ServiceFluentDescriptor(container);
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container, Type type) => container.CreateService().SetImplementationType(type);

    /// <summary>Registers an instance as a service of its own class.</summary>
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container, object instance) =>
        container.CreateService().SetImplementationInstance(instance);

    public static IServiceFluentDescriptor<T> CreateService<T>(this IServiceContainer container) where T : class => new ServiceFluentDescriptor<T>(container);

    /// <summary>Registers an instance as a service of the type T.</summary>
    public static IServiceFluentDescriptor<T> CreateService<T>(this IServiceContainer container, T instance) where T : class =>
        container.CreateService<T>().SetImplementationInstance(instance);
}
