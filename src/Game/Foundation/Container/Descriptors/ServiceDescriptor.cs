namespace Tidemark.Game;

/// <summary>A registration whose values are all given at once.</summary>
public sealed class ServiceDescriptor : IServiceDescriptor
{
    public ServiceDescriptor(ServiceLifetime lifetime, Type implementationType, ServiceBinding[] bindings, Func<IServiceProvider, object?>? factory = null) =>
        (Lifetime, ImplementationType, Bindings, ImplementationFactory) = (lifetime, implementationType, bindings, factory);

    public ServiceDescriptor(object instance, ServiceBinding[] bindings) =>
        (ImplementationType, ImplementationInstance, Bindings) = (instance.GetType(), instance, bindings);

    public ServiceLifetime Lifetime { get; }
    public Type ImplementationType { get; }
    public ServiceBinding[] Bindings { get; }
    public object? ImplementationInstance { get; }
    public Func<IServiceProvider, object?>? ImplementationFactory { get; }
}
