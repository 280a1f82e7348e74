namespace Tidemark.Game;

/// <summary>A registration whose type is known to the compiler.</summary>
public sealed class ServiceDescriptor<TImplementation> : IServiceDescriptor where TImplementation : class
{
    public ServiceDescriptor(ServiceLifetime lifetime, ServiceBinding[] bindings, Func<IServiceProvider, TImplementation?>? factory = null) =>
        (Lifetime, Bindings, ImplementationFactory) = (lifetime, bindings, factory);

    public ServiceDescriptor(TImplementation instance, ServiceBinding[] bindings) => (ImplementationInstance, Bindings) = (instance, bindings);

    public ServiceLifetime Lifetime { get; }
    public Type ImplementationType => typeof(TImplementation);
    public ServiceBinding[] Bindings { get; }
    public TImplementation? ImplementationInstance { get; }
    public Func<IServiceProvider, TImplementation?>? ImplementationFactory { get; }

    object? IServiceDescriptor.ImplementationInstance => ImplementationInstance;
    Func<IServiceProvider, object?>? IServiceDescriptor.ImplementationFactory => ImplementationFactory;
}
