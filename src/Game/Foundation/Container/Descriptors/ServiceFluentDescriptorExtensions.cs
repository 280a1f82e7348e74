namespace Tidemark.Game;

/// <summary>Begins a registration: <c>container.CreateService&lt;T&gt;().ExclusivelyBindTo&lt;I&gt;().AsSingleton();</c></summary>
public static class ServiceFluentDescriptorExtensions
{
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container) => new ServiceFluentDescriptor(container);
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container, Type type) => container.CreateService().SetImplementationType(type);

    /// <summary>Registers the instance under its own type.</summary>
    public static IServiceFluentDescriptor CreateService(this IServiceContainer container, object instance) =>
        container.CreateService().SetImplementationInstance(instance);

    public static IServiceFluentDescriptor<T> CreateService<T>(this IServiceContainer container) where T : class => new ServiceFluentDescriptor<T>(container);

    /// <summary>Registers the instance under the type T.</summary>
    public static IServiceFluentDescriptor<T> CreateService<T>(this IServiceContainer container, T instance) where T : class =>
        container.CreateService<T>().SetImplementationInstance(instance);
}
